using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Bursts of one kind: <c>blood.Play(wound)</c>.</summary>
sealed class BurstPool
{
    readonly Pool pool;

    public BurstPool(Node home, int amount, params Spray[] sprays)
    {
        pool = new(home, () => new Node("burst") { new Burst(sprays) });
        pool.Prepare(amount);
    }

    /// <param name="direction">Degrees; the whole burst is turned there.</param>
    public void Play(Vector2 position, float direction = 0, float size = 1)
    {
        Node node = pool.Take(position);
        node.Scale = new(size);
        node.Get<Burst>()!.Play(direction);
    }
}
