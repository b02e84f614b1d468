namespace Velduran.Balance;

/// <summary>The chests of the worlds, each when its turn has come.</summary>
sealed class WorldChests() : Habit(HomePlace.WorldChests, Turn.Take)
{
    public override bool Look(Visit visit) => Repeat(static () => WorldUtils.NextChest is { } chest && OfflineLogic.ReceiveAchievement(chest).success > 0);
}
