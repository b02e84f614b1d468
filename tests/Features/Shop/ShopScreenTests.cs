/*
 * Plays the shop through its screens and checks what a purchase charges and brings. The
 * constructor starts an offline record, and a test then sets prices, rubies or features on it,
 * opens a page, taps buttons by name and compares the same record afterwards. Popups come from
 * their own getInstance or Existing and not from the opened canvas, so a tap names the popup or
 * card it belongs to. Stage time moves through waits, which is why taps are followed by one before
 * the outcome is read.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class ShopScreenTests : ScreenTest
{
    /// <summary>A video and its closing, in seconds.</summary>
    const float WholeBreak = 5.4f;

    /// <summary>
    /// The very object that purchases change: tests set its rubies beforehand and read the charge
    /// from it without loading anything again.
    /// </summary>
    readonly DBGameData record;

    public ShopScreenTests()
    {
        // InitData has to come first, because Player reads through this record.
        record = OfflineMgr.InitData("");
        Player.SetUnlockedFeature(GameFeature.SummonGear); // it opens before the shop does
    }

    /// <summary>
    /// Goes through record at each use, and relies on InitData having filled data.
    /// </summary>
    DBUserProperty Player => record.data!;

    /// <summary>
    /// Unlocks the shop before building the page, then gives the page time to appear. Whatever a
    /// test wants the page to show from the beginning must be set before this call.
    /// </summary>
    void Open(ShopCategory page)
    {
        Player.SetUnlockedFeature(GameFeature.Shop);
        stage.Open(new Canvas("home") { new UIShop(page) });
        Wait(0.3f);
    }

    /// <summary>
    /// Returns whether the tap itself was felt, noted before the wait. Callers that drop the result
    /// learn of a missed tap only through their later checks.
    /// </summary>
    bool TapAndWait(Node place, string name)
    {
        bool hasFelt = Tap(place, name);
        Wait(0.3f);
        return hasFelt;
    }

    /// <summary>
    /// Collects the texts below a node first and its own last. It does not look at Active, so a
    /// text found here is present in the tree but not proven to be visible.
    /// </summary>
    static IEnumerable<string> TextsOn(Node node) => node.Children.SelectMany(TextsOn).Concat(node is Label label ? [label.Text] : []);

    /// <summary>
    /// Searches for the card first, since the cards share the button name btnBuy and a search from
    /// the scene could find another article's button.
    /// </summary>
    bool TapBuy(string article) => TapAndWait(stage.Scene.Find(article)!, "btnBuy");

    /// <summary>
    /// The right button agrees and must bring 600 rubies, the left one declines and must bring
    /// none. The chest popup has to follow the same choice, and a popup that was never created
    /// counts as not shown.
    /// </summary>
    [Theory]
    [InlineData("btnRight", 600, "bought")]
    [InlineData("btnLeft", 0, "changed their mind")]
    public void What_costs_money_asks_and_charges_none(string answer, int rubies, string why)
    {
        Open(ShopCategory.Package);
        double before = record.ruby;
        TapBuy("RubyPack2");
        Assert.Contains(Written.Of("Shop/store_test"), TextsOn(PopupMessage.getInstance()));
        TapAndWait(PopupMessage.getInstance(), answer);
        Assert.True(before + rubies == record.ruby, why);
        Assert.Equal(rubies > 0, PopupChestOpen2.Existing is { IsShown: true });
    }

    /// <summary>
    /// The question is asked while the player has no silver key set by the test; one arrives before
    /// the answer. Agreeing to the old question must then take neither rubies nor key, so 1000 and
    /// 1 both remain.
    /// </summary>
    [Fact]
    public void A_price_that_changes_while_the_player_thinks_is_not_paid()
    {
        record.ruby = 1000;
        Open(ShopCategory.DailyWeekly);
        ShopHelper.ClickOpenChest(DBHelper.GetShopItemByNameCode("Chest1")!);
        Wait(0.3f);
        Player.keys["silver"] = 1;
        TapAndWait(PopupConfirmRuby.getInstance(), "btnContinue");
        Assert.Equal((1000, 1), (record.ruby, Player.keys["silver"]));
    }

    /// <summary>
    /// With the sale at 0.1 a piece costs 216, so the rubies go from 1000 to 784 and then to 568.
    /// That would still pay for a third, so the button disappears because the deal is sold out and
    /// not for want of rubies.
    /// </summary>
    [Fact]
    public void A_deal_costs_what_its_card_says_until_it_is_sold_out()
    {
        record.ruby = 1000;
        Open(ShopCategory.DailyWeekly);
        // Changed after the page is open, so the charge has to follow the stored daily item and
        // not a price fixed when the page was built.
        ShopUtils.GetShopDailyItem(DBHelper.GetShopItemByNameCode("DailyDeal4")!).sale = 0.1f;
        for (int bought = 1; bought <= 2; bought++)
        {
            Assert.True(TapBuy("DailyDeal4"));
            Assert.Equal(1000 - 216 * bought, record.ruby);
            // Clears what the purchase has opened, so that the next round's tap can reach the card
            // again.
            PopupManager.getInstance().HideAll();
            Wait(1);
        }
        Assert.False(stage.Scene.Find("DailyDeal4")!.Find("btnBuy")!.Active);
    }

    /// <summary>
    /// The reward of 777 belongs to the old day's item. The calendar jumps 24.5 hours while the
    /// video runs, yet that reward must be paid, while the item fetched anew for the new day must
    /// still count no purchase.
    /// </summary>
    [Fact]
    public void A_video_that_runs_over_midnight_brings_the_deal_that_it_was_watched_for()
    {
        Open(ShopCategory.DailyWeekly);
        DBShopItem item = DBHelper.GetShopItemByNameCode("DailyDeal2")!;
        ShopUtils.GetShopDailyItem(item).reward_data = new() { ruby = 777 };
        double before = record.ruby;
        Assert.True(TapBuy("DailyDeal2"));
        session.Calendar.Skip(TimeSpan.FromHours(24.5));
        Wait(WholeBreak);
        Assert.Equal((before + 777, 0), (record.ruby, ShopUtils.GetShopDailyItem(item).buy_count));
    }

    [Fact]
    public void Ten_chests_count_for_all_quests()
    {
        record.ruby = 5400;
        Player.SetUnlockedFeature(GameFeature.DailyMission);
        // The wide dates keep the event running whatever day the test runs on. Without a running
        // event the fourth counter, the season points, would have nothing to count for.
        DBHelper.SaveConfigs<DBSeasonEventConfig>([new() { id = 1, event_code = "fair", start_date = "2000-01-01", end_date = "2999-01-01" }]);
        Open(ShopCategory.DailyWeekly);
        ShopHelper.ClickOpen10Chest(DBHelper.GetShopItemByNameCode("DragonHoard")!);
        Wait(0.3f);
        TapAndWait(PopupConfirmRuby.getInstance(), "btnContinue");
        // One purchase of ten must add ten to each of the four counters, not one.
        Assert.Equal([10, 10, 10, 10], [Player.GetDailyQuestPoint("OpenChest"), Player.GetWeeklyQuestPoint("OpenChest"),
            Player.GetGameAchievementPoint("OpenChest"), Player.season_event_data.GetQuestPoint(SeasonEventQuestType.OpenChest)]);

        // The log is read after a restart, and must hold a single line for the whole purchase
        // instead of ten.
        session.Restart();
        Assert.Single(File.ReadLines(Path.Combine(session.Folder, "events.log")), line => line.Contains("10_DragonHoard_shop_ruby"));
    }

    [Fact]
    public void What_is_sold_out_leaves_its_shelf_and_an_empty_shelf_leaves_the_shop()
    {
        // Leaves one article on each of two shelves, before the scene is built from them. Buying
        // StarterPack then empties section_Offers, while RubyPack2 keeps section_Ruby in place.
        DBHelper.SaveConfigs(DBHelper.GetListShopItems().FindAll(static item => item.name_code is "StarterPack" or "RubyPack2"));
        stage.Open(new SceneShop());
        Wait(0.3f);
        Assert.True(TapBuy("StarterPack"));
        TapAndWait(PopupMessage.getInstance(), "btnRight");
        Assert.Equal((false, true), (stage.Scene.Find("section_Offers")!.Active, stage.Scene.Find("section_Ruby")!.Active));
    }

    /// <summary>
    /// Each entry opens its popup and hands it back, so that one test can tap all three alike. The
    /// asynchronous ones are started without being awaited, because the test still has to make the
    /// taps.
    /// </summary>
    static readonly Dictionary<string, Func<Popup>> offers = new()
    {
        ["gold bonus"] = static () =>
        {
            PopupWatchAdReward.AskWatchAdReward("shop", new() { gold = 500 }).Forget();
            return PopupWatchAdReward.getInstance();
        },
        ["dungeon prize"] = static () =>
        {
            PopupDungeonReward.ShowAsync(DungeonKind.All[0], 100).Forget();
            return PopupDungeonReward.getInstance();
        },
        ["summary of a run"] = static () =>
        {
            UIMissionComplete.getInstance().Show(new("Trial", GameMode.StoryMode, IsWin: true, 60, 10, new() { gold = 500 }));
            return UIMissionComplete.getInstance();
        },
    };

    [Theory]
    [InlineData("gold bonus", "btnWatchAd")]
    [InlineData("dungeon prize", "btnBonusReward")]
    [InlineData("summary of a run", "btnDoubleGold")]
    public void Tokens_are_bought_over_the_offer_that_they_are_for(string offer, string video)
    {
        record.ruby = 100;
        Open(ShopCategory.Summon);
        // Puts the session at the count from which a tap on a video leads to the token offer;
        // below it the popup expected next would not come.
        VideoState.Current.AD_WATCHED_IN_SESSION = GameConfigManager.CF_AD_WATCH_TO_SHOW_SKIP_ADS;
        Popup popup = offers[offer]();
        // The three offers share this wait, so it must suffice for the slowest of them to take a
        // tap.
        Wait(4);
        Assert.True(TapAndWait(popup, video));
        Assert.True(TapAndWait(PopupShopSkipAds.getInstance(), "btnGoToShop"));
        Wait(0.5f);
        Assert.True(TapAndWait(PopupShopIngame.getInstance().Find("SkipAdsPack1")!, "btnBuy"));
        TapAndWait(PopupConfirmRuby.getInstance(), "btnContinue");
        PopupChestOpen2.getInstance().Hide();
        Wait(0.5f);
        Assert.True(TapAndWait(PopupShopIngame.getInstance(), "btnBack"));

        // Read after the tokens were bought and just before the offer is tapped again, so that a
        // rise can only come from the offer. The dungeon prize is exempt from the gold check; the
        // 9 tokens show that one was spent in each case.
        double gold = record.gold;
        Assert.True(popup.IsShown && TapAndWait(popup, video));
        Assert.Equal((9, true), (Player.skip_ads_token, record.gold > gold || offer == "dungeon prize"));
    }

    [Fact]
    public void With_nothing_beneath_the_way_to_the_tokens_ends_at_their_shelf()
    {
        Open(ShopCategory.Summon);
        // The task is held and not awaited, because the tap that ends it comes later. It must
        // finish with false: going to the shop is no consent to a video.
        Task<bool> watches = PopupShopSkipAds.ShowAsync("x2_speed");
        Wait(0.3f);
        TapAndWait(PopupShopSkipAds.getInstance(), "btnGoToShop");
        Wait(1);
        Assert.True(watches is { IsCompleted: true, Result: false });
        Assert.True(TapBuy("SkipAdsPack1"));
    }

    [Fact]
    public void A_hand_shows_the_summon_that_the_player_was_sent_to_until_the_next_touch()
    {
        Open(ShopCategory.Package);
        // Called while the Package page is open, so it must change the page as well as bring the
        // hand.
        UIShop.Open(SummonType.Gear);
        Wait(0.3f);
        HandGuide hand = stage.Scene.Find("ShopSummonItem_Gear")!.Below<HandGuide>()!;
        Assert.True(hand.IsShown);
        // A spot in the corner, away from the hand: a touch anywhere has to hide it, not just one
        // on the summon.
        Finger.Tap(new Microsoft.Xna.Framework.Vector2(3, 3));
        Assert.False(hand.IsShown);
    }

    [Fact]
    public void The_packages_side_by_side_have_arrows_where_there_are_more()
    {
        // Starts at the left end, where only the right arrow may show, and walks to the other end,
        // where only the left one may. Each step asserts that its tap was felt, so a dead arrow
        // fails the test instead of looping for ever.
        var offers = new ShopOffer();
        stage.Open(new Canvas("offers") { offers });
        Wait(0.1f);
        (bool, bool) Arrows() => (offers.Find("btnLeft")!.Active, offers.Find("btnRight")!.Active);
        Assert.Equal((false, true), Arrows());
        while (Arrows().Item2) Assert.True(TapAndWait(offers, "btnRight"));
        Assert.Equal((true, false), Arrows());
    }

    [Fact]
    public void Two_taps_are_one_purchase()
    {
        record.ruby = 1000;
        Open(ShopCategory.Package);
        DBShopItem gold = DBHelper.GetShopItemByNameCode("GoldPack3")!;
        // No wait lies between the two calls, so the second comes before the first question has
        // had time to appear. One answer must cost 600 once and leave no second question open.
        ShopHelper.ClickBuy(gold);
        ShopHelper.ClickBuy(gold);
        Wait(0.3f);
        TapAndWait(PopupConfirmRuby.getInstance(), "btnContinue");
        Assert.Equal(400, record.ruby);
        Assert.False(PopupConfirmRuby.getInstance().IsShown);
    }

    /// <summary>
    /// A best of 99 lies beyond the known chapters, and the pack must still pay what it paid
    /// before. Checking known &gt; 0 keeps two equal zeros from passing.
    /// </summary>
    [Fact]
    public void Gold_is_also_paid_to_a_player_who_was_farther_than_this_version_knows()
    {
        DBHelper.SetBestNormal(1, 4, 1);
        double known = DBHelper.GetGoldOfPack(2000);
        Player.current_story_mode_chapter.level = 4;
        DBHelper.SetBestNormal(99, 1, 1);
        Assert.Equal((true, known), (known > 0, DBHelper.GetGoldOfPack(2000)));
    }

    [Fact]
    public void Gold_reads_alike_on_its_card_in_the_question_and_when_it_is_there()
    {
        (record.ruby, Player.current_story_mode_chapter.level) = (1000, 4);
        DBHelper.SetBestNormal(1, 4, 1);
        Open(ShopCategory.Package);
        DBShopItem gold = DBHelper.GetShopItemByNameCode("GoldPack3")!;
        string amount = RewardLook.Write(RewardType.gold, DBHelper.GetGoldOfPack(DBHelper.GetListGachaBox(gold.box)[0].min));
        // Makes sure the amount is long enough to be shortened with a letter; a small number would
        // read alike everywhere and prove little.
        Assert.EndsWith("A", amount);
        Assert.Contains(amount, TextsOn(stage.Scene.Find("GoldPack3")!));
        ShopHelper.ClickBuy(gold);
        Wait(0.3f);
        Assert.Contains(amount, TextsOn(PopupConfirmRuby.getInstance()));

        Player.current_story_mode_chapter.level = 3; // defeats lead the story back meanwhile
        double before = record.gold;
        TapAndWait(PopupConfirmRuby.getInstance(), "btnContinue");
        // The gain is written by the same RewardLook before comparing, so what must match is the
        // text the player reads, not the last digit.
        Assert.Equal(amount, RewardLook.Write(RewardType.gold, record.gold - before));
    }

    [Fact]
    public void Whoever_lacks_rubies_is_led_to_them()
    {
        // Too few for this summon. The tap is felt but charges nothing, and the ruby shelf must
        // come into view although the Summon page was opened.
        record.ruby = 599;
        Open(ShopCategory.Summon);
        Assert.True(TapAndWait(stage.Scene, "Shop_BtnSummonGear11"));
        Assert.Equal(599, record.ruby);
        Assert.True(stage.Scene.Find("RubyPack1") is { IsAwake: true });
    }

    [Fact]
    public void After_a_summon_its_level_is_seen_to_rise()
    {
        // The summon costs 1500 of the 3000 and brings 35 shards in all. The new level is looked
        // for on the card only after the result is closed and the rise has had two seconds.
        record.ruby = 3000;
        Open(ShopCategory.Summon);
        TapAndWait(stage.Scene, "Shop_BtnSummonGear35");
        Assert.Equal((1500, 35), (record.ruby, Player.shard_equipment.Values.Sum()));
        PopupReward.getInstance().Hide();
        Wait(2);
        Assert.Contains("Lv. 2", TextsOn(stage.Scene.Find("ShopSummonItem_Gear")!));
    }

    [Fact]
    public void Of_a_complete_kind_a_video_still_summons_and_nothing_more_is_offered()
    {
        record.ruby = 3000;
        Player.SetUnlockedFeature(GameFeature.SummonPet);
        // Brings all pets to their highest level before the page is built. The paid summon must
        // then leave the 3000 rubies alone, while the video still gives a result, without its two
        // buttons for more.
        foreach (DBPet pet in DBHelper.GetList<DBPet>()) Player.list_owned_pet[pet.namecode] = DBHelper.GetPetMaxLevelConfig();
        Open(ShopCategory.Summon);
        TapAndWait(stage.Scene, "Shop_BtnSummonPet35");
        TapAndWait(stage.Scene, "Shop_BtnSummonPetAds");
        Wait(WholeBreak);
        PopupReward result = PopupReward.getInstance();
        Assert.Equal((3000, true, false, false), (record.ruby, result.IsShown, result.Find("btnSummon11")!.Active, result.Find("btnSummon35")!.Active));
    }
}
