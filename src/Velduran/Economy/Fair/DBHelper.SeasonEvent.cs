namespace Velduran;

/// <summary>The season event, which players know as the fair: its rows, its days, and the player's part in it.</summary>
static partial class DBHelper
{
    static readonly RowsBy<DBSeasonEventQuest, string> seasonQuests = new(row => row.variable);

    /// <summary>None while no season event is planned.</summary>
    public static SeasonEventConfigModel? GetSeasonEventInfo() => FairCalendar.Current.At(MyTimeManager.GetTimeNow().time);

    public static List<DBSeasonEventQuest> GetDBSeasonEventQuest() => GetList<DBSeasonEventQuest>();
    public static DBSeasonEventQuest? GetDBSeasonEventQuestByType(SeasonEventQuestType type) => seasonQuests.First(type.ToString());
    public static List<DBSeasonEventItem> GetDBSeasonEventItem() => GetList<DBSeasonEventItem>();

    /// <summary>The player's part in the season event. A new event starts a new one; without an event, and while the clock is in doubt, the old one stays.</summary>
    public static SeasonEventData GetSeasonEventData(bool forceReset)
    {
        SeasonEventConfigModel? running = GetSeasonEventInfo();
        if (GetGameData()?.data is not { season_event_data: var before } data) return NewState();
        if (!forceReset && !MyTimeManager.m_IsSyncTimeWithServer) return before;
        // A clock that was set back brings no new fair.
        if (running?.IsBefore(before.event_code) == true) (before.event_code, before.last_day_login) = (running._EventCode, GetCurrentSeasonEventDay());
        if (!forceReset && (running == null || running._EventCode == before.event_code)) return before;

        data.season_event_data = NewState();
        // Tokens that came before any event belong to the first.
        if (before.event_code == "") data.season_event_data.season_event_token = before.season_event_token;
        else SeasonEventUtils.Close(before);
        return data.season_event_data;

        SeasonEventData NewState() => new() { event_code = running?._EventCode ?? "", last_day_login = -1 };
    }

    public static SeasonEventData ResetSeasonEventData() => GetSeasonEventData(true);

    public static int GetUserEventToken() => GetSeasonEventData(false).season_event_token;

    /// <summary>The first is day 0.</summary>
    public static int GetCurrentSeasonEventDay() => GetSeasonEventInfo() is { } season ? (GameTime.Today - season._StartDate.Date).Days : 0;

    /// <summary>Until the day of its end begins.</summary>
    public static double GetSeasonEventTimeRemainInSeconds() => GetSeasonEventInfo() is { } season ? (season._EndDate.Date - GameTime.Now).TotalSeconds : 0;

    public static double GetSeasonEventSpinTimeRemainInSeconds() => GameUtils.GetTimeRemainToNextDay();

    /// <summary>True for the first who asks on a day of the event: it counts as a login, and the wheel may be turned again.</summary>
    public static bool CheckDailyLoginSeasonEvent()
    {
        if (!MyTimeManager.m_IsSyncTimeWithServer || !SeasonEventManager.CheckSeasonEventAvailable()) return false;
        SeasonEventData state = GetSeasonEventData(false);
        int day = GetCurrentSeasonEventDay();
        bool isNew = state.last_day_login < day;
        if (isNew) SeasonEventUtils.RecordLoginSeasonEvent(day);
        else state.last_day_login = day; // it follows a clock that was set back, so that the next midnight is a new day
        return isNew;
    }

    public static bool HasSeasonEventSpinToken() => GetUserEventToken() > 0 && SeasonEventUtils.SpinsLeftToday > 0;

    public static bool HasUnclaimedSeasonEventQuest() => GetDBSeasonEventQuest().Exists(SeasonEventUtils.CanClaim);
}
