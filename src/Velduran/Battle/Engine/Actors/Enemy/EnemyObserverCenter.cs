namespace Velduran;

/// <summary>The battle's own bus: how it learns that an enemy has fallen, while that still stands in its place.</summary>
static class EnemyObserverCenter
{
    static EventBus<EnemyController> Events => GameSession.Current.Get<EventBus<EnemyController>>();

    /// <summary>A handler that was added twice is called twice.</summary>
    public static void AddObserver(string name, Action<EnemyController> handler) =>
        Events.Add(name, handler, handler.Target as Engine.Living, handler);

    /// <summary>Takes back the last time that this handler was added.</summary>
    public static void RemoveObserver(string name, Action<EnemyController> handler) => Events.Remove(name, handler);

    public static void PostNotification(string name, EnemyController enemy) => Events.Post(name, enemy);
}
