/*
 * Checks the prizes that are paid for by videos, and what becomes of them at midnight, after a
 * kill, with tokens and with ads removed. The constructor sets a fixed noon and a player in
 * mid-story. Tests then claim through OfflineLogic or tap in the popups, and move the calendar by
 * hand. The calendar and the stage clock are separate: Skip changes the date, while Wait lets
 * videos and popups run.
 */
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>The ladder, the auditions, the hidden treasure and the start chest.</summary>
public sealed class VideoPrizeTests : ScreenTest
{
    /// <summary>
    /// Seconds for a video to play and close; a shorter wait would read the prize too early.
    /// </summary>
    const float WholeBreak = 5.4f;

    public VideoPrizeTests()
    {
        // From noon, tests that skip minutes or a few hours stay within the same day, and midnight
        // comes only where a test wants it.
        GameSession.Current.Calendar.Set(new DateTime(2030, 5, 4, 12, 0, 0, DateTimeKind.Local));
        SamplePlayer.At(1, 3, 5, GameFeature.AdRewards);
        // Saves the prepared player before the test starts, for the tests that kill or restart the
        // game.
        DBHelper.ForceSaveGameData();
        Wait(0.1f);
    }

    public enum Way { Watches, LeavesEarly, HasToken, HasRemovedAds }

    /// <summary>
    /// Fetched anew at each use, so after a restart it gives the record then loaded and not the one
    /// from before.
    /// </summary>
    static DBGameData Record => DBHelper.GetGameData()!;

    static DBUserProperty Player => Record.data!;

    static DataAdRewards Ladder => Player.GetAdRewards();

    /// <summary>
    /// Pairs each of the four prizes with each of the four ways, which makes 16 cases.
    /// </summary>
    public static TheoryData<string, Way> ButtonsAndWays => new MatrixTheoryData<string, Way>(["ladder", "audition", "treasure", "chest"], Enum.GetValues<Way>());

    [Theory, MemberData(nameof(ButtonsAndWays))]
    public void A_video_button_pays_once_and_for_good_or_not_at_all(string prize, Way way)
    {
        // Both are settled before the screen opens, so that its button already knows whether a
        // token or removed ads replace the video.
        Player.skip_ads_token = way == Way.HasToken ? 1 : 0;
        QZAdUtils.SetRemoveAds(way == Way.HasRemovedAds);
        var (screen, timesPaid) = Open(prize);
        Wait(0.4f);
        Assert.True(Tap(screen, "btnWatchAd"));
        // The second tap may or may not be felt; what counts is that the prize is not paid twice.
        Tap(screen, "btnWatchAd");
        Wait(1);
        if (way == Way.LeavesEarly) Assert.True(Tap(PopupAdBreak.getInstance(), "btnLeave"));
        // One second of the break has already passed above.
        Wait(WholeBreak - 1);

        // The functions run after a kill, so a prize or a used token that was not saved would be
        // missed here. Removed ads must pay without using a token.
        Assert.Equal((way == Way.LeavesEarly ? 0 : 1, way == Way.HasToken ? 1 : 0), AfterKill.See(session, () => (timesPaid(), Player.skip_ads_token_used)));
    }

    [Fact]
    public void The_ladder_is_climbed_in_order_and_begins_anew_at_midnight_only()
    {
        List<DBAdRewards> steps = AdRewardsManager.GetDBAdRewards();
        // Tried in the order 2, 1, 1, 2: the second step is refused until the first is claimed,
        // and a claimed step is not paid again.
        Assert.Equal([0, 1, 0, 1], ((int[])[1, 0, 0, 1]).Select(place => OfflineLogic.ClaimAdRewards(steps[place]).success));

        (Ladder.current_level, Ladder.ad_watched_today, Record.ruby) = (7, 6, 15);
        // Step 7 costs 40 rubies, so 25 are missing from 15. With exactly 40 it is claimed and
        // leaves 0.
        Assert.Equal(25, OfflineLogic.ClaimAdRewards(steps[6]).ruby_need);
        Record.ruby = 40;
        Assert.Equal((1, 0), (OfflineLogic.ClaimAdRewards(steps[6]).success, Record.ruby));
        List<DBAdRewardsBig> prizes = AdRewardsManager.GetDBAdRewardsBig();
        Assert.Equal([1, 0, 0], ((int[])[0, 0, 1]).Select(place => OfflineLogic.ClaimBigAdRewards(prizes[place]).success));

        session.Restart();
        // A minute before midnight the check must leave the ladder at 8, which also shows that the
        // claim survived the restart. Two minutes later it starts at 1 again, while the six
        // watched videos and the place among the big prizes remain.
        GameSession.Current.Calendar.Set(new DateTime(2030, 5, 4, 23, 59, 0, DateTimeKind.Local));
        HomeFeatures.CheckNewDay();
        Assert.Equal(8, Ladder.current_level);
        GameSession.Current.Calendar.Skip(TimeSpan.FromMinutes(2));
        HomeFeatures.CheckNewDay();
        Assert.Equal((1, 6, 2), (Ladder.current_level, Ladder.ad_watched_today, Ladder.current_level_big_reward));
    }

