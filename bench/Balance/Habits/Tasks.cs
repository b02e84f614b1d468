namespace Velduran.Balance;

/// <summary>The quests of the day and of the week, and the achievements.</summary>
sealed class Tasks() : Habit(GameFeature.DailyMission, Turn.Take)
{
    public override bool Look(Visit visit)
    {
        if (Claim([.. QuestTasks.Weekly(), .. QuestTasks.WeeklyChests()])) visit.Diary.Used(GameFeature.WeeklyMission);
        if (Claim(QuestTasks.Achievements())) visit.Diary.Used(GameFeature.Achievement);
        return Claim(QuestTasks.Daily());
    }
}
