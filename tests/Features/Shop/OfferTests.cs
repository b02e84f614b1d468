/*
 * Plays the offers of the home screen: hero offers, the start chest, freedom from videos, the
 * piggy bank, the growth fund and the third piece for a fuse. Begin sets up a player with only the
 * home entries under test and loads the home screen; Pass then moves the calendar and runs the
 * home checks, which open what is due. Purchases go through the shared question popup, answered
 * with Yes or No. Two tests skip the screens and ask the rules directly.
 */
namespace Velduran.Tests;

/// <summary>What the shopkeeper offers on the home screen, as a player meets it.</summary>
public sealed class OfferTests : ScreenTest
{
    const string Yes = "PopupMessage/btnRight", No = "PopupMessage/btnLeft";

    static DBGameData Record => DBHelper.GetGameData()!;

    static DBUserProperty Player => Record.data!;

    static SceneHome Home => SceneHome.instance!;

    static string Offered => HomeOffer.Current?.name_code ?? "";

    /// <summary>
    /// The entries are emptied before the player is made, so none left from elsewhere can act
    /// meanwhile, and the wanted ones are in place before the scene loads. Clearing
    /// offer_popup_time makes each offer count as never shown.
    /// </summary>
    void Begin(GameFeature feature, params HomeFeature[] entries)
    {
        HomeFeatures.Replace();
        SamplePlayer.At(1, 3, 5, feature);
        Player.offer_popup_time.Clear();
        HomeFeatures.Replace(entries);
        SceneConfig.LoadScene(new SceneHome());
        Wait(1);
        // Speed 0 holds only the battle; Wait still moves the popups.
        stage.Clock.SetSpeed("no boss comes and no fight is lost", 0);
    }

    void CloseAll()
    {
        // The number of tries is bounded because a popup may refuse to close in its first moments;
        // the wait gives it time before the next try.
        for (int i = 0; i < 20 && PopupManager.getInstance().Topmost != null; i++)
        {
            stage.Interface.GoBack();
            Wait(0.4f);
        }
    }

    /// <summary>
    /// Skips calendar time, waits out the rest that TutorialMgr still demands, and only then runs
    /// the home checks. Pass(0) just runs the checks again.
    /// </summary>
    void Pass(double minutes)
    {
        session.Calendar.Skip(TimeSpan.FromMinutes(minutes));
        Wait((float)TutorialMgr.RestLeft);
        Home.StartHomeChecks();
        Wait(0.7f);
    }

    [Fact]
    public void The_first_offer_opens_by_itself_stays_a_second_and_comes_again_only_after_its_time()
    {
        Begin(GameFeature.Shop, OffersHome.Offer);
        PopupOffer popup = PopupOffer.Existing!;
        // Comes too early on purpose: the offer must still be open on the next line.
        stage.Interface.GoBack();
        Assert.Equal(("Offer_Hero_Pirate", true), (Offered, popup.IsShown));
        Wait(1.5f);
        Press("PopupOffer/btnClose");
        // After 11 hours it stays closed; 61 minutes more make just over 12 hours, and it opens
        // again.
        Pass(11 * 60);
        Assert.False(popup.IsShown);
        Pass(61);
        Assert.True(popup.IsShown);

        CloseAll();
        // About 50 hours after the start the offer has run out and no other fits the player, so
        // the entry closes until level 25 brings the next hero.
        Pass(38 * 60);
        Assert.Equal(("", false), (Offered, OffersHome.Offer.IsOpen));
        Record.level = 25;
        Pass(0);
        Assert.Equal(("Offer_Hero_Ninja", true), (Offered, popup.IsShown));
        CloseAll();
        // Fifteen and a half days later the same hero must be the current offer without opening by
        // itself.
        Pass(14 * 24 * 60 + 36 * 60);
        Assert.Equal(("Offer_Hero_Ninja", false), (Offered, popup.IsShown));
    }

    [Fact]
    public void The_start_chest_comes_before_the_offers_whose_turn_it_is()
    {
        Begin(GameFeature.None);
        // Both entries come in only now, so neither has opened during Begin and they compete in
        // the same check.
        HomeFeatures.Replace(OffersHome.Offer, VideosHome.StartChest);
        DBHelper.GetGameData()!.level = 3;
        Dice.Fix(1);
        PopupStartChest.GameOpened();
        Pass(0);
        Assert.Equal("start_chest", HomeTrigger.OfferUp);
        CloseAll();
        // Thirteen minutes later the chest has had its turn and the offer gets through.
        Pass(13);
        Assert.Equal("offer", HomeTrigger.OfferUp);
    }

