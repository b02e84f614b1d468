/*
 * Adds points to a weekly quest, once the DailyMission feature is open.
 */
namespace Velduran;

/// <summary>What the quests of the week count.</summary>
static partial class WeeklyQuestUtils
{
    public static void RecordAddWeeklyQuest(WeeklyQuestVariable variable, int addPoint)
    {
        if (DBHelper.GetGameData()?.data is not { } player || !player.IsUnlockedFeature(GameFeature.DailyMission)) return;
        // Worked out once, so that the record and the log show the same total.
        int points = player.GetWeeklyQuestPoint(variable.ToString()) + addPoint;
        player.UpdateWeeklyQuestPoint(variable.ToString(), points);
        QZGameLog.LogEvent(QZGameLogCode.weekly_add_score,
            ("quest_type", variable.ToString()), ("score", addPoint), ("current_score", points), ("quest_goal", DBHelper.GetWeeklyQuestGoalPoint(variable)));
    }
}
