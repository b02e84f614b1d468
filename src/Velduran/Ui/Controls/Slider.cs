/*
 * Turns the finger's place into a value from 0 to 1 and shows it by bar and knob. Press and drag
 * both go through Follow, which sets Value and then calls OnChange.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A value from 0 to 1 under the finger. Setting it does not call <see cref="OnChange"/>.</summary>
sealed class Slider : TouchArea
{
    readonly FillBar bar = new(Style.Blue) { Stretch = Stretch.Width, Anchor = At.Left };
    readonly Image knob = new("ui/slider_knob");
    float value;

    public Slider(string name = "") : base(name)
    {
        (Width, Height) = (260, 50);
        Compose(bar, knob);
    }

    public Action<float>? OnChange { get; set; }

    public float Value
    {
        get => value;
        set
        {
            this.value = bar.Part = Math.Clamp(value, 0, 1);
            knob.Position = new((Size.X - knob.Size.X) * this.value, 0);
        }
    }

    protected override void Arrange()
    {
        base.Arrange();
        // The knob's place depends on the width, so the same value is set again to move it.
        Value = value;
    }

    protected override void Pressed(Vector2 point) => Follow(point);

    /// <summary>
    /// Only a mostly sideways drag is taken.
    /// </summary>
    protected override bool TakesDrag(Vector2 way) => Math.Abs(way.X) > Math.Abs(way.Y);

    protected override void Dragged(Vector2 point, Vector2 way) => Follow(point);

    void Follow(Vector2 point)
    {
        // With a width of 260 and a knob 40 wide, a finger at 130 gives (130 - 20) / 220 = 0.5.
        // The setter clamps what lies beyond the ends.
        Value = (point.X - knob.Size.X / 2) / (Size.X - knob.Size.X);
        OnChange?.Invoke(value);
    }
}
