using System.Globalization;
using System.Reflection;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The game's only clock: this device's, as far as it can be relied on. Time that has passed never comes again: where a device
/// shows less than the game knows, because its battery is empty, it woke from an old copy or it ran ahead before, the game goes on
/// evenly until the device is right or can be believed (<see cref="PutRight"/>).
/// </summary>
sealed class TrustedClock(TimeProvider device) : TimeProvider
{
    /// <summary>A clock that nobody has set back for so long is right, however rarely the player looks in.</summary>
    static readonly TimeSpan proof = TimeSpan.FromDays(7);

    /// <summary>While the clock is in doubt, a longer pause counts as this one: it may have been set meanwhile.</summary>
    static readonly TimeSpan longestPause = TimeSpan.FromDays(3);

    /// <summary>Nobody has played so far ahead: such a save is damaged.</summary>
    static readonly TimeSpan nonsense = TimeSpan.FromDays(36500);

    /// <summary>A clock that is off by no more may only have shown the time of another zone: the date stays, as for travellers.</summary>
    static readonly TimeSpan farthestZone = TimeSpan.FromHours(14);

    static readonly TimeSpan unsteadiness = TimeSpan.FromMinutes(1), looksForZone = TimeSpan.FromMinutes(1);

    /// <summary>The month in which this program was built. A clock that shows less is wrong for certain.</summary>
    static readonly DateTime built = DateTime.Parse(
        typeof(TrustedClock).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().Single(static fact => fact.Key == "Built").Value!,
        CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal | DateTimeStyles.AssumeUniversal);

    readonly Lock gate = new();
    ClockRecord known = ClockRecord.At(device.GetUtcNow().UtcDateTime);
    long readAt = device.GetTimestamp(), zoneReadAt = device.GetTimestamp();

    public TrustedClock() : this(GameSession.Current.Calendar) { }

    public override long TimestampFrequency => device.TimestampFrequency;

    public override long GetTimestamp() => device.GetTimestamp();

    public override DateTimeOffset GetUtcNow() => Now;

    /// <summary>UTC.</summary>
    public DateTime Now
    {
        get { lock (gate) return Read(); }
    }

    /// <summary>
    /// The player's date. None comes twice: whoever travels west, or whose clock was hours ahead, stays in the one that he had until
    /// it has come there, too.
    /// </summary>
    /// <param name="ahead">For the date by another clock, which is so much ahead of this one.</param>
    public DateTime Today(TimeSpan ahead = default)
    {
        lock (gate)
        {
            DateTime time = Read();
            return FollowDate() + ((time + ahead).ToLocalTime().Date - time.ToLocalTime().Date);
        }
    }

    public static bool IsWrong(DateTime shown) => shown < built;

    /// <summary>For the player's record, with each save.</summary>
    public ClockRecord Note()
    {
        lock (gate)
        {
            Read();
            return known with { };
        }
    }

    /// <summary>Belongs to the moment in which a player's record is taken up.</summary>
    public void GoOnFrom(ClockRecord saved)
    {
        lock (gate)
        {
            DateTime shown = device.GetUtcNow().UtcDateTime;
            (known, readAt) = (saved.time - shown < nonsense ? saved with { } : ClockRecord.At(shown), device.GetTimestamp());
            if (known.session_before != default && Read() == known.shown) known.session_before = saved.time;
        }
    }

    /// <summary>
    /// Believes the device again, if it shows no less than when the game was last closed by a clock beyond doubt, or has not been set
    /// back for a week. Answers what then becomes of the dates that were noted meanwhile: each is as long ago as before.
    /// </summary>
    public Func<DateTime, DateTime>? PutRight()
    {
        lock (gate)
        {
            DateTime time = Read(), shown = known.shown, sure = known.session_before;
            if (time == shown || IsWrong(shown) || sure - shown > unsteadiness && shown - known.set_at < proof) return null;
            DateTime since = sure < shown ? sure : shown;
            TimeSpan error = shown - time, days = error.Duration() <= farthestZone ? TimeSpan.Zero : shown.ToLocalTime().Date - FollowDate();
            (known.time, known.session_before, known.date) = (shown, shown, FollowDate() + days);
            Log.Info($"The clock is believed again: the game goes on from {shown:u} in place of {time:u}.");
            return Moved(since, error, days);
        }
    }

    /// <summary>Hears, once a minute, whether the player has travelled. Answers what then becomes of dates in local time: each is the same moment.</summary>
    public Func<DateTime, DateTime>? FollowZone()
    {
        long at = device.GetTimestamp();
        if (device.GetElapsedTime(zoneReadAt, at) < looksForZone) return null;
        zoneReadAt = at;
        TimeZoneInfo before = TimeZoneInfo.Local;
        TimeZoneInfo.ClearCachedData();
        if (TimeZoneInfo.Local.HasSameRules(before)) return null;
        return FromZone(before);
    }

    // By themselves, for those who ask do so in every frame: a lambda in there would leave garbage each time.
    static Func<DateTime, DateTime> Moved(DateTime since, TimeSpan error, TimeSpan days) => noted => noted.ToUniversalTime() <= since ? noted
        : noted.TimeOfDay == TimeSpan.Zero ? noted + days
        : noted.Kind == DateTimeKind.Utc ? noted + error : (noted.ToUniversalTime() + error).ToLocalTime();

    static Func<DateTime, DateTime> FromZone(TimeZoneInfo before) => noted => noted.Kind == DateTimeKind.Utc || noted.TimeOfDay == TimeSpan.Zero ? noted
        : new DateTime(Math.Max(0, noted.Ticks - before.GetUtcOffset(DateTime.SpecifyKind(noted, DateTimeKind.Unspecified)).Ticks), DateTimeKind.Utc).ToLocalTime();

    /// <summary>A day has no time zone: further west its midnight would belong to the day before.</summary>
    DateTime FollowDate()
    {
        DateTime local = known.time.ToLocalTime().Date;
        return local <= known.date ? known.date : known.date = DateTime.SpecifyKind(local, DateTimeKind.Unspecified);
    }

    DateTime Read()
    {
        long at = device.GetTimestamp();
        DateTime shown = device.GetUtcNow().UtcDateTime;
        TimeSpan passed = device.GetElapsedTime(readAt, at), jump = shown - known.shown - passed;
        DateTime evenly = known.time + passed;
        bool isSet = IsWrong(known.shown) && !IsWrong(shown);
        (known.shown, readAt) = (shown, at);
        if (jump < -unsteadiness) known.set_at = shown;
        if (evenly - shown <= unsteadiness && known.session_before != default) return known.time = shown;
        if (jump > TimeSpan.Zero && !isSet) evenly += jump < longestPause ? jump : longestPause;
        return known.time = evenly;
    }
}
