namespace Velduran;

/// <summary>Something for a <see cref="TimedNode"/> to do, and when. The same one may be scheduled any number of times.</summary>
readonly record struct TimedAction(Condition condition, Action<TimedNode> callback)
{
    public TimedAction Later(float seconds) => this with { condition = condition with { localFrames = condition.localFrames - seconds } };
}

/// <summary>When a <see cref="TimedAction"/> fires.</summary>
/// <param name="period">Seconds between two firings; 0 is once in every update.</param>
/// <param name="localFrames">Seconds of the period that have passed: as many as it has fire at once, fewer than none wait longer.</param>
sealed record Condition(float period, int timesUpperBound = 1, float localFrames = 0)
{
    public const int Forever = int.MaxValue;

    /// <summary>Seconds that do not count: the sum of many frames is never quite exact.</summary>
    const float Instant = 1e-4f;

    int timesExecuted;
    bool hasExited, hadItsTurn;

    public float localFrames { get; set; } = localFrames;

    /// <summary>It is over as soon as this answers true.</summary>
    public Func<bool>? exitFunc { get; init; }

    /// <summary>A turn at which this answers false is left out, and does not count.</summary>
    public Func<bool>? startFunc { get; init; }

    public bool IsOver => hasExited || timesExecuted >= timesUpperBound;

    /// <summary>Until its next turn in this update.</summary>
    public float SecondsLeft => IsOver || hadItsTurn ? float.PositiveInfinity : period - localFrames;

    public bool IsDue => SecondsLeft <= Instant;

    public void BeginUpdate()
    {
        hadItsTurn = false;
        AskExit();
    }

    /// <summary>Begins its next period, and answers whether it fires.</summary>
    public bool TakeTurn()
    {
        (localFrames, hadItsTurn) = (0, period <= Instant);
        AskExit();
        if (IsOver || startFunc?.Invoke() == false) return false;
        timesExecuted++;
        return true;
    }

    void AskExit() => hasExited = IsOver || exitFunc?.Invoke() == true;
}
