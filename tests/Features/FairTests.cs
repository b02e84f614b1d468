/*
 * Checks the seasonal fair: its daily spins, tasks, wheel, stalls, and the gold paid for coins
 * left at its end. Rules are called directly through OfflineLogic and DBHelper, screens are
 * reached with GoHome and then Press. The calendar is the main input: each test starts on 10
 * February 2040, and several move it past the end of the month. State calls SeasonEventUtils.Enter
 * on each access, while Record reads the saved data as it stands, and some checks depend on that
 * difference.
 */
using Velduran.Engine;
using static Velduran.SeasonEventManager;

namespace Velduran.Tests;

public sealed class FairTests : ScreenTest
{
    static readonly DateTime today = new(2040, 2, 10, 12, 0, 0);

    public FairTests()
    {
        session.Calendar.Set(today);
        SamplePlayer.At(1, 5, 2);
    }

    static DBGameData Record => DBHelper.GetGameData()!;

    static SeasonEventData State => SeasonEventUtils.Enter();

    static PopupSeasonEventSpin Fair => PopupSeasonEventSpin.getInstance();

    static bool Spins() => OfflineLogic.SpinSeasonEvent().success > 0;

    /// <summary>
    /// Claims one step of the chest task. The result tells only whether it was paid, so refusals
    /// for different reasons look alike.
    /// </summary>
    static bool ClaimsChests(int goal) => OfflineLogic.ClaimSeasonEventQuest(SeasonEventQuestType.OpenChest, goal).success > 0;

    void GoHome()
    {
        HomeFeatures.Replace(FairHome.Button, FairHome.Stalls);
        SceneConfig.LoadScene(new SceneHome());
        Wait(1);
    }

    [Fact]
    public void A_day_counts_once_and_brings_new_spins_but_a_clock_set_back_brings_nothing()
    {
        session.Calendar.Set(new(2040, 3, 1, 0, 0, 1));
        // The first check on a new day answers true, a second on the same day false, and the login
        // counts once.
        Assert.True(DBHelper.CheckDailyLoginSeasonEvent());
        Assert.False(DBHelper.CheckDailyLoginSeasonEvent());
        Assert.Equal((0, 1), (State.last_day_login, State.login_count));

        (State.season_event_token, State.today_spin, State.get_event_chest) = (5, 99, 1);
        // With 99 spins already made today there is room for one more. The second is refused
        // although four coins are left.
        Assert.Equal([true, false], [Spins(), Spins()]);

        session.Calendar.Set(today);
        // Back on 10 February there is no new spin, and coins and claimed chest stay as they were.
        // A day forward from there allows a spin again, even though 11 February lies before the 1
        // March already seen.
        Assert.False(Spins());
        Assert.Equal(("lantern_fair_2040_02", 4, 1, false), AfterKill.See(session, () => (State.event_code, State.season_event_token, State.get_event_chest, Spins())));
        session.Calendar.Skip(TimeSpan.FromDays(1));
        Assert.True(Spins());
    }

    [Fact]
    public void A_task_is_paid_step_by_step_and_only_as_far_as_it_is_done()
    {
        SeasonEventUtils.RecordAddQuestScore(SeasonEventQuestType.OpenChest, 7);
        // Seven chests are done. Goal 1 is refused although 7 covers it, 6 because 3 has not been
        // paid yet, then 3 is paid once and refused the second time, 6 is paid now, and 9 is
        // beyond 7.
        Assert.Equal([false, false, true, false, true, false], [.. ((int[])[1, 6, 3, 3, 6, 9]).Select(ClaimsChests)]);
        Assert.Equal(4, State.season_event_token);

        State.total_spin_time = 99;
        Assert.Equal(0, OfflineLogic.ClaimSeasonEventChest().success);
    }

