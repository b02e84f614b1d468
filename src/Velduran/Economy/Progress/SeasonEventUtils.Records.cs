/*
 * Adds points to a quest of the season event and logs the new score, but only between the dates in
 * the first row of the event table.
 */
using System.Globalization;

namespace Velduran;

/// <summary>What the quests of the season event count while it runs.</summary>
static partial class SeasonEventUtils
{
    public static void RecordAddQuestScore(SeasonEventQuestType type, int points)
    {
        DateTime now = MyTimeManager.GetTimeNow().time;
        // An empty table or a date that cannot be parsed counts as no event. Both ends belong to
        // it: a time equal to start or end still scores.
        if (DBHelper.GetList<DBSeasonEventConfig>() is not [var season, ..]
            || !DateTime.TryParse(season.start_date, CultureInfo.InvariantCulture, out DateTime start) || now < start
            || !DateTime.TryParse(season.end_date, CultureInfo.InvariantCulture, out DateTime end) || now > end) return;
        SeasonEventData state = DBHelper.GetSeasonEventData(false);
        state.UpdateQuestPoint(type, state.GetQuestPoint(type) + points);
        QZGameLog.LogEvent(QZGameLogCode.season_event_add_score, ("season", season.event_name), ("quest_type", type.ToString()),
            ("current_day", (DateTime.Today - start.Date).Days), ("score", points), ("current_score", state.GetQuestPoint(type)));
    }
}
