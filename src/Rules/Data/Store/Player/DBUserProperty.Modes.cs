/*
 * Reads and writes the parts of the player's record that concern dungeons, summons, challenge
 * missions and the arena. A number that is missing from a map reads as 0, or as 1 for a level, so
 * nothing has to be filled in beforehand; the plain setters overwrite without checking a range.
 * Nothing here looks at the date to decide that a day is over: the caller runs the Reset methods
 * when one begins. GetGamePlayCount and GetChallengeMission hand out the stored objects, so a
 * change to them changes the record.
 */
namespace Velduran;

/// <summary>Battles, summons and what a day allows of them.</summary>
sealed partial class DBUserProperty
{
    public void SetTryNormalChapter(int world, int level, int chapter) => try_story_mode_chapter.MoveTo(world, level, chapter);
    public void SetBestNormalChapter(int world, int level, int chapter) => best_story_mode_chapter.MoveTo(world, level, chapter);
    public void SetBossNerfStoryMode(float value) => story_mode_boss_nerf_scale = value;
    public void ResetBossNeftStoryMode() => SetBossNerfStoryMode(0);

    /// <summary>
    /// The key is the name of the enum member, so renaming a GameMode would lose the keys already
    /// saved under it.
    /// </summary>
    public int GetDungeonKey(GameMode gamemode) => keys.GetValueOrDefault(gamemode.ToString());
    public void SetDungeonKey(GameMode gamemode, int count) => keys[gamemode.ToString()] = count;

    /// <summary>A new day brings the keys up to the day's number; more than that stay.</summary>
    public void ResetDungeonKey(GameMode gamemode) =>
        SetDungeonKey(gamemode, Math.Max(GetDungeonKey(gamemode), DBHelper.GetDungeonDailyKey(gamemode)));

    /// <summary>
    /// Plays are set, not raised as dungeon keys are: with a daily number of 2, both 0 and 5 plays
    /// left become 2. The next three do the same.
    /// </summary>
    public void ResetGoldMine() => gold_mine_play_time = DBHelper.GetDungeonDailyKey(GameMode.GoldRush);
    public void ResetBossRaid() => boss_raid_play_time = DBHelper.GetDungeonDailyKey(GameMode.BossRaid);
    public void ResetFallenWarrior() => fallen_warrior_play_time = DBHelper.GetDungeonDailyKey(GameMode.FallenWarrior);
    public void ResetTyrantDragon() => tyrant_dragon_play_time = DBHelper.GetDungeonDailyKey(GameMode.TyrantDragon);

    public int GetDungeonBestLevel(GameMode gameMode) => dungeon_best_level.GetValueOrDefault(gameMode, 1);
    public void SetDungeonBestLevel(GameMode gameMode, int level) => dungeon_best_level[gameMode] = level;
    public int GetDungeonAdsTime(GameMode gameMode) => dungeon_ads_watch.GetValueOrDefault(gameMode);
    public void SetDungeonAdsTime(GameMode gameMode, int watch_time) => dungeon_ads_watch[gameMode] = watch_time;
    /// <summary>
    /// Puts a new map in place, while ResetSummonAds empties the one it has; a reference taken
    /// before this call no longer leads to the record.
    /// </summary>
    public void ResetDungeonAdsTime() => dungeon_ads_watch = [];

    /// <summary>
    /// Keeps the higher score: 500 stored and 300 passed leaves 500.
    /// </summary>
    public void CheckTyrantDragonHighestScore(double score) =>
        tyrant_dragon_highest_score = Math.Max(tyrant_dragon_highest_score, score);

    public void CheckTyrantDragonBestChestReward(int count) =>
        tyrant_dragon_best_chest_reward = Math.Max(tyrant_dragon_best_chest_reward, count);

