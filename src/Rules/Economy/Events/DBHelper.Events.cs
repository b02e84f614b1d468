namespace Velduran;

/// <summary>What comes and goes with the calendar: the worlds of events, and mini events.</summary>
static partial class DBHelper
{
    public static List<DBEvent> GetListEvents() => GetList<DBEvent>();
    public static DBEvent? GetEventByNameCode(string event_name_code) => GetItemById<DBEvent>(event_name_code);

    /// <summary>The day on which a mini event last began anew; long ago for one that never has, or is locked.</summary>
    public static DateTime GetMiniEventActiveDay(MiniEventType type) =>
        MiniEventUtils.IsMiniEventUnlock(type) && UserData.GetDate(ActiveDayKey(type)) is { } day ? day : GameTime.Today.AddDays(-5);

    public static void SetMiniEventActiveDay(MiniEventType type)
    {
        if (MiniEventUtils.IsMiniEventUnlock(type)) UserData.SetDate(ActiveDayKey(type), GameTime.Today);
    }

    static string ActiveDayKey(MiniEventType type) => MiniEventUtils.GetMiniEventNameCode(type) + "_active_day";
}
