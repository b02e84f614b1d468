using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Pools by name for what outlives a scene and goes on while the game is paused. What belongs to one battle has a
/// <see cref="Pool"/> there.
/// </summary>
sealed class Pooling : Node
{
    readonly Dictionary<string, Pool> pools = [];

    public static Pooling Instance => SingletonObject<Pooling>.getInstance();

    /// <summary>The first template of a name stays.</summary>
    public void Register(string name, Func<Node> template)
    {
        if (pools.ContainsKey(name)) return;
        var home = new Node(name);
        Add(home);
        pools[name] = new(home, template);
    }

    /// <summary>One that was used before, else a new one; none of a name that nobody has registered.</summary>
    public Node? SpawnObject(string name, bool isEnable = true, Vector2 position = default) =>
        pools.GetValueOrDefault(name)?.Take(position, isOn: isEnable);

    /// <param name="delayTime">Real seconds. If it was returned and taken again meanwhile, it stays.</param>
    public static void ReturnObject(Node obj, float delayTime = 0)
    {
        if (delayTime <= 0) obj.Recycle();
        else obj.Pool?.ReturnAfter(obj, delayTime, inRealTime: true);
    }
}
