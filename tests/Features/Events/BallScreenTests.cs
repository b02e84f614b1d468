/*
 * Drives the ball game through the screen itself: the drag that aims, the buttons, the question on
 * closing, and the way in from the hub. Where payment matters, a test notes the rubies, ends the
 * game in some way and reads the record through AfterKill.See before any prize is confirmed, so
 * the pay must come with the end of the game. Leaving in the first round and closing the window
 * must come to the same: 10 rubies more and 1 token left.
 */
using Velduran.Engine;
using static Velduran.DizozevGameState;

namespace Velduran.Tests;

/// <summary>The way into the game with the balls and out of it, with the finger.</summary>
public class BallScreenTests : BallGameTest
{
    const MiniEventType Balls = MiniEventType.DizOzev;

    static double Rubies => DBHelper.GetGameData()!.ruby;

    [Theory]
    [InlineData(500, 500, true, "up to the right")]
    [InlineData(10, 1020, true, "level with the hero is the flattest throw")]
    [InlineData(100, 1130, false, "well below him takes it back")]
    [InlineData(590, 70, false, "so does letting go on a button")]
    public void Holding_aims_and_letting_go_throws(float x, float y, bool throws, string why)
    {
        Begin();
        // The press starts the aiming and the point of release decides: level with the hero or
        // above him it throws, well below him or on a button it does not.
        Finger.See(new(320, 800), isDown: true);
        Wait(0.1f);
        Assert.True(Hero.canShoot);
        Finger.See(new(x, y), isDown: true);
        Finger.See(new(x, y), isDown: false);
        Wait(0.1f);
        Assert.True(game.CurrentState == (throws ? BattlePhase : AimPhase) && !Hero.canShoot, why);
        if (throws) Assert.Equal(x < 320, Hero.angle > 0);
    }

    [Theory]
    [InlineData(nameof(StartGame))]
    [InlineData(nameof(BattlePhase))]
    [InlineData(nameof(EnemyAttackPhase))]
    [InlineData(nameof(EnemyMovePhase))]
    public void Leaving_in_the_middle_pays_once_and_leads_home_and_the_next_game_starts(string phase)
    {
        var (rubies, points) = (Rubies, Player.mini_event_dizozev_data.total_point);
        Assert.True(Tap(game.UIDizozev, "btnPlay"));
        Tap(game.UIDizozev, "btnPlay");
        // A throw after every frame keeps the game from resting in AimPhase, so the later phases
        // are reached.
        PlayUntil(() => game.CurrentState.ToString() == phase, eachFrame: () => DizozevSample.Throw(game, 30));
        Wait(0.1f);
        int kills = game.totalMobKills;
        Answer(leaves: true);
        Assert.Equal((rubies + 10, points + kills), AfterKill.See(session, () => (Rubies, Player.mini_event_dizozev_data.total_point)));

        Wait(5);
        Assert.Equal((EndGame, 1), (game.CurrentState, game.Level));
        TakePrize();
        PlayUntil(() => SceneHome.instance != null);
        // The gain is still 10 rubies, so confirming the prize has not paid a second time.
        Assert.Equal((rubies + 10, 1), (Rubies, MiniEventUtils.TokensOf(Balls)));
        Assert.True(PopupSpecialEvent.Existing!.IsShown);
        PopupManager.getInstance().HideAll();
        Enter();
        Assert.True(Tap(game.UIDizozev, "btnPlay"));
        PlayUntil(AimPhase);
    }

    [Fact]
    public void A_game_that_ends_with_the_window_is_paid_as_if_it_were_left()
    {
        double rubies = Rubies;
        Assert.True(Tap(game.UIDizozev, "btnPlay"));
        PlayUntil(AimPhase);
        NotificationCenter.PostNotification(null, GameEvent.APPLICATION_QUIT);
        Assert.Equal((rubies + 10, 1), AfterKill.See(session, static () =>
        {
            // Once the game has been paid there is no stake to give back: the tokens stay at 1, as
            // after a game that was left.
            OfflineLogic.ReturnStake();
            return (Rubies, MiniEventUtils.TokensOf(Balls));
        }));
    }

    [Fact]
    public void The_game_stands_while_it_asks_and_goes_on_after_a_no()
    {
        Begin();
        DizozevSample.Throw(game, 30);
        // Answer lets 10 seconds pass before it says no. A volley that went on meanwhile could
        // have ended, so the unchanged phase shows that the game stood still.
        Answer(leaves: false);
        Assert.Equal(BattlePhase, game.CurrentState);
        PlayUntil(() => game.Level == 2);
    }

    [Fact]
    public void A_fallen_hero_is_paid_for_the_round_he_fell_in_and_can_play_again()
    {
        var rubies = Rubies;
        Begin(round: 9);
        Arrange(("flower1", 2, 0), ("spider1", 2, 1), ("slime1", 7, 2));
        // One point of health is left, so the first blow fells him while other monsters may still
        // be due to strike. Round 9 must pay its 45 rubies once all the same.
        Hero.Hit(DizozevPlayerController.maxHealth - 1);
        game.UpdatePhase(EnemyAttackPhase);
        TakePrize();
        Assert.Equal((rubies + 45, Ready), (Rubies, game.CurrentState));
        Assert.True(Tap(game.UIDizozev, "btnPlay"));
        PlayUntil(AimPhase);
        Assert.Equal((1, DizozevPlayerController.maxHealth, 24), (game.Level, Hero.CurrentHealth, game.Board.Enemies.Count));
    }

    [Fact]
    public void The_hub_leads_into_the_tent_whose_guide_opens_once_and_where_double_speed_rests()
    {
        UserData.SetDataInt("is_first_time_open_DizOzev", 0);
        foreach (bool isFirst in (bool[])[true, false])
        {
            Screens.Open(stage, "home");
            Wait(0.5f);
            // Double speed is switched on in the first pass alone. The second pass finds it on
            // again at home, so the tent holds it back without clearing it.
            if (isFirst) Assert.True(Tap(UIHeader.getInstance(), "btnX2"));
            Wait(1.5f);
            Assert.True(stage.Clock.Scale > 1);
            GameFeaturesUtils.GoToFeature(GameFeature.DizOzev);
            PlayUntil(() => stage.Scene is SceneDizOzev);
            Wait(1.5f);
            Assert.Equal((isFirst, 1, false), (PopupDizozevGuide.getInstance().IsAwake, stage.Clock.Scale, UIHeader.getInstance().isShow));
            PopupManager.getInstance().HideAll();
        }
    }

    [Fact]
    public void Tokens_come_back_in_the_tent_and_are_saved_when_the_player_looks_away()
    {
        Assert.True(Tap(game.UIDizozev, "btnPlay"));
        session.Calendar.Skip(TimeSpan.FromMinutes(31));
        Wait(1.5f);
        ApplicationManager.getInstance().OnApplicationFocus(hasFocus: false);
        // One token was left after paying and one came back in the skipped time; losing the focus
        // must save both.
        Assert.Equal(2, AfterKill.See(session, () => MiniEventUtils.TokensOf(Balls)));
    }

    void Answer(bool leaves)
    {
        Assert.True(Tap(game.UIDizozev, "btnClose"));
        Wait(10);
        Assert.True(Tap(PopupMessage.getInstance(), leaves ? "btnRight" : "btnLeft"));
        Wait(0.1f);
    }
}
