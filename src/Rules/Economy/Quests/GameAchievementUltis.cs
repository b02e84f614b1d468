namespace Velduran;

/// <summary>What the achievements count, once the player has quests.</summary>
static class GameAchievementUltis
{
    static readonly DayStamp firstDay = new("game_achivement_active");

    public static void RecordAddGameAchievement(GameAchievementVariable variable, int addPoint) => Record(variable, before => before + addPoint);

    public static void RecordSetGameAchievement(GameAchievementVariable variable, int point) => Record(variable, _ => point);

    /// <summary>The highest that there ever was counts.</summary>
    public static void Raise(GameAchievementVariable variable, int reached) => Record(variable, before => Math.Max(before, reached));

    /// <summary>What the player reached before there were achievements is not asked for again.</summary>
    public static void RecordReached()
    {
        foreach ((GameAchievementVariable variable, int total) in Deed.Reached<GameAchievementVariable>()) Raise(variable, total);
    }

    /// <summary>Each day counts once, however often the player looks.</summary>
    public static void RecordLoginGameAchievement()
    {
        if (DailyQuestUtils.Player is not { } player) return;
        if (firstDay.DaysPassed() == null) firstDay.Renew();
        player.SetLogin(GetCurrentLoginGameAchievement(), true);
        RecordSetGameAchievement(GameAchievementVariable.Login, player.list_game_achievement_login.Count(static day => day.Value));
    }

    /// <summary>The number of today; 1 on the day on which the achievements opened.</summary>
    public static int GetCurrentLoginGameAchievement() => (firstDay.DaysPassed() ?? 0) + 1;

    public static void LogTrackAddScore(GameAchievementVariable variable, int amount) =>
        QZGameLog.LogEvent(QZGameLogCode.achievement_add_score, ("quest_type", variable), ("score", amount),
            ("current_score", DailyQuestUtils.Player?.GetGameAchievementPoint(variable.ToString()) ?? 0), ("quest_goal", DBHelper.GetGameAchievementGoalPoint(variable)));

    static void Record(GameAchievementVariable variable, Func<int, int> change)
    {
        if (DailyQuestUtils.Player is not { } player) return;
        player.UpdateGameAchievementPoint(variable.ToString(), change(player.GetGameAchievementPoint(variable.ToString())));
    }
}
