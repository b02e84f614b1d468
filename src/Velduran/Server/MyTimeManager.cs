namespace Velduran;

/// <summary>The time that days, shops and events go by: the device's clock, which must not gain by being set back.</summary>
static class MyTimeManager
{
    /// <summary>Whether the time is to be relied on, and the local time.</summary>
    public static (bool synced, DateTime time) GetTimeNow() => (true, GameSession.Current.Get<Clock>().Now.ToLocalTime());

    sealed class Clock
    {
        long latest;

        /// <summary>Stands still while the device's clock is behind what it showed before.</summary>
        public DateTime Now
        {
            get
            {
                long now = Math.Max(DateTime.UtcNow.Ticks, Interlocked.Read(ref latest));
                Interlocked.Exchange(ref latest, now);
                return new(now, DateTimeKind.Utc);
            }
        }
    }
}
