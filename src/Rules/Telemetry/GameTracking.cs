/*
 * Adds to the counters in the player's record and hands the new totals to QZGameLog as properties.
 * A tracker that is given the record changes it in memory and does not save it; TrackRewardAds
 * fetches the record and saves it itself. Currency changes take another way: both element trackers
 * build a Reason, add to the sum kept for it in the GameSession, and tell AssetListener at once.
 * TrackAssetChange later sends one event for each sum and empties the collection, so changes stay
 * unreported until it is called.
 */
using System.Globalization;
using System.Runtime.CompilerServices;

namespace Velduran;

/// <summary>
/// Counts what the player does, in the player's record, where features read it; and sums up what every currency was earned
/// and spent for, to be reported once a battle.
/// </summary>
static class GameTracking
{
    /// <summary>
    /// These two words are sent as change_type and also decide the sign of an amount, so a changed
    /// text changes the reports.
    /// </summary>
    const string Earn = "earn", Sink = "sink";

    /// <summary>A video was watched to its end.</summary>
    public static void TrackRewardAds()
    {
        // Without a record, or with one that has no data, nothing is counted, no time is kept and
        // FavourUtils is not told.
        if (DBHelper.GetGameData() is not { data: { } data } record) return;
        data.ad_watched++;
        data.ad_watched_for_show_remove_ad++;
        GamePlayerPrefs.SetDouble(GamePlayerPrefs.PREF_WATCH_REWARD_TIME, MyUtils.GetCurrentTimeInSeconds());
        DBHelper.SaveGameData(record, false);
        QZGameLog.Set(UserProperty.AD_WATCHED, data.ad_watched);
        FavourUtils.TellVideo();
    }

    /// <summary>
    /// The increment stands before the field because Count reports what the function returns: from
    /// 4 it stores 5 and reports 5.
    /// </summary>
    public static void TrackInterAds(DBGameData? record) => Count(record, UserProperty.INTER_WATCHED, data => ++data.inter_watched);
    public static void TrackSession(DBGameData? record) => Count(record, UserProperty.SESSION_COUNT, data => ++data.session_count);
    public static void TrackGameOver(DBGameData? record) => Count(record, UserProperty.GAME_OVER_COUNT, data => ++data.game_over_count);
    public static void TrackItemCollected(DBGameData? record, int count) => Count(record, UserProperty.ITEM_COLLECTED, data => data.item_collected += count);
    /// <summary>
    /// The level replaces the old one instead of being added, as the resume count below does too.
    /// </summary>
    public static void TrackCoreLevel(DBGameData? record, int level) => Count(record, UserProperty.CURRENT_RUN_CORE_LEVEL, data => data.current_run_core_level = level);
    public static void TrackWinCount(DBGameData? record) => Count(record, UserProperty.GAME_WIN_COUNT, data => ++data.win_count);
    public static void TrackCurrentResume(DBGameData? record, int count) => Count(record, UserProperty.CURRENT_RESUME, data => data.current_resume = count);

    public static void TrackWorldStart(DBGameData? record, int world)
    {
        if (record?.data is not { } data) return;
        data.world_start ??= [];
        // The keys are world numbers as text. A world not yet in the dictionary counts as 0, so
        // its first start stores 1.
        data.world_start[world.ToString()] = data.world_start.GetValueOrDefault(world.ToString()) + 1;
    }

    public static void TrackGameplayCount(DBGameData? record)
    {
        if (record?.data is { } data)
            QZGameLog.SetFirebaseUserProperty(UserProperty.GAME_PLAY_COUNT, $"{data.play_story_mode_count} | {data.win_count} | {data.game_over_count}");
    }

    public static void TrackingRunTime(float time) => QZGameLog.Set(UserProperty.CURRENT_RUN_TIME, time);
    /// <summary>
    /// Only the reported property becomes -1; current_run_core_level in the record keeps its last
    /// value.
    /// </summary>
    public static void ClearCurrentMission() => QZGameLog.Set(UserProperty.CURRENT_RUN_CORE_LEVEL, -1);
    public static void TrackStartWorld(params IEnumerable<(string, object)> run) => QZGameLog.FirebaseLogEvent(UserProperty.GAME_PLAY_PVE, run);
    public static void TrackWinWorld(params IEnumerable<(string, object)> run) => QZGameLog.FirebaseLogEvent(UserProperty.GAME_WIN_PVE, run);
    public static void TrackLoseWorld(params IEnumerable<(string, object)> run) => QZGameLog.FirebaseLogEvent(UserProperty.GAME_LOSE_PVE, run);
    public static void TrackErrorCrash(string location, string exception) => QZGameLog.FirebaseLogError("Error Crash", location, exception);

