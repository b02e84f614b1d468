using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The one <typeparamref name="T"/> of the running game: made when first asked for, it stays when the scene changes. One
/// that was destroyed counts as absent, and the next who asks gets a new one.
/// </summary>
static class SingletonObject<T> where T : Node, new()
{
    /// <summary>Nothing is made for whoever only wants to hide what is there.</summary>
    public static T? Existing => Place.Instance.Exists() ? Place.Instance : null;

    static Keeper Place => GameSession.Current.Get<Keeper>();

    /// <param name="prepare">What a new one needs before it comes on stage.</param>
    public static T getInstance(Action<T>? prepare = null)
    {
        if (Existing is { } there) return there;
        var made = new T();
        prepare?.Invoke(made);
        GameSession.Current.Stage.Root.Add(made);
        return Place.Instance = made;
    }

    sealed class Keeper
    {
        public T? Instance;
    }
}
