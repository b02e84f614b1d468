using Velduran.Engine;

namespace Velduran;

/// <summary>The line that runs down along the steps of a track, gold as far as the player has come.</summary>
sealed class TrackLine : Area
{
    const float GrowSeconds = 0.5f;

    readonly Area gold = new(MyUtils.ParseColor("ffcf4a")) { Width = 14, Anchor = At.Top };
    readonly float step;

    /// <param name="step">The height of a row.</param>
    public TrackLine(float step) : base(Theme.Plum)
    {
        (this.step, Width, Stretch, Margin) = (step, 22, Stretch.Height, new(0, 0, 0, step / 2));
        Compose(new Area(MyUtils.ParseColor("3b2957")) { Stretch = Stretch.Both, Margin = new(4, 0) }, gold);
    }

    /// <summary>So that the row before it is still seen.</summary>
    public void ScrollTo(Scroll scroll, int row)
    {
        float end = scroll.Longest > 0 ? scroll.Longest : float.MaxValue; // not known before the first layout, which cuts it short
        scroll.Offset = Math.Clamp((row - 1.2f) * step, 0, end);
    }

    public void Show(int reached, bool atOnce)
    {
        float length = Math.Max(0, reached - 0.5f) * step;
        gold.StopMotions();
        if (atOnce) gold.Height = length;
        else gold.Begin().Count(gold.Height, length, GrowSeconds, now => gold.Height = now).InRealTime();
    }
}
