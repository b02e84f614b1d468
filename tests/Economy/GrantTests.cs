/*
 * Checks what a bundle of rewards does to the record and what the returned BaseRewardData says
 * about it. Grant hands an OfferData to OfflineLogic.GetReward, which changes the record at once;
 * GrantLine builds such a bundle from a single configured line. Tests that look for rows of
 * equipment pass the answer on to DBHelper.SaveBaseReward first. PlayerChanges.Of runs an action
 * and returns the differences in the record as text, empty if there are none.
 */
namespace Velduran.Tests;

public sealed class GrantTests : IDisposable
{
    readonly TemporarySession session = new();
    readonly DBGameData record = OfflineMgr.InitData("");
    DBUserProperty Player => record.data!;

    public void Dispose() => session.Dispose();

    /// <summary>
    /// A bundle of null gives null in spite of the exclamation mark, which only silences the
    /// compiler; one test relies on it.
    /// </summary>
    BaseRewardData Grant(OfferData? offer) => OfflineLogic.GetReward(offer, record, "test")!;

    /// <summary>
    /// Three by default, so that an amount that is ignored or counted once shows up in the
    /// differences.
    /// </summary>
    BaseRewardData GrantLine(string type, string code = "", double amount = 3) =>
        Grant(new ItemRewardDataConfig { item_type = type, name_code = code, amount = amount, rarity = ItemRarity.Rare }.ConvertToOfferData());

    /// <summary>All kinds but the boxes. Where nothing stands, the reward is a row of its own, or comes another way.</summary>
    [Fact]
    public void Every_kind_of_reward_changes_exactly_this_in_the_record()
    {
        // Without the battle pass and the season event in progress, the lines for their tokens
        // would not describe a player who can collect them.
        GameFeaturesUtils.Unlock(GameFeature.BattlePass);
        Player.bp_current_level = 1;
        SeasonEventUtils.Enter();
        // Serves as input and as expectation: what stands before the colon is the type and, after
        // a blank, the code to grant. "+3" is a growth and "=3" the value of an entry afterwards.
        // Ninja is granted three times: the first joins with one level, the other two become 200
        // fragments each, hence 400. The lines run in order on one record, so a line that is moved
        // or added may change what later ones find.
        const string Expected = """
            gold: gold +3, gold_this_season +3
            exp:
            ruby: ruby +3
            pet_shard eagle: list_owned_pet.eagle =1, shard_pet.eagle =3
            skill_shard axe: list_owned_skill.axe =1, shard_skill.axe =3
            armor_shard tin_armor: list_owned_equipment.tin_armor =1, shard_equipment.tin_armor =3
            hero Ninja: level +1, alchemy_fragments.Assassin =400
            hero_material: hero_material +3
            hero_upgrade: hero_upgrade +3
            research_material: research_material +3
            graveyard_shovel: graveyard_shovel +3
            graveyard_sword: graveyard_sword +3
            graveyard_TNT: graveyard_TNT +3
            relic_material: relic_material +3
            trait_material: trait_material +3
            gloves_material: gloves_material +3
            equipment: item_collected +3
            chest:
            token:
            arena_token: arena_token +3
            arena_ticket: arena_ticket +3
            arena_point: arena_point +3
            bp_token: bp_token +3
            key BossRaid: keys.BossRaid =3
            skin red: user_property.skin_red_shard =3, user_property.got_reward_skin =1
            challenge_token:
            gacha_box RubyPack1: ruby +200
            daily_quest_token: bp_token +3, daily_quest_record.daily_quest_token +3
            weekly_quest_token: bp_token +3, weekly_quest_record.weekly_quest_token +3, weekly_quest_record.quests.WeeklyToken =3
            season_event_token: season_event_data.season_event_token +3
            hard_token:
            gloves:
            alchemy_fragment Archer: alchemy_fragments.Archer =3
            luminous: luminous +3
            hero_stone: hero_stone +3
            mastery_point_common: mastery_point_common +3
            mastery_point_promotion: mastery_point_promotion +3
            helmet:
            helmet_material: helmet_material +3
            helmet_summon_material: helmet_summon_material +3
            remove_ads:
            skip_ads_token: skip_ads_token +3
            """;
        // The query is lazy: the grants happen while string.Join walks through it, and a second
        // enumeration would grant everything again. TrimEnd removes the blank after the colon of a
        // line without changes, which the table does not have.
        IEnumerable<string> actual = Expected.Split('\n').Select(line => line.Split(':')[0]).Select(reward =>
            $"{reward}: {PlayerChanges.Of(() => GrantLine(reward.Split(' ')[0], reward.Split(' ').ElementAtOrDefault(1) ?? ""))}".TrimEnd());
        Assert.Equal(Expected, string.Join('\n', actual));
    }

