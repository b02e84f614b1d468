using System.Diagnostics;
using Velduran.Engine;

namespace Velduran;

/// <summary>Plays the game: in a window, or without one as fast as the machine allows.</summary>
static class GameLoop
{
    const string FirstScreen = "splash";
    const float FrameWithoutWindow = Clock.StepLength;

    /// <summary>Some systems give a program two seconds to end.</summary>
    static readonly TimeSpan patienceWithServer = TimeSpan.FromSeconds(1.5);

    /// <param name="beforeFrame">For a player who is a program.</param>
    public static void Play(Sessions sessions, Options options, CancellationToken stop, Action<Stage>? beforeFrame = null)
    {
        if (options.Headless) PlayUnseen(sessions, options, stop, beforeFrame);
        else PlayInWindow(sessions, options, stop, beforeFrame);
        if (GameSession.Current.Get<DBService>() is { IsOpen: true, IsPlayed: true }) UpdateTaskMgr.getInstance().TellAtEnd(patienceWithServer);
    }

    static void PlayUnseen(Sessions sessions, Options options, CancellationToken stop, Action<Stage>? beforeFrame)
    {
        var time = Stopwatch.StartNew();
        Screens.Open(sessions.Current.Stage, options.Open ?? FirstScreen);
        while (sessions.Seconds < options.Seconds && !stop.IsCancellationRequested)
        {
            sessions.RenewIfAsked();
            PlayFrame(sessions.Current, FrameWithoutWindow * options.Speed, beforeFrame);
        }
        TellQuit();
        Log.Info($"Played {sessions.Seconds:0} s in {time.Elapsed.TotalSeconds:0.0} s.");
    }

    /// <summary>
    /// Without a window. It waits for what other threads are at, and the calendar goes with it: so a run is the same however fast
    /// the machine plays it.
    /// </summary>
    internal static void PlayFrame(GameSession session, float seconds, Action<Stage>? before = null)
    {
        while (BackgroundWork.IsUnderWay) Thread.Yield();
        session.Calendar.Skip(TimeSpan.FromSeconds(seconds));
        DBHelper.BeginFrame();
        before?.Invoke(session.Stage);
        session.Stage.Advance(seconds);
        EndFrame();
    }

    static void EndFrame()
    {
        DBHelper.SaveWhatIsDue();
        // Only for whoever touches it: of two games that are left open with a synchronised folder each would else call up the other for ever.
        if (DBHelper.HasMadeWay && GameSession.Current.Stage.Interface.Finger.IsDown) GameSession.Current.BeginAnew(static () => new SceneSplash());
    }

    static void PlayInWindow(Sessions sessions, Options options, CancellationToken stop, Action<Stage>? beforeFrame)
    {
        sessions.Current.Get<SecondStart>(); // a second tap on the icon is often quicker than the window
        Window window = OpenWindow(sessions.Current, () => Screens.Open(sessions.Current.Stage, options.Open ?? FirstScreen),
            options.Open == null ? SplashLand.Pages : null);
        window.Advancing += () =>
        {
            if (sessions.RenewIfAsked()) Connect(sessions.Current, window);
            DBHelper.BeginFrame();
            beforeFrame?.Invoke(sessions.Current.Stage);
        };
        window.Speed = options.Speed;
        if (options.Size is { } size) window.Open(size);
        else window.FitScreen(WindowPlace.Remembered, WindowPlace.FilledScreen);
        LostDisplay.BeforeEnd(DBHelper.SaveDeed);
        window.Advanced += () =>
        {
            if (sessions.Seconds < options.Seconds && !stop.IsCancellationRequested) return;
            window.Close();
            if (options.Screenshot != null) window.SaveScreenshot(options.Screenshot);
        };
        try
        {
            window.Run();
            if (options.Size == null) WindowPlace.Remember(window.Place, window.FillsScreen);
        }
        finally { window.Hide(); }
        sessions.Current.Get<SecondStart>().Dispose(); // whoever starts the game from now on wants a new window
        TellQuit();
        if (sessions.Current.Get<DBService>().IsOpen) QZGameLog.LogEvent(QZGameLogCode.session_quit);
    }

    /// <summary>After a crash nobody comes here.</summary>
    static void TellQuit() => NotificationCenter.PostNotification(null, GameEvent.APPLICATION_QUIT);

    /// <summary>A window in which everything of the game works, still to be run.</summary>
    /// <param name="seenAtOnce">Art of the first screen; that of the home screen if not told.</param>
    internal static Window OpenWindow(GameSession session, Action openFirstScreen, string[]? seenAtOnce = null)
    {
        string[] pages = seenAtOnce ?? SceneHome.Pages;
        Task unpacking = null!;
        Window window = null!;
        window = new Window(session.Stage, "Velduran", () =>
        {
            unpacking.Wait();
            ArtStore.Shared.LoadNow(pages);
            Connect(session, window);
            openFirstScreen();
        });
        unpacking = Task.Run(() => ArtStore.Shared.Unpack(pages)); // while the system opens the window
        window.Icon = BuiltContent.PathOf("icon.png");
        window.Advanced += EndFrame; // before the frame is shown: what the player sees is safe
        window.FrameDrawn += AfterFirstPicture;
        window.Activated += static (_, _) => ApplicationManager.getInstance().OnApplicationFocus(true);
        window.Deactivated += static (_, _) => ApplicationManager.getInstance().OnApplicationFocus(false);
        return window;

        void AfterFirstPicture()
        {
            window.FrameDrawn -= AfterFirstPicture;
            using var self = Process.GetCurrentProcess();
            Log.Info($"First picture after {(TimeProvider.System.GetLocalNow() - self.StartTime).TotalSeconds:0.00} s.");
            WarmUp.Begin();
        }
    }

    /// <summary>From now on the session is seen and heard.</summary>
    internal static void Connect(GameSession session, Window window)
    {
        window.Stage = session.Stage;
        SoundManager.getInstance().OpenDevice();
        session.Stage.Interface.Finger.Clicked += SoundButton.Play;
        session.Get<ScreenCapture>().Window = window;
        session.Get<SecondStart>().Show = window.ComeForward;
        ApplicationManager application = ApplicationManager.getInstance();
        application.HasFocus = window.IsActive;
        application.Device = new Desktop();
        application.SetFrameRate = framesPerSecond => window.FramesPerSecond = framesPerSecond;
        GameConfigManager.SetupFPS();
        Sdl.LetScreenSleep(GameSetting.getInstance().AUTO_SLEEP);
        session.Get<LocalNotificationMgr.State>().Device = OperatingSystem.IsWindows() ? new TrayNotifications(clicked: window.ComeForward)
            : OperatingSystem.IsMacOS() ? new MacNotifications() : new BusNotifications(clicked: window.ComeForward);
    }
}
