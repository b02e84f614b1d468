using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Turns and stretches a picture whose origin is its left edge, so that it reaches from its place to a target.</summary>
sealed class RotateToTarget(Sprite m_SpriteRender, Node m_Target) : Component
{
    protected override void PhysicsStep()
    {
        Vector2 way = m_Target.ScenePosition - Node.ScenePosition;
        Picture picture = m_SpriteRender.Picture;
        Node.Rotation = way.ToDegrees();
        Node.Scale = new(way.Length() * picture.PointsPerUnit / picture.Size.X, 1);
    }
}
