using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>Objects that are used again and again instead of being made and destroyed.</summary>
public sealed class Pool(Node home, Func<Node> make)
{
    readonly Stack<Node> waiting = new();
    readonly HashSet<Node> inUse = [];

    public IReadOnlyCollection<Node> InUse => inUse;

    /// <summary>So many may be in use before <see cref="TryTake"/> refuses.</summary>
    public int Limit { get; init; } = int.MaxValue;

    /// <summary>Makes some in advance, so that the first fight does not stutter.</summary>
    public void Prepare(int count)
    {
        while (waiting.Count < count) waiting.Push(Make());
    }

    /// <summary>Switched on, at this place in the space of the pool's home.</summary>
    public Node Take(Vector2 position, float rotation = 0)
    {
        Node? node;
        do if (!waiting.TryPop(out node)) node = Make();
        while (node.IsGone);

        inUse.Add(node);
        node.Rotation = rotation;
        node.Jump(position);
        node.Active = true;
        return node;
    }

    /// <summary>For what can be done without: nothing while the limit is reached.</summary>
    public Node? TryTake(Vector2 position, float rotation = 0) => inUse.Count < Limit ? Take(position, rotation) : null;

    /// <summary>Does nothing for a node that is back already, so late callers do no harm.</summary>
    public void Return(Node node)
    {
        if (!inUse.Remove(node) || node.IsGone) return;
        node.Active = false;
        if (node.Parent != home) home.Add(node);
        waiting.Push(node);
    }

    /// <summary>Returns it after so many game seconds, unless it was returned and taken again meanwhile.</summary>
    public void ReturnAfter(Node node, float seconds)
    {
        int use = node.Uses;
        home.Stage.Timers.After(seconds, () => { if (node.Uses == use) Return(node); });
    }

    Node Make()
    {
        Node node = make();
        node.Pool = this;
        node.Active = false;
        home.Add(node);
        return node;
    }
}
