namespace Velduran;

/// <summary>What comes and goes with the calendar: the worlds of events, the season event, mini events.</summary>
static partial class DBHelper
{
    public static List<DBEvent> GetListEvents() => GetList<DBEvent>();
    public static DBEvent? GetEventByNameCode(string event_name_code) => GetItemById<DBEvent>(event_name_code);

    /// <summary>None while no season event is planned.</summary>
    public static SeasonEventConfigModel? GetSeasonEventInfo() => GetList<DBSeasonEventConfig>() is [var row, ..] ? new(row) : null;

    /// <summary>The player's part in the season event. A new event starts a new one; without an event the old one stays.</summary>
    public static SeasonEventData GetSeasonEventData(bool forceReset)
    {
        DBUserProperty? data = GetGameData()?.data;
        string? running = GetSeasonEventInfo()?._EventCode;
        if (data != null && !forceReset && (running == null || running == data.season_event_data.event_code)) return data.season_event_data;

        var fresh = new SeasonEventData { event_code = running ?? "", last_day_login = -1 };
        // Tokens that came before any event belong to the first.
        if (!forceReset && data?.season_event_data is { event_code: "" } before) fresh.season_event_token = before.season_event_token;
        if (data != null) data.season_event_data = fresh;
        return fresh;
    }

    public static int GetUserEventToken() => GetSeasonEventData(false).season_event_token;

    /// <summary>The day on which a mini event last began anew; long ago for one that never has, or is locked.</summary>
    public static DateTime GetMiniEventActiveDay(MiniEventType type) =>
        MiniEventUtils.IsMiniEventUnlock(type) && UserData.GetDate(ActiveDayKey(type)) is { } day ? day : GameTime.Today.AddDays(-5);

    public static void SetMiniEventActiveDay(MiniEventType type)
    {
        if (MiniEventUtils.IsMiniEventUnlock(type)) UserData.SetDate(ActiveDayKey(type), GameTime.Today);
    }

    static string ActiveDayKey(MiniEventType type) => MiniEventUtils.GetMiniEventNameCode(type) + "_active_day";
}