    [Fact]
    public void The_next_month_closes_the_fair_pays_its_coins_once_and_fills_the_stalls()
    {
        GoHome();
        Press("BtnSeasonEvent");
        (State.season_event_token, State.get_event_chest) = (7, 1);
        // A purchase is noted in the old fair, so that the four offers counted below prove the
        // stalls were filled again.
        DBHelper.SetShopBuy("SeasonOffer4", 1);
        SceneHome.instance!.Add(new BattlePause()); // it would earn gold too
        double gold = Record.gold;

        // The month ends while the fair's popup is open, so the running game has to notice it,
        // close the popup and tell the player.
        session.Calendar.Set(new(2040, 3, 1, 0, 0, 1));
        Wait(7);
        Assert.False(Fair.IsShown);
        Assert.True(PopupMessage.getInstance().IsShown);
        Assert.Equal((gold + SeasonEventUtils.GoldFor(7), 0, 0, 4), (Record.gold, State.season_event_token, State.get_event_chest, SeasonEventUtils.OffersLeft.Count()));
        // The message on screen has already told of the refund, so none is left to tell.
        Assert.Equal((0, 0), SeasonEventUtils.TakeUntoldRefund());
    }

    [Theory]
    [InlineData(false, false, "midnight passes while the game is open")]
    [InlineData(true, false, "it ended while the game was closed")]
    [InlineData(false, true, "a dungeon pays coins before the home screen is back")]
    [InlineData(true, true, "a gift pays coins before the home screen has opened")]
    public void The_coins_of_a_fair_that_ended_are_paid_once_and_not_for_looking(bool restarts, bool earnsFirst, string why)
    {
        (State.season_event_token, State.total_spin_time) = (7, 100);
        // Saves the seven coins, because the cases with a restart have to find them again.
        DBHelper.PersitGameData();
        double gold = Record.gold, paid = SeasonEventUtils.GoldFor(7);
        DateTime next = new(2040, 3, 1, 0, 0, 1);
        // In the restart cases the date changes inside the callback of Restart, otherwise under
        // the running game.
        if (restarts) session.Restart(() => session.Calendar.Set(next));
        else session.Calendar.Set(next);

        // Asking for the coins or the chest shows the ended fair as empty but pays no gold:
        // looking must not settle the account.
        Assert.Equal((0, false, gold), (DBHelper.GetUserEventToken(), SeasonEventUtils.CanClaimChest(), Record.gold));
        // Read from Record and not through State, which would call Enter first. The seven old
        // coins are still there, waiting to be paid out.
        Assert.Equal(7, Record.data!.season_event_data.season_event_token);
        // Three coins of the new fair arrive before the old seven are settled. They must neither
        // be turned into gold nor join the seven, so 3 is left below and not 10 or 0.
        if (earnsFirst) OfflineLogic.Pay(new OfferData { season_event_token = 3 }, "test");
        for (int i = 0; i < 3; i++)
        {
            FairHome.Button.NewDay!();
            // Each round begins a day, saves and restarts, so a second payment would show in the
            // gold. The reason stands on both sides only to appear in a failure message.
            Assert.Equal((gold + paid, earnsFirst ? 3 : 0, why), (Record.gold, DBHelper.GetUserEventToken(), why));
            DBHelper.PersitGameData();
            session.Restart();
        }
        // The news of the refund outlasts the restarts and is handed out once: the first call
        // returns it, the second returns zeros.
        Assert.Equal(((7, paid), (0, 0)), (SeasonEventUtils.TakeUntoldRefund(), SeasonEventUtils.TakeUntoldRefund()));
    }

    [Theory]
    [InlineData(2, 5, SeasonEventStats.ComingSoon, false, 0)]
    [InlineData(1, 5, SeasonEventStats.ComingSoon, true, 0)]
    [InlineData(-5, 5, SeasonEventStats.Available, true, 0)]
    [InlineData(-5, -1, SeasonEventStats.End, false, 7)]
    internal void A_servers_fair_counts_as_written(int fromDay, int toDay, SeasonEventStats state, bool hasButton, int refund)
    {
        Assert.True(MyTimeManager.m_IsSyncTimeWithServer);
        GamePlayerPrefs.SetString(ServerAddress.GameServer, "https://example.org/");
        // Counts days from 10 February in sortable form: 2 gives 2040-02-12T00:00:00.
        static string Day(int days) => today.Date.AddDays(days).ToString("s");
        // The fair is shown a day before it starts. With a start in 1 day the show date is today,
        // so the button is there though the fair is still to come; with 2 days it is tomorrow, and
        // there is no button.
        DBHelper.SaveConfigs<DBSeasonEventConfig>([new() { id = 1, event_code = "snow", show_date = Day(fromDay - 1), start_date = Day(fromDay), end_date = Day(toDay) }]);
        State.season_event_token = 7;
        double gold = Record.gold + SeasonEventUtils.GoldFor(refund);

        FairHome.Button.NewDay!();
        // The second call must add nothing: the refund for seven coins is due once, and only in
        // the case that has ended.
        FairHome.Button.NewDay!();
        Assert.Equal((state, hasButton, gold), (CheckSeasonEvent(), CanShowSeasonEventButton(), Record.gold));
        Assert.Equal(state == SeasonEventStats.Available, Spins());
    }

