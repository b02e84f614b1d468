/*
 * Builds a button of fixed size whose panel carries the icon, the padlock and the name, so that
 * the panel's motion on press and release takes them all along. Locking changes only the looks: a
 * tap is not held back here.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A square way into a feature: its icon and its name.</summary>
sealed class Tile : TouchArea
{
    readonly Panel look = new("ui/panel_row") { Stretch = Stretch.Both, Blocks = false };
    readonly Image icon, padlock;

    public Tile(string name, string icon, string text) : base(name)
    {
        Size = new(168, 166);
        this.icon = new(icon) { Size = new(92), Anchor = At.Top, Position = new(0, 20) };
        // Hidden from the start, since the constructor does not run the IsLocked setter. The icon
        // spans 20 to 112 and the padlock 40 to 92, so both have their middle at 66.
        padlock = new("ui/lock") { Size = new(44, 52), Anchor = At.Top, Position = new(0, 40), Active = false };
        look.Add(this.icon);
        look.Add(padlock);
        look.Add(new Label(text, Theme.Body.Sized(19)) { Anchor = At.Bottom, Position = new(0, -18), Align = At.Middle, Margin = new(10, 0) });
        Compose(look);
    }

    public bool IsLocked
    {
        set
        {
            padlock.Active = value;
            icon.Color = value ? Theme.Locked : Color.White;
        }
    }

    protected override void Pressed(Vector2 point) => look.GiveWay();

    protected override void Released() => look.SpringBack();
}
