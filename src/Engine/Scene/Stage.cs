using System.Collections.Concurrent;
using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>The running engine without its window: the tree of nodes and the order of one frame.</summary>
public sealed class Stage : IDisposable
{
    readonly record struct Entry(Living Who, int Use);

    readonly List<Entry> newcomers = [], gliders = [], steppers = [], framers = [], figures = [], lateOnes = [];
    readonly ConcurrentQueue<(SendOrPostCallback Call, object? State, bool IsAnswer)> posted = new();

    public Stage()
    {
        Timers = new Timers(Clock);
        Motions = new Motions(Clock);
        Interface = new Interface(Clock);
        Root.WakeAll(this);
        Root.Add(Scene);
        Context = new StageContext(this);
        SynchronizationContext.SetSynchronizationContext(Context); // what is awaited before the first frame comes back here, too
    }

    public Clock Clock { get; } = new();

    public Timers Timers { get; }

    public Motions Motions { get; }

    public Physics Physics { get; } = new();

    public World World { get; } = new();

    /// <summary>Everything that lies on canvases, and the finger that touches it.</summary>
    public Interface Interface { get; }

    /// <summary>What hangs here directly stays when the scene changes.</summary>
    public Node Root { get; } = new("root");

    public Node Scene { get; private set; } = new("scene");

    /// <summary>Brings awaited tasks back to the game thread.</summary>
    public SynchronizationContext Context { get; }

    /// <summary>Everything of the old scene ends before the new one begins.</summary>
    public void Open(Node scene)
    {
        Scene.Destroy();
        Scene = scene;
        Root.Add(scene);
    }

    /// <summary>Runs on the game thread in the next frame; may be called from any thread.</summary>
    /// <param name="isAnswer">Whether a touch has asked for it, which another thread cannot see.</param>
    public void Post(Action call, bool? isAnswer = null) => posted.Enqueue((static state => ((Action)state!)(), call, isAnswer ?? Interface.Finger.IsAnswered));

    /// <summary>What a touch has asked for is its answer, also when it waits its turn.</summary>
    void Post(SendOrPostCallback call, object? state) => posted.Enqueue((call, state, Interface.Finger.IsAnswered));

    /// <summary>One frame up to drawing: input, steps, frames, timers, figures and motions, late ones, layout.</summary>
    public void Advance(float realSeconds)
    {
        SynchronizationContext.SetSynchronizationContext(Context);
        int steps = Clock.Advance(realSeconds);
        Interface.HandleInput();
        for (int i = 0; i < steps; i++) Step();
        Clock.EndSteps();
        Run(framers, Living.Moments.EveryFrame);
        RunPosted();
        Timers.RunDueInRealTime();
        Run(figures, Living.Moments.Animate);
        Motions.Advance();
        Run(lateOnes, Living.Moments.AfterFrame);
        Interface.LayOut();
    }

    /// <summary>The time since the last frame in which the game was played. If the machine has slept, that is none.</summary>
    public static float PlayedIn(double realSeconds)
    {
        const float LongSleep = 2;
        return realSeconds > LongSleep ? Clock.StepLength : (float)realSeconds;
    }

    /// <summary>As many short frames as belong into this time, so that a game that is seldom looked at plays like any other.</summary>
    public void CatchUp(float realSeconds, float speed = 1)
    {
        int frames = (int)MathF.Ceiling(realSeconds / Clock.StepLength);
        for (int i = 0; i < frames; i++) Advance(realSeconds / frames * speed);
    }

    /// <summary>What other threads have brought. Between frames nothing else goes on, so that whoever ends the game can still wait for an answer.</summary>
    public void RunPosted()
    {
        for (int count = posted.Count; count > 0 && posted.TryDequeue(out var next); count--)
        {
            Interface.Finger.IsAnswered = next.IsAnswer;
            try { next.Call(next.State); }
            catch (Exception error) { Log.Error("A posted call failed", error); }
        }
        Interface.Finger.IsAnswered = false;
    }

    /// <summary>No page and no popup covers it whole.</summary>
    public bool IsWorldInSight => World.IsShown && !Interface.HidesWorld;

    /// <summary>The state after <see cref="Advance"/>, as often as needed.</summary>
    public void Draw(Painter painter, Point window)
    {
        if (IsWorldInSight) World.Draw(painter, window);
        Interface.Draw(painter, window);
    }

    public void Dispose()
    {
        Root.Destroy();
        if (SynchronizationContext.Current == Context) SynchronizationContext.SetSynchronizationContext(null);
    }

    internal void Register(Living who, Living.Moments moments)
    {
        var entry = new Entry(who, who.Uses);
        if (who is Drawable drawable) (drawable.Node.Above<Scenery>()?.World ?? World).Add(drawable);
        if (who is Node { MovesInSteps: true }) gliders.Add(entry);
        if ((moments & Living.Moments.FirstFrame) != 0) newcomers.Add(entry);
        if ((moments & Living.Moments.PhysicsStep) != 0) steppers.Add(entry);
        if ((moments & Living.Moments.EveryFrame) != 0) framers.Add(entry);
        if ((moments & Living.Moments.Animate) != 0) figures.Add(entry);
        if ((moments & Living.Moments.AfterFrame) != 0) lateOnes.Add(entry);
    }

    void Step()
    {
        Clock.BeginStep();
        MeetNewcomers();
        Timers.RunDue();
        gliders.RemoveAll(static entry => entry.Who.Uses != entry.Use);
        foreach (Entry glider in gliders) ((Node)glider.Who).RememberStepStart();
        Run(steppers, Living.Moments.PhysicsStep);
        Physics.Step();
    }

    /// <summary>Who wakes up meanwhile is called from the next time on; who went to sleep drops out of the list.</summary>
    void Run(List<Entry> entries, Living.Moments moment)
    {
        if (moment != Living.Moments.FirstFrame) MeetNewcomers();

        int end = entries.Count, kept = 0;
        for (int i = 0; i < end; i++)
        {
            Entry entry = entries[i];
            if (entry.Who.Uses != entry.Use) continue;
            if (moment != Living.Moments.FirstFrame) entries[kept++] = entry;
            entry.Who.Safely(moment);
        }
        entries.RemoveRange(kept, end - kept);
    }

    /// <summary>A first frame may bring in more of them.</summary>
    void MeetNewcomers()
    {
        while (newcomers.Count > 0) Run(newcomers, Living.Moments.FirstFrame);
    }

    sealed class StageContext(Stage stage) : SynchronizationContext
    {
        public override void Post(SendOrPostCallback call, object? state) => stage.Post(call, state);

        public override void Send(SendOrPostCallback call, object? state) =>
            throw new NotSupportedException("Nobody may wait for the game thread.");

        public override SynchronizationContext CreateCopy() => this;
    }
}
