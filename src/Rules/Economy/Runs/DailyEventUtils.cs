/*
 * Answers for the boss raid and the gold mine how many plays are left, what the next one costs and
 * whether it can begin. The shared methods choose by mode and turn to the class of that event,
 * which reads its counter back through PlaysLeft. On a new day CheckNewDay asks both classes, and
 * each hands its own stamp and refill to Renew. The counters lie in the player's record, where
 * OfflineLogic.StartDailyEvent takes a play before it logs the start.
 */
namespace Velduran;

/// <summary>What the daily boss raid and the gold mine have in common: some plays a day, and their reports.</summary>
static class DailyEventUtils
{
    /// <summary>
    /// Modes other than BossRaid read the gold mine's counter. Without a loaded record the answer
    /// is 0, so nothing can be played.
    /// </summary>
    public static int PlaysLeft(GameMode mode) => DBHelper.GetGameData()?.data is not { } player ? 0
        : mode == GameMode.BossRaid ? player.boss_raid_play_time : player.gold_mine_play_time;

    public static int PlaysOfDay(GameMode mode) => mode == GameMode.BossRaid ? BossRaidUtils.GetDailyBossRaidPlay() : GoldMineUtils.GetDailyGoldMinePlay();

    public static bool CanPlay(GameMode mode) => mode == GameMode.BossRaid ? BossRaidUtils.CanPlayBossRaid() : GoldMineUtils.CanPlayGoldMine();

    /// <summary>In rubies: the mine is always free, the raid once a day.</summary>
    public static int PriceOf(GameMode mode) =>
        mode == GameMode.BossRaid && PlaysLeft(mode) < PlaysOfDay(mode) ? DBHelper.GetConfigInt("boss_raid_ruby_require", 100) : 0;

    /// <summary>Nobody is called to one that costs rubies.</summary>
    public static bool IsFree(GameMode mode) => CanPlay(mode) && PriceOf(mode) == 0;

    public static bool HasFreePlay() => IsFree(GameMode.GoldRush) || IsFree(GameMode.BossRaid);

    /// <summary>
    /// The single | runs both checks even when the first returns true; with || a renewed mine would
    /// keep the raid from its refill in that call.
    /// </summary>
    public static bool CheckNewDay() => GoldMineUtils.CheckGoldMineTime() | BossRaidUtils.CheckBossRaidTime();

    /// <summary>Once the play is used up.</summary>
    public static void LogTrackStartEvent(GameMode mode) => QZGameLog.LogEvent(QZGameLogCode.daily_event_start, Describe(mode));

    /// <param name="complete_type">"win", "lose" or "quit".</param>
    public static void LogTrackEndDailyEvent(GameMode mode, string complete_type) =>
        QZGameLog.LogEvent(QZGameLogCode.daily_event_end, [.. Describe(mode), ("complete_type", complete_type)]);

    internal static bool Renew(string stamp, Action<DBUserProperty> refill)
    {
        // The stamp is renewed last, so a missing record does not use up the new day before
        // anything could be refilled.
        if (DBHelper.GetGameData() is not { data: { } player } record || !new DayStamp(stamp).Renew()) return false;
        refill(player);
        DBHelper.SaveGameData(record, false);
        return true;
    }

    static (string, object)[] Describe(GameMode mode)
    {
        // With 2 plays a day and 1 left this is 1: the play is already taken when the start is
        // logged.
        string played = $"{PlaysOfDay(mode) - PlaysLeft(mode)}";
        return
        [
            ("event_type", $"{mode}"), ("start_by", GameDataManager.getInstance().m_IsDailyRubyRun ? "ruby" : "free"),
            ("start_count", played), ("max_count", $"{PlaysOfDay(mode)}"), ("total_start_count", played),
        ];
    }
}

static class BossRaidUtils
{
    public const string boss_raid_time = "boss_raid_time";

    /// <summary>
    /// A raid that can be unlocked but is not yet counts as open too.
    /// </summary>
    public static bool IsOpen => GameFeaturesUtils.IsUnlockedFeature(GameFeature.BossRaid) || GameFeaturesUtils.CanUnlockFeature(GameFeature.BossRaid);

    public static bool CanPlayBossRaid() => IsOpen && DailyEventUtils.PlaysLeft(GameMode.BossRaid) > 0;

    public static int GetDailyBossRaidPlay() => DBHelper.GetDungeonDailyKey(GameMode.BossRaid);

    public static bool CheckBossRaidTime() => DailyEventUtils.Renew(boss_raid_time, static player => player.ResetBossRaid());
}

static class GoldMineUtils
{
    public const string gold_mine_time = "gold_mine_time";

    public static bool CanPlayGoldMine() => DailyEventUtils.PlaysLeft(GameMode.GoldRush) > 0;

    public static int GetDailyGoldMinePlay() => DBHelper.GetConfigInt("gold_mine_daily_play", 2);

    public static bool CheckGoldMineTime() => DailyEventUtils.Renew(gold_mine_time, static player => player.ResetGoldMine());
}
