/*
 * Buys chests, gold packs and daily deals through OfflineLogic and checks what is given, paid and
 * counted. The constructor saves boxes of 1, 10, 100 and 1000 hero material, so the amount
 * received tells which box was opened. Purchases are counted under the article's name_code in the
 * player's data, which is why Chest() may build a new object each time.
 */
namespace Velduran.Tests;

public sealed class ShopRuleTests : IDisposable
{
    readonly TemporarySession session = new();
    readonly DBGameData record = OfflineMgr.InitData("");
    DBUserProperty Player => record.data!;

    public ShopRuleTests() => DBHelper.SaveConfigs<DBGachaBox>(
    [
        new() { id = 1, boxId = "common", item = "HeroMaterial", min = 1 }, new() { id = 2, boxId = "first", item = "HeroMaterial", min = 1000 },
        new() { id = 3, boxId = "lucky", item = "HeroMaterial", min = 10 }, new() { id = 4, boxId = "dream", item = "HeroMaterial", min = 100 },
        new() { id = 5, boxId = "gold", item = "Gold", min = 2000 },
    ]);

    public void Dispose() => session.Dispose();

    static DBShopItem Chest(string first = "") => new()
    {
        name_code = "Chest", category = "Chest", box = "common",
        data = new() { first_box = first, pity_count = 3, pity_box = "lucky", alt_pity_count = 6, alt_pity_box = "dream" },
    };

    /// <summary>
    /// Both units are free because buying ten goes by the alt price, while buying one goes by
    /// price_unit.
    /// </summary>
    static readonly ShopSaleStatus Free = new() { price_unit = "free", alt_price_unit = "free" };

    [Fact]
    public void Promised_boxes_come_in_time_however_the_chests_are_opened()
    {
        int[] single = [.. Enumerable.Range(0, 12).Select(_ => OfflineLogic.BuyShopItem(Chest(), Free, false).data!.hero_material)];
        // The 3rd and 9th openings are lucky, the 6th and 12th dream: where both are due, dream
        // wins.
        Assert.Equal([1, 1, 10, 1, 1, 100, 1, 1, 10, 1, 1, 100], single);

        session.Restart();
        // These are openings 13 to 22: the counting goes on across the restart and inside the ten,
        // 127 in sum. The next two are the 23rd and 24th, so dream comes last.
        Assert.Equal(1 + 1 + 10 + 1 + 1 + 100 + 1 + 1 + 10 + 1, OfflineLogic.Buy10ShopItem(Chest(), Free, false).data!.hero_material);
        Assert.Equal(1, OfflineLogic.BuyShopItem(Chest(), Free, false).data!.hero_material);
        Assert.Equal(100, OfflineLogic.BuyShopItem(Chest(), Free, false).data!.hero_material);
    }

    [Fact]
    public void The_quests_count_chests_in_the_save_that_pays_for_them()
    {
        Player.SetUnlockedFeature(GameFeature.DailyMission);
        OfflineLogic.Buy10ShopItem(Chest(), Free, false);
        OfflineLogic.PurchaseShopItem(new() { transactionId = "one" }, Chest());
        OfflineLogic.BuyShopItem(new() { name_code = "Pack", box = "common" }, Free, false);
        // Ten chests and one make 11; the Pack is not of the category Chest and does not count.
        Assert.Equal(11, AfterKill.See(session, () => DBHelper.GetGameData()!.data!.GetWeeklyQuestPoint("OpenChest")));
    }

    /// <summary>
    /// The fourth opening gives the first box again, right after the lucky one of the third.
    /// </summary>
    [Fact]
    public void The_first_box_is_a_better_one() =>
        Assert.Equal([1000, 1, 10, 1000], Enumerable.Range(0, 4).Select(_ => OfflineLogic.BuyShopItem(Chest("first"), Free, false).data!.hero_material));

