using System.Runtime.CompilerServices;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// One run of the game for one player: everything that the static facades would otherwise keep in static fields.
/// Leaving an account, or starting a test, makes a new one, and nothing is left behind.
/// </summary>
public sealed class GameSession : IDisposable
{
    static readonly AsyncLocal<GameSession?> current = new();
    static int kinds;

    readonly Lock gate = new();
    readonly Stack<IDisposable> services = [];
    object?[] states = new object?[64];

    public GameSession(string dataFolder, GameCalendar? calendar = null)
    {
        DataFolder = NextFolder = dataFolder;
        Calendar = calendar ?? new();
        current.Value = this;
        Json.StudyMeanwhile(typeof(DBGameData));
    }

    /// <summary>The session that this thread works for; tasks and threads started by the game inherit it.</summary>
    public static GameSession Current => Running ?? throw new InvalidOperationException("No game session is running.");

    public static GameSession? Running => current.Value;

    /// <summary>The folder of the player's own files.</summary>
    public string DataFolder { get; }

    public GameCalendar Calendar { get; }

    public Stage Stage { get; } = new();

    /// <summary>Makes the first scene of the session that is to follow this one; none while this one goes on.</summary>
    public Func<Node>? Next { get; private set; }

    /// <summary>Where that one finds the player's files.</summary>
    public string NextFolder { get; private set; }

    /// <summary>How much of the progress is on the disk; still known when the session has ended.</summary>
    public SavedProgress Progress { get; } = new();

    /// <summary>
    /// Ends this session after the frame and starts a new one, on the same files unless another <paramref name="folder"/> is named.
    /// <paramref name="firstScene"/> runs in that one, so no battle, screen or late answer of this one can touch what it changes.
    /// </summary>
    public void BeginAnew(Func<Node> firstScene, string? folder = null)
    {
        if (Next != null) return;
        (Next, NextFolder) = (firstScene, folder ?? DataFolder);
    }

    /// <summary>The one <typeparamref name="T"/> of this session, made when first asked for.</summary>
    public T Get<T>() where T : class, new()
    {
        int index = Kind<T>.Index;
        object?[] known = states;
        return index < known.Length && Volatile.Read(ref known[index]) is { } state ? Unsafe.As<T>(state) : Make<T>(index);
    }

    /// <summary>
    /// What was made last ends first, so that everything can still use what its constructor asked for. Whatever ends badly keeps
    /// nothing else from ending: the progress is saved at the last.
    /// </summary>
    public void Dispose()
    {
        GameSession? running = current.Value;
        current.Value = this; // its services must find each other, whoever ends it
        End(Stage);
        while (services.TryPop(out IDisposable? service)) End(service);
        states = [];
        current.Value = running == this ? null : running;
    }

    static void End(IDisposable part)
    {
        try { part.Dispose(); }
        catch (Exception error) { Log.Error($"{part.GetType().Name} did not end well", error); }
    }

    T Make<T>(int index) where T : class, new()
    {
        lock (gate)
        {
            if (index < states.Length && states[index] is T existing) return existing;
            var made = new T(); // may ask for other states, so the array is looked at again afterwards
            if (index >= states.Length) Array.Resize(ref states, Math.Max(index + 1, states.Length * 2));
            states[index] = made;
            if (made is IDisposable service) services.Push(service);
            return made;
        }
    }

    static class Kind<T>
    {
        public static readonly int Index = Interlocked.Increment(ref kinds) - 1;
    }
}
