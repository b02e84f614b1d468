/*
 * Sets up a real battle scene in a temporary session and gives tests the means to move it along.
 * The constructor loads the game data and starts to note wave announcements; Begin then stores a
 * place, opens a scene that reads it and changes the hero's stats. Begin has to come before Run,
 * Battle or Chapter is used, because they look up the running game on each access. From then on
 * Play moves time, and BeatSubwave and BeatWaves build on it to bring enemies in and let them
 * fall.
 */
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>The real battle without a window, from a chapter on. The hero only watches: tests decide who falls.</summary>
public abstract class StoryStage : IDisposable
{
    /// <summary>
    /// Has to stay above Stage: initialisers run in the order they are written, and Stage reads
    /// GameSession.Current. Both run before the body of the constructor.
    /// </summary>
    private protected readonly TemporarySession session = new();

    private protected StoryStage()
    {
        OfflineMgr.InitData("");
        foreach (string wave in allWaves) IngameNotificationCenter.AddObserver(wave, _ => Heard.Add(wave));
    }

    static readonly string[] allWaves =
    [
        GameEvent.EVENT_START_WAVE_1, GameEvent.EVENT_START_WAVE_2, GameEvent.EVENT_START_WAVE_3, GameEvent.EVENT_START_WAVE_4,
        GameEvent.EVENT_START_WAVE_BOSS, GameEvent.EVENT_START_LOOP_WAVE, GameEvent.EVENT_WIN_WAVE_BOSS,
    ];

    private protected Stage Stage { get; } = GameSession.Current.Stage;
    private protected static DBGameData Player => DBHelper.GetGameData()!;
    private protected static InGameBase Run => InGameBase.instance!;
    private protected static BattleController Battle => Run.m_BattleController;
    /// <summary>
    /// The text of the current mode, such as "chapter 1_1_2" for world 1, level 1, chapter 2.
    /// </summary>
    private protected static string Chapter => $"{Battle.Mode}";

    /// <summary>Names of the waves, as they were announced.</summary>
    private protected List<string> Heard { get; } = [];

    public void Dispose() => session.Dispose();

    private protected void Begin(int world = 1, int level = 1, int chapter = 1)
    {
        // Stored before the scene is built, because the battle takes its chapter from the player's
        // data.
        Player.data!.current_story_mode_chapter.SaveStoryModeChapter(world, level, chapter, false, false);
        Stage.Open(BattleScene.Build());
        Play(Clock.StepLength);
        Battle.hero.m_HeroData.m_MaxHP = Battle.hero.m_HeroDataCurrent.m_MaxHP = Battle.hero.m_HeroDataCurrent.m_HP = 1e300;
        // Without damage the hero beats nobody, so enemies fall only when a test says so.
        Battle.hero.m_HeroData.m_Dmg = Battle.hero.m_HeroDataCurrent.m_Dmg = 0;
    }

    private protected void Play(float seconds) => session.Play(seconds);

    /// <summary>Waits for the next enemies and lets them fall; answers how many there were.</summary>
    private protected int BeatSubwave()
    {
        // The limit of 1000 steps makes a battle that sends no more enemies fail instead of
        // running forever.
        for (int steps = 0; Battle.listAliveEnemy.Count == 0; steps++)
        {
            Assert.True(steps < 1000, "nobody comes any more");
            Play(Clock.StepLength);
        }
        Play(5);
        // A copy, because DoDie changes the list of the living while the loop goes through it.
        EnemyController[] enemies = [.. Battle.listAliveEnemy];
        foreach (EnemyController enemy in enemies) enemy.DoDie();
        return enemies.Length;
    }

    /// <summary>
    /// Stops once the index is reached and does nothing if it already is. While the waves repeat,
    /// the index returns to 0 after 3, so 4 would not be reached.
    /// </summary>
    private protected void BeatWaves(int upTo)
    {
        while (Battle.current_wave_index < upTo) BeatSubwave();
    }
}
