using Velduran.Engine;

namespace Velduran;

enum RotateLoopType { Clockwise, AntiClockwise }

/// <summary>Turns its node for as long as that is seen.</summary>
sealed class RotateLoop : Component
{
    public RotateLoopType rotateType { get; init; } = RotateLoopType.AntiClockwise;

    /// <summary>Turns a second.</summary>
    public float rotate_speed { get; init; } = 0.2f;

    protected override void EveryFrame() =>
        Node.Rotation = (Node.Rotation + (rotateType == RotateLoopType.Clockwise ? -360 : 360) * rotate_speed * Clock.RealDelta) % 360;
}
