/*
 * Turns the callbacks of a battle into events and a user property of QZGameLog. BattleStarted at
 * the first wave empties the list of wave times, WaveStarted notes when a wave begins,
 * SubwaveBeaten writes how long it took, and BattleWon or BattleLost sends the whole list in one
 * mission_end. BattleSpawned sets a flag that the next BattleStarted uses up, so playing the same
 * battle again from its first wave reports no new start. Order, separators and the closing space
 * of the texts are part of their form.
 */
using static Velduran.HeroMainStat;

namespace Velduran;

/// <summary>
/// Tells the developers how each battle went, so that they can see where players struggle. Whoever reads the reports
/// relies on the form of these texts.
/// </summary>
sealed class BattleReports(BattleController battle) : IBattleListener
{
    /// <summary>
    /// Counts within the first world only; see ReportFirstSteps.
    /// </summary>
    const int LastWatchedLevel = 2;

    /// <summary>
    /// This order must match the keys atk_hp_hpre_aspd_crc_crd and numatk_hp_hpre_aspd_crc_crd, for
    /// the values are sent without names.
    /// </summary>
    static readonly HeroMainStat[] upgrades = [ATK, HP, HPRecovery, ASPD, CritChance, CritDmg];

    /// <summary>
    /// Seconds by wave index. The slot of a wave that was not beaten stays 0.
    /// </summary>
    double[] time_wave = [];
    double time_wave_start, time_chapter_start;
    bool isNew;

    /// <summary>
    /// Null while there is no game data; the reports then fall back to 1 or 0, or leave the value
    /// empty.
    /// </summary>
    static DBUserProperty? Player => DBHelper.GetGameData()?.data;

    HeroModel Hero => battle.hero.m_HeroData;

    int Waves => battle.roomModel.m_ListWaveData.Count;

    string KindOfWave => battle.IsLastWave ? "boss" : "normal";

    /// <summary>Dungeons lie beside the story: there, world and chapter are the player's.</summary>
    (int World, int Level, int Chapter) Place => battle.Mode is StoryBattle story
        ? (story.World, story.Level, story.Chapter)
        : (Player?.current_story_mode_chapter.world_id ?? 1, battle.Mode.Level, Player?.current_story_mode_chapter.chapter ?? 1);

    void IBattleListener.BattleSpawned() => isNew = true;

    /// <summary>
    /// A start beyond the first wave keeps the times measured so far, so that mission_end still
    /// covers the earlier waves. With 5 waves it reports "4 | 5" and only_boss.
    /// </summary>
    void IBattleListener.BattleStarted()
    {
        GameTracking.TrackAssetChange();
        if (battle.current_wave_index > 0) ReportStart($"{PlaceText} | {Waves - 1} | {Waves} | {Fighter} | only_boss ");
        else
        {
            (time_wave, time_chapter_start) = (new double[Waves], battle.Clock.Now);
            // Comes after the new array and the chapter's start time, which are reset even when
            // nothing is reported.
            if (isNew) ReportSpawn();
        }
        isNew = false;
    }

    void IBattleListener.WaveStarted()
    {
        time_wave_start = battle.Clock.Now;
        if (battle.m_LoopNormalWave && battle.current_wave_index == 0) GameTracking.TrackAssetChange();
    }

    void IBattleListener.SubwaveBeaten()
    {
        // Only the last subwave ends a wave: of 3 subwaves that is index 2. While the normal waves
        // loop, nothing is written.
        if (!battle.m_LoopNormalWave && battle.current_sub_wave_index == battle.CurrentWave.m_ListSubwaveData.Count - 1)
            time_wave[battle.current_wave_index] = battle.Clock.Now - time_wave_start;
    }

    void IBattleListener.BattleWon()
    {
        GameTracking.TrackAssetChange();
        // A win counts the wave from 1, so index 4 is reported as 5, whereas a loss reports the
        // bare index.
        ReportEnd("win", $"{PlaceText} | {battle.current_wave_index + 1} | {Waves} | {Fighter} | {KindOfWave} ", bossHealth: "0%", loseReason: "");
        if (battle.Mode is StoryBattle story)
        {
            QZGameLog.LogEvent(QZGameLogCode.adjust_level_complete, ("world", story.World), ("level", story.Level), ("chapter", story.Chapter));
            TrackLastChapterRun(Waves - 1, "win");
        }
        ReportFirstSteps(isWon: true);
    }

