using Velduran.Engine;

namespace Velduran;

/// <summary>The event bus of the battle: callbacks that take a table, which may be missing.</summary>
static class IngameNotificationCenter
{
    static EventBus<IReadOnlyDictionary<string, object>?> Events =>
        GameSession.Current.Get<EventBus<IReadOnlyDictionary<string, object>?>>();

    /// <summary>A callback that was added twice is called twice.</summary>
    public static void AddObserver(string name, Action<IReadOnlyDictionary<string, object>?> callback) =>
        Events.Add(name, callback, callback.Target as Living, callback);

    /// <summary>For a handler that remembers something of its own: it goes with the observer all the same.</summary>
    public static void AddObserver(Living observer, string name, Action handler) => Events.Add(name, handler, observer, _ => handler());

    /// <summary>Takes back the last time that this callback was added.</summary>
    public static void RemoveObserver(string name, Action<IReadOnlyDictionary<string, object>?> callback) => Events.Remove(name, callback);

    public static void PostNotification(string name, IReadOnlyDictionary<string, object>? data = null) => Events.Post(name, data);
}
