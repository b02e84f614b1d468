/*
 * Checks what the shop shows: the price and free ways of an article, the wait for a chest, the
 * deals of the day, whom an offer is for, and how rewards are laid out. The tests put counters,
 * start times or the player into a certain state and then ask ShopUtils or ShopOfferUtils; some
 * also buy or pay through OfflineLogic to see what follows. Restart is used where that state has
 * to outlast the running session.
 */
namespace Velduran.Tests;

public sealed class ShopUtilsTests : IDisposable
{
    readonly TemporarySession session = new();
    readonly DBGameData record = OfflineMgr.InitData("");
    DBUserProperty Player => record.data!;

    public void Dispose() => session.Dispose();

    /// <summary>
    /// Puts a status into one line for comparison. A wait of 0 is left out, so a chest with less
    /// than a minute to go shows none.
    /// </summary>
    static string Told(ShopSaleStatus status) =>
        $"{(status.ads_available ? "video or " : "")}{status.price} {status.price_unit}{(status.sale_wait > 0 ? $", wait {status.sale_wait}" : "")}";

    /// <summary>
    /// daily_free gives one free pack and then two videos, ad gives one video, and free gives one
    /// free pack; after that the 80 rubies remain. With no way named, the price stands from the
    /// start.
    /// </summary>
    [Theory]
    [InlineData("daily_free", 0, 0, "0 free")]
    [InlineData("daily_free", 1, 0, "video or 80 ruby")]
    [InlineData("daily_free", 1, 1, "video or 80 ruby")]
    [InlineData("daily_free", 1, 2, "80 ruby")]
    [InlineData("ad", 0, 0, "video or 80 ruby")]
    [InlineData("ad", 0, 1, "80 ruby")]
    [InlineData("free", 0, 0, "0 free")]
    [InlineData("free", 1, 0, "80 ruby")]
    [InlineData("", 0, 0, "80 ruby")]
    public void Packs_have_their_free_ways_each_day(string way, int taken, int watched, string expected)
    {
        DBShopItem pack = new() { name_code = "GoldPack1", category = "Gold", data = new() { price_unit = "ruby", price = 80, alt_price_unit = way } };
        DBHelper.SetShopItemFree(pack.name_code, taken);
        DBHelper.SetShopItemWatch(pack.name_code, watched);
        Assert.Equal(expected, Told(ShopUtils.GetChestStatus(pack)));
    }

    /// <summary>
    /// A video is offered once 60 minutes have passed. At 59.5 the half minute left makes 0 whole
    /// minutes, so neither wait nor video shows; at 30 slightly less than 30 is left, hence 29. A
    /// silver key replaces the 120 rubies and leaves wait and video as they are.
    /// </summary>
    [Theory]
    [InlineData(59.5, 0, "120 ruby")]
    [InlineData(30, 0, "120 ruby, wait 29")]
    [InlineData(61, 0, "video or 120 ruby")]
    [InlineData(30, 1, "1 key_silver, wait 29")]
    [InlineData(61, 1, "video or 1 key_silver")]
    public void A_chest_fills_again_and_a_key_opens_it_at_any_time(double minutesAgo, int keys, string expected)
    {
        DBShopItem chest = new()
        {
            name_code = "Chest1", category = "Chest", data = new() { alt_price_unit = "ruby", alt_price = 120, sale_time = 60, key_type = "silver", key_need = 1 },
        };
        Player.keys["silver"] = keys;
        DBHelper.SetChestTime(chest.name_code, GameTime.Now.AddMinutes(-minutesAgo));
        Assert.Equal(expected, Told(ShopUtils.GetChestStatus(chest)));
    }

