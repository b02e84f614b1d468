using Velduran.Engine;

namespace Velduran;

/// <summary>The steps of a pass or a fund one below the other, along a line that is gold as far as the player has come.</summary>
sealed class Track<TRow, TStep> : Scroll where TRow : UiNode, new()
{
    const float LineWidth = 22, GrowSeconds = 0.5f, LocksApart = 0.05f;

    readonly Column rows = new() { Stretch = Stretch.Width };
    readonly Area gold = new(MyUtils.ParseColor("ffcf4a")) { Width = 14, Anchor = At.Top };
    readonly float step;

    /// <param name="step">The height of a row.</param>
    /// <param name="lineAt">From the left to the middle of the line; without it the line runs down the middle.</param>
    public Track(float step, float? lineAt = null)
    {
        (this.step, Stretch) = (step, Stretch.Both);
        var line = new Area(Theme.Plum)
        {
            Width = LineWidth, Stretch = Stretch.Height, Margin = new(0, 0, 0, step / 2),
            Anchor = lineAt == null ? At.Top : null, Position = new(lineAt - LineWidth / 2 ?? 0, 0),
            Content = [new Area(MyUtils.ParseColor("3b2957")) { Stretch = Stretch.Both, Margin = new(4, 0) }, gold],
        };
        Compose(new UiNode { Stretch = Stretch.Width, Content = [line, rows] });
    }

    /// <param name="reached">The number of steps that the player has come.</param>
    /// <param name="atOnce">Otherwise the line grows, and locks fall one after the other from the first row in sight.</param>
    /// <param name="show">Fills a row; it is given the seconds until its lock falls.</param>
    public void Show(IEnumerable<TStep> steps, int reached, bool atOnce, Action<TRow, TStep, float?> show)
    {
        int firstInSight = (int)(Offset / step);
        rows.Fill(steps.Index(), (TRow row, (int Index, TStep Item) each) =>
            show(row, each.Item, atOnce ? null : Math.Max(0, each.Index - firstInSight) * LocksApart));

        float length = Math.Max(0, reached - 0.5f) * step;
        gold.StopMotions();
        if (atOnce) gold.Height = length;
        else gold.Begin().Count(gold.Height, length, GrowSeconds, now => gold.Height = now).InRealTime();
    }

    /// <summary>So that the row before it is still seen.</summary>
    public void JumpTo(int row)
    {
        float end = Longest > 0 ? Longest : float.MaxValue; // not known before the first layout, which cuts it short
        Offset = Math.Clamp((row - 1.2f) * step, 0, end);
    }
}
