using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Something in the way that can be broken. Whoever puts it up says what is seen of that.</summary>
class ShootableObjectController : Component
{
    /// <param name="size">In world units; it stands on the place of its node.</param>
    public ShootableObjectController(Vector2 size) =>
        _ = new Node("shootable") { this, new BoxCollider(size.X, size.Y) { Layer = GameLayer.ShootableObject, Offset = new(0, size.Y / 2) } };

    public double m_HP { get; set; } = 300;
    public Action<double>? OnHitted { get; set; }
    public Action? OnBreak { get; set; }

    /// <summary>False when it was broken already.</summary>
    public virtual bool DoHitted(double dam)
    {
        if (m_HP <= 0) return false;
        m_HP -= dam;
        OnHitted?.Invoke(dam);
        if (m_HP <= 0) DoBreak();
        return true;
    }

    public virtual void DoBreak() => OnBreak?.Invoke();
}
