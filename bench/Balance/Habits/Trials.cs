namespace Velduran.Balance;

/// <summary>The next trial, for as long as they are won; after a loss no more during this visit.</summary>
sealed class Trials() : RunHabit(GameFeature.None)
{
    DBChallengeMode? tried;

    protected override double LongestRun => 330;

    protected override bool Prepare(Visit visit)
    {
        if (tried != null && TrialUtils.StateOf(tried) == TrialState.Open) return false;
        tried = TrialUtils.Listed.Where(static trial => TrialUtils.StateOf(trial) == TrialState.Open).MinBy(static trial => trial.number);
        return tried != null && SceneHome.DoStartChallenge(tried.index);
    }

    protected override void Ended(Visit visit, double seconds) => visit.Diary.NoteTrial(tried!, isWon: OfflineLogic.ClaimTrial(tried!).success > 0, seconds);
}
