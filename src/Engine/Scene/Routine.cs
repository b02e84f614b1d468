namespace Velduran.Engine;

/// <summary>What a routine waits for before it goes on.</summary>
public readonly struct Wait
{
    internal enum Kind { Frame, GameTime, RealTime, Condition }

    internal Kind What { get; private init; }
    internal float Time { get; private init; }
    internal Func<bool>? Condition { get; private init; }

    public static Wait NextFrame => default;
    public static Wait Seconds(float seconds) => new() { What = Kind.GameTime, Time = seconds };

    /// <summary>For whoever looks again and again for something in the fight: as often at every frame rate.</summary>
    public static Wait NextStep => Seconds(Clock.StepLength);

    public static Wait RealSeconds(float seconds) => new() { What = Kind.RealTime, Time = seconds };

    /// <summary>Asked once a frame, at the earliest in the next.</summary>
    public static Wait Until(Func<bool> condition) => new() { What = Kind.Condition, Condition = condition };
}

/// <summary>
/// Something that happens over time and belongs to a <see cref="Living"/>: it ends when that is disabled or destroyed.
/// Stopped from within, it still runs on to its next wait.
/// </summary>
public sealed class Routine
{
    static readonly Action<object?> goOn = static routine => ((Routine)routine!).Resume();

    readonly Timers timers;
    readonly IEnumerator<Wait> steps;

    internal Routine(Timers timers, IEnumerator<Wait> steps) => (this.timers, this.steps) = (timers, steps);

    public bool IsRunning { get; private set; } = true;

    public void Stop() => IsRunning = false;

    void Resume()
    {
        if (!IsRunning) return;
        if (steps.Current is { What: Wait.Kind.Condition } wait && !wait.Condition!()) timers.AfterReal(0, goOn, this);
        else Proceed();
    }

    /// <summary>Runs on to the next wait.</summary>
    internal void Proceed()
    {
        bool waits = false;
        try { waits = steps.MoveNext(); }
        catch (Exception error) { Log.Error("A routine failed", error); }

        if (!waits) IsRunning = false;
        if (!IsRunning) return;
        Wait wait = steps.Current;
        if (wait.What == Wait.Kind.GameTime) timers.After(wait.Time, goOn, this);
        else timers.AfterReal(wait.Time, goOn, this);
    }
}
