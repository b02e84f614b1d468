/*
 * Centres a level, worded by LanguageUtils.WriteLevel, on a panel that doesn't block and has no
 * text until Show is called.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A level on a small dark plate.</summary>
sealed class LevelPlate : Panel
{
    readonly Label label;

    public LevelPlate(float width = 68, float height = 28, float letters = 16) : base("ui/panel_tooltip")
    {
        label = new("", Theme.Amount.Sized(letters)) { Stretch = Stretch.Both, Align = At.Middle, Margin = new(8, 0, 8, 2) };
        (Width, Height, Blocks) = (width, height, false);
        Compose(label);
    }

    public void Show(int level) => label.Text = LanguageUtils.WriteLevel(level);
}
