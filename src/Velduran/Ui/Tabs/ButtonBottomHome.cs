/*
 * Puts together one place of the bottom bar: a tile at the back, then an icon, a padlock and a
 * label. The constructor composes these parts once and ends by running both setters with false,
 * which completes their looks. After that the setters restyle the same parts, and neither writes a
 * property that the other one writes, so their order does not matter.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A place of the <see cref="TabBar"/>.</summary>
sealed class ButtonBottomHome : TouchArea
{
    /// <summary>
    /// The negative top margin lets the tile reach 10 above the button.
    /// </summary>
    readonly UiNode tile = new Panel("ui/tab_tile") { Stretch = Stretch.Both, Blocks = false, Margin = new(0, -10, 0, 0) };
    readonly Image icon, padlock;
    readonly Label label;

    public ButtonBottomHome(string name, string icon, string text) : base(name)
    {
        (Stretch, CostsNothing) = (Stretch.Both, true);
        // No position yet: the IsChosen setter below gives it.
        this.icon = new(icon) { Size = new(56), Anchor = At.Top };
        padlock = new("ui/lock") { Size = new(28, 33), Anchor = At.Top, Position = new(24, 44) };
        label = new(text, Theme.Amount.Sized(17)) { Anchor = At.Bottom, Position = new(0, -8) };
        Compose(tile, this.icon, padlock, label);
        (IsChosen, IsLocked) = (false, false);
    }

    /// <summary>Signs stand on its corner: that of the place itself may lie at the edge of the window.</summary>
    public UiNode Icon => icon;

    public bool IsChosen
    {
        set
        {
            tile.Active = value;
            // Hung from the top, the icon spans 18 to 74 while unchosen and 2 to 68 while chosen,
            // so it rises as it grows.
            icon.Size = new(value ? 66 : 56);
            icon.Position = new(0, value ? 2 : 18);
            label.Style = label.Style.In(value ? Color.White : Theme.TabText);
        }
    }

    public bool IsLocked
    {
        set
        {
            padlock.Active = value;
            icon.Color = value ? Theme.Locked : Color.White;
            label.Alpha = value ? 0.7f : 1;
        }
    }

    protected override bool LightsUp => true;
}