    /// <summary>
    /// The rows fit amount × (1 + bonus × (world - 1)), cut to a whole number: 3 × 1.2 = 3.6 pays
    /// 3. The third row must give 17, although 0.7f is slightly less than 0.7 and a bare cut could
    /// make it 16.
    /// </summary>
    [Theory]
    [InlineData(1, 40, 0.1f, 40)]
    [InlineData(3, 3, 0.1f, 3)]
    [InlineData(2, 10, 0.7f, 17)]
    [InlineData(6, 40, 0, 40)]
    public void A_step_pays_the_whole_number_that_it_shows(int world, int amount, float bonus, int expected)
    {
        DBHelper.SaveConfigs<DBAdRewards>([new() { id = 1, goal = 1, rewards = [new() { item_type = "ruby", amount = amount }], data = new() { bonus_by_chapter = bonus } }]);
        UserData.SetDataInt(UserData.BEST_WORLD, world);
        DBAdRewards step = AdRewardsManager.GetDBAdRewards()[0];
        double before = Record.ruby;
        OfflineLogic.ClaimAdRewards(step);
        // The number shown on the step and the rubies paid are compared with the same value, so
        // neither can round in its own way.
        Assert.Equal((expected, expected), (step.rewards[0].count, Record.ruby - before));
    }

    [Fact]
    public void A_video_that_runs_over_midnight_pays_its_step_and_then_the_open_ladder_begins_anew()
    {
        Ladder.current_level = 4;
        PopupAdRewards popup = PopupAdRewards.getInstance();
        popup.Show();
        Wait(0.4f);
        double before = Record.ruby;
        Assert.True(Tap(popup.Find("Step4")!, "btnWatchAd"));
        // The day changes while the video runs. The 60 rubies of step 4 must still come, and only
        // the later check for a new day may set the open popup back to step 1.
        GameSession.Current.Calendar.Skip(TimeSpan.FromDays(1));
        Wait(WholeBreak);
        Assert.Equal(before + 60, Record.ruby);

        HomeFeatures.CheckNewDay();
        Wait(0.1f);
        Assert.True(popup.Find("Step1")!.Find("btnWatchAd")!.Active);
    }

    [Fact]
    public void A_fresh_ladder_is_bought_once_for_each_receipt()
    {
        DBShopItem item = DBHelper.GetShopItemByNameCode(AdRewardsManager.RefreshItem)!;
        foreach (int expected in (int[])[1, 11])
        {
            // Put back to 11 in each round, so a second refresh would show. The same receipt comes
            // twice: the first time resets the ladder to 1, the second time changes nothing.
            Ladder.current_level = 11;
            OfflineLogic.PurchaseShopItem(new() { transactionId = "receipt" }, item);
            Assert.Equal(expected, Ladder.current_level);
        }
    }

    [Fact]
    public void Tokens_count_as_videos_and_the_third_brings_the_Bomber()
    {
        Player.skip_ads_token = 2;
        // With the session at this count, the tap that finds no token left opens the token offer
        // instead of a video.
        VideoState.Current.AD_WATCHED_IN_SESSION = GameConfigManager.CF_AD_WATCH_TO_SHOW_SKIP_ADS;
        PopupOfferAd popup = PopupOfferAd.getInstance();
        popup.Show();
        Wait(0.4f);
        Assert.False(Tap(popup, "btnClose") && !popup.IsShown, "it stays for a second");
        Assert.True(Tap(popup, "btnWatchAd"));
        Wait(0.4f);
        // One tap spends both tokens and counts each as a video. The third must then be watched
        // through the popup that has opened over the offer.
        Assert.Equal((0, 2), (Player.skip_ads_token, OfferAdUtils.Watched));
        Assert.False(Owns("Bomber"));

        Assert.True(Tap(PopupShopSkipAds.getInstance(), "btnWatch"));
        Wait(WholeBreak);
        Assert.True(Owns("Bomber") && !popup.IsShown);
        Assert.True(OfferAdUtils.CanShowAdOffer());
        Assert.Equal(("Jester", 0), (OfferAdUtils.GetCurrentAdOffer()!.reward_namecode, OfferAdUtils.Watched));
    }

