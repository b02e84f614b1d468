/*
 * Checks how a reward is rated for the player as Now, Later or Never, and how quests, offers,
 * chests, shops, dungeons and digs act on that rating by paying or showing something else. Each
 * test gets its own session and player data, changes what is unlocked or owned, and then compares
 * ratings or what was really paid. The tests write through the player field and read through
 * DBHelper and OfflineLogic, which look at the same data. Many calls change the player, so their
 * order within a test counts.
 */
namespace Velduran.Tests;

/// <summary>What the player cannot use yet waits, and what has done all that it can is for nothing.</summary>
public sealed class UsefulnessTests : IDisposable
{
    /// <summary>
    /// Field initialisers run from top to bottom, so the session exists before InitData makes the
    /// player data. The test runner builds a new instance for each test.
    /// </summary>
    readonly TemporarySession session = new();
    readonly DBUserProperty player = OfflineMgr.InitData("").data!;

    public void Dispose() => session.Dispose();

    /// <summary>
    /// Rates the rewards in their order and joins the answers with spaces, so that one comparison
    /// covers the whole list and a failure shows which place differs.
    /// </summary>
    static string Told(params (RewardType type, string code)[] rewards) => string.Join(" ", rewards.Select(static reward => Usefulness.Of(reward.type, reward.code)));

    /// <summary>
    /// Keys are told apart by their code: with nothing unlocked the key "gold" is already Now while
    /// "GoldRush" waits. The four features opened in the loop turn the other four answers to Now
    /// and leave the third as it was.
    /// </summary>
    [Fact]
    public void Tools_keys_and_essences_wait_for_their_place()
    {
        (RewardType, string)[] rewards = [(RewardType.graveyard_shovel, ""), (RewardType.key, "GoldRush"), (RewardType.key, "gold"), (RewardType.hero_stone, ""), (RewardType.summon_box_pet, "")];
        Assert.Equal("Later Later Now Later Later", Told(rewards));
        foreach (GameFeature feature in new[] { GameFeature.Graveyard, GameFeature.GoldRush, GameFeature.Alchemy, GameFeature.SummonPet }) player.SetUnlockedFeature(feature);
        Assert.Equal("Now Now Now Now Now", Told(rewards));
    }

    [Fact]
    public void A_quest_pays_gold_in_place_of_what_is_still_closed()
    {
        // Comes before gold and patrol speed are read, so that the expected amount is worked out
        // from the same state that the claim finds.
        DBHelper.GetGameData()!.data!.current_story_mode_chapter.MoveTo(1, 9, 1);
        DBDailyQuest last = DBHelper.GetList<DBDailyQuest>().Find(static quest => quest.questId == "daily_all")!;
        int orbs = player.helmet_summon_material;
        // Half an hour is 30 times the patrol speed. At a speed of 10 it would be 300, and the
        // claim below would have to add 600, give or take the tolerance of 2.
        double gold = DBHelper.GetGameData()!.gold, halfHour = 30 * DBHelper.GetPatrolSpeed();
        player.SetUnlockedFeature(GameFeature.DailyMission);
        player.UpdateDailyQuestPoint(last.variable, last.value);
        // The claim succeeds, yet the helmet material stays as it was, because SummonHelmet is
        // still closed. Two half hours of gold come in its place.
        Assert.Equal((1, orbs), (OfflineLogic.ClaimDailyQuest(last).success, player.helmet_summon_material));
        Assert.Equal(gold + 2 * halfHour, DBHelper.GetGameData()!.gold, 2.0);

        player.SetUnlockedFeature(GameFeature.SummonHelmet);
        // Once the feature is open, the same quest lists as many rewards other than gold as it has
        // rewards in all. The swap is therefore decided when the list is asked for and not stored
        // in the quest.
        Assert.Equal(last.rewards.Count, last.rewards.ForToday().Count(static reward => reward.item_type != nameof(RewardType.gold)));
    }

