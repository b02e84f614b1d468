namespace Velduran.Balance;

/// <summary>Every open trial, the easiest first; one that was lost waits for the next day.</summary>
sealed class Trials() : RunHabit(HomePlace.Trials)
{
    DBChallengeMode? tried;

    protected override double LongestRun => 330;

    protected override bool Prepare(Visit visit)
    {
        tried = TrialUtils.Listed.Where(trial => TrialUtils.StateOf(trial) == TrialState.Open && !visit.Diary.HasTriedToday(trial)).MinBy(static trial => trial.number);
        return tried != null && SceneHome.DoStartChallenge(tried.index);
    }

    protected override void Ended(Visit visit, double seconds) => visit.Diary.NoteTrial(tried!, isWon: OfflineLogic.ClaimTrial(tried!).success > 0, seconds);
}
