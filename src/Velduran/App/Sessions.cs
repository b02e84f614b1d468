namespace Velduran;

/// <summary>The sessions of one run of the program: usually one, and another whenever a player leaves or changes the account.</summary>
sealed class Sessions : IDisposable
{
    readonly int? seed;
    double secondsBefore;

    /// <param name="seed">Fixes the dice of each.</param>
    public Sessions(string folder, int? seed = null)
    {
        this.seed = seed;
        Current = Start(folder, calendar: null);
    }

    public GameSession Current { get; private set; }

    /// <summary>The game time of all of them.</summary>
    public double Seconds => secondsBefore + Current.Stage.Clock.Now;

    /// <summary>Belongs between two frames. True when a new session has taken over.</summary>
    public bool RenewIfAsked()
    {
        if (Current.Next is not { } firstScene) return false;
        secondsBefore = Seconds;
        Current.Dispose();
        Current = Start(Current.DataFolder, Current.Calendar);
        Current.Stage.Open(firstScene());
        return true;
    }

    public void Dispose() => Current.Dispose();

    GameSession Start(string folder, GameCalendar? calendar)
    {
        var session = new GameSession(folder, calendar);
        if (seed is { } number) Dice.Fix(number);
        return session;
    }
}