    [Theory]
    [InlineData("", 400, true, "the Bomber waits for ever")]
    [InlineData("AdHero_Bomber", 2.9, true, "the Jester has three days")]
    [InlineData("AdHero_Bomber", 3.1, false, "then he is gone, and the next is not reached yet")]
    public void An_audition_ends_with_its_time(string used, double days, bool isThere, string why)
    {
        Player.offer_ad_hero_used.Add(used);
        // Asked once before the time skips, so that the offer is already there when its days begin
        // to pass.
        Assert.True(OfferAdUtils.CanShowAdOffer());
        GameSession.Current.Calendar.Skip(TimeSpan.FromDays(days));
        Assert.True(OfferAdUtils.CanShowAdOffer() == isThere, why);
        // Setting the calendar back must not revive an offer that has ended, nor end one that was
        // still there.
        GameSession.Current.Calendar.Skip(TimeSpan.FromDays(-days));
        Assert.Equal(isThere, OfferAdUtils.CanShowAdOffer());
    }

    [Fact]
    public void A_hero_who_has_come_meanwhile_gives_the_stage_to_the_next()
    {
        Assert.True(OfferAdUtils.CanShowAdOffer());
        // The hero comes from elsewhere while he is on offer. The Jester must take his place, and
        // with both owned nobody is left to offer.
        OfflineLogic.Pay(new OfferData { heroes = { ["Bomber"] = 1 } }, "test");
        Assert.Equal((true, "Jester"), (OfferAdUtils.CanShowAdOffer(), OfferAdUtils.GetCurrentAdOffer()?.reward_namecode));
        OfflineLogic.Pay(new OfferData { heroes = { ["Jester"] = 1 } }, "test");
        Assert.False(OfferAdUtils.CanShowAdOffer());
    }

    [Fact]
    public void An_audition_opens_by_itself_once_in_its_interval()
    {
        // The skips add up: nothing at 59 minutes, an opening at 61, and again nothing 59 minutes
        // after that. So the interval lies between 59 and 61 minutes.
        Assert.Equal([false, true, false], ((int[])[59, 2, 59]).Select(minutes =>
        {
            GameSession.Current.Calendar.Skip(TimeSpan.FromMinutes(minutes));
            return PopupOfferAd.TriggerOffer();
        }));
    }

    [Fact]
    public void An_ad_box_keeps_its_chance_its_cap_and_its_mark()
    {
        const string Place = MediationUtils.StartChest;
        DBHelper.SaveConfigs<DBMediation>([new() { id = 1, placement = Place, cap = 2, pace = 60, chance = 10_000 }, new() { id = 2, placement = "never", cap = 2, pace = 60 }]);
        Assert.False(MediationUtils.CheckShowAdBox("unknown"));
        // This row sets no chance, so it stays at zero, and no draw out of 50,000 may succeed.
        Assert.DoesNotContain(true, Enumerable.Range(0, 50_000).Select(_ => MediationUtils.CheckShowAdBox("never")));
        Assert.Equal([true, true, false], [Offer(0), Offer(0), Offer(0)]);
        Assert.True(Offer(61));
        MediationUtils.SetMediationDone(Place);
        // Counted from the mark, the three asks come at 0, -61 and +61 minutes. Neither the same
        // moment nor a calendar set back lifts the mark; a full pace of 60 minutes does.
        Assert.Equal([false, false, true], [Offer(0), Offer(-61), Offer(122)]);

        static bool Offer(int minutesLater)
        {
            GameSession.Current.Calendar.Skip(TimeSpan.FromMinutes(minutesLater));
            bool isOffered = MediationUtils.CheckShowAdBox(Place);
            // Counts only what was really offered, as the caller of CheckShowAdBox has to do;
            // refused asks must not use up the cap.
            if (isOffered) MediationUtils.IncreaseCount(Place);
            return isOffered;
        }
    }