    [Fact]
    public void Deals_stay_for_a_day()
    {
        DBShopItem item = DBHelper.GetShopItemByNameCode("DailyDeal3")!;
        // True marks the first check of a day. After the restart, on the same day, it is false and
        // the stored deal still stands.
        Assert.True(ShopUtils.CheckShopDaily());
        ShopDailyItem deal = ShopUtils.GetShopDailyItem(item);
        Assert.Equal(deal.reward_data.hero_material, deal.item_count);
        // The sale is a share of the price: at 0.2, three pieces for 10 each would cost 24.
        Assert.Equal(item.data.price * deal.item_count * (1 - deal.sale), ShopUtils.GetShopDailyStatus(item).price);

        session.Restart();
        Assert.False(ShopUtils.CheckShopDaily());
        Assert.Equal((deal.item_count, deal.sale), (ShopUtils.GetShopDailyItem(item).item_count, ShopUtils.GetShopDailyItem(item).sale));

        // Fetched after the restart, so that the new buy_count reaches the deal the shop holds
        // now.
        deal = ShopUtils.GetShopDailyItem(item);
        deal.buy_count = 1;
        DBHelper.SetShopItemFree("GoldPack1", 1);
        Assert.False(ShopUtils.GetShopDailyStatus(item).can_buy);
        // Puts both stamps on a past day, which lets the deal be bought and the free pack be taken
        // again.
        foreach (string stamp in new[] { "shop_daily_time", "shop_item_free_time" }) UserData.SetDataString(stamp, "05/04/2020 00:00:00");
        Assert.True(ShopUtils.CheckShopDaily());
        Assert.True(ShopUtils.GetShopDailyStatus(item).can_buy);
        Assert.Equal("free", ShopUtils.GetChestStatus(DBHelper.GetShopItemByNameCode("GoldPack1")!).price_unit);
    }

    [Theory]
    [InlineData("DailyDeal1", "Graveyard")]
    [InlineData("DailyDeal6", "GoldRush")]
    public void Deals_hold_tools_and_keys_once_their_place_is_open(string article, string place)
    {
        // Deals are drawn by chance, so 300 are looked at: none may hold a tool or special key
        // while the place is closed, and at least one has to once it is open.
        bool IsDrawn() => Enumerable.Range(0, 300).Select(_ => ShopUtils.GenNewShopDailyItem(DBHelper.GetShopItemByNameCode(article)!).reward_data)
            .Any(deal => deal.graveyard_shovel + deal.graveyard_sword + deal.graveyard_TNT > 0 || deal.keys.Keys.Any(key => key is not ("silver" or "gold")));
        Assert.False(IsDrawn());
        Player.SetUnlockedFeature(Enum.Parse<GameFeature>(place));
        Assert.True(IsDrawn());
    }

    [Fact]
    public void A_free_deal_can_be_had_again_for_rubies()
    {
        DBShopItem item = new()
        {
            name_code = "DailyDeal1", box = "DailyRuby", data = new() { price_unit = "free", price = 1, alt_price_unit = "ruby", alt_price = 60, max_buy = 2 },
        };
        string[] ways = [.. Enumerable.Range(0, 3).Select(_ =>
        {
            // Read before buy_count goes up, so the three answers belong to 0, 1 and 2 bought;
            // with max_buy 2 the third is sold out.
            ShopDailyStatus status = ShopUtils.GetShopDailyStatus(item);
            ShopUtils.GetShopDailyItem(item).buy_count++;
            return status.can_buy ? status.price_unit : "sold out";
        })];
        Assert.Equal(["free", "ruby", "sold out"], ways);
    }

    [Theory]
    [InlineData("Pack2", 1, 0, false, "for players of the second world")]
    [InlineData("Pack2", 2, 0, true, "who has come there")]
    [InlineData("StarterPack", 1, 0, true, "for everyone")]
    [InlineData("StarterPack", 1, 1, false, "but once")]
    [InlineData("DailyDeal3", 1, 1, true, "again every day")]
    [InlineData("Summon_Gear", 1, 0, true, "summons that are open")]
    [InlineData("Summon_Pet", 1, 0, false, "and no others")]
    public void Articles_show_to_whom_they_are_for(string article, int world, int bought, bool isSeen, string why)
    {
        Player.SetUnlockedFeature(GameFeature.SummonGear);
        UserData.SetDataInt("best_world", world);
        DBHelper.SetShopBuy(article, bought);
        Assert.True(isSeen == ShopUtils.CanShowShopItem(DBHelper.GetShopItemByNameCode(article)!), why);
    }

    [Theory]
    [InlineData(0, 0), InlineData(1, 0), InlineData(3, 2)]
    public void A_deal_of_tokens_makes_way_when_the_videos_go_on_the_same_day_unless_it_is_sold_out(int bought, int tokens)
    {
        DBShopItem article = DBHelper.GetListShopItemsByCategory("Daily")[0];
        ShopDailyItem deal = ShopUtils.GetShopDailyItem(article);
        (deal.reward_data, deal.buy_count) = (new() { skip_ads_token = 2 }, bought);
        // Asking again gives the same deal, so what changes below is due to the payment.
        Assert.Same(deal, ShopUtils.GetShopDailyItem(article));
        OfflineLogic.Pay(new OfferData { remove_ads = 1 }, "test");
        // With 0 or 1 bought, a deal without tokens takes its place and keeps the count; with 3
        // bought it is sold out and keeps its 2 tokens.
        Assert.Equal((tokens, bought), (ShopUtils.GetShopDailyItem(article).reward_data.skip_ads_token, ShopUtils.GetShopDailyItem(article).buy_count));
    }

