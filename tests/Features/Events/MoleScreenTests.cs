/*
 * Plays the mole game through its popup, starting from the home screen with the rules dismissed,
 * and checks its timing, blows, payment and change of day. Play starts a round and waits out the
 * countdown, NextMole looks for a target, and BonkAll hits until the time is up. The sample player
 * begins with 212 points for the day, which is why the checks add the score to 212.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class MoleScreenTests : ScreenTest
{
    const float Countdown = 3.7f, Alarm = 1.5f;

    public MoleScreenTests()
    {
        Dice.Fix(3);
        MoleSample.Player();
        HomeFeatures.Replace(MiniEventsHome.Hub);
        SceneConfig.LoadScene(new SceneHome());
        Wait(1);
        SceneHome.instance!.GoToFeature(GameFeature.WhackAMole);
        Wait(1);
        Assert.True(Tap(PopupWhackAMoleRule.getInstance(), "btnClose"), "the first visit shows the rules");
        Wait(0.5f);
    }

    static PopupWhackAMole Popup => PopupWhackAMole.getInstance();

    static DBGameData Record => DBHelper.GetGameData()!;

    static WhackAMoleData Today => Record.data!.mini_event_whackamole_data;

    static int Tokens => MiniEventUtils.TokensOf(MiniEventType.WhackAMole);

    MoleGame Play()
    {
        Assert.True(Tap(Popup, "btnPlay"));
        Wait(Countdown);
        return Popup.Field.Game!;
    }

    /// <summary>Waits for one; -1 when the time is up.</summary>
    int NextMole(MoleGame game)
    {
        // An empty hole gives null, and null > 0 is false, so the one test passes over empty holes
        // as well as moles worth nothing or less.
        for (; !game.IsOver; Wait(0.02f))
            for (int hole = 0; hole < MoleGame.Holes; hole++)
                if (game.StandingIn(hole)?.Kind.Points > 0) return hole;
        return -1;
    }

    void BonkAll(MoleGame game)
    {
        // A blow lands a little after the tap, so the wait keeps the next search from finding the
        // mole as it was before.
        for (int hole; (hole = NextMole(game)) >= 0; Wait(0.1f)) Assert.True(Tap(Popup, $"hole_{hole}"));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_round_takes_half_a_minute_at_any_pace_and_is_paid_before_the_alarm_has_rung(float pace)
    {
        stage.Clock.SetSpeed("test", pace);
        double rubies = Record.ruby;
        MoleGame game = Play();
        // The start is taken after the countdown and in real time, since the round must last 30
        // real seconds at pace 2 as well.
        double begun = stage.Clock.RealNow;
        BonkAll(game);
        Assert.Equal(30, stage.Clock.RealNow - begun, tolerance: 0.25);
        Assert.Equal(1, game.KnockOutsOf(MoleHoleType.Special));
        // The round was paid when its time ran out, so asking for the reward again gives null.
        Assert.Null(OfflineLogic.GetSmashPointReward(game));

        session.Restart();
        Assert.Equal((1, 4, 212 + game.Score), (Tokens, Today.total_play_time, Today.total_point));
        Assert.Equal(MoleRules.TierOf(game.Score)!.rewards[0].Clone().count, Record.ruby - rubies);
    }

    [Fact]
    public void A_round_that_ends_with_the_window_is_paid_for_the_blows_so_far()
    {
        MoleGame game = Play();
        // One blow may not be enough to score, as a mole can have more than one health.
        while (game.Score == 0)
        {
            Assert.True(Tap(Popup, $"hole_{NextMole(game)}"));
            Wait(0.1f);
        }
        NotificationCenter.PostNotification(null, GameEvent.APPLICATION_QUIT);
        Assert.Equal((1, 212 + game.Score), AfterKill.See(session, static () =>
        {
            OfflineLogic.ReturnStake();
            return (Tokens, Today.total_point);
        }));
    }

    [Fact]
    public void The_blow_lands_with_the_hammer_and_none_is_lost_to_a_quicker_one()
    {
        MoleGame game = Play();
        int hole = NextMole(game);
        Mole mole = game.StandingIn(hole)!;
        Tap(Popup, $"hole_{hole}");
        Assert.Equal(mole.Kind.Health, mole.Health);
        Wait(0.08f);
        Assert.Equal(mole.Kind.Health - 1, mole.Health);

        // Two taps with no wait between them: the second may not replace the first, so the strikes
        // come to 1 + 2 = 3.
        Tap(Popup, "hole_0");
        Tap(Popup, "hole_1");
        Wait(0.1f);
        Assert.Equal(3, game.Strikes);
    }

    [Fact]
    public void It_stays_open_until_the_prize_is_shown_and_midnight_takes_nothing_from_the_round()
    {
        MoleGame game = Play();
        session.Calendar.Skip(TimeSpan.FromDays(1));
        Assert.False(Finger.Tap(UIHeader.getInstance().btnSetting));
        BonkAll(game);
        stage.Interface.GoBack();
        Wait(Alarm + 0.5f);
        Assert.True(Popup.IsShown);
        Assert.Equal(212 + game.Score, Today.total_point);
        Assert.Equal($"Score: {game.Score}", ((Label)Popup.Find("txtScore")!).Drawn);

        Assert.True(Tap(PopupMiniEventReward1.getInstance(), "btnOk"));
        Wait(0.5f);
        Assert.True(Tap(Popup, "btnClose"));
        Popup.Show();
        // The new day shows once the popup is opened again: 2 tokens, no points, and no rules a
        // second time.
        Assert.Equal((2, 0, false), (Tokens, Today.total_point, PopupWhackAMoleRule.getInstance().IsShown));
    }
    [Fact]
    public void Who_comes_back_to_it_the_next_morning_finds_the_new_day()
    {
        while (Tokens > 0) Assert.Equal(1, OfflineLogic.PayMiniGame(MiniEventType.WhackAMole, MiniGameFare.Token).success);
        KeepTapping(new(320, 640), seconds: 1);
        session.Calendar.Skip(TimeSpan.FromDays(1));
        // After 30 quiet seconds the old day still stands, and after 40 more the new one is there,
        // so the change falls between 30 and 70 seconds after the skip.
        Wait(30);
        Assert.Equal(212, Today.total_point);

        Wait(40);
        Assert.Equal((2, 0, true), (Tokens, Today.total_point, Popup.IsShown));
        Assert.Equal("0", Popup.Below<CountingLabel>()!.Text);
        Assert.NotNull(Play());
    }
}
