namespace Velduran;

/// <summary>What the clock was like when the player's progress was last saved, all in UTC. See <see cref="TrustedClock"/>.</summary>
sealed record ClockRecord
{
    public DateTime time; // that the game went by
    public DateTime shown; // by the device; another time only while that is in doubt
    public DateTime set_at; // what it showed when it was last set back
    public DateTime session_before; // when the game was last closed by a clock beyond doubt; none for whoever has never had one
    public DateTime date; // the latest local one that the player has seen

    public static ClockRecord At(DateTime time) => new() { time = time, shown = time, set_at = time, session_before = time };

    /// <summary>For whoever begins to play.</summary>
    public static ClockRecord Begin(DateTime now) => At(now) with { session_before = TrustedClock.IsWrong(now) ? default : now };
}
