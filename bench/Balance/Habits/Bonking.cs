namespace Velduran.Balance;

/// <summary>Plays the mole game for every token, with a steady but human hand, and opens its chests.</summary>
sealed class Bonking() : Habit(GameFeature.WhackAMole, Turn.Take)
{
    const float Frame = 0.02f, ToNextHole = 0.5f, ToSameHole = 0.2f, Slips = 0.12f;

    public override bool Look(Visit visit) => Repeat(PlayRound) | OpenChests(MiniEventType.WhackAMole);

    static bool PlayRound()
    {
        if (OfflineLogic.StartWhackAMole(MiniGameFare.Token) is not { } game) return false;
        for (int last = -1; !game.IsOver;)
        {
            int hole = Choose(game);
            for (float wait = hole < 0 ? Frame : hole == last ? ToSameHole : ToNextHole; wait > 0; wait -= Frame) game.Advance(Frame);
            if ((last = hole) >= 0) game.Strike(Dice.Fraction() < Slips ? Dice.Below(MoleGame.Holes) : hole);
        }
        return OfflineLogic.GetSmashPointReward(game) != null;
    }

    /// <summary>The most precious mole, and of those the one that is hurt; -1 when only bombs are up.</summary>
    static int Choose(MoleGame game) => Enumerable.Range(0, MoleGame.Holes).Where(hole => game.StandingIn(hole)?.Kind.Points > 0)
        .OrderByDescending(hole => (game.StandingIn(hole)!.Kind.Type, -game.StandingIn(hole)!.Health)).FirstOrDefault(-1);
}
