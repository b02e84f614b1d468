using static Velduran.GamePlayerPrefs;

namespace Velduran;

/// <summary>Rations what is offered for a video now and then: by chance, a few times in each stretch of time, and not again in one in which it was taken.</summary>
static class MediationUtils
{
    public const string InterstitialRoomEnd = "InterstitialRoomEnd", RewardHiddenTreasure = "RewardHiddenTreasure", StartChest = "RewardMenuChest";

    const string KEY_MEDIATION = "MEDIATION_", KEY_MEDIATION_FRAME = "_FRAME", KEY_MEDIATION_COUNT = "_COUNT", KEY_MEDIATION_DONE = "_DONE";
    const int Chances = 10_000;

    /// <summary>Neither counts nor marks. A placement without a row offers nothing.</summary>
    public static bool CheckShowAdBox(string placement) =>
        DBHelper.GetMediation(placement) is { } row && Dice.Below(Chances) < row.chance && !GetMediationDone(row) && GetMediationCount(row) < row.cap;

    public static void IncreaseCount(string placement)
    {
        if (DBHelper.GetMediation(placement) is not { } row) return;
        SetInt(Key(row, KEY_MEDIATION_COUNT), GetMediationCount(row) + 1);
        Stamp(row, KEY_MEDIATION_FRAME);
    }

    public static void SetMediationDone(string placement)
    {
        if (DBHelper.GetMediation(placement) is { } row) Stamp(row, KEY_MEDIATION_DONE);
    }

    /// <summary>Whether an advertisement is due after a room of a run; never after the first.</summary>
    public static bool CheckShowAdEndRoom(int roomIndex)
    {
        int every = UserSegmentUtils.GetAdSegmentInterValue(UserSegmentInterType.end_room);
        if (every <= 0) return false;
        int count = ++GameSession.Current.Get<Rooms>().endRoomCount;
        return count > 1 && count % every == 0 && roomIndex > 1 && roomIndex % every == 0 && DBHelper.GetGameData()?.data?.purchase_count == 0
            && DBHelper.GetMediation(InterstitialRoomEnd) is { } row && GetMediationCount(row) < row.cap;
    }

    static int GetMediationCount(DBMediation row) => IsOfThisFrame(row, KEY_MEDIATION_FRAME) ? GetInt(Key(row, KEY_MEDIATION_COUNT)) : 0;

    static bool GetMediationDone(DBMediation row) => IsOfThisFrame(row, KEY_MEDIATION_DONE);

    /// <summary>A stamp that lies ahead follows the clock, so that setting it back gives nothing.</summary>
    static bool IsOfThisFrame(DBMediation row, string stamp)
    {
        if (!long.TryParse(GetString(Key(row, stamp)).Split('_')[^1], out long frame)) return false;
        long now = GameTime.GetTimeFrameNowMin(row.pace);
        if (frame > now) Stamp(row, stamp);
        return frame >= now;
    }

    static void Stamp(DBMediation row, string stamp) => SetString(Key(row, stamp), GameTime.GetTimeFrameNowString(row.pace));

    static string Key(DBMediation row, string ending) => KEY_MEDIATION + row.placement + ending;

    sealed class Rooms
    {
        public int endRoomCount;
    }
}
