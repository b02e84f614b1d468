using Velduran.Engine;

namespace Velduran;

/// <summary>A word or an amount on a small dark plate.</summary>
sealed class Plaque : Panel
{
    readonly Label label;

    public Plaque(string text = "") : base("ui/panel_tooltip")
    {
        (Height, Blocks) = (48, false);
        Compose(label = new(text, Theme.Button.Sized(23)) { Stretch = Stretch.Both, Align = At.Middle, Margin = new(12, 0, 12, 4) });
    }

    public string Text { set => label.Text = value; }
}
