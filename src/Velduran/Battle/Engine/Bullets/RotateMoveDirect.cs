using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Turns its node to where it has been moving.</summary>
/// <param name="m_DeltaTime">Seconds between two looks; 0 looks in every frame.</param>
sealed class RotateMoveDirect(float m_DeltaTime = 0) : Component
{
    Vector2 m_OldPos;
    float currentTime;

    protected override void Enabled() => (m_OldPos, currentTime) = (Node.Position, 0);

    protected override void EveryFrame()
    {
        currentTime += Clock.Delta;
        if (currentTime < m_DeltaTime || Node.Position == m_OldPos) return;
        Node.Rotation = (Node.Position - m_OldPos).ToDegrees();
        (m_OldPos, currentTime) = (Node.Position, 0);
    }
}
