using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Tells everyone who asked for a name, at once and in the order of asking.
/// Observers may come and go while it tells; one that fails does not keep the news from the others.
/// </summary>
sealed class EventBus<T>
{
    sealed class Observer(object key, Living? owner, Action<T> handler)
    {
        public readonly object Key = key;
        public readonly Living? Owner = owner;
        public readonly Action<T> Handler = handler;
        public bool HasLeft;
    }

    /// <summary>The arrays are replaced, never changed: a running post keeps its own.</summary>
    readonly Dictionary<string, Observer[]> observers = [];

    /// <param name="key">Takes the observer out again; the same key may stand there several times.</param>
    /// <param name="owner">Its end takes the observer out too.</param>
    public void Add(string name, object key, Living? owner, Action<T> handler)
    {
        if (string.IsNullOrEmpty(name))
        {
            if (Constants.SHOW_LOG) SimpleLog.Log("Null name specified for notification in AddObserver.");
            return;
        }
        var others = observers.GetValueOrDefault(name, []).Where(static other => other.Owner is not { IsGone: true }); // a rare event would keep them for long
        observers[name] = [.. others, new Observer(key, owner, handler)];
    }

    public bool Has(string name, object key) =>
        observers.TryGetValue(name, out var known) && Array.Exists(known, observer => observer.Key.Equals(key));

    /// <summary>Takes out the last observer with this key.</summary>
    public void Remove(string name, object key)
    {
        if (!observers.TryGetValue(name, out var known)) return;
        int last = Array.FindLastIndex(known, observer => observer.Key.Equals(key));
        if (last >= 0) Leave(name, known[last]);
    }

    public void Post(string name, T news)
    {
        if (Constants.SHOW_LOG) SimpleLog.Log(name);
        if (!observers.TryGetValue(name, out var known))
        {
            if (Constants.SHOW_LOG) SimpleLog.Log("No observers with name like this.");
            return;
        }
        foreach (var observer in known)
        {
            if (observer.Owner is { IsGone: true }) Leave(name, observer);
            if (observer.HasLeft) continue;
            try { observer.Handler(news); }
            catch (Exception error) { Log.Error($"An observer of {name} failed", error); }
        }
    }

    void Leave(string name, Observer observer)
    {
        if (observer.HasLeft) return;
        observer.HasLeft = true;
        Observer[] others = [.. observers.GetValueOrDefault(name, []).Where(other => other != observer)];
        if (others.Length > 0) observers[name] = others;
        else observers.Remove(name);
    }
}