    [Theory]
    [InlineData("", 5 + 3, "what came before any event is kept")]
    [InlineData("last_year", 3, "only those of a past event lapse")]
    public void Season_tokens_count_also_before_the_event_was_looked_at(string event_code, int tokens, string why)
    {
        // Five tokens are there before the grant of 3. With an empty event code they are kept and
        // make 8; with the code of another event they lapse and 3 remain.
        Player.season_event_data = new() { event_code = event_code, season_event_token = 5 };
        GrantLine("season_event_token");
        Assert.True(tokens == DBHelper.GetUserEventToken(), why);
    }

    /// <summary>
    /// One box of each size gives 15, 35 or 105 shards, and a box for a single kind gives 1.
    /// </summary>
    [Theory]
    [InlineData("summon_box", 2, 30)]
    [InlineData("large_summon_box", 1, 35)]
    [InlineData("mega_summon_box", 1, 105)]
    [InlineData("summon_box_gear", 4, 4)]
    [InlineData("summon_box_pet", 15, 15)]
    [InlineData("summon_box_skill", 20, 20)]
    public void Every_box_gives_its_shards(string type, int boxes, int shards)
    {
        BaseRewardData reward = GrantLine(type, amount: boxes);
        Assert.Equal(shards, reward.shards.Values.Sum(shard => shard.count));
        // The sum over the whole record equals the reward only because a fresh player owns no
        // shards.
        Assert.Equal(shards, Player.shard_equipment.Values.Sum() + Player.shard_pet.Values.Sum() + Player.shard_skill.Values.Sum());
    }

    /// <summary>Twice, so that sums meet their end, too.</summary>
    [Theory]
    [InlineData("gold", 1e308, double.MaxValue)]
    [InlineData("relic_material", double.PositiveInfinity, double.MaxValue)]
    [InlineData("hero_stone", 2e9, int.MaxValue)]
    [InlineData("material", 2e9, int.MaxValue)]
    [InlineData("summon_box", 2e9, int.MaxValue)]
    [InlineData("orange_shining_box", 2e9, int.MaxValue)]
    [InlineData("equipment", 2e7, 2 * Amounts.MostPieces)]
    public void No_gift_is_so_large_that_it_hurts(string type, double amount, double most)
    {
        DBHelper.SaveConfigs<DBGachaBox>([new() { boxId = GachaManager.ShiningBox, item = "Ruby", min = 1, max = 1 }]);
        // One grant of 2e9 still fits an int, two do not; likewise 1e308 fits a double but twice
        // that is infinity. Equipment is limited per grant, so its bound is twice MostPieces.
        for (int i = 0; i < 2; i++)
            DBHelper.SaveBaseReward(type == "orange_shining_box" ? Grant(new() { orange_shining_box = (int)amount }) : GrantLine(type, amount: amount));
        // Picks the one number that could overflow. For material and shards, which are spread over
        // several entries, it is the largest entry. Half of the ruby is compared, because both
        // grants of boxes add to it.
        double held = type switch
        {
            "gold" => record.gold,
            "orange_shining_box" => record.ruby / 2,
            "material" => Player.material.Values.Max(),
            "summon_box" => Player.shard_equipment.Values.Concat(Player.shard_pet.Values).Concat(Player.shard_skill.Values).Max(),
            "equipment" => DBHelper.GetList<DBPlayerEquipmentItem>().Count,
            _ => RewardNumbers<DBUserProperty>.Get(Player, Enum.Parse<RewardType>(type)),
        };
        // The lower bound matters as much as the upper: a sum that wrapped to a negative number or
        // fell back to 0 would otherwise pass.
        Assert.InRange(held, most / 100, most);
    }

