namespace Velduran;

/// <summary>The season event, which players know as the fair: its rows, its days, and the player's part in it.</summary>
static partial class DBHelper
{
    static readonly RowsBy<DBSeasonEventQuest, string> seasonQuests = new(row => row.variable);

    static SeasonCalendar<SeasonEventConfigModel> Seasons => Derive<DBSeasonEventConfig, SeasonCalendar<SeasonEventConfigModel>>(typeof(SeasonEventConfigModel), static table => new(
        [.. table.Take(1).Select(static row => new SeasonEventConfigModel(row))],
        static (draft, month) => new(draft.Config, month)));

    /// <summary>A server's event also before its beginning and after its end. None while no season event is planned.</summary>
    public static SeasonEventConfigModel? GetSeasonEventInfo() => Seasons.RunningAt(MyTimeManager.GetSeasonTime().time) ?? Seasons.Written.FirstOrDefault();

    public static List<DBSeasonEventQuest> GetDBSeasonEventQuest() => GetList<DBSeasonEventQuest>();
    public static DBSeasonEventQuest? GetDBSeasonEventQuestByType(SeasonEventQuestType type) => seasonQuests.First(type.ToString());
    public static List<DBSeasonEventItem> GetDBSeasonEventItem() => GetList<DBSeasonEventItem>();

    /// <summary>The player's part in the season event, to look at. Whatever changes it asks <see cref="SeasonEventUtils.Enter"/>.</summary>
    public static SeasonEventData GetSeasonEventData(bool forceReset)
    {
        if (forceReset) return SeasonEventUtils.Begin();
        SeasonEventData stored = GetGameData()?.data?.season_event_data ?? new();
        return SeasonEventUtils.IsOver(stored) ? SeasonEventUtils.After(stored) : stored;
    }

    public static SeasonEventData ResetSeasonEventData() => GetSeasonEventData(true);

    public static int GetUserEventToken() => GetSeasonEventData(false).season_event_token;

    /// <summary>The first is day 0.</summary>
    public static int GetCurrentSeasonEventDay() => GetSeasonEventInfo() is { } season ? (GameTime.Today - season._StartDate.Date).Days : 0;

    /// <summary>Until the day of its end begins.</summary>
    public static double GetSeasonEventTimeRemainInSeconds() => GetSeasonEventInfo() is { } season ? GameTime.SecondsTo(season._EndDate.Date) : 0;

    public static double GetSeasonEventSpinTimeRemainInSeconds() => GameUtils.GetTimeRemainToNextDay();

    /// <summary>True for the first who asks on a day of the event: it counts as a login, and the wheel may be turned again.</summary>
    public static bool CheckDailyLoginSeasonEvent()
    {
        SeasonEventData state = SeasonEventUtils.Enter();
        if (!MyTimeManager.m_IsSyncTimeWithServer || !SeasonEventManager.CheckSeasonEventAvailable()) return false;
        int day = GetCurrentSeasonEventDay();
        bool isNew = state.last_day_login < day;
        if (isNew) SeasonEventUtils.RecordLoginSeasonEvent(day);
        else state.last_day_login = day; // it follows a clock that was set back, so that the next midnight is a new day
        return isNew;
    }

    public static bool HasSeasonEventSpinToken() => GetUserEventToken() > 0 && SeasonEventUtils.SpinsLeftToday > 0;

    public static bool HasUnclaimedSeasonEventQuest() => GetDBSeasonEventQuest().Exists(SeasonEventUtils.CanClaim);
}
