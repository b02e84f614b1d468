/*
 * Checks the three kinds of gift: the daily calendar with its chests, the login gifts of the first
 * seven days, and the weekly gift that follows them. The constructor fixes the clock at noon and
 * makes a sample player; each test then sets the day counters it needs. Some tests call the claim
 * logic directly and move the date with PassDays. Others open the home screen with GoHome, tap
 * through the popups, and dismiss each reward with CloseReveal.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class GiftsTests : ScreenTest
{
    public GiftsTests()
    {
        session.Calendar.Set(new DateTime(2040, 2, 20, 12, 0, 0));
        SamplePlayer.At(1, 3, 5);
    }

    /// <summary>
    /// Looked up at each use, so that after a restart the tests read the newly loaded record and
    /// not one kept from the session before.
    /// </summary>
    static DBGameData Record => DBHelper.GetGameData()!;

    static DBUserProperty Player => Record.data!;

    static bool IsLoginOpen => PopupLogin7Days.Existing is { IsShown: true };

    static bool IsRevealing => PopupChestOpen2.Existing is { IsShown: true };

    static BaseRewardResponse ClaimWeekly(int day, bool isDouble = false) => OfflineLogic.ClaimDailyGift(WeeklyGiftUtils.Gifts[day], isDouble);

    /// <summary>
    /// Runs the new-day check by hand, so tests without an open home screen see the change too. A
    /// negative number turns the clock back.
    /// </summary>
    void PassDays(int days)
    {
        session.Calendar.Skip(TimeSpan.FromDays(days));
        HomeFeatures.CheckNewDay();
    }

    void GoHome()
    {
        // The list is replaced before the scene loads, so the home starts with just the tab
        // entries and the three gifts, and no other feature can open something over them.
        HomeFeatures.Replace([.. HomeFeatures.All.Where(entry => entry.Place?.Area == HomeArea.Tabs), GiftsHome.Login, GiftsHome.Calendar, GiftsHome.Weekly]);
        SceneConfig.LoadScene(new SceneHome());
        Wait(1);
    }

    void Tap(string name, float thenWait = 0.7f) => Press(name, thenWait);

    /// <summary>
    /// Needs an open reveal and fails without one. It goes back until the reveal is hidden, since
    /// one step may not be enough, and gives up after five so that a stuck popup cannot hang the
    /// test.
    /// </summary>
    void CloseReveal()
    {
        Assert.True(IsRevealing);
        for (int taps = 0; taps < 5 && IsRevealing; taps++)
        {
            stage.Interface.GoBack();
            Wait(0.4f);
        }
    }

    void UseRemoteConfig(string json)
    {
        // Saves first, because the restart loads the player from storage. The config is written
        // inside the restart, so the new session starts with it.
        DBHelper.ForceSaveGameData();
        session.Restart(() => File.WriteAllText(Path.Combine(session.Folder, "remote_config.json"), json));
    }

    [Fact]
    public void Each_gift_is_paid_once_and_stored_before_the_answer()
    {
        // Claims once, then looks again through AfterKill. The tuple is evaluated from left to
        // right, so the stored rubies are read before the second claim is tried, and that claim
        // must be refused.
        void PaysOnce(int rubies, Func<BaseResponse> claim)
        {
            double before = Record.ruby;
            Assert.Equal(1, claim().success);
            Assert.Equal((before + rubies, 0), AfterKill.See(session, () => (Record.ruby, claim().success)));
        }

        Player.daily_reward_total_day = 15;
        PaysOnce(50, () => OfflineLogic.ClaimDailyReward(15));
        PaysOnce(80, () => OfflineLogic.ClaimDailyRewardChest(12));
        PaysOnce(40, () => ClaimWeekly(0));
        // Has to come after the weekly claim: on login day 3 the player is back within the first
        // seven days, where the week's gift is refused. The claim below is for day 2, so an
        // earlier login day can still be collected.
        Player.login_7_days_total_day = 3;
        PaysOnce(300, () => OfflineLogic.ClaimLogin7DaysReward(2));
    }

    [Fact]
    public void What_is_not_due_is_refused()
    {
        (Player.daily_reward_total_day, Player.login_7_days_total_day) = (9, 3);
        // On calendar day 9 the current week began with day 8, so day 2 is over and day 10 is
        // still to come. The reason stands on both sides of the comparison, so that a failure
        // names its case.
        Assert.All(new (string why, BaseResponse answer)[]
        {
            ("tomorrow's", OfflineLogic.ClaimDailyReward(10)), ("last week's", OfflineLogic.ClaimDailyReward(2)),
            ("a chest ahead", OfflineLogic.ClaimDailyRewardChest(10)), ("no chest on an odd day", OfflineLogic.ClaimDailyRewardChest(9)),
            ("no chest before the first day", OfflineLogic.ClaimDailyRewardChest(0)), ("a login ahead", OfflineLogic.ClaimLogin7DaysReward(4)),
            ("the week's during the first seven days", ClaimWeekly(0)),
        }, refusal => Assert.Equal((refusal.why, 0), (refusal.why, refusal.answer.success)));
    }

    [Fact]
    public void The_calendar_pays_every_day_of_play_through_forty_days()
    {
        // Here a day is a day of play and not a date: after day 20 nine dates go by, yet the next
        // round expects day 21. Even days have a chest as well, so something stays unclaimed after
        // their reward until the chest is taken.
        for (int day = 1; day <= 40; day++)
        {
            Assert.Equal((false, day, true), (DBHelper.IsNewDailyReward(), DBHelper.GetCurrentDailyRewardDay(), DBHelper.HasDailyRewardUnclaimed()));
            Assert.Equal((1, day % 2 == 0), (OfflineLogic.ClaimDailyReward(day).success, DBHelper.HasDailyRewardUnclaimed()));
            Assert.Equal((day % 2 == 0 ? 1 : 0, false), (OfflineLogic.ClaimDailyRewardChest(day).success, DBHelper.HasDailyRewardUnclaimed()));
            PassDays(day == 20 ? 9 : 1);
        }
    }

    [Fact]
    public void The_open_calendar_turns_over_at_midnight_and_keeps_a_day_that_was_left()
    {
        Player.daily_reward_total_day = 8;
        GoHome();
        Tap("btnMenu");
        Tap("btnDailyReward");
        // Noon plus 13 hours is one o'clock the next morning, while the calendar popup stays open.
        session.Calendar.Skip(TimeSpan.FromHours(13));
        Wait(1);
        double before = Record.ruby;
        // The buttons count within the week, so DailyReward2 is day 9 and DailyReward1 is day 8,
        // which was left. Both taps together bring 50 rubies.
        Tap("DailyReward2");
        CloseReveal();
        Tap("DailyReward1");
        Assert.Equal((9, before + 50, true), (DBHelper.GetCurrentDailyRewardDay(), Record.ruby, DBHelper.IsDailyRewardClaimed(9)));
    }

    [Theory]
    [InlineData("DailyReward2", "DailyChest2"), InlineData("DailyChest2", "DailyReward2")]
    public void The_calendar_closes_after_its_last_gift(string first, string last)
    {
        Player.daily_reward_total_day = 2;
        // With day 1 marked as claimed, the reward and the chest of day 2 are left. In either
        // order the popup stays after the first and closes after the second.
        Player.listRewardedDailyReward[1] = true;
        GoHome();
        Tap("btnMenu");
        Tap("btnDailyReward");
        Tap(first);
        CloseReveal();
        Assert.True(PopupDailyReward.Existing!.IsShown);
        Tap(last);
        CloseReveal();
        Assert.False(PopupDailyReward.Existing.IsShown);
    }

    /// <summary>
    /// The clock stands 0, 2, 1, 2, 3 and 7 days after the start. On day 2 the gift with index 2 is
    /// paid, while index 1 is past and index 3 too early. Turning the clock back and returning to
    /// the paid date offers nothing; the next new date offers index 3. After seven days index 0 is
    /// due again, the old checks are gone, and doubling turns 40 rubies into 80.
    /// </summary>
    [Fact]
    public void The_weeks_gift_waits_only_on_its_day_and_begins_again_after_the_seventh()
    {
        Assert.Equal(1, ClaimWeekly(0).success);
        PassDays(2);
        Assert.Equal((0, 0, 1), (ClaimWeekly(1).success, ClaimWeekly(3).success, ClaimWeekly(2).success));

        PassDays(-1);
        Assert.Null(WeeklyGiftUtils.Waiting);
        PassDays(1);
        Assert.Null(WeeklyGiftUtils.Waiting);
        PassDays(1);
        Assert.Equal(3, WeeklyGiftUtils.Waiting?.day);

        PassDays(4);
        BaseRewardData doubled = ClaimWeekly(0, isDouble: true).data!;
        Assert.Equal((80, 4, false), (doubled.ruby, doubled.hero_material, WeeklyGiftUtils.HasCheck(2)));
    }

    [Fact]
    public void The_weeks_gift_closes_after_its_claim_and_can_be_switched_off()
    {
        GoHome();
        Tap("btnMenu");
        Tap("btnWeeklyGift");
        Assert.Null(TutorialTarget.Find("PopupWeeklyGift/btnWatchAd"));
        Tap("PopupWeeklyGift/btnReceive");
        CloseReveal();
        Assert.Equal((true, false), (WeeklyGiftUtils.HasCheck(0), PopupWeeklyGift.Existing!.IsShown));

        UseRemoteConfig("""{"enable_daily_gift": 0}""");
        // A day later the gift with index 1 would be due, so the refusal comes from the switch and
        // not from the claim made above.
        PassDays(1);
        Assert.Equal((false, 0), (GiftsHome.Weekly.IsOpen, ClaimWeekly(1).success));
    }

    [Fact]
    public void Nothing_cuts_in_between_a_stamp_and_its_reveal_neither_the_player_nor_todays_gift()
    {
        Player.login_7_days_total_day = 4;
        // The result is dropped; the call is made for its effect, before the current login day is
        // read.
        DBHelper.IsNewLogin7DaysDay();
        int today = DBHelper.GetCurrentLogin7DaysRewardDay();
        GoHome();
        // The short wait leaves the stamp still in progress, so the next tap and the step back
        // fall between it and the reveal.
        Tap("LoginDay2", thenWait: 0.1f);
        Assert.False(Finger.Tap(TutorialTarget.Find("LoginDay3")!));
        stage.Interface.GoBack();
        Wait(3);
        Assert.Equal((true, true, false), (IsLoginOpen, IsRevealing, DBHelper.IsLogin7DaysRewardClaimed(today)));
    }

    [Fact]
    public void Midnight_brings_the_next_login_gift_which_claims_itself_also_for_who_leaves_at_once()
    {
        Player.login_7_days_total_day = 1;
        // With day 1 claimed nothing is waiting, so the popup stays closed when the home opens.
        Player.SetLogin7DaysReward(1, true);
        GoHome();
        Assert.False(IsLoginOpen);

        double before = Record.ruby;
        // Three dates pass but the login day rises by one: the 300 rubies are those of day 2, and
        // the end of the test finds day 3 claimed.
        session.Calendar.Skip(TimeSpan.FromDays(3));
        Answers.PlayUntil(() => IsLoginOpen);
        Assert.Equal(before, Record.ruby);
        // The popup opens without paying and claims by itself a little later, so the rubies are
        // compared both before and after this wait.
        Wait(2.7f);
        Assert.Equal(before + 300, Record.ruby);
        CloseReveal();
        Tap("PopupLogin7Days/btnOk", thenWait: 1);

        session.Calendar.Skip(TimeSpan.FromDays(1));
        Answers.PlayUntil(() => IsLoginOpen);
        stage.Interface.GoBack();
        Assert.True(IsLoginOpen, "a key that was meant for something else does not close what has just opened by itself");
        // Once this wait is over, going back does close the popup. The gift is still claimed, and
        // CloseReveal fails if its reveal does not appear.
        Wait(1.2f);
        stage.Interface.GoBack();
        Wait(0.5f);
        CloseReveal();
        Wait(3);
        Assert.Equal((true, false, false), (DBHelper.IsLogin7DaysRewardClaimed(3), IsLoginOpen, IsRevealing));
    }

    [Fact]
    public void The_seventh_day_waits_for_its_hero_and_then_hands_over_to_the_weeks_gift()
    {
        Player.login_7_days_total_day = 6;
        // Three new days after day 6 leave the counter at 7: it holds there while the hero is
        // unclaimed, and the weekly gift stays closed. Only the first new day after the claim
        // opens the week with index 0 and ends the login gifts.
        for (int day = 0; day < 3; day++) PassDays(1);
        Assert.Equal((7, false), (DBHelper.GetCurrentLogin7DaysRewardDay(), GiftsHome.Weekly.IsOpen));
        Assert.Equal("Ninja", OfflineLogic.ClaimLogin7DaysReward(7).data!.unlock_heros.Single().hero_name_code);
        GoHome();
        Assert.Equal((7, false), (DBHelper.GetCurrentLogin7DaysRewardDay(), IsLoginOpen));
        PassDays(1);
        Assert.Equal((0, 0), (WeeklyGiftUtils.Waiting?.day, OfflineLogic.ClaimLogin7DaysReward(6).success));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_first_gift_is_tried_on_once_its_popup_has_closed_unless_a_better_weapon_is_worn(bool wearsBetter)
    {
        SamplePlayer.At(1, 1, 2, GameFeature.Shop);
        if (wearsBetter)
        {
            string best = ItemCollection.Weapons.LoadAll().Last().namecode;
            OfflineLogic.Pay(new OfferData { shards = { [best] = ("weapon", 1, 6) } }, "test");
            ItemCollection.Weapons.Equip(0, best);
        }
        Player.SetTryNormalChapter(1, 1, 8);
        // Unlocks the other features that are waiting as new, so that no tutorial but that of the
        // login gift can start.
        foreach (GameFeature other in GameFeaturesUtils.GetListNewFeatureUnlock().Except([GameFeature.Login7Day])) GameFeaturesUtils.Unlock(other);
        GoHome();
        Assert.Equal((true, false), (IsLoginOpen, PopupTutorialMask.m_IsShowing));
        Tap("PopupLogin7Days/btnClaim");
        CloseReveal();
        Wait(1);
        Assert.False(PopupTutorialMask.m_IsShowing);
        Tap("PopupLogin7Days/btnOk", thenWait: 1);
        Assert.Equal(!wearsBetter, PopupTutorialMask.m_IsShowing);

        // Follows the tutorial for at most 40 steps. Where a step has no target, a tap near the
        // screen's corner moves it on.
        for (int step = 0; step < 40 && !TutorialMgr.IsTutorialOpened("Login7Day"); step++)
        {
            if (PopupTutorialMask.Existing!.Target is { } target) Finger.Tap(target);
            else Finger.Tap(Microsoft.Xna.Framework.Vector2.One);
            Wait(1);
        }
        Assert.Equal(!wearsBetter, ItemCollection.Weapons.Worn.Values.Contains("captain_sword"));
    }
}
