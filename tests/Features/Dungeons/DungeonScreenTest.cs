/*
 * Opens the home screen of a sample player with the dungeon tabs and gives the dungeon tests their
 * steps: following the tutorial, entering a dungeon, beating waves and waiting for popups. The
 * steps that wait on a battle go through Until, which advances the stage in small slices. In each
 * slice it sets the hero's damage to 0 and refills his health, so a test has to kill the enemies
 * itself.
 */
namespace Velduran.Tests;

/// <summary>The home screen of a player with four open dungeons. The hero neither falls nor hurts: tests decide who does.</summary>
public abstract class DungeonScreenTest : ScreenTest
{
    private protected readonly DBGameData record;
    private protected readonly SceneHome home;

    private protected DungeonScreenTest(params HomeFeature[] others)
    {
        record = SamplePlayer.At(1, 10, 2);
        HomeFeatures.Replace([DungeonsHome.Tab, DungeonsHome.Keys, LoadoutHome.Tab, .. others]);
        stage.Open(home = new());
        Wait(0.1f);
    }

    private protected static HeroMainStatModel HeroStats => GameDataManager.getInstance().m_HeroMainStat;
    private protected static BattleController Battle => InGameBase.instance!.m_BattleController;
    private protected static bool IsInStory => Battle.Mode is StoryBattle;
    private protected DBUserProperty Player => record.data!;

    /// <summary>Reads the first words of the running tutorial, and taps what it then points at.</summary>
    private protected void Follow(params string[] targets)
    {
        Wait(1);
        TutorialMgr.NextAction();
        foreach (string target in targets)
        {
            Wait(2);
            Assert.True(PopupTutorialMask.m_IsShowing, target);
            Press(target);
        }
    }

    /// <summary>By the tab, its row and its entry, up to the first enemies.</summary>
    private protected void Enter(GameMode mode)
    {
        Press("Home_BtnDungeon");
        Press($"Dungeon_BtnEnter{mode}");
        Press($"{mode}_BtnPlay");
        Until(() => Battle.m_GameMode == mode && Battle.listAliveEnemy.Count > 0);
    }

    /// <summary>
    /// The first wait keeps an end left over from the last battle from passing for a beaten wave.
    /// The kill is repeated at each check, so enemies that turn up late fall too; ToList copies the
    /// list because a death may change it during the loop.
    /// </summary>
    private protected void BeatWave()
    {
        Until(() => !Battle.END_GAME);
        int wave = Battle.current_wave_index;
        Until(() =>
        {
            foreach (EnemyController enemy in Battle.listAliveEnemy.ToList()) enemy.DoDie();
            return Battle.END_GAME || Battle.current_wave_index > wave;
        });
    }

    private protected void WinLevel()
    {
        do BeatWave();
        while (!Battle.END_GAME);
    }

    private protected void UntilShown<T>() where T : SingletonPopup<T>, new()
    {
        Until(() => SingletonPopup<T>.Existing is { IsShown: true });
        Wait(0.5f);
    }

    /// <summary>
    /// The condition is checked before the hero is reset, so one that already holds leaves him
    /// untouched. The limit of 4000 slices of 0.02 seconds is 80 seconds of waiting.
    /// </summary>
    private protected void Until(Func<bool> isSo)
    {
        for (int steps = 0; !isSo(); steps++)
        {
            Assert.True(steps < 4000, $"It never came; the battle is {Battle.Mode}.");
            (Battle.hero.m_HeroDataCurrent.m_Dmg, Battle.hero.m_HeroDataCurrent.m_HP) = (0, Battle.hero.m_HeroDataCurrent.m_MaxHP);
            Wait(0.02f);
        }
    }
}
