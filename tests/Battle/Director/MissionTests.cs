/*
 * Checks how a mission ends, pays and keeps time. Each test begins a story battle, then calls the
 * running game or the game manager directly and reads the player's purse, the timer or the pause.
 * Rewards are written into the world's data first, so that the expected sums are known.
 */
namespace Velduran.Tests;

public sealed class MissionTests : StoryStage
{
    static InGameManager Game => InGameManager.getInstance();

    [Fact]
    public void Only_the_first_fall_is_consoled_and_ends_the_count_of_time()
    {
        Begin();
        List<string> heard = [];
        NotificationCenter.AddObserver(Run, NotificationKey.OnMissionFail, news => heard.Add(((RoomModel)news.data!["mission"]).m_RoomId));
        DBHelper.GetWorldByIndex(1)!.rewards = [new() { item_type = "gold", amount = 3000 }];
        double gold = Player.gold;
        for (int falls = 0; falls < 2; falls++)
        {
            Battle.hero.DoDie();
            // Each fall gets its time to play out before the next. The mission must fail only
            // once, so one message is heard and 50 gold are paid, not 100.
            Play(3.1f);
        }
        Assert.Equal(["1_1_1"], heard);
        Assert.Equal((gold + 50, InGameBase.EndGameType.MissionFail, false), (Player.gold, Run.m_EndGameType, Run.DoRoomComplete()));
        // The timer stands near 2 although more than 6 seconds have passed since the first fall.
        Assert.Equal(2, Run.GetTimer(), 0.1f);
    }

    [Fact]
    public void A_completed_mission_pays_the_prize_of_its_world_and_the_coins_of_the_run()
    {
        Begin();
        DBHelper.GetWorldByIndex(1)!.rewards =
            [new() { item_type = "gold", amount = 700.9 }, new() { item_type = "material", amount = 3 }, new() { item_type = "hero_material", amount = 4 }];
        GameDataManager.getInstance().m_CoinCollected = 12.7f;
        Assert.Equal(3, Run.GetLevelReward(isWin: true, 1).material.Values.Sum());
        Assert.Equal(0, Run.GetLevelReward(isWin: false, 1).hero_material);

        double gold = Player.gold;
        Assert.Equal([true, false], [Run.DoRoomComplete(), Run.DoRoomComplete()]);
        Run.DoMissionComplete();
        // Both amounts are cut to whole coins before they are added: 700 + 12 is 712, while 700.9
        // + 12.7 would give 713. The second and third call pay nothing more.
        Assert.Equal((gold + 712, 4), (Player.gold, Player.data!.hero_material));

        GameDataManager.getInstance().m_GameMode = GameMode.GoldRush;
        // Outside the story the world's prize is left out, and only the collected coins count.
        Assert.Equal(12, Run.GetLevelReward(isWin: true, 1).gold);
    }

    [Fact]
    public void The_hero_gets_up_where_he_fell()
    {
        Begin();
        Play(0.5f);
        Battle.hero.DoDie();
        float fell = Battle.hero.Node.Position.X;
        // Moves the body to the origin, so that he can get up at the right place only if the place
        // of his fall was remembered.
        Battle.hero.Node.Jump(default);
        Run.DoHeroRespawn();
        Play(0.04f);
        Assert.True(Battle.hero.IS_ALIVE && fell > 1);
        Assert.Equal(fell, Battle.hero.Node.Position.X, 0.1f);
    }

    [Theory]
    [InlineData(60, 120)]
    [InlineData(25, 125)]
    [InlineData(0.5f, 126)]
    [InlineData(600, 120)]
    [InlineData(0, 126)]
    public void The_time_is_rounded_to_whole_steps(float step, float rounded)
    {
        Begin();
        Run.SetTimer(125.3f);
        // A negative time is ignored, and 125.3 stays.
        Run.SetTimer(-1);
        // 125.3 counts as 126 before it is rounded, as steps of 0.5 and 0 show. A step of 25 then
        // gives 125, and 600 gives the same 120 as 60.
        Run.RoundingTimer(step);
        Assert.Equal(rounded, Run.GetTimer());
    }

    [Fact]
    public void A_pause_ends_after_its_countdown_at_the_pace_from_before()
    {
        Begin();
        Game.IS_X2_SPEED = true;
        Game.PauseGame();
        float before = Run.GetTimer();
        Game.ResumeGame(3);
        // Half a second ahead, so that each look falls into the middle of a second of the
        // countdown and not on its border.
        Play(0.5f);
        foreach (float shown in new[] { 3, 2, 1 })
        {
            Assert.Equal((shown, true, before), (Game.m_TimerResume, Game.IS_PAUSE, Run.GetTimer()));
            Play(1);
        }
        Assert.Equal((false, 2, 2), (Game.IS_PAUSE, Stage.Clock.Scale, Game.GetGameTimeScale()));
        // The countdown of 3 seconds ended half a second ago, and at double speed that adds 1 to
        // the timer.
        Assert.Equal(before + 1, Run.GetTimer(), 0.2f);
    }

    [Fact]
    public void A_new_pause_outlasts_the_countdown_of_the_old_one()
    {
        Begin();
        Game.PauseGame();
        Game.ResumeGame(1);
        Game.PauseGame();
        // Longer than the countdown of one second, which would have ended the pause if the new one
        // had not cancelled it.
        Play(2);
        Assert.True(Game.IS_PAUSE);
    }
}
