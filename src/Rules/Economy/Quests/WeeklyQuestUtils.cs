namespace Velduran;

/// <summary>What the quests of the week count. A week begins on the day of its first visit.</summary>
static class WeeklyQuestUtils
{
    static readonly DayStamp activeDay = new("weekly_quest_active");
    static readonly string[] days = [.. Enumerable.Range(1, DBHelper.DaysOfWeek).Select(static day => $"Day{day}")];

    public static DateTime NextWeek => GameTime.Today.AddDays(DBHelper.DaysOfWeek + 1 - GetCurrentWeeklyQuestDay());

    public static void RecordAddWeeklyQuest(WeeklyQuestVariable variable, int addPoint)
    {
        if (DailyQuestUtils.Player is not { } player) return;
        int points = player.GetWeeklyQuestPoint(variable.ToString()) + addPoint;
        player.UpdateWeeklyQuestPoint(variable.ToString(), points);
        QZGameLog.LogEvent(QZGameLogCode.weekly_add_score,
            ("quest_type", variable.ToString()), ("score", addPoint), ("current_score", points), ("quest_goal", DBHelper.GetWeeklyQuestGoalPoint(variable)));
    }

    /// <summary>Each day counts once, however often the player looks.</summary>
    public static void RecordLoginWeeklyQuest()
    {
        if (DailyQuestUtils.Player is not { } player) return;
        CheckNewWeeklyQuest();
        player.UpdateWeeklyQuestPoint(days[GetCurrentWeeklyQuestDay() - 1], 1);
        player.UpdateWeeklyQuestPoint(nameof(WeeklyQuestVariable.Login), days.Sum(player.GetWeeklyQuestPoint));
    }

    /// <summary>True when the week was over: then its quests, tokens and chests begin anew.</summary>
    public static bool CheckNewWeeklyQuest()
    {
        if (DailyQuestUtils.Player is not { } player || GetCurrentWeeklyQuestDay() <= DBHelper.DaysOfWeek) return false;
        activeDay.Renew();
        player.ClearWeeklyQuest();
        return true;
    }

    /// <summary>1 on its first day; past its end for a player who has had none.</summary>
    public static int GetCurrentWeeklyQuestDay() => (activeDay.DaysPassed() ?? 10) + 1;
}
