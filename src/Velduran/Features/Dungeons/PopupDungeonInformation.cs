/*
 * Fills the one shared popup with the icon, title and description of the dungeon kind it is given;
 * each call opens the popup first and then overwrites what the last dungeon left in the same
 * nodes.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>What a dungeon is about.</summary>
sealed class PopupDungeonInformation() : SingletonPopup<PopupDungeonInformation>(PopupOrder.TransparentInfo1)
{
    readonly Image icon = new("icons/features/dungeon") { Size = new(130), Anchor = At.Middle };
    readonly Label description = new("", Theme.RowTitle) { Stretch = Stretch.Width, Lines = 5, Align = At.Middle, Margin = new(8, 8) };

    public void Show(DungeonKind kind)
    {
        Show();
        icon.Show(kind.Icon);
        Below<PopupFrame>()!.Title = kind.Title;
        description.Text = kind.About;
    }

    protected override UiNode Build() => new PopupFrame(width: 560) { new Showcase { Stretch = Stretch.Width, Height = 180, Content = [icon] }, description };
}