    [Fact]
    public void A_box_that_the_server_left_shut_is_opened()
    {
        // With equal min and max the content is certain: two boxes of 5 make the 10 below.
        DBHelper.SaveConfigs<DBGachaBox>([new() { boxId = GachaManager.ShiningBox, item = "HeroUpgrade", min = 5, max = 5 }]);
        Assert.Equal("hero_upgrade +10", PlayerChanges.Of(() => Grant(new() { orange_shining_box = 2 })));
    }

    [Fact]
    public void What_is_left_to_chance_is_drawn_and_named()
    {
        // Fixes the draws, so that a failure can be repeated.
        Dice.Fix(1);
        BaseRewardData reward = Grant(new()
        {
            material = { ["random"] = 30, ["armor"] = 0 }, alchemy_fragments = { ["random"] = 30 }, heroes = { ["random"] = 1 },
        });
        Assert.Equal(30, reward.material.Values.Sum());
        Assert.Equal(reward.material, Player.material);
        // The word "random" must not survive as a key: the answer names the classes that were
        // drawn.
        Assert.Equal(["Archer", "Assassin", "Magician", "Warrior"], reward.alchemy_fragments.Keys.Order());
        // Whether the drawn hero is new is left open. A new one appears among the heroes; one who
        // is owned already raises the fragments above the 30 granted. Exactly one of the two must
        // happen.
        Assert.Equal(1, reward.heroes.Count + (reward.alchemy_fragments.Values.Sum() > 30 ? 1 : 0));
    }

    [Fact]
    public void Items_become_rows_of_their_own()
    {
        // The second piece has only a rarity. Its name is drawn and its level becomes 1, so the
        // name is taken from the answer and then checked to be real equipment.
        OfferData offer = new()
        {
            equipments = { new() { e_name_code = "camp_axe", level = 4, rarity = ItemRarity.Epic }, new() { rarity = ItemRarity.Rare } },
            gloves = { new() { level = 2, rarity = ItemRarity.Rare, list_bonus = [("ATK", 5)] } },
            helmet = { new() { level = 1, rarity = ItemRarity.Epic } },
        };
        BaseRewardData reward = Grant(offer);
        DBHelper.SaveBaseReward(reward);
        // From here on the rows come from the store and not from what the grant left in memory.
        session.Restart();

        Assert.Equal([("camp_axe", 4, 3), (reward.equipments[1].e_name_code, 1, 2)],
            DBHelper.GetList<DBPlayerEquipmentItem>().Select(row => (row.e_name_code, row.level, row.rarity)));
        Assert.NotNull(EquipmentUtils.IsEquipment(reward.equipments[1].e_name_code));
        Assert.Equal([("ATK", 5)], Assert.Single(DBHelper.GetListDBPlayerGloves()).bonus_stat);
        Assert.Equal(7, Assert.Single(DBHelper.GetListDBPlayerHelmet()).bonus_stat.Count);
    }