    [Fact]
    public void Nobody_is_sold_a_hero_or_tokens_that_are_of_no_use_to_them()
    {
        DBShopItem ninja = DBHelper.GetShopItemByNameCode("Offer_Hero_Ninja")!, crate = DBHelper.GetListShopItemsByCategory("HeroShard")[0];
        (bool, bool, bool) Seen() => (ShopUtils.CanShowMenuOfferItem(ninja), ShopUtils.CanShowShopItem(crate), ShopUtils.CanShowShopCategory("SkipAds"));
        Assert.Equal((true, true, true), Seen());
        // One payment brings the hero and ends the videos. The hero's offer and the shelf of
        // tokens go, while the crate of hero shards stays.
        OfflineLogic.Pay(new OfferData { heroes = { ["Ninja"] = 1 }, remove_ads = 1 }, "test");
        Assert.Equal((false, true, false), Seen());
    }

    /// <summary>
    /// from has to hold and until must not hold yet; an empty one sets no limit. With 5 spent,
    /// usd&gt;=5 is met and usd&gt;5 is not. A condition that cannot be read closes the offer.
    /// </summary>
    [Theory]
    [InlineData("", "", true)]
    [InlineData("usd>=5", "", true)]
    [InlineData("usd>5", "", false)]
    [InlineData("usd>=5", "usd>=5", false)]
    [InlineData("usd>=1", "usd>20", true)]
    [InlineData("nonsense", "", false)]
    public void Some_offers_are_for_those_who_have_bought_before(string from, string until, bool isOpen)
    {
        Player.usd_spent = 5;
        Assert.Equal(isOpen, ShopOfferUtils.CheckSpend(from, until));
    }

    /// <summary>
    /// A new player's Knight is at level 1. Unlike in CheckSpend, an empty until closes the offer
    /// here.
    /// </summary>
    [Theory]
    [InlineData("hero_Knight>=1", "hero_Knight>=10", true)]
    [InlineData("hero_Knight>=2", "hero_Knight>=10", false)]
    [InlineData("hero_Knight>=1", "", false)]
    [InlineData("hero_Witch>=1", "hero_Witch>=10", false)]
    public void Some_offers_follow_a_hero(string from, string until, bool isOpen) => Assert.Equal(isOpen, ShopOfferUtils.CheckLevel(from, until));

    /// <summary>
    /// The offer is open for the first 12 hours of every 3 days. After 13 hours it is closed; 3
    /// days and 1 hour after the start, the second window is 1 hour old.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(11 * 60, true)]
    [InlineData(13 * 60, false)]
    [InlineData(3 * 24 * 60 + 60, true)]
    public void Offers_come_back(int minutesAgo, bool isOpen)
    {
        DBShopItem offer = new() { name_code = "Offer", data = new() { duration = "12h", repeat = "3d" } };
        // Without a start time no window is open, though the offer may begin.
        Assert.False(ShopOfferUtils.GetTimeOffer(offer).available);
        Assert.True(ShopOfferUtils.CheckTimeAvail(offer));

        DBHelper.SetOfferStartTime("Offer", isFuse: false, GameTime.Now.AddMinutes(-minutesAgo));
        var window = ShopOfferUtils.GetTimeOffer(offer);
        Assert.Equal((isOpen, TimeSpan.FromHours(12)), (window.available, window.end - window.start));
    }

    [Fact]
    public void A_shelf_can_wait_for_a_level_and_a_package_for_the_place_where_it_is_used()
    {
        static (bool, bool) Seen() => (ShopUtils.CanShowShopCategory("Shard"), ShopUtils.CanShowShopItem(DBHelper.GetShopItemByNameCode("CastlePack")!));
        record.level = 3;
        Assert.Equal((false, false), Seen());
        record.level = 4;
        Player.SetUnlockedFeature(GameFeature.Graveyard);
        Assert.Equal((true, true), Seen());
    }

