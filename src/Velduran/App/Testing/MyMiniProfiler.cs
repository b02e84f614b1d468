/*
 * Measures a smoothed frame rate and shows it beside counts of slow frames. A Watcher inside the
 * panel's own canvas hands each frame's real duration to UpdateFPS, which smooths it, picks a
 * status, raises the counters and rewrites the labels. Nothing is counted before StartCollectData.
 * EndCollectData stops the counting but leaves the panel in view, while Hide only switches the
 * canvas off and leaves COLLECTING as it was.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

enum FPSStatus { Good, Medium, Warning, Bad }

/// <summary>How smoothly the game runs, for testers: a small panel that stays over every scene.</summary>
sealed class MyMiniProfiler
{
    const int OnTopOfAll = 10_000;
    const float Smoothing = 0.1f;

    static readonly Color colorGood = Color.Lime, colorMedium = Color.White, colorWarning = new(255, 235, 4), colorBad = Color.Red;

    readonly Label frames = new("", Theme.Amount), low = new("", Theme.Amount), warning = new("", Theme.Amount);
    readonly Canvas canvas;
    float frameTime;
    int targetFrames;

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

    public FPSStatus m_Status { get; private set; }

    public int m_CountLowFPS { get; private set; }

    public int m_CountWarningFPS { get; private set; }

    /// <summary>
    /// A frameTime of zero means that no frame has been seen, so the next one starts the average
    /// afresh. The target is read only here: a changed setting shows after the next start.
    /// </summary>
    public void StartCollectData()
    {
        (COLLECTING, m_CountLowFPS, m_CountWarningFPS, frameTime) = (true, 0, 0, 0);
        targetFrames = GamePlayerPrefs.GetConfigFPS();
        Show();
    }

    public void EndCollectData() => COLLECTING = false;

    /// <summary>Only testers see it.</summary>
    public void Show() => canvas.Active = GameUtils.IsTester();

    public void Hide() => canvas.Active = false;

    /// <summary>Counts one frame; a paused game tells nothing.</summary>
    internal void UpdateFPS(float seconds, bool isPaused)
    {
        if (!COLLECTING || isPaused || seconds <= 0) return;
        // A new frame weighs a tenth, so one hitch fades over several frames. From an average of
        // 0.016 s, a frame of 0.116 s gives 0.026 s, about 38 frames a second, which is Warning.
        frameTime = frameTime == 0 ? seconds : MathHelper.Lerp(frameTime, seconds, Smoothing);
        m_Status = (1 / frameTime) switch { <= 30 => FPSStatus.Bad, <= 40 => FPSStatus.Warning, <= 50 => FPSStatus.Medium, _ => FPSStatus.Good };
        // These count frames, not drops: a slow spell of 20 frames adds 20.
        if (m_Status == FPSStatus.Bad) m_CountLowFPS++;
        if (m_Status == FPSStatus.Warning) m_CountWarningFPS++;
        UpdateUI();
    }

    void UpdateUI()
    {
        frames.Color = m_Status switch { FPSStatus.Bad => colorBad, FPSStatus.Warning => colorWarning, FPSStatus.Medium => colorMedium, _ => colorGood };
        frames.Write($"{(int)(1 / frameTime)}/{targetFrames}");
        low.Write($"Low: {m_CountLowFPS}");
        warning.Write($"Warning: {m_CountWarningFPS}");
    }

    sealed class Watcher(MyMiniProfiler profiler) : Component
    {
        protected override void EveryFrame() => profiler.UpdateFPS(Clock.RealDelta, Clock.IsPaused);
    }
}
