using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Lets its node swell and shrink without end, so that it is noticed: <c>button.Add(new YoyoButton())</c>.</summary>
sealed class YoyoButton : Component
{
    Motion beat;

    public float duration { get; init; } = 0.4f;

    public float largerScale { get; init; } = 1.2f;

    protected override void Enabled() => beat = Node.ScaleTo(largerScale, duration, Ease.InOutSine).InRealTime().Repeat(swings: true);

    protected override void Disabled()
    {
        beat.Stop();
        Node.Scale = Vector2.One;
    }
}
