/*
 * Adds points to a quest of the season event and logs the score; outside the event's dates it does
 * nothing.
 */
namespace Velduran;

/// <summary>What the quests of the season event count while it runs.</summary>
static partial class SeasonEventUtils
{
    public static void RecordAddQuestScore(SeasonEventQuestType type, int points)
    {
        DateTime now = MyTimeManager.GetTimeNow().time;
        if (DBHelper.GetSeasonEventInfo() is not { } season || now < season._StartDate || now > season._EndDate) return;
        // This call may put a new state in place when another event has begun, so the state is
        // fetched anew for each score.
        SeasonEventData state = DBHelper.GetSeasonEventData(false);
        state.UpdateQuestPoint(type, state.GetQuestPoint(type) + points);
        QZGameLog.LogEvent(QZGameLogCode.season_event_add_score, ("season", season._EventName), ("quest_type", type.ToString()),
            ("current_day", (GameTime.Today - season._StartDate.Date).Days), ("score", points), ("current_score", state.GetQuestPoint(type)));
    }
}
