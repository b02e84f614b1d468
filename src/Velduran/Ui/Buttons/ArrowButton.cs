using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A bare arrow to the page before or after this one.</summary>
sealed class ArrowButton : Pressable
{
    /// <param name="step">Below 0 it points to the left.</param>
    public ArrowButton(string name, int step, float size = 60) : base(name)
    {
        Size = new(size + 16);
        Compose(Look = new(step < 0 ? "ui/arrow_left" : "ui/arrow_right") { Size = new(size), Anchor = At.Middle });
    }

    protected override Image Look { get; }

    /// <summary>Dark; a tap only shakes it.</summary>
    public bool IsOff
    {
        get;
        set => (field, Color) = (value, value ? Theme.Locked * 0.7f : Color.White);
    }

    public override void Click()
    {
        if (IsOff) Look.Shake();
        else base.Click();
    }

    protected override bool LightsUp => !IsOff;
}
