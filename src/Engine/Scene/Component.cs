namespace Velduran.Engine;

/// <summary>An ability of a <see cref="Node"/>.</summary>
public abstract class Component : Living
{
    public Node Node { get; internal set; } = null!;

    /// <summary>The first <typeparamref name="T"/> on the same node.</summary>
    public T? Get<T>() where T : class => Node.Get<T>();

    public override string ToString() => $"{GetType().Name} of {Node}";
}
