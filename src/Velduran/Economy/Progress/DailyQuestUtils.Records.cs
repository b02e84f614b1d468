namespace Velduran;

/// <summary>What the quests of the day count, once the player has come so far.</summary>
static partial class DailyQuestUtils
{
    public static void RecordAddDailyQuest(DailyQuestVariable variable, int addPoint)
    {
        if (DBHelper.GetGameData()?.data is not { } player || !player.IsUnlockedFeature(GameFeature.DailyMission)) return;
        player.UpdateDailyQuestPoint(variable.ToString(), player.GetDailyQuestPoint(variable.ToString()) + addPoint);
        IngameNotificationCenter.PostNotification(GameEvent.UPDATE_DAILY_QUEST);
    }
}
