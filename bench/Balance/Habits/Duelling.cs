namespace Velduran.Balance;

/// <summary>Spends every ticket of the arena and buys what the coins allow. The fights are not played: the stronger side wins four in five.</summary>
sealed class Duelling() : Habit(GameFeature.Arena, Turn.Take)
{
    /// <summary>A list of the server, as parts of the player's power; all of them are fought.</summary>
    static readonly double[] rivals = [0.75, 0.9, 1.05, 1.2, 1.35];

    static readonly bool[] strongerWins = [true, true, true, true, false];

    public override bool Look(Visit visit)
    {
        if (!Repeat(Fight)) return false;
        TryEach(Player.arena_daily_shop, OfflineLogic.BuyArenaShopItem);
        return true;
    }

    static bool Fight()
    {
        if (!OfflineLogic.SpendArenaTicket()) return false;
        double rival = Dice.Pick(rivals);
        OfflineLogic.FinishArenaFight(isWin: Dice.Pick(strongerWins) == rival < 1, power: 1, rival);
        return true;
    }
}