    [Fact]
    public void A_bought_offer_is_kept_whole_before_it_is_shown_and_makes_room_for_the_next()
    {
        Begin(GameFeature.Shop, OffersHome.Offer);
        Wait(1);
        Press("PopupOffer/btnBuy");
        // Saying no closes only the question: the offer stays open and nothing is counted as
        // bought.
        Press(No);
        Assert.Equal((true, 0), (PopupOffer.Existing!.IsShown, Player.purchase_count));
        Press("PopupOffer/btnBuy");
        Press(Yes);
        // Hero, freedom from videos and purchase count must all be in the save, not just some of
        // them.
        Assert.Equal((true, true, 1), AfterKill.See(session, () => (DBHelper.GetDBPlayerHeroByNameCode("Pirate") != null, QZAdUtils.CheckRemoveAds(), Player.purchase_count)));
        Assert.Equal((false, "Offer_Helper"), (PopupOffer.Existing.IsShown, Offered));
    }

    [Fact]
    public void Videos_bring_the_offer_to_be_rid_of_them_after_their_reward_and_never_once_it_is_bought()
    {
        Begin(GameFeature.RemoveAds, OffersHome.RemoveAds, OffersHome.AfterVideos);
        // Tells whether the offer opens after that many more videos. It must hold back while
        // another popup is open, even when the checks run, and may come only once everything is
        // closed. The count goes on from call to call.
        bool ComesAfter(int videos)
        {
            CloseAll();
            Wait((float)TutorialMgr.RestLeft);
            PopupUserInfo.getInstance().Show(); // as the reward would be
            for (int i = 0; i < videos; i++)
            {
                GameTracking.TrackRewardAds();
                PopupPurchaseRemoveAd.CheckShouldShow("video");
            }
            Pass(3);
            Assert.False(PopupPurchaseRemoveAd.Existing?.IsShown == true);
            CloseAll();
            Wait(0.7f);
            return PopupPurchaseRemoveAd.Existing?.IsShown == true;
        }
        // 14 videos are too few and the 15th brings the offer. Then the count starts over, so the
        // same pair gives the same answers.
        Assert.Equal([false, true, false, true], new[] { 14, 1, 14, 1 }.Select(ComesAfter));
        Press("PopupPurchaseRemoveAd/btnBuy");
        Press(Yes);
        Assert.Equal((true, 1), (QZAdUtils.CheckRemoveAds(), DBHelper.GetShopBuy("RemoveAds_Reduce25")));
        // Fifteen videos were enough before; after the purchase they bring nothing.
        Assert.False(ComesAfter(15));
        Assert.False(OffersHome.RemoveAds.IsOpen);
    }

    [Fact]
    public void At_its_unlock_the_offer_to_be_rid_of_videos_opens_once_and_gets_no_cheaper()
    {
        Begin(GameFeature.Shop, OffersHome.RemoveAds);
        OffersHome.RemoveAds.OnUnlock!();
        Pass(0);
        // This opening must not raise total_remove_ads_show, the counter that lowers the price.
        Assert.Equal((true, 0), (PopupPurchaseRemoveAd.Existing!.IsShown, Player.total_remove_ads_show));
        CloseAll();
        Pass(120);
        Assert.False(PopupPurchaseRemoveAd.Existing.IsShown);
    }

    /// <summary>
    /// From the lower limit on the price falls by 25, from the higher one by 50. Limits in the
    /// wrong order are swapped: with 6 and 3, five shows reach only the 3 and give 25. Limits of 0
    /// give no discount, and neither does remove_ads_reduce at 0.
    /// </summary>
    [Theory]
    [InlineData(2, 3, 6, 1, "RemoveAds", 0)]
    [InlineData(3, 3, 6, 1, "RemoveAds_Reduce25", 25)]
    [InlineData(6, 3, 6, 1, "RemoveAds_Reduce50", 50)]
    [InlineData(5, 6, 3, 1, "RemoveAds_Reduce25", 25)]
    [InlineData(2, 0, 0, 1, "RemoveAds", 0)]
    [InlineData(9, 3, 6, 0, "RemoveAds", 0)]
    public void The_more_often_it_came_the_cheaper_it_is(int shows, int first, int second, int reduces, string article, int discount)
    {
        OfflineMgr.InitData("").data!.total_remove_ads_show = shows;
        DBHelper.SaveConfigs<DBGameConfig>(
        [
            new() { id = 1, name = "remove_ads_reduce_25_times", value = $"{first}" }, new() { id = 2, name = "remove_ads_reduce_50_times", value = $"{second}" },
            new() { id = 3, name = "remove_ads_reduce", value = $"{reduces}" },
        ]);
        Assert.Equal((article, discount), (RemoveAdsUtils.GetSale().item?.name_code, RemoveAdsUtils.GetSale().discount));
    }

