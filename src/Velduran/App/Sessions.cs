namespace Velduran;

/// <summary>The sessions of one run of the program: usually one, and another whenever a player leaves or changes the account.</summary>
sealed class Sessions : IDisposable
{
    readonly int? seed;
    double secondsBefore;
    IDisposable? claim;

    /// <param name="options">A seed fixes the dice of each, and without a window the calendar goes with the frames.</param>
    public Sessions(string folder, Options? options = null)
    {
        seed = options?.Seed;
        Current = Start(folder, new() { StandsStill = options is { Headless: true } });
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
        if (Current.NextFolder != Current.DataFolder) claim = PlayerFolder.Claim(Current.NextFolder) ?? throw new IOException($"{Current.NextFolder} is in use.");
        Current = Start(Current.NextFolder, Current.Calendar);
        Current.Stage.Open(firstScene());
        return true;
    }

    public void Dispose()
    {
        Current.Dispose();
        claim?.Dispose();
    }

    GameSession Start(string folder, GameCalendar calendar)
    {
        var session = new GameSession(folder, calendar);
        if (seed is { } number) Dice.Fix(number);
        return session;
    }
}
