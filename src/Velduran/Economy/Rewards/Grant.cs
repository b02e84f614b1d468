/*
 * Books an OfferData into the player's record and builds the BaseRewardData that tells what was
 * received. Apply runs one step per kind of reward; the steps share the record's player data,
 * which they raise, and the reward, which they fill. Most simple balances go through the two Add
 * methods, which skip amounts of zero or less, track the gain, raise the balance and note it in
 * the reward. What the offer leaves to chance is drawn on the way, so the reward can name things
 * that the offer does not.
 */
using System.Numerics;
using Velduran.Engine;

namespace Velduran;

/// <summary>One bundle on its way into the player's record, and the account of what came of it.</summary>
sealed class Grant(OfferData offer, DBGameData record, string location, Dictionary<string, string>? customData)
{
    /// <summary>
    /// The first three are the shards in one box of each size. The last is the number of fragments
    /// for a hero already owned, if no config entry exists for the rarity.
    /// </summary>
    const int SummonBox = 15, LargeSummonBox = 35, MegaSummonBox = 105, FragmentsOfKnownHero = 200;

    /// <summary>
    /// A record without data gets an empty one here, so the steps can write to it without asking.
    /// </summary>
    readonly DBUserProperty player = record.data ??= new();
    /// <summary>
    /// The reward holds the record itself and not a copy, so it shows the balances as they are
    /// after all steps.
    /// </summary>
    readonly BaseRewardData reward = new() { game_data = record, gold = Math.Truncate(offer.gold), ruby = offer.ruby };

    /// <summary>
    /// Meant for one call per Grant: a second would pay the whole bundle again.
    /// </summary>
    public BaseRewardData Apply()
    {
        Items();
        Money();
        Materials();
        Tokens();
        Skins();
        Heroes();
        Shards();
        return reward;
    }

    void Items()
    {
        // The limit holds for each of the three lists by itself; pieces beyond it are dropped.
        // Gear made here goes into the reward only and is not stored by this step.
        foreach (EquipmentItem item in offer.equipments.Take(Amounts.MostPieces))
        {
            RandomItemCache drawn = RandomItemCache.getInstance();
            // A level of 0 or less means that none was set, and a random one takes its place
            // below.
            int level = drawn.GetItemLevel(item);
            reward.equipments.Add(new()
            {
                uid = Guid.NewGuid().ToString(),
                playerUid = DBHelper.GetPlayerId(),
                e_name_code = drawn.GetItemId(item),
                level = level > 0 ? level : DBHelper.randomLevel(),
                rarity = (int)item.rarity,
                onNew = 1,
            });
        }
        if (reward.equipments.Count > 0) GameTracking.TrackItemCollected(record, reward.equipments.Count);

        // Gloves or helmets that cannot be made are logged and left out, so the rest of the bundle
        // still arrives.
        foreach (GlovesOfferItem item in offer.gloves.Take(Amounts.MostPieces))
            if (GlovesUtils.CreatePlayerGloves(item.level, item.rarity, item.list_bonus) is { } gloves) reward.gloves.Add(gloves);
            else Log.Error($"There are no gloves of rarity {item.rarity} to grant.");
        foreach (HelmetOfferItem item in offer.helmet.Take(Amounts.MostPieces))
            if (HelmetUtils.CreateRandomPlayerHelmet(item.level, item.rarity) is { } helmet) reward.helmet.Add(helmet);
            else Log.Error("There are no helmets to grant.");
    }

    void Money()
    {
        if (offer.gold > 0) DBHelper.IncreaseGold(record, offer.gold, location, customData);
        if (offer.ruby > 0) DBHelper.IncreaseRuby(record, offer.ruby, location, customData);
        // This value replaces the one before instead of adding to it.
        if (offer.remove_ads > 0) (player.user_property ??= [])["remove_ad"] = offer.remove_ads.ToString();
        if (offer.skip_ads_token > 0) DBHelper.IncreaseSkipAdsToken(record, offer.skip_ads_token, location, customData);
        reward.skip_ads_token = offer.skip_ads_token;
    }

