/*
 * Shows the tapping hand above the home scene without taking any touch from it. The static Show
 * opens the popup if needed and then aims the hand, so a second call just moves it to the new
 * target. While enabled it listens for a press and for other popups opening, and hides on either.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A hand that points something out while the player only watches the battle. Any touch sends it away.</summary>
sealed class PopupHandTutorial() : SingletonPopup<PopupHandTutorial>(PopupOrder.Tutorial)
{
    readonly HandTutorial handTutorial = new();

    protected internal override bool isPopupCount => false;

    public static bool CanShow() => SceneHome.instance is { m_CurHomeSubScreen: HomeSubScreen.None } home && home.CanShowTut();

    /// <param name="pos">Where the hand comes from, see <see cref="HandTutorial.ShowHand"/>.</param>
    public static void Show(UiNode target, string pos)
    {
        // Outside the plain home screen the request is dropped, not kept for later.
        if (!CanShow()) return;
        PopupHandTutorial popup = getInstance();
        if (!popup.IsShown) popup.Show();
        popup.handTutorial.ShowHand(target, pos);
    }

    protected override UiNode Build() => new() { Stretch = Stretch.Both, IsTouchable = false, Content = [handTutorial] };

    protected override void PlayPopupSound() { }

    protected override bool BackPressed() => false;

    protected override void Enabled()
    {
        base.Enabled();
        Stage.Interface.Finger.Pressed += Hide;
        PopupManager.getInstance().Opening += MakeRoom;
    }

    /// <summary>
    /// Takes back exactly what Enabled has added; otherwise each further showing would add another
    /// pair of handlers.
    /// </summary>
    protected override void Disabled()
    {
        Stage.Interface.Finger.Pressed -= Hide;
        PopupManager.getInstance().Opening -= MakeRoom;
        base.Disabled();
    }

    void MakeRoom(Popup opening)
    {
        // The popup's own opening must not close it.
        if (opening != this) Hide();
    }
}
