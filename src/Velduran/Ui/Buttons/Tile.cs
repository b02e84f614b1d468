using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A way into a feature: its icon and its name. A gold one leads to an offer.</summary>
sealed class Tile : Pressable
{
    readonly Image icon, padlock;
    readonly Label label;

    public Tile(string name, string icon, string text, bool isGold = false) : base(name)
    {
        (Size, CostsNothing) = (isGold ? new(162, 150) : new(127, 158), true);
        this.icon = new(icon) { Size = new(86), Anchor = At.Top, Position = new(0, isGold ? 10 : 12) };
        padlock = new("ui/lock") { Size = new(44, 52), Anchor = At.Top, Position = new(0, 30), Active = false };
        label = new(text, Theme.Body.Sized(17)) { Stretch = Stretch.Width, Height = 46, Lines = 2, Anchor = At.Bottom, Align = At.Middle, Margin = new(7, 0, 7, isGold ? 10 : 13) };
        Look = new(isGold ? "ui/panel_row_gold" : "ui/panel_row") { Stretch = Stretch.Both, Blocks = false };
        if (isGold) Look.Add(new Cutout("ui/light_rays") { Stretch = Stretch.Both, Margin = new(6, 6, 6, 12), Radius = 14, PictureSize = 260, PictureMiddle = new(0.5f, 0.36f), Alpha = 0.7f });
        foreach (UiNode part in (UiNode[])[this.icon, padlock, label]) Look.Add(part);
        Compose(Look);
    }

    protected override Panel Look { get; }

    public string Icon { set => icon.Show(value); }

    public string Text { set => label.Text = value; }

    public bool IsLocked
    {
        set
        {
            padlock.Active = value;
            icon.Color = value ? Theme.Locked : Color.White;
        }
    }

    /// <summary>Low, and as wide as its row lets it be, with the name beside the icon.</summary>
    /// <param name="air">Around the icon; the less, the longer a word fits beside it.</param>
    public void LieFlat(float air)
    {
        (Height, Stretch) = (84, Stretch.Width);
        (icon.Size, icon.Anchor, icon.Position) = (new(56), At.Left, new(air, -3));
        (label.Style, label.Anchor, label.Align, label.Margin) = (Theme.Body.Sized(21), At.Middle, At.Left, new(56 + 1.6f * air, 0, 0.7f * air, 6));
    }
}