    [Theory]
    [InlineData(8, 0)]
    [InlineData(8, 5)]
    [InlineData(5, 3)]
    public void The_wheel_stops_on_the_prize_that_was_paid_and_saved_before(int fields, int winner)
    {
        // Only the winning field has a rate above zero, so the draw is certain. The amount is the
        // field's index plus one, which makes every prize tell its field.
        DBHelper.SaveConfigs<DBSeasonEventItem>([.. Enumerable.Range(0, fields).Select(field => new DBSeasonEventItem
        {
            id = field + 1, item_id = $"field_{field}", item_data = [new() { item_type = "ruby", amount = field + 1 }], data = new() { spin_rate = field == winner ? 1 : 0 },
        })]);
        GoHome();
        (State.season_event_token, Record.ruby) = (2, 0);
        Press("BtnSeasonEvent");
        // The second spin, the tab and the close button are pressed while the wheel turns, and
        // none of them may cost a coin or shut the popup.
        foreach (string name in (string[])["btnSpin", "btnSpin", "tabMissions", "PopupSeasonEventSpin/btnClose"]) Press(name);
        // One coin is gone and the prize is in the record before the wheel has stopped, so a game
        // killed now loses nothing.
        Assert.Equal((1, winner + 1), AfterKill.See(session, () => (State.season_event_token, Record.ruby)));

        Wait(2.2f);
        // Sorted by height within the popup with the smallest Y first, so the first label is the
        // topmost one, where the winner has to stop.
        Label[] amounts = [.. Fair.Below<Wheel>()!.Children.Select(static prize => prize.Below<Label>()).OfType<Label>().OrderBy(count => count.PointIn(Fair, At.Middle).Y)];
        Assert.Equal((true, $"×{winner + 1}"), (Fair.IsShown, amounts[0].Text));
        // Y grows downwards, so a label whose top lies at least 10 above its bottom has not been
        // turned over with the wheel.
        Assert.All(amounts, amount => Assert.True(amount.PointIn(Fair, At.Top).Y < amount.PointIn(Fair, At.Bottom).Y - 10, $"{amount.Text} is not upright"));
        Wait(1);
        Assert.True(PopupChestOpen2.getInstance().IsShown);
    }

    [Theory]
    [InlineData(250, 2, 50)]
    [InlineData(50, 0, 50)]
    [InlineData(20_000, 4, 19_600)]
    public void Without_a_coin_the_wheel_sells_as_many_as_the_rubies_cover(int rubies, int bought, int left)
    {
        GoHome();
        Record.ruby = rubies;
        Press("BtnSeasonEvent");
        // The spin without a coin opens the purchase at one, and three more are added. At 100
        // rubies a coin, 20,000 cover all four, 250 stop the count at two, and 50 buy none.
        foreach (string name in (string[])["btnSpin", "btnAdd", "btnAdd", "btnAdd", "PopupSeasonEventSpinBuyToken/btnBuy"]) Press(name);
        Assert.Equal((bought, left), (State.season_event_token, Record.ruby));
    }

    [Fact]
    public void An_offer_leaves_the_stalls_with_its_last_purchase()
    {
        GoHome();
        // Four purchases are noted beforehand, so the one made here is the last and the offer's
        // button has to vanish.
        DBHelper.SetShopBuy("SeasonOffer1", 4);
        Press("BtnSeasonEvent");
        Press("btnStalls", thenWait: 1);
        Press("SeasonOffer1/btnBuy", thenWait: 10);
        Assert.Equal(10, State.season_event_token);
        Assert.Null(TutorialTarget.Find("SeasonOffer1/btnBuy"));
    }
}