    /// <summary>
    /// Shown once a_cond is reached and until e_cond is: 600 seconds are in, 599 and 1800 are out.
    /// An unknown achievement counts as not reached.
    /// </summary>
    [Theory]
    [InlineData(599, "World1-600", false)]
    [InlineData(600, "World1-600", true)]
    [InlineData(1800, "World1-600", false)]
    [InlineData(600, "no such", false)]
    public void Some_offers_stand_between_two_achievements(int seconds, string from, bool isSeen)
    {
        DBHelper.SetUserProperty("World1.Seconds", $"{seconds}");
        Assert.Equal(isSeen, ShopUtils.CanShowShopItem(new() { name_code = "Offer", cond_type = "Achievement", a_cond = from, e_cond = "World1-1800" }));
    }

    [Fact]
    public void The_third_of_a_kind_is_offered_for_each_pair_anew_and_is_what_is_bought()
    {
        DBShopItem third = new() { name_code = "Third", cond_type = "Fuse", box = "RubyPack1", data = new() { price_unit = "free", duration = "1h" } };
        Assert.False(ShopUtils.CanShowShopItem(third));
        // Two hours old against a duration of 1h, so the offer for this pair is already over.
        DBHelper.SetOfferStartTime("old pair", isFuse: true, GameTime.Now.AddHours(-2));
        OfferFuseMgr.offer_fuse = new(third, "old_sword_1", rarity: 2, "old pair");
        Assert.False(ShopUtils.CanShowShopItem(third));
        // Start times are kept by pair, not by article: this pair has none yet, so the same
        // article can open again.
        OfferFuseMgr.offer_fuse = new(third, "old_sword_1", rarity: 2, "new pair");
        Assert.True(ShopUtils.CanShowShopItem(third) && ShopUtils.GetTimeOffer(third).isOpen);

        BaseRewardData bought = OfflineLogic.BuyShopItem(third, ShopUtils.GetChestStatus(third), watchAds: false).data!;
        // The piece of the pair is handed out and the article's box RubyPack1 is not opened, hence
        // 0 rubies.
        Assert.Equal(("old_sword_1", 2, 0), (bought.equipments.Single().e_name_code, bought.equipments[0].rarity, bought.ruby));
    }

    [Theory]
    [InlineData("Offer_Hero_Pirate", true)]
    [InlineData("Offer_Helper", false)]
    public void An_offer_with_a_hero_is_known_by_its_box(string article, bool hasHero) =>
        Assert.Equal(hasHero, ShopOfferUtils.IsHeroOffer(DBHelper.GetShopItemByNameCode(article)!));

    [Fact]
    public void A_payment_for_an_empty_box_is_made_good_once_at_a_later_start()
    {
        double before = record.ruby;
        Assert.Equal(0, OfflineLogic.PurchaseShopItem(new() { transactionId = "paid" }, new() { name_code = "RubyPack2", box = "mislaid" }).success);
        for (int start = 0; start < 2; start++)
        {
            session.Restart();
            StartupCheck.CheckOnOpenGame();
            // The same sum in both rounds: the first start gives the 600 rubies, and the second
            // must not give them again.
            Assert.Equal(before + 600, DBHelper.GetGameData()!.ruby);
        }
        Assert.Equal("complete", DBHelper.GetList<DBPlayerShopItem>().Single().status);
    }

    [Fact]
    public void What_a_chest_brought_stands_in_its_order()
    {
        var grid = new Engine.UiNode();
        // Leaves a cell in the grid, which ShowChestResult has to clear.
        OfferMgr.Show(new() { ruby = 1 }, grid);
        OfferMgr.ShowChestResult(grid, new()
        {
            ruby = 5, gold = 99.9, research_material = 3, keys = { ["gold"] = 1, ["silver"] = 0 }, heroes = { ["Ninja"] = 0 }, shards = { ["fox"] = ("pet", 2, 2) },
        });
        // Gold loses its fraction. A key with count 0 gets no cell, while a hero with 0 does, and
        // the cells do not follow the order in which the values are written above.
        Assert.Equal("shard 2, gold 99, ruby 5, hero 0, key 1", Shown());

        // 0.9 gold comes to 0 and gets no cell.
        OfferMgr.ShowChestResult(grid, new() { ruby = 5, gold = 0.9 });
        Assert.Equal("ruby 5", Shown());

        string Shown() => string.Join(", ", grid.Children.Cast<ItemReward>().Select(cell => $"{cell.data.type} {cell.data.count}"));
    }
}
