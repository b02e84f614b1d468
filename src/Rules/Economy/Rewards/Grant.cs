/*
 * Pays one bundle out into a player's record and builds the report of what arrived.
 * OfflineLogic.GetReward makes an instance for a single grant, once the bundle has been opened and
 * adjusted to the player, and calls Apply, which runs the steps in turn. The steps share the
 * record, its player data and the report. Amounts change in the record at once, while gear, gloves
 * and helmets only join the report as rows that the caller has to store; new heroes are saved
 * here.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>One bundle on its way into the player's record, and the account of what came of it.</summary>
sealed class Grant(OfferData offer, DBGameData record, string location, Dictionary<string, string>? customData)
{
    /// <summary>
    /// Shards drawn for one box of each size. Open multiplies them by the number of boxes, so 2
    /// large boxes ask for 2 × 35 = 70.
    /// </summary>
    const int SummonBox = 15, LargeSummonBox = 35, MegaSummonBox = 105;

    /// <summary>
    /// The same object as record.data, created if the record has none, so a change made through it
    /// is a change of the record.
    /// </summary>
    readonly DBUserProperty player = record.data ??= new();
    readonly BaseRewardData reward = new() { game_data = record };

    /// <summary>
    /// Call it once per instance: a second call would pay the bundle again and mix both payments in
    /// the same report.
    /// </summary>
    public BaseRewardData Apply()
    {
        Items();
        Currencies();
        Things();
        Skins();
        Heroes();
        Shards();
        return reward;
    }

    void Items()
    {
        // Pieces beyond Amounts.MostPieces are left out without a message.
        foreach (EquipmentItem item in offer.equipments.Take(Amounts.MostPieces))
        {
            RandomItemCache drawn = RandomItemCache.getInstance();
            // Comes from the item itself or from an earlier draw under its key, as the name code
            // does, so that the player gets the piece he was shown. Without either it is 0, and a
            // level is drawn below.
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

        // A piece that cannot be made is logged and skipped; the rest of the bundle is still
        // granted.
        foreach (GlovesOfferItem item in offer.gloves.Take(Amounts.MostPieces))
            if (GlovesUtils.CreatePlayerGloves(item.level, item.rarity, item.list_bonus) is { } gloves) reward.gloves.Add(gloves);
            else Log.Error($"There are no gloves of rarity {item.rarity} to grant.");
        foreach (HelmetOfferItem item in offer.helmet.Take(Amounts.MostPieces))
            if (HelmetUtils.CreateRandomPlayerHelmet(item.level, item.rarity) is { } helmet) reward.helmet.Add(helmet);
            else Log.Error("There are no helmets to grant.");
    }

    void Currencies()
    {
        if (offer.remove_ads > 0) (player.user_property ??= [])["remove_ad"] = offer.remove_ads.ToString();
        foreach (Currency currency in Currency.All)
        {
            // An amount of zero or less ends here, so it is neither tracked nor reported.
            if (RewardNumbers<OfferData>.Get(offer, currency.Type) is not (> 0 and var amount)) continue;
            Increase(currency, amount);
            // The report has no place for some currencies. Those are still paid, just not listed.
            if (RewardNumbers<BaseRewardData>.Has(currency.Type)) RewardNumbers<BaseRewardData>.Set(reward, currency.Type, amount);
        }
        // The report shows whole gold: 12.7 becomes 12. The amount passed to Increase above kept
        // its fraction.
        reward.gold = Math.Truncate(reward.gold);
    }

    /// <summary>With some of them more happens than that the player has more.</summary>
    void Increase(Currency currency, double amount)
    {
        // These three have helpers that do the whole job, hence the return: going on would write
        // and track the amount a second time.
        switch (currency.Type)
        {
            case RewardType.gold: DBHelper.IncreaseGold(record, amount, location, customData); return;
            case RewardType.ruby: DBHelper.IncreaseRuby(record, (int)amount, location, customData); return;
            case RewardType.skip_ads_token: DBHelper.IncreaseSkipAdsToken(record, (int)amount, location, customData); return;
        }
        double held = currency.Read(record);
        Track(currency.Asset, held, amount);
        // Battle pass tokens are left to IncreaseBPToken below. Quest tokens do both: 20 daily
        // tokens raise their own balance by 20 and are also passed on as 20 for the pass.
        if (currency.Type != RewardType.bp_token) currency.Write(record, held.Plus(amount));
        // Hands over the total and not the amount gained, so it has to follow the write.
        if (currency.Type == RewardType.weekly_quest_token) // the chests of the week wait for them
            player.UpdateWeeklyQuestPoint(nameof(WeeklyQuestVariable.WeeklyToken), player.weekly_quest_record.weekly_quest_token);
        // Quests pay for the battle pass, too.
        if (currency.Type is RewardType.bp_token or RewardType.daily_quest_token or RewardType.weekly_quest_token)
            DBHelper.IncreaseBPToken(record, (int)amount, location);
    }

    void Things()
    {
        foreach ((string name, int amount) in Drawn(offer.material, DBHelper.GetRandomMaterialEquipment))
            Add(player.material, reward.material, name, amount, "materials_" + name);
        foreach ((string hero_class, int amount) in Drawn(offer.alchemy_fragments, DBHelper.GetRandomAlchemyFragment))
            Add(player.alchemy_fragments, reward.alchemy_fragments, hero_class, amount, "alchemy_fragments_" + hero_class);
        foreach ((string name, int amount) in offer.keys) Add(player.keys, reward.keys, name, amount, "key");
        foreach ((string name, int amount) in offer.mini_event_token) AddMiniEventToken(name, amount);
    }

    /// <summary>A skin is put together from shards; what is left over is lost.</summary>
    void Skins()
    {
        foreach ((string skin, int amount) in offer.skins)
        {
            if (amount < 1) continue;
            reward.skins[skin] = amount;
            // A skin that is not configured counts as rarity 0.
            int needed = DBHelper.SkinShardRequire(DBHelper.GetSkinByNameCode(skin)?.rarity ?? 0);
            int shards = DBHelper.GetSkinShard(skin).Plus(amount);
            // If 50 shards are needed, 40 held and 15 gained make 55: the skin is unlocked, the
            // count returns to 0 and 5 are lost. With 45 in total, the 45 are kept.
            bool isComplete = DBHelper.IsSkinUnlocked(skin) || shards >= needed;
            if (isComplete) DBHelper.SetSkinUnlocked(skin);
            DBHelper.SetSkinShard(skin, isComplete ? 0 : shards);
            DBHelper.SetUserProperty("got_reward_skin", "1");
        }
    }

    /// <summary>Each hero comes once, whatever the amount.</summary>
    void Heroes()
    {
        // The amount only goes into the report. GetReward has already exchanged the surplus copies
        // of a new hero for something else.
        foreach (string namecode in offer.heroes.Keys)
        {
            if (DBHelper.GetHeroConfigByNameCode(namecode) is not { } hero) Log.Error($"There is no hero \"{namecode}\" to grant.");
            else
            {
                DBPlayerHero row = DBHelper.NewPlayerHero(hero.hero_name_code);
                DBHelper.SavePlayerHero(row);
                TaskCreator.AddTaskUpdateHeroId(row.uid);
                record.level += row.level; // the player is as high as all heroes together
                Deed.GainLevel.Count();
                OfflineLogic.GrantRunes();
                // A row in this list also makes GetReward recalculate the hero stats afterwards.
                reward.unlock_heros.Add(row);
                reward.heroes[hero.hero_name_code] = offer.heroes[namecode];
                Track("hero", 0, 1);
            }
        }
    }

    void Shards()
    {
        EquipmentType[] gear = [EquipmentType.weapon, EquipmentType.armor], all = [.. gear, EquipmentType.skill, EquipmentType.pet];
        // Puts the shards named in the bundle into the record; the next line only reports them.
        OfflineLogic.GetRewardShard(offer.shards, location, record);
        reward.shards.AddDict(offer.shards);
        // Only the number is passed on; no box is opened for it here.
        reward.orange_shining_box = offer.orange_shining_box;
        reward.summon_box = Open(offer.summon_box, SummonBox, all);
        reward.large_summon_box = Open(offer.large_summon_box, LargeSummonBox, all);
        reward.mega_summon_box = Open(offer.mega_summon_box, MegaSummonBox, all);
        reward.summon_box_gear = Open(offer.summon_box_gear, 1, gear);
        reward.summon_box_pet = Open(offer.summon_box_pet, 1, EquipmentType.pet);
        reward.summon_box_skill = Open(offer.summon_box_skill, 1, EquipmentType.skill);

        // Draws shards of the given kinds, adds them to those already reported and returns the
        // number of boxes for the report. Without boxes nothing is drawn.
        int Open(int boxes, int shardsInEach, params EquipmentType[] kinds)
        {
            if (boxes > 0) reward.shards.AddDict(OfflineLogic.GetSummonBoxReward(boxes.Times(shardsInEach), kinds).shards);
            return boxes;
        }
    }

    /// <summary>
    /// Raises the player's amount and the reported one together; held has to be a dictionary of the
    /// player's own data.
    /// </summary>
    void Add(Dictionary<string, int> held, Dictionary<string, int> gained, string name, int amount, string asset)
    {
        if (amount < 1) return;
        int before = held.GetValueOrDefault(name);
        held[name] = before.Plus(amount);
        // Summed, because a name can come twice, once by itself and once from a random draw: 3 and
        // 2 are reported as 5.
        gained[name] = gained.GetValueOrDefault(name).Plus(amount);
        Track(asset, before, amount);
    }

    /// <summary>Tokens of an event that has yet to open wait for it.</summary>
    void AddMiniEventToken(string name, int amount)
    {
        if (amount < 1) return;
        string event_code = "mini_event_" + name.ToLowerInvariant();
        if (!player.mini_event_data.TryGetValue(event_code, out MiniEventData? state)) player.mini_event_data[event_code] = state = new();
        // Has to come before the balance changes, since it reports the amount held until now.
        Track(event_code, state.mini_event_token, amount);
        state.mini_event_token = state.mini_event_token.Plus(amount);
        reward.mini_event_token[name] = amount;
    }

    /// <summary>What was left to chance is drawn now.</summary>
    static IEnumerable<KeyValuePair<string, int>> Drawn(Dictionary<string, int> amounts, Func<int, Dictionary<string, int>> draw) =>
        amounts.SelectMany(entry => entry.Key == "random" ? draw(entry.Value) : (IEnumerable<KeyValuePair<string, int>>)[entry]);

    void Track(string asset, double before, double amount) => GameTracking.TrackAssetChangeElementIncrease(asset, location, before, amount);
}
