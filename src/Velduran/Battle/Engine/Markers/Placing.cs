using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Puts its node onto the ground below it.</summary>
sealed class CastPosToGround : Component
{
    const float From = 2, Reach = 30;

    /// <summary>World units over the ground.</summary>
    public float m_Height { get; init; }

    /// <summary>Nothing moves where no ground is near.</summary>
    public void SetPosToGround()
    {
        (Collider? ground, Vector2 met) = Stage.Physics.Cast(Node.ScenePosition + new Vector2(0, From), -Vector2.UnitY, Reach, GameLayer.Ground);
        if (ground != null) Node.ScenePosition = met + new Vector2(0, m_Height);
    }
}

/// <summary>Its node stays upright, however what carries it turns.</summary>
sealed class KeepRotation : Component
{
    protected override void AfterFrame() => Node.Rotation -= (Node.Place.Apply(Vector2.UnitX) - Node.ScenePosition).ToDegrees();
}

/// <summary>A wall that throws back what meets it; it faces upwards until its node is turned.</summary>
sealed class ReflexPlane : Component
{
    public Vector2 m_Normal => MyUtils.RotateVector2(Vector2.UnitY, Node.Rotation);
}
