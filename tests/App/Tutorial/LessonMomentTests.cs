/*
 * Plays lessons on the home screen the way a player would and checks when the words show, where
 * the hand points and what a touch does. Begin prepares the player, marks the lesson as unopened
 * and opens the scene; the test then starts the lesson through TutorialMgr. What is on screen is
 * read back through PopupTutorialMask, and Until lets time pass until that reading changes. Battle
 * and Home reach into the running scene, so they need Begin first.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>A lesson has time: it waits for its moment, makes way for what is more important, and comes back.</summary>
public sealed class LessonMomentTests : ScreenTest
{
    static readonly Vector2 besideThePopup = new(320, 1150);

    static SceneHome Home => SceneHome.instance!;

    static BattleController Battle => InGameBase.instance!.m_BattleController;

    /// <summary>
    /// Null stands for no mask, a hidden mask or a mask without a target, so it reads as "no hand".
    /// </summary>
    static string? PointedAt => PopupTutorialMask.Existing is { IsShown: true } mask ? mask.Target?.Name : null;

    /// <summary>
    /// Needs a mask that exists already, so a lesson must have been started before this is read.
    /// </summary>
    static bool HasWords => PopupTutorialMask.Existing!.Below<TutorialText>()!.Active;

    /// <summary>
    /// The one name serves both as a GameFeature and as the key of the tutorial; Enum.Parse throws
    /// if no such feature exists.
    /// </summary>
    void Begin(string lesson)
    {
        SamplePlayer.At(1, 3, 5, Enum.Parse<GameFeature>(lesson));
        TutorialMgr.SetTutorialOpened(lesson, false);
        // Has to happen before the scene opens, so that no feature opens itself in the way of the
        // lesson.
        HomeFeatures.Replace(HomeFeatures.All.Select(entry => entry with { OpensItself = null }));
        stage.Open(new SceneHome());
        Wait(0.3f);
    }

    /// <summary>Words at its door; the button that enters it comes after them.</summary>
    void ListenAtTheDungeon()
    {
        Begin("BossRaid");
        TutorialMgr.ShowTutorial("BossRaid");
        foreach (string target in (string[])["Home_BtnDungeon", "Dungeon_BtnEnterBossRaid"])
        {
            Until(() => PointedAt == target);
            Press(target);
        }
        Until(() => HasWords);
    }

    /// <summary>
    /// Looks before it waits, so what is true already costs no time. It looks every 0.1 s, and a
    /// state shorter than that can slip through.
    /// </summary>
    void Until(Func<bool> happened, float within = 60)
    {
        for (float time = 0; !happened(); time += 0.1f)
        {
            Assert.True(time < within, $"The hand is at {PointedAt}.");
            Wait(0.1f);
        }
    }

    [Fact]
    public void A_double_tap_passes_the_words_and_touches_nothing_beneath()
    {
        ListenAtTheDungeon();
        Wait(1);
        // Down, up, down, up at 0.08 s each: two taps in about a third of a second.
        for (int i = 0; i < 4; i++)
        {
            Finger.See(besideThePopup, isDown: i % 2 == 0);
            Wait(0.08f);
        }
        Until(() => PointedAt == "BossRaid_BtnPlay", within: 2);
        // The taps fell beside the popup; had they reached what lies beneath, it could have
        // closed.
        Assert.True(PopupDungeonEntry.Existing!.IsShown);
    }

    /// <summary>
    /// One press has to start the raid both 0.2 s after the words appear and 2 s after.
    /// </summary>
    [Theory]
    [InlineData(0.2f, "whoever knows it already")]
    [InlineData(2f, "whoever has read the words")]
    public void Who_touches_what_the_words_lead_to_needs_no_second_touch(float listensFor, string who)
    {
        ListenAtTheDungeon();
        Wait(listensFor);
        Press("BossRaid_BtnPlay", thenWait: 3);
        Assert.True(Battle.m_GameMode == GameMode.BossRaid, who);
    }

    [Fact]
    public void Words_wait_until_somebody_has_seen_them()
    {
        ListenAtTheDungeon();
        ApplicationManager.getInstance().OnApplicationFocus(false);
        Wait(60);
        Assert.False(HasWords, "nobody speaks to an empty chair");
        ApplicationManager.getInstance().OnApplicationFocus(true);
        // With the focus back, a whole minute still does not end the words: here they wait for a
        // tap, and the hand comes after it.
        Wait(60);
        Assert.True(HasWords && PointedAt == null);
        Finger.Tap(besideThePopup);
        Until(() => PointedAt == "BossRaid_BtnPlay", within: 2);
    }

    [Fact]
    public void Words_that_nobody_follows_leave_the_fight_free_and_the_hand_stays()
    {
        Begin("BossRaid");
        TutorialMgr.ShowTutorial("BossRaid");
        Until(() => PointedAt == "Home_BtnDungeon" && HasWords);
        // These words share the screen with a hand, and unlike those at the door they go without a
        // tap.
        Until(() => !HasWords, within: 13);
        Assert.Equal("Home_BtnDungeon", PointedAt);
    }

    [Fact]
    public void Whoever_closes_the_door_is_led_back_to_it_and_hears_of_it_again_after_a_while()
    {
        Begin("BossRaid");
        TutorialMgr.ShowTutorial("BossRaid");
        // Each round follows the hand to the door and closes it again. Nine rounds are allowed; a
        // tenth fails the test.
        for (int closed = 0; TutorialMgr.Running != null; closed++)
        {
            Assert.True(closed < 9, "The hand never gives up.");
            Until(() =>
            {
                // The condition acts as well as looks: words without a hand are tapped away, or
                // the hand would not come.
                if (HasWords && PointedAt == null) Finger.Tap(Vector2.One);
                return TutorialMgr.Running == null || PointedAt != null;
            });
            while (PointedAt is { } target && target != "BossRaid_BtnPlay") Press(target, thenWait: 2);
            PopupDungeonEntry.Existing?.Hide();
            Home.panelBottom.ForceCloseTab();
            Wait(1);
        }
        // Resume is asked only if ShowTutorial has refused, and both must refuse right after the
        // hand has given up.
        Assert.False(TutorialMgr.ShowTutorial("BossRaid") || TutorialMgr.Resume());
        Wait(600);
        Assert.True(TutorialMgr.Resume());
    }

    [Fact]
    public void Nobody_is_led_away_from_the_settings()
    {
        Begin("HeroLevelup");
        DBHelper.GetGameData()!.data!.hero_material = 3;
        TutorialMgr.ShowTutorial("HeroLevelup");
        Until(() => HasWords);
        // The words are up when the settings open; they must fall silent for as long as these are
        // shown and return after Hide.
        PopupSettings.getInstance().ShowSettings(isInGame: true);
        Wait(10);
        Assert.Equal((true, HomeSubScreen.None, false), (PopupSettings.Existing!.IsShown, Home.m_CurHomeSubScreen, HasWords));
        PopupSettings.Existing.Hide();
        Until(() => HasWords);
        Wait(1);
        Finger.Tap(besideThePopup);
        Until(() => PointedAt == "btnLevelUp");
    }

    /// <summary>
    /// Either the lesson is already pointing at the menu when the boss is called, or its feature is
    /// still locked at that moment.
    /// </summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_boss_comes_first(bool isRunning)
    {
        Begin("CollectionBook");
        if (isRunning)
        {
            TutorialMgr.ShowTutorial("CollectionBook");
            Until(() => PointedAt == "btnMenu");
        }
        else DBHelper.GetGameData()!.data!.list_features_unlock.Remove("CollectionBook");
        Battle.DoAttackBoss();
        Wait(2);
        // Without a running lesson HasWords is not evaluated, as there may be no mask to ask.
        Assert.Equal((null, false), (PointedAt, isRunning && HasWords));
    }
}
