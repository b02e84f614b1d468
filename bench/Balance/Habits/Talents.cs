namespace Velduran.Balance;

/// <summary>Buys each talent as soon as level and gold allow.</summary>
sealed class Talents() : Habit(HomePlace.Talents, Turn.Spend)
{
    public override bool Look(Visit visit) => Repeat(static () => OfflineLogic.DoUpgrade(OfflineLogic.CheckUpgradeStatus()).success > 0);
}
