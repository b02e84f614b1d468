using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A whole number that counts up or down to its new value, beating as it goes.</summary>
sealed class CountingLabel(TextStyle style) : Label("0", style)
{
    const float Step = 0.1f, Beat = 1.1f, ShortestCount = 0.1f;

    double shown;
    int goal;

    public void SetValue(int value)
    {
        StopRoutines();
        goal = value;
        Show(value);
        Scale = Vector2.One;
    }

    /// <summary>Out of sight it changes at once, and nobody is told.</summary>
    public void CountTo(int target, float seconds, Action? onCountFinish = null)
    {
        if (!IsAwake)
        {
            SetValue(target);
            return;
        }
        StopRoutines();
        goal = target;
        Start(Count(Math.Max(seconds, ShortestCount), onCountFinish));
    }

    IEnumerator<Wait> Count(float seconds, Action? onCountFinish)
    {
        double from = shown, start = Clock.Now, part = 0;
        while (part < 1)
        {
            yield return Wait.Seconds(Step / 2);
            if (from != goal) Scale = new(Beat);
            part = Math.Min(1, (Clock.Now - start + Step / 2) / seconds);
            Show(from + (goal - from) * part);
            yield return Wait.Seconds(Step / 2);
            Scale = Vector2.One;
        }
        onCountFinish?.Invoke();
    }

    void Show(double value)
    {
        shown = value;
        Write($"{(long)value:N0}");
    }
}
