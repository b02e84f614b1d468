namespace Velduran;

/// <summary>
/// This device's clock, as far as it can be relied on. One that shows less than at the last save is in doubt: a battery may be
/// empty, or the machine woke from an old copy. Then the game goes on evenly from that save, so nothing begins, ends or is lost
/// by the error, and what begins meanwhile has its right time.
/// </summary>
sealed class TrustedClock(TimeProvider device) : TimeProvider
{
    /// <summary>While the clock is in doubt, a longer pause is taken for somebody who sets it.</summary>
    static readonly TimeSpan longestPause = TimeSpan.FromDays(3);

    /// <summary>A start that long after a clock was last set believes it, whatever it showed before.</summary>
    static readonly TimeSpan proof = TimeSpan.FromDays(7);

    /// <summary>Nobody has played so far ahead: such a save is damaged.</summary>
    static readonly TimeSpan nonsense = TimeSpan.FromDays(36500);

    static readonly TimeSpan unsteadiness = TimeSpan.FromMinutes(1);

    readonly Lock gate = new();
    ClockRecord known = new();
    long readAt;

    public TrustedClock() : this(GameSession.Current.Calendar) { }

    public override long TimestampFrequency => device.TimestampFrequency;

    public override long GetTimestamp() => device.GetTimestamp();

    public override DateTimeOffset GetUtcNow()
    {
        lock (gate) return Read();
    }

    /// <summary>For the player's record, with each save.</summary>
    public ClockRecord Note()
    {
        lock (gate)
        {
            Read();
            return known.Clone();
        }
    }

    /// <summary>Belongs to the moment in which a player's record is taken up.</summary>
    public void GoOnFrom(ClockRecord saved)
    {
        lock (gate)
        {
            DateTime shown = device.GetUtcNow().UtcDateTime;
            (known, readAt) = (saved.time - shown < nonsense ? saved.Clone() : ClockRecord.At(shown), device.GetTimestamp());
            Read();
            if (IsBackInTime() || known.shown - known.set_at >= proof) known.time = known.shown;
            known.session_before = saved.time < known.time ? saved.time : known.time;
        }
    }

    DateTime Read()
    {
        long at = device.GetTimestamp();
        DateTime shown = device.GetUtcNow().UtcDateTime;
        TimeSpan passed = device.GetElapsedTime(readAt, at), jump = shown - known.shown - passed;
        DateTime before = known.time + passed;
        (known.shown, readAt) = (shown, at);
        if (jump < -unsteadiness || jump > longestPause) known.set_at = shown;
        if (before - shown <= unsteadiness || jump < -unsteadiness && IsBackInTime()) return known.time = shown; // right, or right again
        return known.time = jump > TimeSpan.Zero && jump <= longestPause ? before + jump : before;
    }

    /// <summary>A clock that ran ahead and was put right shows no less than before it did.</summary>
    bool IsBackInTime() => known.session_before - known.shown <= unsteadiness;
}
