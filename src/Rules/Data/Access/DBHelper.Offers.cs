/*
 * Keeps times by offer name in three tables of the player's record: popups, normal starts and fuse
 * starts. A read gives null both without game data and without an entry, and a write without game
 * data is dropped silently.
 */
namespace Velduran;

/// <summary>When offers were shown and began.</summary>
static partial class DBHelper
{
    public static DateTime? GetOfferPopupTime(string offerNameCode) => TimeIn(GetGameData()?.data?.offer_popup_time, offerNameCode);

    public static void SetOfferPopupTime(string offerNameCode, DateTime timeOpen)
    {
        if (GetGameData()?.data is { } data) data.offer_popup_time[offerNameCode] = timeOpen;
    }

    public static DateTime? GetOfferStartTime(bool isFuse, string offerNameCode) => TimeIn(StartTimes(isFuse), offerNameCode);

    public static void SetOfferStartTime(string offerNameCode, bool isFuse, DateTime timeOpen)
    {
        if (StartTimes(isFuse) is { } times) times[offerNameCode] = timeOpen;
    }

    public static void RemoveOfferStartTime(string offerNameCode, bool isFuse) => StartTimes(isFuse)?.Remove(offerNameCode);

    public static void ClearFuseTime() => StartTimes(isFuse: true)?.Clear();

    /// <summary>
    /// An offer can have a start time in each of the two tables at once. Callers set, remove and
    /// clear through the result, so it has to be the record's own dictionary and not a copy.
    /// </summary>
    static Dictionary<string, DateTime>? StartTimes(bool isFuse) =>
        GetGameData()?.data is not { } data ? null : isFuse ? data.fuse_time : data.offer_time;

    static DateTime? TimeIn(Dictionary<string, DateTime>? times, string name) =>
        times != null && times.TryGetValue(name, out DateTime time) ? time : null;
}
