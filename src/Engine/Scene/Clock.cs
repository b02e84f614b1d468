namespace Velduran.Engine;

/// <summary>
/// Game time and real time. Whoever pauses, slows or doubles the game names its reason and factor;
/// the scale follows from all of them, so that nobody undoes what another wants.
/// </summary>
public sealed class Clock
{
    /// <summary>Game seconds of one physics step; double speed means twice as many steps, not longer ones.</summary>
    public const float StepLength = 0.02f;

    const int MostStepsAFrame = 10;

    readonly Dictionary<string, float> factors = [];
    double steppedTo, endOfFrame;

    /// <summary>
    /// Game seconds since the start; stands still while <see cref="Scale"/> is 0. In a physics step it is the time of that step,
    /// and for a delayed call or a routine the moment for which it has waited, however late a frame notices.
    /// </summary>
    public double Now { get; internal set; }

    /// <summary>Real seconds since the start.</summary>
    public double RealNow { get; private set; }

    /// <summary>Game seconds of this frame.</summary>
    public float Delta { get; private set; }

    /// <summary>Real seconds of this frame.</summary>
    public float RealDelta { get; private set; }

    public int Frame { get; private set; }

    public float Scale { get; private set; } = 1;

    public bool IsPaused => Scale == 0;

    /// <summary>How far the drawn moment lies between the last two physics steps, 0 to 1.</summary>
    public float StepFraction => (float)Math.Max(0, (endOfFrame - steppedTo) / StepLength);

    /// <summary>
    /// What a countdown of physics steps begins anew with: what it has overshot counts, or many a level of speed would change
    /// nothing. One that has been over for longer has waited for something else, and is owed nothing.
    /// </summary>
    public static float Anew(float secondsLeft, float seconds) => secondsLeft > -StepLength ? seconds + Math.Min(secondsLeft, 0) : seconds;

    /// <summary>Game time runs at the product of all factors; 1 takes the reason back.</summary>
    public void SetSpeed(string reason, float factor)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(factor);
        if (factor == 1) factors.Remove(reason);
        else factors[reason] = factor;

        Scale = 1;
        foreach (float each in factors.Values) Scale *= each;
    }

    /// <summary>Moves on by one frame and answers how many physics steps it holds.</summary>
    internal int Advance(float realSeconds)
    {
        Frame++;
        RealDelta = realSeconds;
        RealNow += realSeconds;
        Delta = Math.Min(realSeconds * Scale, MostStepsAFrame * StepLength);
        endOfFrame += Delta;
        return (int)((endOfFrame - steppedTo) / StepLength + 1e-6);
    }

    internal void BeginStep() => Now = steppedTo += StepLength;

    internal void EndSteps() => Now = endOfFrame;
}
