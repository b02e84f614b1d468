using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Lets its node circle another clockwise in the world, as far away as it began, wherever that one goes.</summary>
sealed class RotateAroundPointEffect(Node pivotPoint) : Component
{
    Vector2 arm;
    float turns;

    /// <summary>Game seconds of one turn.</summary>
    public float duration { get; init; } = 2;

    protected override void FirstFrame() => arm = Node.ScenePosition - pivotPoint.ScenePosition;

    protected override void AfterFrame()
    {
        turns = (turns + Clock.Delta / duration) % 1;
        Node.ScenePosition = pivotPoint.DrawnPlace.Apply(Vector2.Zero) + Vector2.Rotate(arm, -MathF.Tau * turns);
    }
}
