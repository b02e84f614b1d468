using Velduran.Engine;

namespace Velduran;

/// <summary>Lets something come out of nothing and fade again without end. Once it was switched off it stays in full.</summary>
sealed class TwinklingEffect : Component
{
    const float Seconds = 1;

    Motion twinklingTween;

    /// <summary>What its own node shows if not told.</summary>
    public ITinted? m_CanvasGroup { get; set; }

    protected override void FirstFrame()
    {
        if ((m_CanvasGroup ??= Get<ITinted>()) is not { } look)
        {
            if (Constants.SHOW_LOG) Log.Error("Canvas group is null");
            return;
        }
        look.Alpha = 0;
        twinklingTween = this.Begin().Count(0, 1, Seconds, alpha => look.Alpha = alpha, Ease.Linear).InRealTime().Repeat(swings: true);
    }

    protected override void Disabled()
    {
        if (twinklingTween.IsRunning) m_CanvasGroup!.Alpha = 1;
        twinklingTween.Stop();
    }
}