    void Materials()
    {
        // An entry named "random" is first split into real names, so that neither the record nor
        // the reward gets a material called "random".
        foreach ((string name, int amount) in Drawn(offer.material, DBHelper.GetRandomMaterialEquipment))
            Add(player.material, reward.material, name, amount, "materials_" + name);
        foreach ((string hero_class, int amount) in Drawn(offer.alchemy_fragments, DBHelper.GetRandomAlchemyFragment))
            AddFragments(hero_class, amount);

        // Each line names one material three times: the type for tracking and reward, the balance
        // in the record and the amount in the offer. They must agree, as the compiler does not
        // notice a mix-up.
        Add(RewardType.hero_material, ref player.hero_material, offer.hero_material);
        Add(RewardType.hero_upgrade, ref player.hero_upgrade, offer.hero_upgrade);
        Add(RewardType.research_material, ref player.research_material, offer.research_material);
        Add(RewardType.graveyard_shovel, ref player.graveyard_shovel, offer.graveyard_shovel);
        Add(RewardType.graveyard_sword, ref player.graveyard_sword, offer.graveyard_sword);
        Add(RewardType.graveyard_TNT, ref player.graveyard_TNT, offer.graveyard_TNT);
        Add(RewardType.relic_material, ref player.relic_material, offer.relic_material);
        Add(RewardType.trait_material, ref player.trait_material, offer.trait_material);
        Add(RewardType.gloves_material, ref player.gloves_material, offer.gloves_material);
        Add(RewardType.helmet_material, ref player.helmet_material, offer.helmet_material);
        Add(RewardType.helmet_summon_material, ref player.helmet_summon_material, offer.helmet_summon_material);
        Add(RewardType.luminous, ref player.luminous, offer.luminous);
        Add(RewardType.hero_stone, ref player.hero_stone, offer.hero_stone);
        Add(RewardType.mastery_point_common, ref player.mastery_point_common, offer.mastery_point_common);
        Add(RewardType.mastery_point_promotion, ref player.mastery_point_promotion, offer.mastery_point_promotion);
    }

    void Tokens()
    {
        // Keys of all names are tracked as the one asset "key", with the balance of the single
        // name.
        foreach ((string name, int amount) in offer.keys) Add(player.keys, reward.keys, name, amount, "key");
        foreach ((string name, int amount) in offer.mini_event_token) AddMiniEventToken(name, amount);

        Add(RewardType.arena_ticket, ref player.arena_ticket, offer.arena_ticket);
        Add(RewardType.arena_token, ref player.arena_token, offer.arena_token);
        Add(RewardType.arena_point, ref player.arena_point, offer.arena_point);
        if (offer.season_event_token > 0) // asking begins the running event, which would wipe what was granted before
            Add(RewardType.season_event_token, ref DBHelper.GetSeasonEventData(false).season_event_token, offer.season_event_token);
        Add(RewardType.daily_quest_token, ref player.daily_quest_record.daily_quest_token, offer.daily_quest_token);
        Add(RewardType.weekly_quest_token, ref player.weekly_quest_record.weekly_quest_token, offer.weekly_quest_token);
        // This must follow the Add above, because the quest takes the new total and not the gain:
        // 40 held and 20 granted make 60.
        if (offer.weekly_quest_token > 0) // the chests of the week wait for them
            player.UpdateWeeklyQuestPoint(nameof(WeeklyQuestVariable.WeeklyToken), player.weekly_quest_record.weekly_quest_token);
        if (offer.challenge_token > 0)
        {
            Track("challenge_token", player.challenge_7days.challenge_token, offer.challenge_token);
            player.challenge_7days.challenge_token = player.challenge_7days.challenge_token.Plus(offer.challenge_token);
        }

        // Quests pay for the battle pass, too.
        if (offer.bp_token > 0) Track("battle_pass_token", player.bp_token, offer.bp_token);
        // Each source is booked by itself. With 10 daily, 0 weekly and 5 pass tokens, 10 and 5 are
        // passed on, while the reward shows only the 5.
        foreach (int points in (int[])[offer.daily_quest_token, offer.weekly_quest_token, offer.bp_token])
            if (points > 0) DBHelper.IncreaseBPToken(record, points, location);
        reward.bp_token = offer.bp_token;
    }

    /// <summary>A skin is put together from shards; what is left over is lost.</summary>
    void Skins()
    {
        foreach ((string skin, int amount) in offer.skins)
        {
            if (amount < 1) continue;
            reward.skins[skin] = amount;
            int needed = DBHelper.SkinShardRequire(DBHelper.GetSkinByNameCode(skin)?.rarity ?? 0);
            int shards = DBHelper.GetSkinShard(skin).Plus(amount);
            // With 50 needed, 30 held and 25 granted, 55 unlocks the skin and the count goes to 0.
            // A skin already unlocked also ends at 0; with 10 granted instead, 40 would be kept.
            bool isComplete = DBHelper.IsSkinUnlocked(skin) || shards >= needed;
            if (isComplete) DBHelper.SetSkinUnlocked(skin);
            DBHelper.SetSkinShard(skin, isComplete ? 0 : shards);
            DBHelper.SetUserProperty("got_reward_skin", "1");
        }
    }

