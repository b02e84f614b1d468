namespace Velduran;

/// <summary>The date and time that a session goes by: this device's, unless a test or a simulated player moves it.</summary>
public sealed class GameCalendar : TimeProvider
{
    readonly DateTimeOffset begun = System.GetUtcNow();
    long offsetTicks, passedTicks;

    /// <summary>Only <see cref="Skip"/> moves it then: a simulated day is the same however fast the machine plays it.</summary>
    public bool StandsStill { get; init; }

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    /// <summary>Nobody can set this one, unless the whole day is simulated.</summary>
    public override long GetTimestamp() => StandsStill ? Interlocked.Read(ref offsetTicks) : System.GetElapsedTime(0).Ticks + Interlocked.Read(ref passedTicks);

    public override DateTimeOffset GetUtcNow() => (StandsStill ? begun : System.GetUtcNow()).AddTicks(Interlocked.Read(ref offsetTicks));

    /// <summary>Moves the clock as somebody at the device's settings would; it goes on running from there.</summary>
    public void Skip(TimeSpan time) => Interlocked.Add(ref offsetTicks, time.Ticks);

    /// <summary>Lets the time go by while the machine is awake.</summary>
    public void Pass(TimeSpan time)
    {
        Interlocked.Add(ref passedTicks, time.Ticks);
        Skip(time);
    }

    /// <param name="time">Local, unless it says that it is UTC.</param>
    public void Set(DateTime time) => Skip(time.ToUniversalTime() - GetUtcNow().UtcDateTime);
}
