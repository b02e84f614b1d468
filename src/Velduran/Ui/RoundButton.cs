/*
 * A touch area in two layers: the plate and icon sit together in one node, which gives way on a
 * press and springs back on release, while the label lies outside it and keeps still.
 */
using System.Runtime.CompilerServices;
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A blue round button with an icon, and its name over the lower edge.</summary>
sealed class RoundButton : TouchArea
{
    readonly UiNode look;
    readonly Image icon;
    readonly Label label;

    /// <summary>
    /// All but the label scales with the size: 72 gives a height of 75.6 and an icon about 53 wide.
    /// </summary>
    public RoundButton(string name, string icon, string text = "", float size = 72) : base(name)
    {
        (Width, Height) = (size, size * 84 / 80);
        this.icon = new(icon) { Size = new(size * 0.74f, size * 0.64f), Anchor = At.Middle, Position = new(0, size * -0.03f) };
        look = new() { Stretch = Stretch.Both, Content = [new Image("ui/btn_round") { Stretch = Stretch.Both }, this.icon] };
        label = new(text, Theme.Amount.Sized(15)) { Anchor = At.Bottom, Position = new(0, 5), Align = At.Middle };
        Compose(look, label);
    }

    /// <summary>
    /// Swaps the picture only; the size and place from the constructor stay.
    /// </summary>
    public string Icon { set => icon.Show(value); }

    /// <summary>Something that changes in place of its name.</summary>
    public void Write(ref DefaultInterpolatedStringHandler text) => label.Write(ref text);

    protected override void Pressed(Vector2 point) => look.GiveWay();

    protected override void Released() => look.SpringBack();
}