    /// <summary>Each hero comes once, whatever the amount. One that the player has already turns into fragments.</summary>
    void Heroes()
    {
        foreach (string namecode in offer.heroes.Keys)
        {
            // A drawn hero goes through the same checks as a named one, so it may turn into
            // fragments as well.
            DBHeroConfig? hero = namecode == "random" ? Dice.Pick(DBHelper.GetListHeroConfigs()) : DBHelper.GetHeroConfigByNameCode(namecode);
            if (hero == null) Log.Error($"There is no hero \"{namecode}\" to grant.");
            else if (DBHelper.GetDBPlayerHeroByNameCode(hero.hero_name_code) != null)
                AddFragments(hero.hero_class, DBHelper.GetConfigInt($"hero_fragment_exchange_{hero.rarity}", FragmentsOfKnownHero));
            else
            {
                DBPlayerHero row = DBHelper.NewPlayerHero(hero.hero_name_code);
                // Stored at once, so that a later entry that comes to the same hero finds it owned
                // and gives fragments.
                DBHelper.SavePlayerHero(row);
                TaskCreator.AddTaskUpdateHeroId(row.uid);
                record.level += row.level; // the player is as high as all heroes together
                OfflineLogic.GrantRunes();
                reward.unlock_heros.Add(row);
                // Listed under the hero's own name, even when the offer said "random".
                reward.heroes[hero.hero_name_code] = offer.heroes[namecode];
                Track("hero", 0, 1);
            }
        }
    }

    void Shards()
    {
        EquipmentType[] gear = [EquipmentType.weapon, EquipmentType.armor], all = [.. gear, EquipmentType.skill, EquipmentType.pet];
        // Shards named in the offer are booked here and then listed in the reward, where those
        // from opened boxes join them.
        OfflineLogic.GetRewardShard(offer.shards, location, record);
        reward.shards.AddDict(offer.shards);
        reward.orange_shining_box = offer.orange_shining_box;
        reward.summon_box = Open(offer.summon_box, SummonBox, all);
        reward.large_summon_box = Open(offer.large_summon_box, LargeSummonBox, all);
        reward.mega_summon_box = Open(offer.mega_summon_box, MegaSummonBox, all);
        reward.summon_box_gear = Open(offer.summon_box_gear, 1, gear);
        reward.summon_box_pet = Open(offer.summon_box_pet, 1, EquipmentType.pet);
        reward.summon_box_skill = Open(offer.summon_box_skill, 1, EquipmentType.skill);

        // Opens all boxes of a size in one draw: 2 summon boxes ask for 2 × 15 = 30 shards of the
        // given kinds. It returns the number of boxes, which the reward shows beside their
        // content.
        int Open(int boxes, int shardsInEach, params EquipmentType[] kinds)
        {
            if (boxes > 0) reward.shards.AddDict(OfflineLogic.GetSummonBoxReward(boxes.Times(shardsInEach), kinds).shards);
            return boxes;
        }
    }

    /// <summary>
    /// Raises the balance in place through the ref. The reward's number is set and not summed, so a
    /// type should come here only once per bundle.
    /// </summary>
    void Add<T>(RewardType type, ref T held, T amount) where T : struct, INumber<T>
    {
        if (amount <= T.Zero) return;
        Track(type.ToString(), double.CreateChecked(held), double.CreateChecked(amount));
        held = held.Plus(amount);
        RewardNumbers<BaseRewardData>.Set(reward, type, double.CreateChecked(amount));
    }

    /// <summary>
    /// Gains are summed, because one name can come up more than once: 30 fragments from the offer
    /// and 200 for a known hero of that class are shown as 230.
    /// </summary>
    void Add(Dictionary<string, int> held, Dictionary<string, int> gained, string name, int amount, string asset)
    {
        if (amount < 1) return;
        int before = held.GetValueOrDefault(name);
        held[name] = before.Plus(amount);
        gained[name] = gained.GetValueOrDefault(name).Plus(amount);
        Track(asset, before, amount);
    }

    void AddFragments(string hero_class, int amount) =>
        Add(player.alchemy_fragments, reward.alchemy_fragments, hero_class, amount, "alchemy_fragments_" + hero_class);

    /// <summary>Tokens of an event that has yet to open wait for it.</summary>
    void AddMiniEventToken(string name, int amount)
    {
        if (amount < 1) return;
        // The record uses the lower-case code, so "DizOzev" is kept as "mini_event_dizozev", while
        // the reward keeps the name as the offer wrote it.
        string event_code = "mini_event_" + name.ToLowerInvariant();
        if (!player.mini_event_data.TryGetValue(event_code, out MiniEventData? state)) player.mini_event_data[event_code] = state = new();
        Track(event_code, state.mini_event_token, amount);
        state.mini_event_token = state.mini_event_token.Plus(amount);
        reward.mini_event_token[name] = amount;
    }

    /// <summary>What was left to chance is drawn now.</summary>
    static IEnumerable<KeyValuePair<string, int>> Drawn(Dictionary<string, int> amounts, Func<int, Dictionary<string, int>> draw) =>
        amounts.SelectMany(entry => entry.Key == "random" ? draw(entry.Value) : (IEnumerable<KeyValuePair<string, int>>)[entry]);

    /// <summary>
    /// Expects the balance from before the gain, so callers must track first and raise afterwards.
    /// </summary>
    void Track(string asset, double before, double amount) => GameTracking.TrackAssetChangeElementIncrease(asset, location, before, amount);
}
