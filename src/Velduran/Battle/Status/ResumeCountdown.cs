/*
 * Follows the game's resume timer and, at each change, writes the number and lets it shrink from
 * double size, in real time because the battle is paused.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Three, two, one: the seconds until a paused battle goes on.</summary>
sealed class ResumeCountdown : UiNode
{
    readonly InGameManager game = InGameManager.getInstance();
    readonly Label m_LbTimerResume = new("", Theme.Title.Sized(96).In(Theme.Gold)) { Size = new(200, 130), Align = At.Middle, Active = false };
    float shown;

    public ResumeCountdown()
    {
        (Anchor, Position) = (At.Top, new(0, 330));
        Compose(m_LbTimerResume);
    }

    protected override void EveryFrame()
    {
        // Both start at 0 with the label hidden, so nothing appears until a countdown is set.
        if (shown == game.m_TimerResume) return;
        shown = game.m_TimerResume;
        m_LbTimerResume.Active = shown > 0;
        m_LbTimerResume.Write($"{(int)shown}");
        m_LbTimerResume.Scale = new(2);
        m_LbTimerResume.ScaleTo(1, 0.2f).InRealTime();
    }
}
