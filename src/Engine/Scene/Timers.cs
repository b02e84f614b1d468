namespace Velduran.Engine;

/// <summary>A call that waits for its moment; copies of the handle stay harmless after it has run.</summary>
public readonly record struct DelayedCall(int Slot, int Version);

/// <summary>
/// Calls that belong to nobody: they outlive their caller and end only by their handle.
/// A wait of zero ends with the next frame.
/// Those in game time run before the physics step in which they are due, and find the clock at the very moment for which they
/// have waited: so a wait that follows a wait loses nothing, and no frame rate decides what comes first in a fight. Real time is
/// for eyes: what was to be seen for a second is, even if a frame took long before.
/// </summary>
public sealed class Timers(Clock clock)
{
    struct Entry
    {
        public Action<object?>? Run;
        public object? State;
        public int Version;
        public int Frame;
    }

    /// <summary>Sums of seconds are only so exact; what is due with a step runs before it.</summary>
    const double Rounding = 1e-4;

    static readonly Action<object?> callAction = static state => ((Action)state!)();

    readonly PriorityQueue<DelayedCall, (double Due, long Order)> gameTime = new();
    readonly PriorityQueue<DelayedCall, (double Due, long Order)> realTime = new();
    readonly List<(DelayedCall Call, (double, long) Priority)> tooEarly = [];
    readonly Stack<int> free = new();
    Entry[] entries = new Entry[64];
    int used;
    long order;

    /// <summary>Runs once after so many game seconds.</summary>
    public DelayedCall After(float seconds, Action run) => After(seconds, callAction, run);

    /// <summary>The same in real seconds, also while the game is paused.</summary>
    public DelayedCall AfterReal(float seconds, Action run) => AfterReal(seconds, callAction, run);

    /// <summary>For frequent calls: a static function and its state need no closure.</summary>
    public DelayedCall After(float seconds, Action<object?> run, object? state) =>
        seconds > 0 ? Add(gameTime, clock.Now + seconds, run, state) : AfterReal(0, run, state);

    public DelayedCall AfterReal(float seconds, Action<object?> run, object? state) =>
        Add(realTime, clock.RealNow + seconds, run, state);

    public void Cancel(DelayedCall call)
    {
        if (IsWaiting(call)) Release(call.Slot);
    }

    public bool IsWaiting(DelayedCall call) =>
        call.Version != 0 && call.Slot < used && entries[call.Slot].Version == call.Version && entries[call.Slot].Run != null;

    internal void RunDue()
    {
        double now = clock.Now;
        while (gameTime.TryPeek(out DelayedCall call, out var priority) && priority.Due <= now + Rounding)
        {
            gameTime.Dequeue();
            clock.Now = priority.Due;
            if (IsWaiting(call)) Run(call);
        }
        clock.Now = now;
    }

    internal void RunDueInRealTime()
    {
        while (realTime.TryPeek(out DelayedCall call, out var priority) && priority.Due <= clock.RealNow)
        {
            realTime.Dequeue();
            if (!IsWaiting(call)) continue;
            if (entries[call.Slot].Frame == clock.Frame) tooEarly.Add((call, priority));
            else Run(call);
        }
        foreach (var (call, priority) in tooEarly) realTime.Enqueue(call, priority);
        tooEarly.Clear();
    }

    void Run(DelayedCall call)
    {
        Entry entry = entries[call.Slot];
        Release(call.Slot);
        try { entry.Run!(entry.State); }
        catch (Exception error) { Log.Error("A delayed call failed", error); }
    }

    DelayedCall Add(PriorityQueue<DelayedCall, (double, long)> queue, double due, Action<object?> run, object? state)
    {
        if (!free.TryPop(out int slot))
        {
            slot = used++;
            if (slot == entries.Length) Array.Resize(ref entries, slot * 2);
            entries[slot].Version = 1;
        }
        ref Entry entry = ref entries[slot];
        (entry.Run, entry.State, entry.Frame) = (run, state, clock.Frame);
        var call = new DelayedCall(slot, entry.Version);
        queue.Enqueue(call, (due, order++));
        return call;
    }

    void Release(int slot)
    {
        ref Entry entry = ref entries[slot];
        (entry.Run, entry.State) = (null, null);
        entry.Version++;
        free.Push(slot);
    }
}
