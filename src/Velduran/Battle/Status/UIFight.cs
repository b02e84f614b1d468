/*
 * Plays one word in three steps: it shrinks from triple size while fading in, stays, then fades
 * out. Show starts this and keeps the callback, OnFinish begins the fade, and Leave hides the
 * canvas before it invokes the callback. Uncut, that takes 0.25 + 0.7 + 0.25 = 1.2 seconds.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The call to arms that slams onto the land before a fight; it plays in real time.</summary>
sealed class UIFight : Canvas
{
    const float SlamSeconds = 0.25f, StaySeconds = 0.7f, LeaveSeconds = 0.25f;

    readonly Label word = new("Ingame/fight", Theme.Title.Sized(84).In(Theme.Gold)) { Anchor = At.Top, Position = new(0, 340) };
    Action? m_OnFinish;

    public UIFight() : base(nameof(UIFight), (int)PopupOrder.FullScreen - 1)
    {
        (IsTouchable, Active) = (false, false);
        Add(word);
    }

    public static UIFight getInstance() => SingletonObject<UIFight>.getInstance();

    public void Show(Action? onFinish)
    {
        word.StopMotions();
        (m_OnFinish, Active, word.Scale, word.Alpha) = (onFinish, true, new(3), 0);
        word.ScaleTo(1, SlamSeconds, Ease.OutBack).FadeTo(1, SlamSeconds / 2).Then.Wait(StaySeconds).Then.Call(OnFinish).InRealTime();
    }

    /// <summary>Also cuts it short.</summary>
    public void OnFinish()
    {
        // Drops what is left of Show's chain, whose own call would otherwise start the fade again
        // after an early end.
        word.StopMotions();
        word.FadeTo(0, LeaveSeconds).Then.Call(Leave).InRealTime();
    }

    void Leave()
    {
        Active = false;
        m_OnFinish?.Invoke();
    }
}
