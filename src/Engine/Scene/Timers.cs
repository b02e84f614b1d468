namespace Velduran.Engine;

/// <summary>A call that waits for its moment; copies of the handle stay harmless after it has run.</summary>
public readonly record struct DelayedCall(int Slot, int Version);

/// <summary>
/// Calls that belong to nobody: they outlive their caller and end only by their handle.
/// None runs before the next frame, not even after a wait of zero.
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
        Add(gameTime, clock.Now + seconds, run, state);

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
        RunDue(gameTime, clock.Now);
        RunDue(realTime, clock.RealNow);
    }

    void RunDue(PriorityQueue<DelayedCall, (double Due, long Order)> queue, double now)
    {
        while (queue.TryPeek(out DelayedCall call, out var priority) && priority.Due <= now)
        {
            queue.Dequeue();
            if (!IsWaiting(call)) continue;
            Entry entry = entries[call.Slot];
            if (entry.Frame == clock.Frame)
            {
                tooEarly.Add((call, priority));
                continue;
            }
            Release(call.Slot);
            try { entry.Run!(entry.State); }
            catch (Exception error) { Log.Error("A delayed call failed", error); }
        }
        foreach (var (call, priority) in tooEarly) queue.Enqueue(call, priority);
        tooEarly.Clear();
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
