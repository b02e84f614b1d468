namespace Velduran.Balance;

/// <summary>Plays the game with the balls for every token, and opens the chests that the kills have reached.</summary>
sealed class Brawling() : Habit(GameFeature.DizOzev, Turn.Take)
{
    /// <summary>What whole games come to with a skill in each round and an aim that is up to eight degrees off.</summary>
    const int FewestRounds = 13, MostRounds = 26;
    const float KillsARound = 4.5f;

    public override bool Look(Visit visit) => Repeat(Play) | OpenChests(MiniEventType.DizOzev);

    static bool Play()
    {
        if (OfflineLogic.PlayDizOzevGameByToken().success == 0) return false;
        int round = Dice.Between(FewestRounds, MostRounds);
        OfflineLogic.GetMiniEventDizozevReward(round, (int)(round * KillsARound));
        return true;
    }
}
