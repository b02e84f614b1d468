namespace Velduran.Balance;

/// <summary>The tasks and chests of the first week.</summary>
sealed class Challenge() : Habit(GameFeature.BeginnerChallenge, Turn.Take)
{
    public override bool Look(Visit visit) =>
        Challenge7DaysUtils.Running != null && Claim([.. Enumerable.Range(1, DBHelper.GetCurrentDayChallenge()).SelectMany(RookieTasks.OfDay), .. RookieTasks.Milestones()]);
}
