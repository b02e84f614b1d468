/*
 * Reuses one label in a plain frame for whatever text Show is given.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>One line to read; it stays until the player closes it.</summary>
sealed class PopupSmallInfo() : SingletonPopup<PopupSmallInfo>(PopupOrder.TransparentInfo1)
{
    readonly Label txtDesc = new("", Theme.RowTitle) { Lines = 3, Align = At.Middle, Margin = new(10, 0, 10, 6) };

    protected internal override bool isPopupCount => false;

    public void Show(string text)
    {
        // Set before the popup opens, so that the previous text does not appear first.
        txtDesc.Text = text;
        Show();
    }

    protected override UiNode Build() => new PopupFrame(width: 540) { txtDesc };

    protected override void PlayPopupSound() { }
}
