/*
 * Builds a sample player over the home scene and offers three views, one for each tab of the quest
 * popup. Player records progress first and claims a few tasks last, so that open, reached and
 * claimed quests appear side by side.
 */
namespace Velduran;

/// <summary>A player in the middle of a day and a week, with quests in every state.</summary>
static class QuestSample
{
    public static readonly Sample Sample = Sample.OverHome("quests", Player, new()
    {
        ["daily"] = home => home.GoToFeature(GameFeature.DailyMission),
        ["weekly"] = home => home.GoToFeature(GameFeature.WeeklyMission),
        ["achievements"] = home => home.GoToFeature(GameFeature.Achievement),
    });

    static void Player()
    {
        DBUserProperty player = SamplePlayer.At(1, 3, 5, GameFeature.DailyMission, GameFeature.HeroLevelup).data!;
        DailyQuestUtils.RecordAddDailyQuest(DailyQuestVariable.ClearStage, 52);
        DailyQuestUtils.RecordAddDailyQuest(DailyQuestVariable.DefeatEnemy, 400);
        DailyQuestUtils.RecordAddDailyQuest(DailyQuestVariable.OpenChest, 11);
        WeeklyQuestUtils.RecordAddWeeklyQuest(WeeklyQuestVariable.OpenChest, 7);
        GameAchievementUltis.RecordAddGameAchievement(GameAchievementVariable.OpenChest, 7);
        GameAchievementUltis.RecordAddGameAchievement(GameAchievementVariable.SpentRuby, 1200);
        // Three earlier days are credited by hand, since the login recorded next only stands for
        // the present visit.
        foreach (string day in (string[])["Day2", "Day3", "Day4"]) player.UpdateWeeklyQuestPoint(day, 1);
        WeeklyQuestUtils.RecordLoginWeeklyQuest();
        // The sequences are lazy: the progress of the chest is read only after the four weekly
        // quests before it have been claimed.
        foreach (Claimable task in QuestTasks.Daily().Take(1).Concat(QuestTasks.Weekly().Take(4)).Concat(QuestTasks.WeeklyChests().Take(1))) task.Claim();
    }
}
