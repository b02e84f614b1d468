/*
 * Shows the newest log lines in a translucent strip at the bottom of the screen. While it is
 * enabled, a queue hangs on Log.Write, so a writing thread does no more than enqueue; EveryFrame
 * empties the queue and leaves the labels to Append. FollowFlags creates or destroys the one
 * instance by two flags, so it has to be called after either of them changes.
 */
using System.Collections.Concurrent;
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The last lines of the log, over everything. Touches go through it.</summary>
sealed class LogConsole : Canvas
{
    const int OnTopOfAll = 10_000, Lines = 14, LongestLine = 62;

    readonly Label[] rows = [.. Enumerable.Range(0, Lines).Select(static _ => new Label("", Theme.Amount.Sized(16).AsTyped()) { Stretch = Stretch.Width, Height = 22 })];

    /// <summary>Any thread may write.</summary>
    readonly ConcurrentQueue<string> heard = [];

    public LogConsole() : base(nameof(LogConsole), OnTopOfAll)
    {
        IsTouchable = false;
        Add(new Area(Theme.Night * 0.8f)
        {
            Stretch = Stretch.Width, Anchor = At.Bottom, Padding = new(10, 8),
            Content = [new Column { Stretch = Stretch.Width, Content = rows }],
        });
    }

    public static void FollowFlags()
    {
        if (Constants.TEST_MODE && Constants.SHOW_LOG) SingletonObject<LogConsole>.getInstance();
        else SingletonObject<LogConsole>.Existing?.Destroy();
    }

    protected override void Enabled()
    {
        base.Enabled();
        Log.Write += heard.Enqueue;
    }

    protected override void Disabled()
    {
        base.Disabled();
        // Delegates are equal by target and method, so this newly made one takes off the one that
        // Enabled added.
        Log.Write = (Log.Write - heard.Enqueue)!;
    }

    protected override void EveryFrame()
    {
        // Of a backlog only the newest 14 are drawn: with 20 waiting, the count after each of the
        // first six takes is 19 down to 14, and those six are dropped.
        while (heard.TryDequeue(out string? line))
            if (heard.Count < Lines) Append(line);
    }

    void Append(string line)
    {
        for (int i = 1; i < Lines; i++) (rows[i - 1].Text, rows[i - 1].Color) = (rows[i].Text, rows[i].Color);
        string first = line.Split('\n')[0];
        rows[^1].Text = first.Length > LongestLine ? first[..LongestLine] + "…" : first;
        rows[^1].Color = line.StartsWith("error:", StringComparison.Ordinal) ? Theme.Red : line.StartsWith("warning:", StringComparison.Ordinal) ? Theme.Gold : Color.White;
    }
}