    [Fact]
    public void What_is_owned_or_complete_is_for_nothing()
    {
        // Opens what these rewards depend on, so that none is Later and a change to Never can only
        // come from what is owned.
        foreach (GameFeature feature in new[] { GameFeature.Alchemy, GameFeature.Graveyard, GameFeature.SummonGear }) player.SetUnlockedFeature(feature);
        string outfit = DBHelper.GetAllSkin()[0].name_code, sword = DBHelper.GetEquipmentByType("weapon")[^1].name_code;
        (RewardType, string)[] rewards =
            [(RewardType.skip_ads_token, ""), (RewardType.hero, "Ninja"), (RewardType.hero, ""), (RewardType.hero_stone, ""), (RewardType.skin, outfit), (RewardType.research_material, ""), (RewardType.shard, sword)];
        Assert.Equal("Now Now Now Now Now Now Now", Told(rewards));

        OfflineLogic.Pay(new OfferData { remove_ads = 1, heroes = DBHelper.GetListHeroConfigs().ToDictionary(static hero => hero.hero_name_code, static _ => 1) }, "test");
        DBHelper.SetSkinUnlocked(outfit);
        // Only the last weapon of the list is brought to its highest level. The first one is left
        // alone and must still be of use further down, as shards are rated for each piece.
        player.list_owned_equipment[sword] = DBHelper.GetEquipmentMaxLevelConfig();
        // Several rows can share a type, so the highest level is kept whatever their order: rows
        // of 1, 3 and 2 leave 3.
        foreach (DBResearch level in DBHelper.GetList<DBResearch>()) player.research_level[level.type] = Math.Max(level.level, player.research_level.GetValueOrDefault(level.type));
        Assert.Equal("Never Now Never Never Never Never Never", Told(rewards)); // a hero who is there leaves material for the others
        Assert.Equal(Use.Now, Usefulness.Of(RewardType.shard, DBHelper.GetEquipmentByType("weapon")[0].name_code));
        Assert.Equal([Use.Never, Use.Now], new[] { "SkipAdsPack1", "StarterPack" }.Select(static article => Usefulness.Of(DBHelper.GetShopItemByNameCode(article)!)));
    }

    [Fact]
    public void What_could_do_nothing_any_more_becomes_something_else_and_the_page_says_what()
    {
        GameFeaturesUtils.Unlock(GameFeature.Alchemy);
        OfferData prize = new() { skip_ads_token = 5, heroes = { ["Ninja"] = 1 }, skins = { ["Skin_Ninja_Leaf"] = 20 } };
        // Sorts the entries as text, so that the order in which rewards are paid plays no part in
        // the comparison.
        static string List(List<ItemRewardData> rewards) => string.Join(", ", rewards.Select(static reward => $"{reward.count} {reward.e_name_code}").Order());
        // Each call really pays the prize and so changes the player. The first one hands over the
        // hero and the skin, which is why the later ones find them owned.
        string Paid() => List(BaseRewardData.GetListItemRewardData(OfflineLogic.Pay(prize, "test").data, true));
        Assert.Equal("1 Ninja, 20 Skin_Ninja_Leaf, 5 skip_ads_token", Paid());
        OfflineLogic.Pay(new OfferData { remove_ads = 1 }, "test");
        // Must be worked out before Paid is called again, since that changes what the player owns.
        // Promise and payment are then compared with each other as well as with the expected text.
        string promised = List(Usefulness.ForPlayer(prize).GetListItems());
        Assert.Equal(("200 Assassin, 240 ruby", "200 Assassin, 240 ruby"), (promised, Paid()));

        OfflineLogic.Pay(new OfferData { heroes = DBHelper.GetListHeroConfigs().ToDictionary(static hero => hero.hero_name_code, static _ => 1) }, "test");
        // With all heroes there, the essences for Assassin have no use either and become
        // hero_material. The 240 rubies stay, so they stand for the tokens and the skin.
        Assert.Equal("120 hero_material, 240 ruby", Paid());
        // What a chest holds is drawn, so one without tokens would prove little; thirty are
        // opened.
        Assert.All(Enumerable.Range(0, 30), static _ => Assert.Equal(0, GachaManager.OpenGachaBox("GoldenChestPocket")!.skip_ads_token));
    }

    [Fact]
    public void A_hero_who_comes_several_times_at_once_leaves_essences_for_each_time_but_the_first()
    {
        // The first Ninja is the hero himself and the two others leave 200 essences each, which
        // makes 400. The answer therefore counts one Ninja although three were paid.
        BaseRewardData paid = OfflineLogic.Pay(new OfferData { heroes = { ["Ninja"] = 3, ["Witch"] = 1 } }, "test").data!;
        Assert.Equal((1, 1, 400), (paid.heroes["Ninja"], paid.heroes["Witch"], player.GetAlchemyFragment("Assassin")));
        Assert.Equal(400, paid.alchemy_fragments["Assassin"]);
    }

