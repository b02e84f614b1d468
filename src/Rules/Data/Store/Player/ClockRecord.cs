namespace Velduran;

/// <summary>What the clock was like when the player's progress was last saved, all in UTC. See <see cref="TrustedClock"/>.</summary>
sealed class ClockRecord
{
    public DateTime time; // that the game went by
    public DateTime shown; // by the device; another time only while that is in doubt
    public DateTime set_at; // what it showed when it was last set
    public DateTime session_before; // when the game had been closed last

    public static ClockRecord At(DateTime time) => new() { time = time, shown = time, set_at = time, session_before = time };

    public ClockRecord Clone() => (ClockRecord)MemberwiseClone();
}