    public static void TrackPurchase(DBGameData? record, int count, string location, PurchaseItemData item, float priceUsd)
    {
        if (record?.data is not { } data) return;
        data.purchase_count += count;
        data.usd_spent += priceUsd;
        // The count is already raised here, so the event goes out only when the total is exactly 1
        // after this purchase.
        if (data.purchase_count == 1)
            QZGameLog.LogEvent(QZGameLogCode.first_iap, ("iap", item.iap_id), ("location", location), ("priceUsd", priceUsd), ("price", item.price));
        QZGameLog.Set(UserProperty.PURCHASE_COUNT, data.purchase_count);
        QZGameLog.Set(UserProperty.PURCHASE_SUM, data.usd_spent);
    }

    /// <summary>Hears every single change in this session: of what, where, and by how much. For whoever keeps the books of a run.</summary>
    public static ref Action<string, string, double>? AssetListener => ref GameSession.Current.Get<StrongBox<Action<string, string, double>?>>().Value;

    /// <summary>
    /// The amount is passed without a sign; the direction lies in the Reason, and the listener gets
    /// it as a positive or negative number.
    /// </summary>
    public static void TrackAssetChangeElementIncrease(string asset, string location, double before, double amount) =>
        TrackAssetChangeElement(new(asset, Earn, location, QZGameLog.GetChapterTracking()), before, amount);

    public static void TrackAssetChangeElementDecrease(string asset, string location, double before, double amount) =>
        TrackAssetChangeElement(new(asset, Sink, location, QZGameLog.GetChapterTracking()), before, amount);

    /// <summary>Reports the sums and starts new ones.</summary>
    public static void TrackAssetChange()
    {
        // Earning 30 and then 20 from a balance of 100 gives change_before 100, amount 50,
        // change_after 150 and time_change 2. The balance after is worked out from this sum alone,
        // so changes for other reasons in between do not show in it.
        foreach ((Reason reason, AssetChangeElement sum) in asset_change_comp)
            QZGameLog.FirebaseLogEvent(QZGameLogCode.asset_change_new,
                ("currency_type", reason.asset_type), ("location", reason.location), ("change_type", reason.change_type),
                ("amount", Whole(sum.change_value)), ("change_before", Whole(sum.change_before)),
                ("change_after", Whole(sum.change_before + (reason.change_type == Earn ? sum.change_value : -sum.change_value))),
                ("time_change", sum.time_change), ("world_level_chapter", reason.world_level_chapter));
        // Cleared only after the loop, since the sums are still being read there; left in place,
        // they would be reported again next time.
        asset_change_comp.Clear();
        if (DBHelper.GetGameData() is { } record) QZGameLog.Set(UserProperty.GOLD, record.gold); // not at every kill, which must allocate nothing
    }

    static OrderedDictionary<Reason, AssetChangeElement> asset_change_comp => GameSession.Current.Get<OrderedDictionary<Reason, AssetChangeElement>>();

    static void TrackAssetChangeElement(Reason reason, double before, double amount)
    {
        // The balance before is used only by the first change for a reason; later ones keep the
        // stored balance and add to the rest.
        AssetChangeElement sum = asset_change_comp.GetValueOrDefault(reason, new(before, 0, 0));
        asset_change_comp[reason] = sum with { change_value = sum.change_value + amount, time_change = sum.time_change + 1 };
        AssetListener?.Invoke(reason.asset_type, reason.location, reason.change_type == Earn ? amount : -amount);
    }

    static void Count(DBGameData? record, string property, Func<DBUserProperty, int> change)
    {
        if (record?.data is { } data) QZGameLog.Set(property, change(data));
    }

    /// <summary>
    /// Rounds to a whole number without separators or exponent, the same in every culture:
    /// 1234567.6 becomes "1234568".
    /// </summary>
    static string Whole(double amount) => amount.ToString("0", CultureInfo.InvariantCulture);

    /// <summary>
    /// The key of the sums, compared by all four values: earning and spending one currency at the
    /// same place are separate sums, and so are two chapters.
    /// </summary>
    readonly record struct Reason(string asset_type, string change_type, string location, string world_level_chapter);

    /// <summary>The balance before the first change, all changes together, and how many they were.</summary>
    readonly record struct AssetChangeElement(double change_before, double change_value, int time_change);
}
