using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>An area around its node that hurts what touches it. Whoever owns it hangs that node where the blow is struck.</summary>
abstract class DamBox : Component, IContactListener
{
    protected readonly InGameManager game = InGameManager.getInstance();

    /// <param name="size">In world units.</param>
    protected DamBox(Vector2 size, ContactLayers meets)
    {
        m_Collider = new BoxCollider(size.X, size.Y) { Layer = GameLayer.Reach, Meets = meets };
        _ = new Node("damage box") { this, m_Collider };
    }

    public BoxCollider m_Collider { get; }

    public abstract void Entered(Collider mine, Collider other);

    public virtual void Stayed(Collider mine, Collider other) { }

    /// <summary>Of length 1.</summary>
    protected Vector2 WayTo(Collider other) => (other.Node.ScenePosition - Node.ScenePosition).ToUnit();
}
