using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Lets its node bob up from its place and down again, also in a pause.</summary>
sealed class FloatingEffect : Component
{
    Vector2 initialPosition;
    Motion floatSequence;

    /// <summary>How high: world units, or points on a canvas.</summary>
    public float amplitude { get; init; } = 0.5f;

    /// <summary>Seconds for up and down.</summary>
    public float period { get; init; } = 2;

    protected override void Created() => initialPosition = Node.Position;

    protected override void Enabled()
    {
        var up = new Vector2(0, Node is UiNode ? -amplitude : amplitude);
        floatSequence = Node.MoveTo(initialPosition + up, period / 2, Ease.InOutSine).InRealTime().Repeat(swings: true);
    }

    protected override void Disabled()
    {
        floatSequence.Stop();
        Node.Position = initialPosition;
    }
}
