/*
 * Works out from a start date, a length and a repeat interval when each event world is open, and
 * keeps the player's use of it in UserData under keys built from the event's name_code.
 * GetEventAvailable is the one source for open or closed; sorting, expiry and the daily reset all
 * ask it. CheckResetEvent compares the stored day with today and, when they differ, clears the
 * counters of the listed events.
 */
namespace Velduran;

enum EventDifficult { Easy, Normal, Hard, NightMare }

/// <summary>Event worlds, which open for some days again and again: when, what the player has used today, and what can be won.</summary>
static class EventUtils
{
    const string EVENT_DIFFICULT = "event_diff", EVENT_PREFIX = "event_", EVENT_DAILY_TIME = "event_daily_time";

    /// <summary>
    /// A difficulty that was never stored reads as 0, which is Easy. The number itself is saved, so
    /// reordering the enum would change what stored values mean.
    /// </summary>
    public static EventDifficult GetEventDiff(string name_code) => (EventDifficult)UserData.GetDataInt($"{EVENT_DIFFICULT}_{name_code}", 0);
    public static void SetEventDiff(string name_code, EventDifficult difficulty) => UserData.SetDataInt($"{EVENT_DIFFICULT}_{name_code}", (int)difficulty);

    public static string GetDifficultString(EventDifficult difficulty) => LanguageUtils.GetLocalizeShort(difficulty.ToString().ToLowerInvariant());

    public static int GetAttemp(DBEvent dbEvent) => UserData.GetDataInt(Counter("attempt", dbEvent), 0);
    public static void SetAttemp(DBEvent dbEvent, int value) => SetOrClear(Counter("attempt", dbEvent), value);

    public static int GetRecharge(DBEvent dbEvent) => UserData.GetDataInt(Counter("recharge", dbEvent), 0);
    public static void SetRecharge(DBEvent dbEvent, int value) => SetOrClear(Counter("recharge", dbEvent), value);

    public static int GetShardRun(DBEvent dbEvent) => UserData.GetDataInt(Counter("sr", dbEvent), 0);
    public static void SetShardRun(DBEvent dbEvent, int value) => UserData.SetDataInt(Counter("sr", dbEvent), value);

    /// <summary>The days on which it is open now, or else the next ones.</summary>
    public static (bool isOpen, DateTime start, DateTime end) GetEventAvailable(DBEvent dbEvent)
    {
        DateTime now = GameTime.Now, start = dbEvent.start_date;
        if (now > start && dbEvent.day_repeat > 0)
        {
            // Integer division drops the unfinished cycle. With a repeat of 7, a duration of 2 and
            // 16 days gone, 16 / 7 * 7 = 14; that round ended at day 16, so the next line moves on
            // to day 21 and the event counts as closed.
            start = start.AddDays((now - start).Days / dbEvent.day_repeat * dbEvent.day_repeat);
            if (now >= start.AddDays(dbEvent.duration)) start = start.AddDays(dbEvent.day_repeat);
        }
        DateTime over = start.AddDays(dbEvent.duration);
        // The end returned is the last second of the round, for display or countdown, while
        // openness is tested against the full limit.
        return (start <= now && now < over, start, over.AddSeconds(-1));
    }

    /// <summary>The open ones first, then by their beginning.</summary>
    public static int CompareEvent(DBEvent a, DBEvent b)
    {
        var (first, second) = (GetEventAvailable(a), GetEventAvailable(b));
        // False sorts before true, hence the negation to bring open events to the front.
        return (!first.isOpen, first.start).CompareTo((!second.isOpen, second.start));
    }

    public static bool IsExpiredEvent(DBEvent dbEvent) => DBHelper.GetEventByNameCode(dbEvent.name_code) == null || !GetEventAvailable(dbEvent).isOpen;

    /// <summary>One of each thing that this difficulty and the easier ones can bring.</summary>
    public static OfferData GetEventPossibleReward(DBEvent dbEvent, EventDifficult difficulty)
    {
        var sum = new OfferData();
        // Entries of prewards stand in order of difficulty: Hard is 2, so the first three are
        // taken, each a comma-separated list of names.
        foreach (string name in dbEvent.data.prewards.Take((int)difficulty + 1).SelectMany(static names => names.Split(',')))
            sum.AddOffer(GachaManager.GetByBoxItemByName(name, "", 1, 0, randomEach: false, hideEquipment: true));
        return sum;
    }

    public static List<DBAchievement> GetEventAchievements(DBEvent dbEvent, EventDifficult difficulty) =>
        [.. DBHelper.GetListAchievementByType($"World{dbEvent.worldId}").Where(row => row.achieveId.Contains($"World{dbEvent.worldId}.{(int)difficulty}"))];

    /// <summary>Those that are reached and not claimed yet.</summary>
    public static List<DBAchievement> CheckEventAchievementSuccess(DBEvent dbEvent) =>
    [
        .. RoomAchievements(dbEvent).Where(static row =>
            ShopOfferUtils.Compare(UserData.GetDataInt(row.variable, 0), row.value, row.comparison) && !AchievementUtils.GetAchievementComplete(row.achieveId)),
    ];

    /// <summary>On another day than the last time, all events begin anew.</summary>
    public static void CheckResetEvent()
    {
        DateTime day = GameTime.Today;
        string today = $"{day.Year}_{day.Month}_{day.Day}";
        if (UserData.GetDataString(EVENT_DAILY_TIME, "") == today) return;
        foreach (DBEvent dbEvent in DBHelper.GetListEvents()) ResetEvent(dbEvent);
        // Stored only after the loop, so a reset that throws is tried again on the next call.
        UserData.SetDataString(EVENT_DAILY_TIME, today);
        DBHelper.SaveSoon();
    }

    static void ResetEvent(DBEvent dbEvent)
    {
        SetAttemp(dbEvent, 0);
        SetRecharge(dbEvent, 0);
        SetShardRun(dbEvent, 0);
        // An open event keeps its claims from day to day; only the counters above start over
        // daily.
        if (!GetEventAvailable(dbEvent).isOpen) ClearAchivement(dbEvent);
    }

    static void ClearAchivement(DBEvent dbEvent)
    {
        UserData.ClearEventRoomComplete(dbEvent);
        foreach (DBAchievement row in RoomAchievements(dbEvent)) AchievementUtils.ResetAchievementComplete(row.achieveId);
    }

    /// <summary>
    /// One variable for each difficulty: world 3 gives World3.0.Times up to World3.3.Times.
    /// </summary>
    static IEnumerable<DBAchievement> RoomAchievements(DBEvent dbEvent) =>
        Enum.GetValues<EventDifficult>().SelectMany(difficulty => DBHelper.GetListAchievementByVariable($"World{dbEvent.worldId}.{(int)difficulty}.Times"));

    static string Counter(string kind, DBEvent dbEvent) => $"{EVENT_PREFIX}{kind}_{dbEvent.name_code}";

    static void SetOrClear(string key, int value)
    {
        // Zero needs no entry, because the getters fall back to 0 for a missing key.
        if (value == 0) UserData.ClearKey(key);
        else UserData.SetDataInt(key, value);
    }
}
