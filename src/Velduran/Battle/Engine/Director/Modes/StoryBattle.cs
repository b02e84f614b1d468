using Velduran.Engine;

namespace Velduran;

/// <summary>
/// A chapter of the story. A win leads to the next one, a defeat before the boss a step back; where the boss wins, the
/// waves before it repeat and go on paying.
/// </summary>
sealed class StoryBattle(int world, int level, int chapter) : BattleMode(GameMode.StoryMode, level)
{
    const float NextChapterAfter = 4, RetryAfter = 2, StepBackAfter = 3, ReplayAfter = 3;

    static readonly string[] startOfWave =
    [
        GameEvent.EVENT_START_WAVE_1, GameEvent.EVENT_START_WAVE_2, GameEvent.EVENT_START_WAVE_3, GameEvent.EVENT_START_WAVE_4,
        GameEvent.EVENT_START_WAVE_BOSS,
    ];

    public StoryBattle(StoryModeChapterData place) : this(place.world_id, place.level, place.chapter) { }

    public int World { get; private set; } = world;
    public int Chapter { get; private set; } = chapter;

    /// <summary>What the boss has left the player, once he has fallen.</summary>
    public double GoldOfBoss { get; private set; }

    /// <summary>Behind it lies a new part of the world, a new world or nothing.</summary>
    public bool IsLastOfLevel => NextChapter is var next && ((next.world_id, next.level) != (World, Level) || IsLastOfStory);

    /// <summary>It begins again, for as long as the player likes.</summary>
    public bool IsLastOfStory => NextChapter is var next && (next.world_id, next.level, next.chapter) == (World, Level, Chapter);

    /// <summary>The story was won before this battle.</summary>
    public bool IsRematch { get; private set; }

    public StoryModeChapterData NextChapter => DBHelper.GetNextStoryChapter(World, Level, Chapter);

    public override bool AnnouncesBoss => true;

    public override bool KillsPay => true;

    /// <summary>A chapter that cannot be played gives way to the nearest one before it, and a place before the first chapter to that.</summary>
    public override RoomModel? LoadRoom()
    {
        while (true)
        {
            string id = $"{World}_{Level}_{Chapter}";
            if (RoomModel.Load(Mode, id) is { } room)
            {
                room.ApplyDataFromDB();
                return room;
            }
            if (DBHelper.FindStoryChapterInstead(World, Level, Chapter) is not { } other) return null;
            Log.Error($"Chapter {id} cannot be played; the nearest one takes its place");
            (World, Level, Chapter) = other;
        }
    }

    public override void BattleStarts()
    {
        SoundConfig.getInstance().PlayMusicHome();
        IsRematch = IsLastOfStory && UserData.IsWorldComplete(World);
        DBHelper.SetBestNormal(World, Level, Chapter);
        SaveBattleData();
    }

    public override void WaveStarts()
    {
        GoldOfBoss = 0;
        TimeLastWave();
    }

    public override void SubwaveStarts()
    {
        if (Battle.m_LoopNormalWave) IngameNotificationCenter.PostNotification(GameEvent.EVENT_START_LOOP_WAVE);
        else if (Battle.current_wave_index < startOfWave.Length)
            IngameNotificationCenter.PostNotification(startOfWave[Battle.current_wave_index]);
    }

    public override void EnemyFalls(EnemyController enemy)
    {
        double gold = GoldOfKillIn(Battle.roomModel);
        if (enemy.m_EnemyData.m_EnemyRank == EnemyRank.Boss)
        {
            gold *= MonstersInBoss;
            GoldOfBoss += gold;
        }
        DBHelper.IncreaseGold(DBHelper.GetGameData(), gold, "story_mode_kill_enemy");
    }

    public override void WaveIsBeaten() => SaveBattleData();

    /// <summary>A boss that won several times has lost some of its strength.</summary>
    public override void Scale(EnemyModel enemy, double hpScale, double atkScale)
    {
        double left = enemy.m_EnemyRank == EnemyRank.Boss ? 1 - (DBHelper.GetGameData()?.data?.story_mode_boss_nerf_scale ?? 0) : 1;
        base.Scale(enemy, hpScale * left, atkScale * left);
    }

    public override void Win()
    {
        Battle.m_LoopNormalWave = false;
        if (Replays()) return;
        SoundConfig.getInstance().PlayMusicHome(); // or the boss's music would come back between the fanfare and the next chapter
        RememberTry();
        WorldUtils.RecordWin(World, Level, Chapter);
        DBHelper.ResetNerfBossStoryMode();
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_WIN_WAVE_BOSS);

        LoadNextBgMap();
        CallFuncDelay.CallFunc(0, realtime: true, KeepWin); // reports of the win still name this chapter
        LeaveAfter(NextChapterAfter, Battle.inGameBase.PlayNextChapter);
    }

    public override void Lose(string reason)
    {
        if (!Battle.IsLastWave && Replays()) return;
        RememberTry();
        DBHelper.NerfBossStoryMode();
        if (Battle.IsLastWave)
        {
            Battle.m_LoopNormalWave = true;
            LeaveAfter(RetryAfter, Battle.StartBattle);
        }
        else LeaveAfter(StepBackAfter, Battle.inGameBase.PlayPrevChapter);
    }

    public override string ToString() => $"chapter {World}_{Level}_{Chapter}";

    /// <summary>So many leave as much gold as he does.</summary>
    float MonstersInBoss => DBHelper.GetConfigFloat(IsLastOfLevel ? "story_mode_last_boss_gold" : "story_mode_boss_gold", 1);

    /// <summary>A test map begins again, and counts for nothing.</summary>
    bool Replays()
    {
        if (Battle.inGameBase.IS_TEST_MAP) LeaveAfter(ReplayAfter, Battle.StartBattle);
        return Battle.inGameBase.IS_TEST_MAP;
    }

    void LoadNextBgMap() => BattleController.PrepareLand(new StoryBattle(NextChapter));

    /// <summary>Whoever leaves while the winner walks on, be it for a dungeon, comes back to the next chapter.</summary>
    void KeepWin()
    {
        StoryModeChapterData next = NextChapter;
        DBHelper.GetGameData()?.data?.current_story_mode_chapter.SaveStoryModeChapter(next.world_id, next.level, next.chapter, false, false);
        if (!DBService.getInstance().IsReplaced) DBHelper.SaveSoon(); // beside another save only what the player did is kept
    }

    void RememberTry()
    {
        DBHelper.SetTryNormal(World, Level, Chapter);
        UserData.SetBestWorldRoom(World, Level, Chapter);
    }

    void SaveBattleData() => DBHelper.GetGameData()?.data?.current_story_mode_chapter.SaveStoryModeChapter(
        World, Level, Chapter, Battle.m_LoopNormalWave, Battle.IsLastWave);
}
