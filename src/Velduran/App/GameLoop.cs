using System.Diagnostics;
using Velduran.Engine;

namespace Velduran;

/// <summary>Plays a session: in a window, or without one as fast as the machine allows.</summary>
static class GameLoop
{
    const string FirstScreen = "splash";
    const float FrameWithoutWindow = Clock.StepLength;

    public static void Play(GameSession session, Options options, CancellationToken stop)
    {
        if (options.Headless) PlayUnseen(session, options, stop);
        else PlayInWindow(session, options, stop);
    }

    static void PlayUnseen(GameSession session, Options options, CancellationToken stop)
    {
        var time = Stopwatch.StartNew();
        Screens.Open(session.Stage, options.Open ?? FirstScreen);
        while (session.Stage.Clock.Now < options.Seconds && !stop.IsCancellationRequested)
        {
            session.Stage.Advance(FrameWithoutWindow * options.Speed);
            DBHelper.SaveWhatIsDue();
        }
        Log.Info($"Played {session.Stage.Clock.Now:0} s in {time.Elapsed.TotalSeconds:0.0} s.");
    }

    static void PlayInWindow(GameSession session, Options options, CancellationToken stop)
    {
        using Window window = OpenWindow(session, () => Screens.Open(session.Stage, options.Open ?? FirstScreen),
            options.Open == null ? SplashLand.Pages : null);
        window.Speed = options.Speed;
        if (options.Size is { } size) window.Open(size);
        else window.FitScreen();
        window.Advanced += () =>
        {
            if (session.Stage.Clock.Now < options.Seconds && !stop.IsCancellationRequested) return;
            window.Close();
            if (options.Screenshot != null) window.SaveScreenshot(options.Screenshot);
        };
        window.Run();
        if (session.Get<DBService>().IsOpen) QZGameLog.LogEvent(QZGameLogCode.session_quit);
    }

    /// <summary>A window in which everything of the game works, still to be run.</summary>
    /// <param name="seenAtOnce">Art of the first screen; that of the home screen if not told.</param>
    internal static Window OpenWindow(GameSession session, Action openFirstScreen, string[]? seenAtOnce = null)
    {
        var window = new Window(session.Stage, "Velduran", () =>
        {
            ArtStore.Shared.LoadNow(seenAtOnce ?? SceneHome.Pages);
            SoundManager.getInstance().OpenDevice();
            session.Stage.Interface.Finger.Clicked += SoundButton.Play;
            openFirstScreen();
        });
        window.Icon = BuiltContent.PathOf("icon.png");
        window.Advanced += DBHelper.SaveWhatIsDue; // before the frame is shown: what the player sees is safe
        window.FrameDrawn += AfterFirstPicture;
        session.Get<ScreenCapture>().Window = window;
        ApplicationManager application = ApplicationManager.getInstance();
        window.Activated += (_, _) => application.OnApplicationFocus(true);
        window.Deactivated += (_, _) => application.OnApplicationFocus(false);
        application.Device = new Desktop();
        application.SetFrameRate = framesPerSecond => window.FramesPerSecond = framesPerSecond;
        GameConfigManager.SetupFPS();
        Sdl.LetScreenSleep(GameSetting.getInstance().AUTO_SLEEP);
        return window;

        void AfterFirstPicture()
        {
            window.FrameDrawn -= AfterFirstPicture;
            using var self = Process.GetCurrentProcess();
            Log.Info($"First picture after {(TimeProvider.System.GetLocalNow() - self.StartTime).TotalSeconds:0.00} s.");
            WarmUp.Begin();
        }
    }
}