    void IBattleListener.BattleLost(string reason)
    {
        string run = $"{PlaceText} | {battle.current_wave_index} | {Waves} | {Fighter} | {KindOfWave} ";
        // A ratio of 0.355 is sent as 35.50; outside a boss wave, or with no enemy alive, it is
        // 100.00.
        ReportEnd("lose", run, $"{BossHealthLeft * 100:0.00}", reason);
        if (battle.Mode is StoryBattle) TrackLastChapterRun(battle.current_wave_index, "lose");
        ReportFirstSteps(isWon: false);
    }

    string PlaceText => $"{battle.m_GameMode} | {Place.World} | {Place.Level} | {Place.Chapter}";

    string Fighter => $"{Hero.m_NameCode} | {Hero.m_Level} | {battle.play_count}";

    /// <summary>In the wave of a boss the first enemy is it.</summary>
    double BossHealthLeft => battle is { CurrentWave.m_WaveType: WaveType.Boss, listAliveEnemy: [var boss, ..] } ? boss.GetHPRatio() : 1;

    /// <summary>
    /// Outside the story the text is shorter: one level in place of world, level and chapter, and
    /// no kind of wave at the end.
    /// </summary>
    void ReportSpawn()
    {
        if (battle.Mode is not StoryBattle) ReportStart($"{battle.m_GameMode} | {battle.Mode.Level} | 0 | {Waves} | {Fighter} ");
        else
        {
            ReportStart($"{PlaceText} | 0 | {Waves} | {Fighter} | normal ");
            TrackLastChapterRun(wave: 0, "start");
        }
    }

    static void ReportStart(string run) => QZGameLog.LogEvent("mission_start", ("run_info", run));

    void ReportEnd(string result, string run, string bossHealth, string loseReason)
    {
        HeroMainStatModel stats = GameDataManager.getInstance().m_HeroMainStat;
        // Boss time is the limit less what is left of it, and 0.00 before the last wave. Three
        // waves, the last not beaten, give a time_round such as "12.3|8.0|0.0".
        QZGameLog.LogEvent("mission_end",
            ("run_info", run), ("boss_hp", bossHealth),
            ("boss_time", $"{(battle.IsLastWave ? battle.m_BossTime - battle.m_CurrentBossTime : 0):0.00}"),
            ("time_round", string.Join('|', time_wave.Select(seconds => $"{seconds:0.0}"))),
            ("time_mission", battle.Clock.Now - time_chapter_start), ("result", result),
            ("skill_pet", $"{Player?.list_owned_pet.Count}_{Player?.list_owned_skill.Count}"),
            ("atk_hp_hpre_aspd_crc_crd", string.Join('_', upgrades.Select(stat => Player?.GetMainUpgradeLevel(stat)))),
            ("numatk_hp_hpre_aspd_crc_crd", string.Join('_', upgrades.Select(stat => Short(stats, stat, stat == CritDmg ? 0 : 2)))),
            ("total_num", Short(stats, Power, 2)), ("lose_reason", loseReason));
    }

    /// <summary>Whoever leaves early leaves in the first chapters: these have reports of their own.</summary>
    void ReportFirstSteps(bool isWon)
    {
        // Level 2, chapter 3 becomes tutorial_23. In the story Place reads the battle and not the
        // player's data, so a win that has already moved the player on does not change the number.
        if (Place is { World: <= 1, Level: <= LastWatchedLevel } place)
            QZGameLog.LogEvent($"tutorial_{place.Level * 10 + place.Chapter}",
                ("result", isWon ? 1 : 0), ("current_quest", Player?.quest_queue.current_quest_index ?? 0));
    }

    /// <summary>
    /// The wave is an index here: 0 at the start, the last index on a win, the current one on a
    /// loss.
    /// </summary>
    void TrackLastChapterRun(int wave, string status) => QZGameLog.SetFirebaseUserProperty(UserProperty.LAST_CHAPTER,
        $"{Place.World} | {Place.Level} | {Place.Chapter} | {wave} | {Fighter} | {status}");

    static string Short(HeroMainStatModel stats, HeroMainStat stat, int decimals) =>
        AbbrevationUtils.AbbreviateNumber(stats.GetHeroMainStat(stat), decimals, 4, 3);
}