    [Fact]
    public void What_is_left_of_it_is_paid_for_once()
    {
        OfflineLogic.Pay(new OfferData { skip_ads_token = 50, hero_upgrade = 3 }, "test");
        // Nothing is exchanged while both kinds are still of use, and success stays 0.
        Assert.Equal(0, OfflineLogic.ExchangeLeftovers().success);
        OfflineLogic.Pay(new OfferData { remove_ads = 1 }, "test");
        // Lists all that the exchange changed: 50 tokens go for 400 rubies, 8 for each. The
        // hero_upgrade is missing from the list because it is still of use and is kept.
        Assert.Equal("ruby +400, skip_ads_token -50", PlayerChanges.Of(() => OfflineLogic.ExchangeLeftovers()));
        Assert.Equal(0, OfflineLogic.ExchangeLeftovers().success);
    }

    [Fact]
    public void Whoever_has_read_every_book_and_raised_every_relic_wins_and_digs_up_rubies()
    {
        foreach (GameFeature feature in Enum.GetValues<GameFeature>()) player.SetUnlockedFeature(feature);
        DungeonKind warrior = DungeonKind.Of(GameMode.FallenWarrior);
        // Asked first to show that the dungeon normally pays relic_material. The same object
        // answers ruby below, so the prize follows the state of the player.
        Assert.Equal(RewardType.relic_material, warrior.Prize);
        foreach (DBRelic relic in DBHelper.GetListDBRelic()) player.SetRelicLevel(relic.namecode, 100);
        foreach (DBResearch level in DBHelper.GetList<DBResearch>()) player.research_level[level.type] = Math.Max(level.level, player.research_level.GetValueOrDefault(level.type));
        // The amount announced for level 100 and the amount paid for winning it must both be 163.
        Assert.Equal((RewardType.ruby, 163, 163), (warrior.Prize, warrior.PrizeOf(100), OfflineLogic.WinDungeon(warrior.Mode, 100).data!.ruby));

        GraveyardRuleTests.Lay("s");
        GraveyardToolResponse dug = OfflineLogic.UseGraveyardTool(CastleGraveyardItemType.Shovel, 0);
        // Single also demands that the dig changed exactly one place. What is shown there and what
        // is paid must be the same three rubies.
        CastleGraveyardItemData seen = dug.changes.Single().After;
        Assert.Equal((CastleGraveyardItemType.Ruby1, 3, 3), (seen.reward_type, seen.reward_count, dug.data!.ruby));
    }

    [Fact]
    public void Nobody_buys_rubies_with_rubies()
    {
        // Looks the step up anew at each call. Single throws if no step or more than one starts
        // with hero_upgrade, so the step must still be there when its price has fallen to 0.
        static int PriceOfCrests() => AdRewardsManager.GetDBAdRewards().Single(static step => step.rewards[0].type == RewardType.hero_upgrade).data.price_ruby;
        Assert.Equal(60, PriceOfCrests());
        OfflineLogic.UnlockAllHeroes();
        foreach (DBPlayerHero hero in DBHelper.GetListPlayerHeroes()) hero.promotion = HeroModel.HighestPromotion;
        Assert.Equal(0, PriceOfCrests());
    }

    [Fact]
    public void Shards_of_which_a_whole_rarity_is_complete_are_neither_sold_nor_left_as_a_treasure()
    {
        foreach (GameFeature feature in Enum.GetValues<GameFeature>()) player.SetUnlockedFeature(feature);
        DBShopItem deal = DBHelper.GetShopItemByNameCode("DailyDeal4")!;
        // Kept to be compared by reference: once its shards are of no use, the same deal must hand
        // out another item without waiting for the next day.
        ShopDailyItem today = ShopUtils.GetShopDailyItem(deal);
        Assert.Equal(Use.Now, Usefulness.Of(BoxItem.ShardWeapon, rarity: ItemRarity.Common));

        Complete(upTo: ItemRarity.Rare);
        Assert.NotSame(today, ShopUtils.GetShopDailyItem(deal));
        Assert.Equal([Use.Never, Use.Now], new[] { ItemRarity.Common, ItemRarity.Epic }.Select(static rarity => Usefulness.Of(BoxItem.ShardWeapon, rarity: rarity)));
        string[] boxes = ["DailyGear", "SilverChestGear", "GoldenChestGear", "DragonHoard"];
        // Single demands exactly one kind of shard in each box. Pets and skills may have any
        // rarity, as only equipment was completed; equipment must be Epic or better.
        Assert.All(boxes.SelectMany(static box => Enumerable.Range(0, 30).Select(_ => GachaManager.OpenGachaBox(box)!.shards.Single().Value)),
            static shard => Assert.True(shard.type is "pet" or "skill" || shard.rarity >= (int)ItemRarity.Epic));

        Complete(upTo: ItemRarity.Epic);
        Assert.False(ShopUtils.CanShowShopItem(deal));

        // The chest stays for its keys, and pays rubies where shards would do nothing.
        DBShopItem chest = DBHelper.GetShopItemByNameCode("Chest1")!;
        Assert.True(ShopUtils.CanShowShopItem(chest));
        // Only the purchase with rubies is for nothing. An ad or a key still opens the chest,
        // which is why it remains in the shop.
        Assert.Equal([true, false, false], new[] { "ruby", "ad", "key_silver" }.Select(unit => ShopUtils.IsForNothing(chest, unit)));
        Assert.All(Enumerable.Range(0, 50).Select(static _ => GachaManager.OpenGachaBox("SilverChest")!), static found => Assert.True(found is { shards.Count: 0, ruby: > 0 }));

        // Takes in all lower rarities too, so the second call repeats Common and Rare without
        // changing them and adds Epic.
        void Complete(ItemRarity upTo)
        {
            foreach (DBEquipment piece in DBHelper.GetListEquipment().Where(piece => piece.rarity <= (int)upTo))
                player.list_owned_equipment[piece.name_code] = DBHelper.GetEquipmentMaxLevelConfig();
        }
    }

