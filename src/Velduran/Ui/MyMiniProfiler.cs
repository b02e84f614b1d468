/*
 * Averages the real time of frames while collection is on and counts how many leave the averaged
 * rate at 30 or below, or at 40 or below. A Watcher on the profiler's own canvas feeds UpdateFPS
 * each frame, which updates both the counters and the panel's labels. StartCollectData opens a run
 * from zero, and EndCollectData stops it with the counts still readable.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>How smoothly the game runs, for testers: a small panel that stays over every scene.</summary>
sealed class MyMiniProfiler
{
    const int OnTopOfAll = 10_000;
    const float Smoothing = 0.1f, TargetFrames = 60;

    readonly Label frames = new("", Theme.Amount), low = new("", Theme.Amount), warning = new("", Theme.Amount);
    readonly Canvas canvas;
    float frameTime;

    public MyMiniProfiler()
    {
        canvas = new Canvas(nameof(MyMiniProfiler), OnTopOfAll)
        {
            new Watcher(this),
            new Panel("ui/panel_dark")
            {
                Position = new(8, 130), Padding = 12, Blocks = false, Alpha = 0.8f,
                Content = [new Column { Align = At.UpperLeft, Content = [frames, low, warning] }],
            },
        };
        canvas.Active = false;
        GameSession.Current.Stage.Root.Add(canvas);
    }

    public static MyMiniProfiler getInstance() => GameSession.Current.Get<MyMiniProfiler>();

    public bool COLLECTING { get; private set; }

    public int m_CountLowFPS { get; private set; }

    public int m_CountWarningFPS { get; private set; }

    /// <summary>
    /// Zeroing frameTime matters as much as zeroing the counts: it marks the average as empty, so
    /// the last run cannot colour this one.
    /// </summary>
    public void StartCollectData()
    {
        (COLLECTING, m_CountLowFPS, m_CountWarningFPS, frameTime) = (true, 0, 0, 0);
        Show();
    }

    public void EndCollectData() => COLLECTING = false;

    /// <summary>Only testers see it.</summary>
    public void Show() => canvas.Active = Constants.TEST_MODE;

    public void Hide() => canvas.Active = false;

    /// <summary>Counts one frame; a paused game tells nothing.</summary>
    internal void UpdateFPS(float seconds, bool isPaused)
    {
        if (!COLLECTING || isPaused || seconds <= 0) return;
        // The first frame seeds the average; each later one moves it a tenth of the way. After a
        // steady 0.02 s, one frame of 0.12 s gives 0.03 s, about 33 a second, so it counts as a
        // warning and not as low.
        frameTime = frameTime == 0 ? seconds : MathHelper.Lerp(frameTime, seconds, Smoothing);
        float now = 1 / frameTime;
        // A frame lands in one counter at most, so the warnings do not include the low ones.
        if (now <= 30) m_CountLowFPS++;
        else if (now <= 40) m_CountWarningFPS++;

        frames.Color = now <= 30 ? Color.Red : now <= 40 ? new Color(255, 235, 4) : now <= 50 ? Color.White : Color.Lime;
        frames.Write($"{(int)now}/{TargetFrames:0}");
        low.Write($"Low: {m_CountLowFPS}");
        warning.Write($"Warning: {m_CountWarningFPS}");
    }

    sealed class Watcher(MyMiniProfiler profiler) : Component
    {
        protected override void EveryFrame() => profiler.UpdateFPS(Clock.RealDelta, Clock.IsPaused);
    }
}
