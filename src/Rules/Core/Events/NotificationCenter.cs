using Velduran.Engine;

namespace Velduran;

/// <summary>What a post tells; the one who posted and the table may be missing.</summary>
sealed record Notification(object? sender, string name, IReadOnlyDictionary<string, object>? data);

/// <summary>The main event bus: nodes and components learn by name that something changed.</summary>
static class NotificationCenter
{
    static EventBus<Notification> Events => GameSession.Current.Get<EventBus<Notification>>();

    /// <summary>An observer stands once under a name; asking again changes nothing.</summary>
    public static void AddObserver(Living observer, string name, Action<Notification> handler)
    {
        if (!Events.Has(name, observer)) Events.Add(name, observer, observer, handler);
    }

    public static void AddObserver(Living observer, string name, Action handler) => AddObserver(observer, name, _ => handler());

    public static void RemoveObserver(Living observer, string name) => Events.Remove(name, observer);

    public static void PostNotification(object? sender, string name, IReadOnlyDictionary<string, object>? data = null) =>
        Events.Post(name, new Notification(sender, name, data));
}
