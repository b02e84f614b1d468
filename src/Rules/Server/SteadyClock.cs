namespace Velduran;

/// <summary>This device's time (UTC), which goes on evenly when somebody sets the device's clock back.</summary>
sealed class SteadyClock(TimeProvider device)
{
    readonly Lock gate = new();
    DateTime latest;
    long latestAt;

    public SteadyClock() : this(GameSession.Current.Get<TrustedClock>()) { }

    public DateTime Now
    {
        get
        {
            lock (gate)
            {
                long at = device.GetTimestamp();
                DateTime expected = latest + device.GetElapsedTime(latestAt, at), shown = device.GetUtcNow().UtcDateTime;
                (latest, latestAt) = (shown > expected ? shown : expected, at);
                return latest;
            }
        }
    }
}