    public int GetSummonLevel(string summonType) => summon_level.GetValueOrDefault(summonType, 1);
    public void SetSummonLevel(string summonType, int level) => summon_level[summonType] = level;
    public int GetSummonPoint(string summonType) => summon_point.GetValueOrDefault(summonType);
    public void SetSummonPoint(string summonType, int point) => summon_point[summonType] = point;
    public int GetSummonTotalPoint(string summonType) => summon_total_point.GetValueOrDefault(summonType);
    public void SetSummonTotalPoint(string summonType, int point) => summon_total_point[summonType] = point;
    public int GetSummonAdsTime(string summonType) => summon_ads_count.GetValueOrDefault(summonType);
    public void SetSummonAdsTime(string summonType, int time) => summon_ads_count[summonType] = time;
    /// <summary>
    /// Clears the daily count only; summon_total_ads_count goes on growing.
    /// </summary>
    public void ResetSummonAds() => summon_ads_count.Clear();
    public int GetSummonTotalAdsTime(string summonType) => summon_total_ads_count.GetValueOrDefault(summonType);
    public void SetSummonTotalAdsTime(string summonType, int time) => summon_total_ads_count[summonType] = time;
    /// <summary>
    /// Adds to the lifetime total alone; the daily count has to be set by its own call.
    /// </summary>
    public void AddSummonTotalAdsTime(string summonType, int time) => SetSummonTotalAdsTime(summonType, GetSummonTotalAdsTime(summonType) + time);
    public int GetSummonIAPTime(string summonType) => summon_iap_count.GetValueOrDefault(summonType);
    public void SetSummonIAPTime(string summonType, int time) => summon_iap_count[summonType] = time;
    public int GetSummonTotalIAPTime(string summonType) => summon_total_iap_count.GetValueOrDefault(summonType);
    public void SetSummonTotalIAPTime(string summonType, int time) => summon_total_iap_count[summonType] = time;
    public void AddSummonTotalIAPTime(string summonType, int time) => SetSummonTotalIAPTime(summonType, GetSummonTotalIAPTime(summonType) + time);

    /// <summary>The counters of one chapter; callers raise them in place.</summary>
    public GamePlayCountModel GetGamePlayCount(GameMode gameMode, int chapterID)
    {
        string key = $"{gameMode}-{chapterID}";
        // A new counter is stored before it is returned, so what the caller adds lands in the
        // record. Merely asking for a chapter therefore creates its entry, with all counts at 0.
        if (!game_play_count.TryGetValue(key, out GamePlayCountModel? count))
            game_play_count[key] = count = new() { m_GameMode = gameMode.ToString(), m_ChapterID = chapterID };
        return count;
    }

    /// <summary>
    /// Files a mission under its chapter and number. If one is stored already, only its flags can
    /// rise and its mission data stays; otherwise the passed object itself goes into the record,
    /// not a copy.
    /// </summary>
    public void UpdateChallengeMissions(PlayerChallengeMission mission)
    {
        // Checked before anything is written, since both numbers make up the key.
        if (mission.m_MissionData is not { } data) throw new ArgumentException("A mission needs its chapter and number.");
        if (GetChallengeMission(data.m_ChapNumber, data.m_MissionNumber) is { } stored) stored.UpdateMission(mission);
        else challenge_missions[$"{data.m_ChapNumber}-{data.m_MissionNumber}"] = mission;
        // Comes after the store, so that a mission just added is counted.
        QZGameLog.SetFirebaseUserProperty(UserProperty.BEST_CHAPTER_CHALLENGE, challenge_missions.Count.ToString());
    }

    /// <summary>
    /// Null when the mission was never recorded; UpdateChallengeMissions relies on that to tell new
    /// from known.
    /// </summary>
    public PlayerChallengeMission? GetChallengeMission(int chapNumber, int missionNumber) =>
        challenge_missions.GetValueOrDefault($"{chapNumber}-{missionNumber}");

    /// <summary>Tickets that were bought or won stay.</summary>
    public void ResetDailyArena()
    {
        // With 3 tickets a day, 1 left becomes 3 and 5 left stay 5.
        arena_ticket = Math.Max(arena_ticket, DBHelper.GetDailyArenaTicketConfig());
        arena_refresh_count = arena_refresh_ads_count = arena_refresh_shop_daily_count = 0;
    }

    /// <summary>
    /// Copied, so that later edits of the caller's map do not reach the saved formation.
    /// SetArenaShopData keeps the very list it is given.
    /// </summary>
    public void SaveArenaFormation(Dictionary<int, string> formation) => arena_formation = new(formation);
    public void SetArenaShopData(List<ArenaShopModel> listData) => arena_daily_shop = listData;
    public void SaveArenaShopTime() => last_arena_shop_time = GameTime.Today;

    /// <summary>
    /// Enum.GetName is null for a number without a member, and a null key would throw; "" is looked
    /// up instead.
    /// </summary>
    public bool IsUnlockedFeature(GameFeature gameFeature) => list_features_unlock.GetValueOrDefault(Enum.GetName(gameFeature) ?? "") > 0;
    public void SetUnlockedFeature(GameFeature gameFeature) => list_features_unlock[gameFeature.ToString()] = 1;
}