    [Fact]
    public void A_hero_who_is_there_already_turns_into_fragments()
    {
        OfferData offer = new() { heroes = { ["Ninja"] = 1, ["Knight"] = 1, ["Nobody"] = 1 } };
        BaseRewardData reward = Grant(offer);
        // Ninja is new, Knight belongs to a fresh player already and becomes 200 fragments of his
        // class, and the unknown name is dropped without an error.
        Assert.Equal(["Ninja"], reward.heroes.Keys);
        Assert.Equal("Ninja", Assert.Single(reward.unlock_heros).hero_name_code);
        Assert.Equal(200, reward.alchemy_fragments["Warrior"]);

        // The same bundle again: Ninja is owned by now, so no hero is left to join and no second
        // row may appear.
        Assert.Empty(Grant(offer).heroes);
        Assert.Equal(["Knight", "Ninja"], DBHelper.GetListPlayerHeroes().Select(hero => hero.hero_name_code));
    }

    [Fact]
    public void A_hero_brings_the_rune_of_the_level_that_the_player_reaches_with_him()
    {
        DBPlayerHero knight = DBHelper.GetListPlayerHeroes()[0];
        (knight.level, int runes) = (4, DBHelper.GetGameData()!.data!.rune);
        DBHelper.SavePlayerHero(knight);
        // Brings the player's level up to the knight's 4 before the grant. Ninja then adds 1, and
        // reaching 5 earns the rune; without this call the step from 4 to 5 would not be what is
        // tested.
        GameDataManager.getInstance().LoadPlayerLevel();
        Grant(new() { heroes = { ["Ninja"] = 1 } });
        Assert.Equal((5, runes + 1), (DBHelper.GetGameData()!.level, DBHelper.GetGameData()!.data!.rune));
    }

    [Fact]
    public void A_bundle_can_be_granted_again()
    {
        OfferData offer = new() { summon_box_pet = 3, heroes = { ["Knight"] = 1 } };
        // The text before and after shows whether granting wrote into the bundle. Knight is in it
        // because turning him into fragments is a place where that could easily happen.
        string before = offer.ToString();
        Grant(offer);
        Assert.Equal(before, offer.ToString());
        Assert.Equal(3, Grant(offer).shards.Values.Sum(shard => shard.count));
    }

    /// <summary>
    /// Ten shards make a skin. 9 + 5 = 14 unlocks it and leaves 0, not 4.
    /// </summary>
    [Theory]
    [InlineData(9, 0, false, 9, "one is missing")]
    [InlineData(9, 5, true, 0, "what is too much is lost")]
    [InlineData(10, 0, true, 0, "just enough")]
    public void Skins_are_put_together_from_shards(int first, int second, bool isUnlocked, int left, string why)
    {
        const string skin = "red_cape";
        DBHelper.SaveConfigs<DBSkin>([new() { name_code = skin }]);
        Grant(new() { skins = { [skin] = first } });
        if (second > 0) Grant(new() { skins = { [skin] = second } });
        Assert.True(isUnlocked == DBHelper.IsSkinUnlocked(skin), why);
        Assert.Equal(left, DBHelper.GetSkinShard(skin));

        // With an empty list of settings, a single piece is enough to unlock the skin.
        DBHelper.SaveConfigs<DBGameConfig>([]);
        Grant(new() { skins = { ["without_setting"] = 1 } });
        Assert.True(DBHelper.IsSkinUnlocked("without_setting"), "it is shown as a whole skin");
    }

    [Fact]
    public void The_smallest_print()
    {
        Assert.Null(Grant(null));
        Assert.Equal("", PlayerChanges.Of(() => Grant(new())));
        BaseRewardData reward = Grant(new() { gold = 1e20 + 1.9, ruby = 5 });
        // 1e20 is beyond the range of a long, so gold must stay a double all the way.
        Assert.Equal((1e20, 5), (reward.gold, reward.ruby));
        Assert.Equal(2, Grant(new() { mini_event_token = { ["DizOzev"] = 2 } }).mini_event_token["DizOzev"]);
        // The token is granted under its own name but kept under a lower-case key with a prefix.
        Assert.Equal(2, Player.mini_event_data["mini_event_dizozev"].mini_event_token);
    }
}