    /// <summary>
    /// Of 99.5 rubies 99 are taken. The shop_buy counters read =1, not +1, because the record had
    /// no value for them before.
    /// </summary>
    [Theory]
    [InlineData("ruby", 99.5f, "ruby -99, ruby_spent +99, hero_material +1, shop_buy.Chest =1, shop_buy.alt_Chest =1")]
    [InlineData("gold", 400f, "gold -400, gold_spent +400, hero_material +1, shop_buy.Chest =1, shop_buy.alt_Chest =1")]
    [InlineData("key_special", 2f, "hero_material +1, keys.special -2, shop_buy.Chest =1, shop_buy.alt_Chest =1")]
    [InlineData("key_gold", 1f, "hero_material +1, chest_gold_open_count +1, keys.gold -1, shop_buy.Chest =1, shop_buy.alt_Chest =1")]
    public void An_article_costs_what_it_says(string unit, float price, string changes)
    {
        DBHelper.SaveConfigs<DBSeasonEventConfig>([]); // no fair that counts chests
        // Enough for both key prices. Spending the two special keys has to leave an entry of 0, as
        // a removed one would read =gone and not -2.
        Player.keys = new() { ["special"] = 2, ["gold"] = 2 };
        Assert.Equal(changes, PlayerChanges.Of(() => OfflineLogic.BuyShopItem(Chest(), new() { price_unit = unit, price = price }, false)));
        Assert.Equal(("Chest", "shop"), Assert.Single(DBHelper.GetList<DBPlayerShopItem>()) is var row ? (row.item_code, row.type) : default);
    }

    [Fact]
    public void A_chest_fills_again_by_the_servers_clock()
    {
        string later = $"{(GameTime.UtcNow.AddHours(3) - DateTime.UnixEpoch).TotalMilliseconds:0}";
        using var server = new LoopbackServer { Instead = _ => (200, Json.Write(new RequestServerTimeResponse { success = 1, data = new() { timestamp = later } })) };
        session.Restart();
        Assert.True(MyTimeManager.LoadServerTime().Result());

        DBShopItem chest = new() { name_code = "Chest", category = "Chest", box = "common", data = new() { sale_time = 60 } };
        OfflineLogic.BuyShopItem(chest, new() { ads_available = true }, watchAds: true);
        // The chest was opened just now by the server's clock, so its 60 minutes have hardly
        // begun. Had the opening been stored by a clock three hours behind, the video would be
        // offered again.
        Assert.False(ShopUtils.GetChestStatus(chest).ads_available);
    }

    /// <summary>
    /// The full amount is 108000. It is the same at chapter 10 of level 4 and at level 9, so beyond
    /// the configured 40 it does not grow. 3415 is 108000 * (4/40)^1.5 without its fraction.
    /// </summary>
    [Theory]
    [InlineData(1, 4, 3415), InlineData(4, 10, 2 * 60 * 600 * 1.5), InlineData(9, 1, 2 * 60 * 600 * 1.5)]
    public void Gold_is_sold_by_hours_of_patrol_and_by_less_in_the_first_chapters(int level, int chapter, double gold)
    {
        DBHelper.SaveConfigs<DBGameConfig>([new() { name = "gold_pack_full_from_chapter", value = "40" }]);
        DBHelper.SaveConfigs<DBChapter>([new() { name_code = $"1_{level}_{chapter}", gold_scale = "1.5" }]);
        DBHelper.GetGameData()!.data!.current_story_mode_chapter.MoveTo(1, level, chapter);
        DBShopItem pack = new() { name_code = "GoldPack1", category = "Gold", box = "gold" };
        Assert.Equal(gold, OfflineLogic.BuyShopItem(pack, new() { ads_available = true }, watchAds: true).data!.gold);
        Assert.Equal((1, 0), (DBHelper.GetShopItemWatch("GoldPack1"), DBHelper.GetShopItemFree("GoldPack1")));
        OfflineLogic.BuyShopItem(pack, Free, false);
        Assert.Equal(1, DBHelper.GetShopItemFree("GoldPack1"));
    }

    [Fact]
    public void A_deal_of_the_day_holds_what_was_shown()
    {
        DBShopItem row = new() { name_code = "DailyDeal1" };
        ShopDailyStatus status = new() { can_buy = true, price_unit = "ruby", price = 40 };
        // Nothing is stored for DailyDeal1 yet, so nothing is handed out or paid: the 70 rubies at
        // the end are 150 less two times 40.
        Assert.Equal(0, OfflineLogic.BuyShopDailyItem(row, status).success);

        Player.SaveShopDailyItem("DailyDeal1", new() { reward_data = new() { summon_box_pet = 2 } });
        Assert.Equal(2, OfflineLogic.BuyShopDailyItem(row, status).data!.shards.Values.Sum(shard => shard.count));
        Assert.Equal(2, OfflineLogic.BuyShopDailyItem(row, status).data!.shards.Values.Sum(shard => shard.count));
        Assert.Equal((70, 2, 2), (record.ruby, Player.shop_daily_item["DailyDeal1"].buy_count, DBHelper.GetShopBuy("DailyDeal1")));
    }
}
