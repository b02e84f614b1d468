namespace Velduran.Balance;

/// <summary>The quests of the day and of the week, and the achievements.</summary>
sealed class Tasks() : Habit(GameFeature.DailyMission, Turn.Take)
{
    public override bool Look(Visit visit) => Claim([.. QuestTasks.Daily(), .. QuestTasks.Weekly(), .. QuestTasks.WeeklyChests(), .. QuestTasks.Achievements()]);
}
