using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>Objects that are used again and again instead of being made and destroyed.</summary>
public sealed class Pool(Node home, Func<Node> make)
{
    readonly Stack<Node> waiting = new();

    /// <summary>Each with the number of its taking.</summary>
    readonly Dictionary<Node, int> inUse = [];
    int takings;

    public IReadOnlyCollection<Node> InUse => inUse.Keys;

    /// <summary>So many may be in use before <see cref="TryTake"/> refuses.</summary>
    public int Limit { get; init; } = int.MaxValue;

    /// <summary>Makes some in advance, so that the first fight does not stutter.</summary>
    public void Prepare(int count)
    {
        while (waiting.Count < count) waiting.Push(Make());
    }

    /// <summary>At this place in the space of the pool's home.</summary>
    public Node Take(Vector2 position, float rotation = 0, bool isOn = true)
    {
        Node? node;
        do if (!waiting.TryPop(out node)) node = Make();
        while (node.IsGone);

        inUse[node] = ++takings;
        node.Rotation = rotation;
        node.Jump(position);
        node.Active = isOn;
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

    /// <summary>Returns it after so many seconds, unless it was returned and taken again meanwhile.</summary>
    public void ReturnAfter(Node node, float seconds, bool inRealTime = false)
    {
        int taking = inUse.GetValueOrDefault(node);
        if (inRealTime) home.Stage.Timers.AfterReal(seconds, GiveBack);
        else home.Stage.Timers.After(seconds, GiveBack);

        void GiveBack()
        {
            if (inUse.GetValueOrDefault(node) == taking) Return(node);
        }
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
