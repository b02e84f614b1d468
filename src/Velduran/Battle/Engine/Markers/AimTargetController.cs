/*
 * Keeps spinning crosshairs on a target node. SetTarget places them at once and AfterFrame moves
 * them along, while visibility lives in the node's Scale alone: a new target does not show them,
 * so Show must be called as well.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Crosshairs that lie on whatever is aimed at; they are seen from <see cref="Show"/> on.</summary>
sealed class AimTargetController : Node
{
    public AimTargetController() : base("aim")
    {
        Add(new Sprite("effects/crosshairs") { Layer = BattleLayer.Effects, Order = 2 });
        Add(new Spin(-60));
        Hide();
    }

    public Node? m_Target { get; private set; }

    /// <summary>None hides them.</summary>
    public void SetTarget(Node? target)
    {
        m_Target = target;
        if (target == null) Hide();
        else Follow(target);
    }

    public void Show() => Scale = Vector2.One;

    public void Hide() => Scale = Vector2.Zero;

    /// <summary>
    /// A target that has ceased to exist goes through SetTarget(null), which also hides the
    /// crosshairs.
    /// </summary>
    protected override void AfterFrame()
    {
        if (m_Target.Exists()) Follow(m_Target);
        else if (m_Target != null) SetTarget(null);
    }

    void Follow(Node target) => ScenePosition = target.DrawnPlace.Apply(Vector2.Zero);
}
