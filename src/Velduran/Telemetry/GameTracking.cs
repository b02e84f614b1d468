/*
 * Raises the counters in the data of a player's record and passes most of the new values on to
 * QZGameLog as user properties. Except for TrackRewardAds, the methods do not save the record, so
 * that is left to the caller, and without a record or its data they count nothing. Earned and
 * spent currencies take another path: they gather in AssetChanges, which belongs to the current
 * session, until TrackAssetChange sends one event per sum and empties it.
 */
using System.Globalization;

namespace Velduran;

/// <summary>
/// Counts what the player does, in the player's record, where features read it; and sums up what every currency was earned
/// and spent for, to be reported once a battle.
/// </summary>
static class GameTracking
{
    /// <summary>A video was watched to its end.</summary>
    public static void TrackRewardAds()
    {
        if (DBHelper.GetGameData() is not { data: { } data } record) return;
        data.ad_watched++;
        data.ad_watched_for_show_remove_ad++;
        GamePlayerPrefs.SetDouble(GamePlayerPrefs.PREF_WATCH_REWARD_TIME, MyUtils.GetCurrentTimeInSeconds());
        // The count is raised, saved and reported before the notification goes out, so whoever
        // listens reads the new value.
        DBHelper.SaveGameData(record, false);
        QZGameLog.Set(UserProperty.AD_WATCHED, data.ad_watched);
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_UPDATE_ADS_WATCHED);
    }

    /// <summary>
    /// The increment stands before the member so that the new count is reported; after it, the old
    /// one would be.
    /// </summary>
    public static void TrackInterAds(DBGameData? record) => Count(record, UserProperty.INTER_WATCHED, data => ++data.inter_watched);
    public static void TrackSession(DBGameData? record) => Count(record, UserProperty.SESSION_COUNT, data => ++data.session_count);
    public static void TrackGameOver(DBGameData? record) => Count(record, UserProperty.GAME_OVER_COUNT, data => ++data.game_over_count);
    /// <summary>
    /// The assignment yields the new total: 3 items on top of 7 report 10.
    /// </summary>
    public static void TrackItemCollected(DBGameData? record, int count) => Count(record, UserProperty.ITEM_COLLECTED, data => data.item_collected += count);
    /// <summary>
    /// Sets the level instead of adding to it, as it describes the current run.
    /// </summary>
    public static void TrackCoreLevel(DBGameData? record, int level) => Count(record, UserProperty.CURRENT_RUN_CORE_LEVEL, data => data.current_run_core_level = level);

    /// <summary>
    /// Reports nothing itself; the number goes out with TrackGameplayCount.
    /// </summary>
    public static void TrackWinCount(DBGameData? record)
    {
        if (record?.data is { } data) data.win_count++;
    }

    public static void TrackWorldStart(DBGameData? record, int world)
    {
        if (record?.data is not { } data) return;
        data.world_start ??= [];
        // A world without an entry counts as 0, so its first start stores 1.
        data.world_start[world.ToString()] = data.world_start.GetValueOrDefault(world.ToString()) + 1;
    }

    /// <summary>
    /// Puts three counters into one text, such as "12 | 5 | 7" for games played, won and lost. It
    /// changes none of them, so call it after they are raised.
    /// </summary>
    public static void TrackGameplayCount(DBGameData? record)
    {
        if (record?.data is { } data)
            QZGameLog.SetFirebaseUserProperty(UserProperty.GAME_PLAY_COUNT, $"{data.play_story_mode_count} | {data.win_count} | {data.game_over_count}");
    }

    public static void TrackingRunTime(float time) => QZGameLog.Set(UserProperty.CURRENT_RUN_TIME, time);
    /// <summary>
    /// Overwrites the reported level with -1; the one in the record stays.
    /// </summary>
    public static void ClearCurrentMission() => QZGameLog.Set(UserProperty.CURRENT_RUN_CORE_LEVEL, -1);
    public static void TrackStartWorld(params IEnumerable<(string, object)> run) => QZGameLog.LogEvent("game_play_pve", run);
    public static void TrackErrorCrash(string location, string exception) => QZGameLog.LogEvent("Error Crash", (location, exception));

    public static void TrackPurchase(DBGameData? record, int count, string location, PurchaseItemData item, float priceUsd)
    {
        if (record?.data is not { } data) return;
        data.purchase_count += count;
        data.usd_spent += priceUsd;
        // The count already includes this purchase, so the first one is recognised by 1 and not by
        // 0.
        if (data.purchase_count == 1)
            QZGameLog.LogEvent(QZGameLogCode.first_iap, ("iap", item.iap_id), ("location", location), ("priceUsd", priceUsd), ("price", item.price));
        QZGameLog.Set(UserProperty.PURCHASE_COUNT, data.purchase_count);
        QZGameLog.Set(UserProperty.PURCHASE_SUM, data.usd_spent);
    }

    public static void TrackAssetChangeElementIncrease(string asset, string location, double before, double amount) =>
        Changes.Add(new(asset, "earn", location, QZGameLog.GetChapterTracking()), before, amount);

    /// <summary>
    /// The amount is given as a positive number here too; the type "sink" makes Report subtract it.
    /// </summary>
    public static void TrackAssetChangeElementDecrease(string asset, string location, double before, double amount) =>
        Changes.Add(new(asset, "sink", location, QZGameLog.GetChapterTracking()), before, amount);

    /// <summary>Reports the sums and starts new ones.</summary>
    public static void TrackAssetChange() => Changes.Report();

    static AssetChanges Changes => GameSession.Current.Get<AssetChanges>();

    /// <summary>
    /// The change runs only if there is data, and what it returns is the value reported.
    /// </summary>
    static void Count(DBGameData? record, string property, Func<DBUserProperty, int> change)
    {
        if (record?.data is { } data) QZGameLog.Set(property, change(data));
    }

    /// <summary>
    /// Serves as the key of the sums: changes that agree in all four members are added up, while a
    /// new chapter or location starts another sum.
    /// </summary>
    readonly record struct Change(string asset, string type, string location, string chapter);

    sealed class AssetChanges
    {
        /// <summary>
        /// Keeps the order in which the kinds of change first occurred, and Report sends them in
        /// that order.
        /// </summary>
        readonly OrderedDictionary<Change, (double before, double amount, int times)> sums = [];

        public void Add(Change change, double before, double amount)
        {
            // Only the first change of a kind sets the balance before. Earning 50 at 100 and then
            // 30 at 150 gives 100, 80 and 2 times, reported as 100 before and 180 after.
            var sum = sums.GetValueOrDefault(change, (before, 0, 0));
            sums[change] = sum with { amount = sum.amount + amount, times = sum.times + 1 };
        }

        public void Report()
        {
            // Each sum is reckoned by itself, so the balance after it leaves out what other sums
            // did in between.
            foreach ((Change change, var (before, amount, times)) in sums)
                QZGameLog.LogEventOf(change.chapter, QZGameLogCode.asset_change_new,
                    ("currency_type", change.asset), ("location", change.location), ("change_type", change.type), ("amount", Whole(amount)),
                    ("change_before", Whole(before)), ("change_after", Whole(change.type == "earn" ? before + amount : before - amount)), ("time_change", times));
            // Without this the next report would contain these sums again.
            sums.Clear();
        }

        /// <summary>
        /// Rounds to a whole number and writes all its digits, without an exponent or separators,
        /// whatever the device's language.
        /// </summary>
        static string Whole(double amount) => amount.ToString("0", CultureInfo.InvariantCulture);
    }
}