    [Fact]
    public void New_bosses_fill_the_piggy_and_buying_it_begins_the_next()
    {
        Begin(GameFeature.PiggyBank, PiggyHome.Button);
        // Only chapters beyond the best so far count: the first 5 and the 6 give a point each, the
        // repeated 5 and the 4 give none.
        foreach (int chapter in (int[])[5, 5, 4, 6]) WorldUtils.RecordWin(1, 3, chapter);
        Assert.Equal(2, Player.piggy_bank_point);
        PiggyHome.Button.Click();
        Wait(0.5f);
        Press("PopupPiggyBank/btnBuy");
        // Two points are too few to buy, so the tap must not even bring up the question.
        Assert.False(PopupMessage.Existing?.IsShown == true);

        CloseAll();
        for (int boss = 0; boss < 10; boss++) DBHelper.AddPiggybankPoint();
        Pass(0);
        double rubies = Record.ruby;
        Press("PopupPiggyBank/btnBuy");
        Press(Yes);
        Assert.Equal((rubies + 600, "PiggyBank2", 0), AfterKill.See(session, () => (Record.ruby, PiggyBankUtils.Article?.name_code, Player.piggy_bank_point)));
    }

    /// <summary>
    /// A full piggy is still there after four looks and 23 hours. A fifth look, or a 25th hour
    /// after a single look, moves on to the next level. Level 5 has no successor and stays in spite
    /// of both.
    /// </summary>
    [Theory]
    [InlineData(0, 4, 23, 0)]
    [InlineData(0, 5, 0, 1)]
    [InlineData(0, 1, 25, 1)]
    [InlineData(5, 9, 99, 5)]
    public void A_full_piggy_waits_for_a_day_and_four_looks_but_the_last_for_ever(int level, int looks, int hours, int levelThen)
    {
        // Without OpensItself the popup opens only by Click, so the looks are exactly those the
        // test makes.
        Begin(GameFeature.PiggyBank, PiggyHome.Button with { OpensItself = null });
        Player.piggy_bank_level = level;
        for (int boss = 0; boss < 40; boss++) DBHelper.AddPiggybankPoint();
        for (int look = 0; look < looks; look++) PiggyHome.Button.Click();
        Wait(0.5f);
        Pass(hours * 60);
        // The new piggy starts empty, so one can be bought only where the level has not moved on.
        Assert.Equal((levelThen, level == levelThen), (Player.piggy_bank_level, DBHelper.CanGetPiggyBank()));
        if (level < 5) return;
        Assert.Null(PiggyHome.Button.Waiting);
        Press("PopupPiggyBank/btnBuy");
        Press(Yes);
        Assert.False(PiggyHome.Button.IsOpen);
    }

    [Fact]
    public void A_fund_that_is_bought_late_pays_every_reached_step_once()
    {
        Begin(GameFeature.GrowthFund, FundHome.Button);
        (Record.level, Record.ruby) = (10, 0);
        // Tries to claim every step of a track and counts the successes, so asking also pays.
        int ClaimAll(GrowthFundType track) => DBHelper.GetListDBGrowthFund().Count(step => OfflineLogic.ClaimGFReward(step, track).success > 0);
        // At level 10 three steps are reached. Free pays them all, while the two funds pay nothing
        // until they are bought.
        Assert.Equal([3, 0, 0], GrowthFundUtils.Tracks.Select(ClaimAll));
        Assert.Null(FundHome.Button.Waiting);

        FundHome.Button.Click();
        Wait(0.5f);
        Press("btnPurchaseFund1");
        Press(Yes);
        Assert.Equal(NoticeType.Notice, FundHome.Button.Waiting);
        Press("step_1/rewardFund1");
        // One step of the bought fund was claimed by the tap, so two of its three are left. The
        // rubies began at 0 and are read last, after these claims, so 940 is the sum of all that
        // was paid, each step once.
        Assert.Equal((0, 2, 0, 190 + 750), AfterKill.See(session, () =>
            (ClaimAll(GrowthFundType.Free), ClaimAll(GrowthFundType.Fund1), ClaimAll(GrowthFundType.Fund2), (int)Record.ruby)));
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(3, false)]
    public void Exactly_two_alike_bring_the_offer_of_a_third(int owned, bool isOffered)
    {
        OfflineMgr.InitData("");
        string weapon = DBHelper.GetList<DBEquipment>().First(row => row.type == "weapon").name_code;
        DBHelper.SaveConfigs<DBGameConfig>([new() { name = "offer_fuse_chance", value = "0" }]);
        DBHelper.SaveConfigs<DBShopItem>([new() { name_code = "Third", cond_type = "Fuse", box = "Third" }]);
        DBHelper.SaveConfigs<DBGachaBox>([new() { boxId = "Third", item = "Weapon", rarity = 2 }]);
        // The pieces differ only in uid, so they count as alike, and their rarity matches the box
        // on offer.
        for (int i = 0; i < owned; i++) DBHelper.AddNewItem(new DBPlayerEquipmentItem { uid = $"piece{i}", e_name_code = weapon, level = 1, rarity = 2 });
        OfferFuseMgr.CheckFuseItem();
        // With three pieces there is no third one missing, so no offer may come.
        Assert.Equal(isOffered ? weapon : null, OfferFuseMgr.offer_fuse?.itemNameCode);
    }
}
