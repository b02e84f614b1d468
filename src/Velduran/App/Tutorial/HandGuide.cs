using Velduran.Engine;

namespace Velduran;

/// <summary>Lies over a screen and points something out on it, until the next touch anywhere. It makes way for a tutorial.</summary>
sealed class HandGuide : UiNode
{
    readonly HandTutorial hand = new();

    public HandGuide()
    {
        (Stretch, IsTouchable) = (Stretch.Both, false);
        Compose(hand);
    }

    public bool IsShown => hand.Active;

    /// <param name="target">None takes the hand away.</param>
    public void ShowHand(UiNode? target) => hand.ShowHand(target, "top");

    protected override void Enabled() => Stage.Interface.Finger.Pressed += Hide;

    protected override void Disabled()
    {
        Stage.Interface.Finger.Pressed -= Hide;
        Hide();
    }

    protected override void EveryFrame()
    {
        if (IsShown && PopupTutorialMask.m_IsShowing) Hide();
    }

    void Hide() => ShowHand(null);
}
