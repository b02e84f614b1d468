namespace Velduran.Balance;

/// <summary>The fair's tasks, a turn of the wheel for every coin that they pay, and the big chest.</summary>
sealed class Fair() : Habit(GameFeature.SeasonEvent, Turn.Take)
{
    public override bool Look(Visit visit) =>
        Repeat(static () => Claim(FairTasks.Read())) | Repeat(static () => OfflineLogic.SpinSeasonEvent().success > 0) | OfflineLogic.ClaimSeasonEventChest().success > 0;
}
