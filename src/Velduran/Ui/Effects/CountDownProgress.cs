using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Counts game time until something can be used again, and lets a bar fill or run empty meanwhile.</summary>
sealed class CountDownProgress : Component
{
    /// <summary>Without one it only counts.</summary>
    public FillBar? m_ProgressBar { get; set; }

    /// <summary>The bar fills; otherwise it runs empty.</summary>
    public bool INCREASE { get; init; } = true;

    /// <summary>The colours of the empty and of the full bar; none leaves it as it is.</summary>
    public (Color colorStart, Color colorEnd)? TINT_COLOR { get; init; }

    public float m_TimeCount { get; private set; } = 2;

    public float currentTimeCount { get; private set; }

    public bool COUNTING { get; private set; }

    public bool CAN_USE { get; private set; } = true;

    /// <summary>Every frame, with the seconds that are left.</summary>
    public Action<float>? OnCounting { get; set; }

    public Action? OnCountDownFinish { get; set; }

    /// <summary>Nothing happens while it counts already.</summary>
    /// <param name="percentStart">The part of the time that is left, for a bar that runs empty.</param>
    public void StartCountDown(float totalTime, float percentStart = 1)
    {
        if (COUNTING) return;
        (m_TimeCount, currentTimeCount, COUNTING) = (totalTime, INCREASE ? 0 : totalTime * percentStart, true);
        SetProgress(INCREASE ? 0 : percentStart);
    }

    public void SetProgress(float fraction)
    {
        CAN_USE = INCREASE ? fraction >= 1 : fraction <= 0;
        if (m_ProgressBar is not { } bar) return;
        bar.Part = fraction;
        if (TINT_COLOR is var (colorStart, colorEnd)) bar.setFillColor(Color.Lerp(colorStart, colorEnd, bar.Part));
    }

    protected override void Created()
    {
        if (!COUNTING) SetProgress(Ready);
    }

    protected override void EveryFrame()
    {
        if (!COUNTING) return;
        currentTimeCount = Math.Clamp(currentTimeCount + (INCREASE ? Clock.Delta : -Clock.Delta), 0, Math.Max(0, m_TimeCount));
        UpdateProgress();
    }

    float Ready => INCREASE ? 1 : 0;

    void UpdateProgress()
    {
        float left = INCREASE ? m_TimeCount - currentTimeCount : currentTimeCount;
        COUNTING = left > 0;
        OnCounting?.Invoke(Math.Max(0, left));
        SetProgress(COUNTING ? currentTimeCount / m_TimeCount : Ready);
        if (!COUNTING) OnCountDownFinish?.Invoke();
    }
}