    [Fact]
    public void A_won_chapter_leaves_one_treasure_a_day_and_never_an_empty_one()
    {
        DBHelper.SaveConfigs<DBMediation>([new() { id = 1, placement = MediationUtils.RewardHiddenTreasure, cap = 3, pace = 1440, chance = 10_000 }]);
        DBHelper.SaveConfigs<DBTreasure>(
        [
            new() { id = 1, item = "KeyGold", weight = 0, worlds = [1, 1] }, new() { id = 2, item = "KeyGold", weight = 900, worlds = [1] },
            new() { id = 3, item = "Ruby", weight = 1, worlds = [5, 7] },
        ]);
        Screens.Open(stage, "home");
        Wait(0.5f);
        Win();
        Assert.True(VideosHome.Treasure.IsOpen);
        // The claim must bring something, here 7 rubies, although the table holds a row without
        // weight. The second victory on the same day leaves no treasure, so its claim is refused.
        Assert.Equal(7, OfflineLogic.ClaimTreasure(out _).data!.ruby);
        Win();
        Assert.Equal(0, OfflineLogic.ClaimTreasure(out _).success);

        // Tells the treasure listener of a victory directly, so no battle has to be fought. It
        // needs the home scene open, since the listener belongs to the running battle.
        static void Win() => InGameBase.instance!.m_BattleController.Listeners.OfType<BattleTreasures>().Single().BattleWon();
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void The_start_chest_is_asked_for_once_in_a_start(int level, bool isOffered)
    {
        Record.level = level;
        // Fixes the draw, so that the level alone decides between the two rows.
        Dice.Fix(1);
        PopupStartChest.GameOpened();
        Assert.Equal(isOffered, PopupStartChest.CheckShowReward());
        // Level 3 would be enough, yet the second ask is refused in both rows: even the refusal at
        // level 2 has used up the one ask of this start.
        Record.level = 3;
        Assert.False(PopupStartChest.CheckShowReward());
    }

    [Fact]
    public void A_start_chest_that_was_opened_does_not_come_again_after_a_kill()
    {
        Record.level = 3;
        OfflineLogic.ClaimStartChest(PopupStartChest.Box);
        Wait(0.05f);
        // Barely any time passes between the claim and the kill, so the opened chest must be saved
        // almost at once.
        Assert.False(AfterKill.See(session, PopupStartChest.MayBeOffered));
    }

    static bool Owns(string hero) => DBHelper.GetListUnlockedHero().Exists(owned => owned.m_NameCode == hero);

    /// <summary>
    /// Opens the place of one prize and returns a function that tells how often it has paid since.
    /// It divides the gain by the size of one prize: 80 rubies on the ladder would be 80 / 40 = 2,
    /// a double payment. The starting amounts are read before the screen opens.
    /// </summary>
    static (Node Screen, Func<int> TimesPaid) Open(string prize)
    {
        double rubies = Record.ruby;
        switch (prize)
        {
            case "ladder":
                PopupAdRewards.getInstance().Show();
                return (PopupAdRewards.getInstance().Find("Step1")!, () => (int)(Record.ruby - rubies) / 40);
            case "audition":
                // Two videos are counted as watched already, so the one in the test is the third
                // and completes the audition.
                Player.offer_ad_hero_data = new() { current_ad_hero_offer = "AdHero_Bomber", current_hero_offer_ad_watched = 2 };
                int sparks = Player.hero_material;
                return (Shown(PopupOfferAd.getInstance()), () => (Player.hero_material - sparks) / 20);
            case "treasure":
                // A treasure has to be left first, otherwise the popup would have none to pay.
                TreasureUtils.Leave(DBHelper.GetList<DBTreasure>()[0]);
                return (Shown(PopupTreasure.getInstance()), () => (int)(Record.ruby - rubies) / 30);
            default:
                // Counts opened chests by the achievement instead of a gain; a missing entry reads
                // as 0, which is what leaving early must give.
                return (Shown(PopupStartChest.getInstance()), static () => Player.game_achievement_record.quests.GetValueOrDefault(nameof(GameAchievementVariable.OpenChest)));
        }

        static Popup Shown(Popup popup)
        {
            popup.Show();
            return popup;
        }
    }
}
