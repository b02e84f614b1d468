/*
 * Leads the player to one named node by darkening the rest and laying a hand on it. PointAt gives
 * the found node to the spotlight, the hand and btnMask together. btnMask follows it each frame,
 * passes a tap on to it and then calls Next, while a tap beside it only brings a message. A name
 * that finds nothing hides the mask and is reported to TutorialMgr.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Lights one button and lets nothing else be touched.</summary>
sealed class PopupTutorialMask2 : InsistingTutorial<PopupTutorialMask2>
{
    const float DelaySeconds = 0.2f, DarknessBesideSkip = 0.6f;

    readonly Spotlight light = new();
    readonly UiNode background = new() { Stretch = Stretch.Both };
    readonly TouchArea btnMask = new("btnMask");
    readonly HandTutorial hand = new();
    UiNode? target;
    string m_ClickOutSideMsg = "";

    /// <summary>For a target that is only just coming into sight.</summary>
    public void ShowDelay(string targetname, bool canSkip, string msg = "")
    {
        Begin(canSkip);
        // This turns btnMask off too, so a tap during the 0.2 seconds cannot click the previous
        // target.
        PointAt(null);
        After(DelaySeconds, () => Show(targetname, canSkip, msg));
    }

    /// <param name="msg">For whoever taps elsewhere.</param>
    public void Show(string targetname, bool canSkip, string msg = "")
    {
        // ShowSkipButton leaves the background at 0.6, so an earlier step may have lightened it.
        background.Alpha = 1;
        Begin(canSkip);
        m_ClickOutSideMsg = msg;
        PointAt(TutorialTarget.Find(targetname));
        if (target != null) return;
        Hide();
        TutorialMgr.TargetNull();
    }

    protected override UiNode Build()
    {
        background.Add(light);
        btnMask.OnClick = OnButtonMaskClick;
        var outside = new TouchArea("outside") { Stretch = Stretch.Both, OnClick = OnClickOutSide };
        return new UiNode { Stretch = Stretch.Both, Content = [background, outside, btnMask, hand, btnSkip] };
    }

    protected override void AfterFrame()
    {
        if (target is { IsAwake: true }) MyUtils.FitTo(btnMask, target);
    }

    protected override void ShowSkipButton()
    {
        base.ShowSkipButton();
        background.Alpha = DarknessBesideSkip;
    }

    void PointAt(UiNode? found)
    {
        (target, light.Target, btnMask.Active) = (found, found, found != null);
        hand.ShowHand(found, "top");
    }

    void OnClickOutSide() => Toast.showToast(m_ClickOutSideMsg == "" ? "Default/follow_tut" : m_ClickOutSideMsg, 1);

    void OnButtonMaskClick()
    {
        // A target that has gone gets no click, yet the tutorial moves on.
        if (target.Exists()) (target as TouchArea ?? target.Below<TouchArea>())?.Click();
        Next();
    }
}
