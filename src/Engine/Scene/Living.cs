using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Velduran.Engine;

/// <summary>
/// What nodes and their components have in common: the moments of their life, and routines that end with them.
/// Override the moments you need; the others cost nothing.
/// </summary>
public abstract class Living
{
    [Flags]
    internal enum Moments
    {
        None = 0, FirstFrame = 1, PhysicsStep = 2, EveryFrame = 4, Animate = 8, AfterFrame = 16,
        Created = 32, Enabled = 64, Disabled = 128, Destroyed = 256,
    }

    /// <summary>Those that the stage calls; only types that override one are on its lists.</summary>
    static readonly Moments[] repeated = [Moments.FirstFrame, Moments.PhysicsStep, Moments.EveryFrame, Moments.Animate, Moments.AfterFrame];

    static readonly ConcurrentDictionary<Type, Moments> momentsOfTypes = new();

    List<Routine>? routines;
    bool wasCreated, hadFirstFrame;

    /// <summary>Part of the running scene, and switched on together with everything above it.</summary>
    public bool IsAwake { get; private set; }

    /// <summary>Destroyed; whoever still holds it treats it as absent, see <see cref="LivingExtensions.Exists"/>.</summary>
    public bool IsGone { get; private set; }

    /// <summary>Grows at every change between awake and asleep: tells a later use of a pooled object from an earlier one.</summary>
    public int Uses { get; private set; }

    /// <summary>Real time of the last awakening.</summary>
    internal double AwakeSince { get; private set; }

    /// <summary>The running engine; only what was part of it once has it.</summary>
    public Stage Stage { get; private set; } = null!;

    public Clock Clock => Stage.Clock;

    /// <summary>Once, when first awake.</summary>
    protected virtual void Created() { }

    /// <summary>At every activation, also when taken from a pool.</summary>
    protected virtual void Enabled() { }

    /// <summary>Once, before its first step or frame.</summary>
    protected virtual void FirstFrame() { }

    /// <summary>Every <see cref="Clock.StepLength"/> seconds of game time, before the bodies move.</summary>
    protected virtual void PhysicsStep() { }

    protected virtual void EveryFrame() { }

    /// <summary>Every frame after timers and routines: figures take their pose.</summary>
    protected virtual void Animate() { }

    /// <summary>When everything else of the frame has happened, before layout and drawing.</summary>
    protected virtual void AfterFrame() { }

    protected virtual void Disabled() { }

    protected virtual void Destroyed() { }

    /// <summary>Runs until its first wait at once; nothing happens while this sleeps.</summary>
    public Routine? Start(IEnumerator<Wait> steps)
    {
        if (!IsAwake) return null;
        routines ??= [];
        routines.RemoveAll(static routine => !routine.IsRunning);
        var routine = new Routine(Stage.Timers, steps);
        // Known before it begins: its very first words may end its owner.
        routines.Add(routine);
        routine.Proceed();
        return routine;
    }

    /// <summary>A routine of one step, after so many game seconds.</summary>
    public Routine? StartAfter(float seconds, Action step)
    {
        return Start(Steps());

        IEnumerator<Wait> Steps()
        {
            yield return Wait.Seconds(seconds);
            step();
        }
    }

    /// <summary>A step that comes again and again, first after so many real seconds.</summary>
    public Routine? StartEvery(float seconds, Action step)
    {
        return Start(Steps());

        IEnumerator<Wait> Steps()
        {
            while (true)
            {
                yield return Wait.RealSeconds(seconds);
                step();
            }
        }
    }

    public void StopRoutines()
    {
        if (routines == null) return;
        foreach (Routine routine in routines) routine.Stop();
        routines.Clear();
    }

    /// <summary>Before anyone wakes up: a parent may already set its children in motion.</summary>
    internal void Join(Stage stage) => Stage = stage;

    internal void Wake(Stage stage)
    {
        if (IsAwake || IsGone) return;
        Stage = stage;
        (IsAwake, AwakeSince) = (true, stage.Clock.RealNow);
        Uses++;
        if (!wasCreated)
        {
            wasCreated = true;
            Safely(Moments.Created);
        }
        if (!IsAwake) return;
        Moments moments = momentsOfTypes.GetOrAdd(GetType(), FindMoments);
        if (hadFirstFrame) moments &= ~Moments.FirstFrame;
        stage.Register(this, moments);
        Safely(Moments.Enabled);
    }

    internal void Sleep()
    {
        if (!IsAwake) return;
        IsAwake = false;
        Uses++;
        StopRoutines();
        Safely(Moments.Disabled);
    }

    internal void End()
    {
        Sleep();
        if (IsGone) return;
        IsGone = true;
        if (wasCreated) Safely(Moments.Destroyed);
    }

    void Live(Moments moment)
    {
        switch (moment)
        {
            case Moments.PhysicsStep: PhysicsStep(); break;
            case Moments.EveryFrame: EveryFrame(); break;
            case Moments.Animate: Animate(); break;
            case Moments.AfterFrame: AfterFrame(); break;
            case Moments.FirstFrame when !hadFirstFrame:
                hadFirstFrame = true;
                FirstFrame();
                break;
            case Moments.Created: Created(); break;
            case Moments.Enabled: Enabled(); break;
            case Moments.Disabled: Disabled(); break;
            case Moments.Destroyed: Destroyed(); break;
        }
    }

    /// <summary>One object that fails must not stop the others.</summary>
    internal void Safely(Moments moment)
    {
        try { Live(moment); }
        catch (Exception error) { Log.Error($"{moment} of {this} failed", error); }
    }

    static Moments FindMoments(Type type)
    {
        var found = Moments.None;
        foreach (Moments moment in repeated)
        {
            MethodInfo method = type.GetMethod(moment.ToString(), BindingFlags.Instance | BindingFlags.NonPublic, Type.EmptyTypes)!;
            if (method.DeclaringType != typeof(Living)) found |= moment;
        }
        return found;
    }
}

public static class LivingExtensions
{
    /// <summary>False for null and for what was destroyed meanwhile.</summary>
    public static bool Exists([NotNullWhen(true)] this Living? living) => living is { IsGone: false };
}
