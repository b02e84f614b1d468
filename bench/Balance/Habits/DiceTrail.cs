namespace Velduran.Balance;

/// <summary>Rolls for every token, and opens the chests that the steps have reached.</summary>
sealed class DiceTrail() : Habit(GameFeature.Monopoly, Turn.Take)
{
    public override bool Look(Visit visit) =>
        Repeat(static () => OfflineLogic.RollMonopolyDice(MiniGameFare.Token).success > 0) | OpenChests(MiniEventType.Monopoly);
}
