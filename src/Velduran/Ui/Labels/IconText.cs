/*
 * Lines up a picture and a label in a row whose gap grows with the letters, and lets callers
 * change either later.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A small picture and what it counts: prices, rewards, times.</summary>
sealed class IconText : Row
{
    readonly Image icon;
    readonly Label label;

    public IconText(string icon, string text, TextStyle style, float iconSize = 0) : base(gap: style.Size * 0.35f)
    {
        // Without an iconSize the picture follows the letters: size 20 gives a side of 24.
        float side = iconSize > 0 ? iconSize : style.Size * 1.2f;
        this.icon = new(icon) { Size = new(side) };
        label = new(text, style);
        Compose(this.icon, label);
    }

    public Label Label => label;

    public string Text { set => label.Text = value; }

    public string Icon { set => icon.Show(value); }
}
