/*
 * Keeps achievement progress in UserData under the achievement's id, while the table row decides
 * how a report changes it and when the goal is reached. A report comes in by name, finds its row,
 * is merged with the stored number and written back. Success is worked out anew from that number
 * at each check, not stored. The mark for a received reward and the one for the announcement are
 * kept apart from progress, so changing one leaves the others as they are.
 */
namespace Velduran;

/// <summary>A report for an achievement.</summary>
readonly record struct TaskModel(string taskName, int value = 1);

/// <summary>How far the achievements of the table are, which are reached, and whose reward was received.</summary>
static class AchievementUtils
{
    /// <summary>How a row combines its reports.</summary>
    const int Adds = 0, KeepsHighest = 1, KeepsLowest = 2;

    /// <summary>
    /// Start value for a lowest record: a first report of 12 gives Min(999, 12) = 12, where a start
    /// of 0 would stay at 0.
    /// </summary>
    const int NoLowestYet = 999;

    public static void RecordAchievement(DBBattlePassTask task, int value) => RecordAchievement(task.action, value);

    public static void RecordAchievement(IEnumerable<TaskModel> listTask)
    {
        foreach (var (taskName, value) in listTask) RecordAchievement(taskName, value);
    }

    /// <summary>Counts only where the table has an achievement of this name.</summary>
    public static void RecordAchievement(string taskName, int value)
    {
        // An unknown name or another rtype is dropped silently, so nothing is stored for it.
        if (DBHelper.GetAchievement(taskName) is not { rtype: Adds or KeepsHighest or KeepsLowest } row) return;
        int stored = GetAchivementValue(row);
        // With 5 stored, a report of 3 gives 8 when adding, 5 for the highest and 3 for the
        // lowest.
        UserData.SetDataInt(taskName, row.rtype switch { Adds => stored + value, KeepsHighest => Math.Max(stored, value), _ => Math.Min(stored, value) });
    }

    public static void ClearAchievement(string type)
    {
        // Only progress goes; the received and announced marks stay.
        foreach (DBAchievement row in DBHelper.GetListAchievementByType(type)) UserData.ClearKey(row.achieveId);
    }

    public static int GetAchivementValue(DBAchievement row) => row.rtype switch
    {
        Adds or KeepsHighest => GetAchievementProgress(row.achieveId),
        KeepsLowest => UserData.GetDataInt(row.achieveId, NoLowestYet),
        _ => 0,
    };

    public static int GetAchievementProgress(string achievementId) => UserData.GetDataInt(achievementId, 0);

    /// <summary>False for one that does not exist.</summary>
    public static bool CheckAchievementSuccess(string achievementId) => DBHelper.GetAchievement(achievementId) is { } row && CheckAchievementSuccess(row);

    /// <summary>
    /// Rows whose id starts with World ignore their comparison and need at least the value, read
    /// from the counter named by variable.
    /// </summary>
    public static bool CheckAchievementSuccess(DBAchievement row) =>
        row.achieveId.StartsWith("World") ? CheckWorldLevelSuccess(row) : ShopOfferUtils.Compare(GetAchivementValue(row), row.value, row.comparison);

    public static bool CheckWorldLevelSuccess(DBAchievement row) => UserData.GetDataInt(row.variable, 0) >= row.value;

    /// <summary>
    /// Does not check success; the caller must do so first.
    /// </summary>
    public static void SetAchievementComplete(string key) => DBHelper.SetUserProperty(key + "_rc", "1");
    public static void ResetAchievementComplete(string key) => DBHelper.ClearUserProperty(key + "_rc");
    public static bool GetAchievementComplete(string key) => DBHelper.GetUserPropertyInt(key + "_rc", 0) > 0;

    /// <summary>Each is announced once on a device.</summary>
    public static bool CanNoti(string achievementId) => GamePlayerPrefs.GetInt(GamePlayerPrefs.ACHIVEMENT_NOTI + achievementId) == 0;

    public static void SetNoti(string achievementId, int value) => GamePlayerPrefs.SetInt(GamePlayerPrefs.ACHIVEMENT_NOTI + achievementId, value);
}

/// <summary>What can be reported for an achievement.</summary>
enum BattlePassTaskNameCode
{
    /// <summary>
    /// Deed reports these by their text, so a renamed member no longer finds its row.
    /// </summary>
    KillEnemy, ClearWorldAnyEvent, PlayRun, KillBoss, KillEnemyAnyEvent, KillEnemyNoDamage, PlayEvent, KillBossNoDamageWorld1,
    ClearWorldHPAbove50PWorld2, ClearRoomsNoDamage, ClearWorldMaxHitsWorld1, CharacterPromote, ClearWorldEventToxicDungeon,
    ClearWorldEventFireDungeon, ClearWorldEventIronDungeon, KillBossNoDamageWorld2, ClearWorldHPAbove50PWorld3, KillBossAnyEvent,
    ClearWorldEventIceDungeon, ClearWorldMaxHitsWorld2, KillBossEventBossDungeon, ClearWorldMaxHitsWorld3, KillBossNoDamageWorld3,
    KillBossNoDamageWorld4, ClearWorldMaxHitsWorld4, KillBossWeekendDungeon20,
}