    [Fact]
    public void The_alchemist_offers_no_hero_stones_once_every_hero_is_there()
    {
        foreach (GameFeature feature in Enum.GetValues<GameFeature>()) player.SetUnlockedFeature(feature);
        DBHelper.CheckAlchemyNewTime();
        DBAlchemyShop stones = DBHelper.GetList<DBAlchemyShop>().First(static row => row.rewards[0].item_type == "hero_stone");
        // Puts the hero stones into their slot by hand, since a draw might have chosen something
        // else. It is a clone, so the player's offer is not the row of the table itself.
        player.alchemy_daily_shop[stones.slot].rewardData = stones.rewards[0].Clone();
        // The offer must outlast this check while heroes are missing. Only then does its absence
        // below come from owning them all.
        DBHelper.CheckAlchemyNewTime();
        Assert.Equal(RewardType.hero_stone, player.alchemy_daily_shop[stones.slot].rewardData!.type);
        OfflineLogic.Pay(new OfferData { heroes = DBHelper.GetListHeroConfigs().ToDictionary(static hero => hero.hero_name_code, static _ => 1) }, "test");
        // The refresh runs after each pass, so the first pass sees the shop as the payment left it
        // and the other nine see a new draw.
        for (int day = 0; day < 10; day++, DBHelper.RefreshAlchemyShop())
        {
            DBHelper.CheckAlchemyNewTime();
            Assert.DoesNotContain(player.alchemy_daily_shop, static offer => offer.rewardData!.type == RewardType.hero_stone);
        }
    }

    [Fact]
    public void The_item_of_the_week_makes_way_once_the_player_can_use_it_no_more()
    {
        foreach (GameFeature feature in Enum.GetValues<GameFeature>()) player.SetUnlockedFeature(feature);
        DBHelper.CheckArenaNewTime();
        // Sets an offer that is of use now and loses its use in the next line, when every pet
        // reaches its highest level.
        player.arena_daily_shop[0].rewardData = DBHelper.GetListDBArenaShop().First(static row => row.rewards[0].item_type == "pet_shard").rewards[0].DrawOffer();
        foreach (DBPet pet in DBHelper.GetListDBPet()) player.list_owned_pet[pet.namecode] = DBHelper.GetPetMaxLevelConfig();

        DBHelper.CheckArenaNewTime();
        List<ArenaShopModel> offers = player.arena_daily_shop;
        Assert.All(offers, static offer => Assert.True(Usefulness.IsOfUse(offer.rewardData!)));
        DBHelper.CheckArenaNewTime();
        // When all offers are of use, a further check must leave the very same list in place and
        // not draw again.
        Assert.Same(offers, player.arena_daily_shop);
    }

    [Fact]
    public void The_arena_sells_nothing_for_gloves_before_there_are_any()
    {
        // Opens every feature but the one that gloves wait for, so nothing else can keep them out
        // of the thirty draws.
        foreach (GameFeature feature in Enum.GetValues<GameFeature>())
            if (feature != GameFeature.DungeonChallengeBalrog) player.SetUnlockedFeature(feature);
        for (int i = 0; i < 30; i++)
            Assert.DoesNotContain(DBHelper.GetListArenaShopModel(reset_weekly: true), static offer => offer.rewardData!.type == RewardType.gloves_material);
    }
}
