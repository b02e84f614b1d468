/*
 * Plays the first campaign mission on a simulated stage and watches its lessons, tips, monsters
 * and the screen after a defeat. RunIn loads a new scene and waits for the mission to start; the
 * other steps need the hero and controls it leaves behind. GoTo then puts the hero at a position
 * and lets the game run briefly, so that whatever is placed there can respond. What was already
 * shown is remembered in the player preferences, which outlast a scene, so a second RunIn behaves
 * differently from the first.
 */
using Velduran.Engine;
using static Velduran.InGameTutorialController;

namespace Velduran.Tests;

public sealed class CampaignTests : ScreenTest
{
    SceneCampaign scene = null!;

    public CampaignTests() => SamplePlayer.At(1, 3, 5);

    /// <summary>
    /// Gives None while no controller exists, so it can be asked before any lesson has begun.
    /// </summary>
    static TutCode Lesson => InGameTutorialController.Existing?.m_CurTut ?? TutCode.None;

    /// <summary>
    /// Empty when the guide is missing or inactive, so a text left on a hidden guide doesn't count
    /// as shown.
    /// </summary>
    static string Guide => SingletonObject<GuideText>.Existing is { Active: true } guide ? guide.Below<Label>()!.Text : "";

    HeroControlEventHandler Controls => scene.m_Hero.m_HeroControlEventHandler!;

    /// <summary>
    /// Advances in small steps, as a running game would: half a second makes about 25 updates and
    /// not one long one.
    /// </summary>
    static void Play(float seconds)
    {
        for (float time = 0; time < seconds; time += 0.02f) GameSession.Current.Stage.Advance(0.02f);
    }

    void RunIn()
    {
        SceneConfig.LoadScene(scene = new());
        Play(0.5f);
        // Half a second in, the hero is still on his way and the controls are hidden; three
        // seconds in, the player must have them.
        Assert.Equal((false, false), (scene.m_IsStartMission, Controls.Active));
        Play(2.5f);
        Assert.True(scene.m_IsStartMission && scene.m_Hero.m_CanControl && Controls.Active);
    }

    void GoTo(float x)
    {
        // A jump skips the ground between, so only what covers the new position can respond.
        scene.m_Hero.Node.Jump(new(x, 0));
        Play(0.1f);
    }

    [Fact]
    public void The_lesson_and_a_tip_are_given_once_and_a_forced_tip_in_every_play()
    {
        RunIn();
        // During the lesson on moving the fire button is held back; it appears once the hero
        // reaches 6 and the lesson ends.
        Assert.Equal((TutCode.Move, Written.Of("Default/tut_move"), true, false), (Lesson, Guide, Controls.m_BtnMove.Active, Controls.m_BtnFire.Active));
        GoTo(6);
        Assert.Equal((TutCode.None, Written.Of("Tutorial/tut_701_1"), true), (Lesson, Guide, Controls.m_BtnFire.Active));
        GoTo(14);
        Assert.Equal("", Guide);
        GoTo(27);
        Assert.Equal(Written.Of("Tutorial/tut_702_1"), Guide);
        GoTo(14);
        GoTo(45);

        DBHelper.ForceSaveGameData();
        Assert.Equal(1, (int)session.Reports().Single(report => $"{report["event"]}" == QZGameLogCode.event_reach_pos)["pos_id"]!);
        RunIn();
        foreach (float x in (float[])[6, 27])
        {
            GoTo(x);
            Assert.Equal((TutCode.None, "", true), (Lesson, Guide, Controls.m_BtnFire.Active));
        }
        // The tip at 45 is the forced one: it shows again in the second play, and its counter
        // stands at 2.
        GoTo(45);
        Assert.Equal((true, 2), (Guide == Written.Of("Tutorial/tut_703_1"), GamePlayerPrefs.GetInt("tip_boss")));
    }

    [Fact]
    public void A_lesson_that_loops_begins_again_and_none_follows_the_player_home()
    {
        // Marks the lesson as already given, so that RunIn doesn't start it and only the trigger
        // added below can.
        GamePlayerPrefs.SetInt(TutTrigger.KeyOf(TutCode.Move), 1);
        RunIn();
        scene.Add(new TutTrigger(TutCode.Move, TutTrigger.TriggerPhase.StartTut));
        Play(0.1f);
        Assert.Equal(TutCode.Move, Lesson);
        Assert.True(Tap(scene, "btnLeave"));
        Answers.PlayUntil(static () => SceneHome.instance != null);
        Play(0.2f);
        Assert.False(InGameTutorialController.getInstance().IsShown || Guide == Written.Of("Default/tut_move"));
    }

    [Fact]
    public void Monsters_that_he_has_run_past_come_back_and_he_turns_to_them()
    {
        RunIn();
        GoTo(14);
        GoTo(22);
        Assert.NotNull(scene.m_Hero.m_CurrentTarget);
        GoTo(30);
        // At 30 the monsters are behind him and no longer a target. Once they catch up he turns
        // left, while they face right, towards him.
        Assert.Null(scene.m_Hero.m_CurrentTarget);
        Answers.PlayUntil(() => scene.m_Hero.m_TowardDirect == MoveDirect.Left);
        Assert.Equal(MoveDirect.Right, scene.m_Hero.m_CurrentTarget!.m_TowardDirect);
    }

    [Fact]
    public void The_picture_of_the_device_holds_the_game_until_it_may_be_tapped_away()
    {
        RunIn();
        InGameTutorialController.getInstance().ShowTut_HoldDevice();
        // The first tap comes after one second and is ignored; the second, a second later, closes
        // the picture and lets the game go on.
        foreach (bool staysPaused in (bool[])[true, false])
        {
            Play(1);
            Assert.True(Tap(InGameTutorialController.getInstance(), "btnContinue"));
            Assert.Equal(staysPaused, InGameManager.getInstance().IS_PAUSE);
        }
        Assert.Equal(Written.Of("Default/tut_move"), Guide);
    }

    [Theory]
    [InlineData("btnHome", SceneConfig.SCENE_HOME)]
    [InlineData("btnLevelUp", SceneConfig.SCENE_EQUIPMENT)]
    [InlineData("btnReplay", SceneConfig.SCENE_EQUIPMENT)]
    public void After_his_fall_a_button_leads_on(string button, string next)
    {
        RunIn();
        scene.m_Hero.DoDie();
        Play(1);
        Assert.True(Tap(UIGameOver.getInstance(), button));
        Answers.PlayUntil(() => SceneConfig.GetCurScene() == next);
        // The panel must not stay open over the scene that follows.
        Assert.False(UIGameOver.getInstance().IsShown);
    }
}
