namespace Velduran;

/// <summary>What the quests of the day count, once the player has come so far.</summary>
static class DailyQuestUtils
{
    static readonly DayStamp activeDay = new("daily_quest_active");
    static readonly string[] names = Enum.GetNames<DailyQuestVariable>();
    static readonly Dictionary<string, object> kill = new() { ["quest_type"] = nameof(DailyQuestVariable.DefeatEnemy) };

    /// <summary>None before the quests open; those of the week and the achievements open with them.</summary>
    public static DBUserProperty? Player =>
        DBHelper.GetGameData()?.data is { } player && player.IsUnlockedFeature(GameFeature.DailyMission) ? player : null;

    public static void RecordAddDailyQuest(DailyQuestVariable variable, int addPoint)
    {
        if (Player is not { } player) return;
        string name = names[(int)variable];
        player.UpdateDailyQuestPoint(name, player.GetDailyQuestPoint(name) + addPoint);
        IngameNotificationCenter.PostNotification(GameEvent.UPDATE_DAILY_QUEST, variable == DailyQuestVariable.DefeatEnemy ? kill : null);
    }

    /// <summary>Being there counts once, however often the player looks.</summary>
    public static void RecordLoginDailyQuest() => Player?.UpdateDailyQuestPoint(nameof(DailyQuestVariable.Login), 1);

    public static void LogTrackAddScore(DailyQuestVariable variable, int amount) =>
        QZGameLog.LogEvent(QZGameLogCode.daily_add_score, ("quest_type", variable), ("score", amount),
            ("current_score", Player?.GetDailyQuestPoint(variable.ToString()) ?? 0), ("quest_goal", DBHelper.GetDailyQuestGoalPoint(variable)));

    /// <summary>True when a new day has begun on this device: then all quests of the day begin anew.</summary>
    public static bool CheckAndResetDailyQuest()
    {
        if (Player is not { } player || !activeDay.Renew()) return false;
        player.ClearDailyQuest();
        return true;
    }

    /// <summary>The day whose quests are counted; some days ago for a player who has had none.</summary>
    public static DateTime GetActiveDay() => activeDay.Day;
}
