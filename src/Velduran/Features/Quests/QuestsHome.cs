namespace Velduran;

/// <summary>The daily quests on the home screen.</summary>
static class QuestsHome
{
    public static readonly HomeFeature Daily = new(GameFeature.DailyMission) { NewDay = DailyQuestUtils.CheckAndResetDailyQuest };
}
