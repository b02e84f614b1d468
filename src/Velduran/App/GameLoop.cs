using System.Diagnostics;
using Velduran.Engine;

namespace Velduran;

/// <summary>Plays a session: in a window, or without one as fast as the machine allows.</summary>
static class GameLoop
{
    static readonly string[] alwaysSeen =
        ["ui", "effects", "icons/currency", "icons/features", "icons/stats", "icons/skills", "portraits/heroes"];

    const float FrameWithoutWindow = Clock.StepLength;

    public static void Play(GameSession session, Options options)
    {
        if (options.Headless) PlayUnseen(session, options);
        else PlayInWindow(session, options);
    }

    static void PlayUnseen(GameSession session, Options options)
    {
        var time = Stopwatch.StartNew();
        Screens.Open(session.Stage, options.Open ?? "battle");
        while (session.Stage.Clock.Now < options.Seconds)
        {
            session.Stage.Advance(FrameWithoutWindow * options.Speed);
            DBHelper.SaveWhatIsDue();
        }
        Log.Info($"Played {session.Stage.Clock.Now:0} s in {time.Elapsed.TotalSeconds:0.0} s.");
    }

    static void PlayInWindow(GameSession session, Options options)
    {
        using Window window = OpenWindow(session, () => Screens.Open(session.Stage, options.Open ?? "battle"));
        window.Speed = options.Speed;
        window.FrameDrawn += () =>
        {
            if (session.Stage.Clock.Now < options.Seconds) return;
            window.FrameDrawn += window.Exit;
            if (options.Screenshot != null) window.SaveScreenshot(options.Screenshot);
        };
        window.Run();
    }

    /// <summary>A window in which everything of the game works, still to be run.</summary>
    internal static Window OpenWindow(GameSession session, Action openFirstScreen)
    {
        var window = new Window(session.Stage, "Velduran", () =>
        {
            ArtStore.Shared.LoadNow(alwaysSeen);
            SoundManager.getInstance().OpenDevice();
            session.Stage.Interface.Finger.Clicked += SoundButton.Play;
            openFirstScreen();
        });
        window.FrameDrawn += DBHelper.SaveWhatIsDue; // before the frame is shown: what the player sees is safe
        window.FrameDrawn += TellFirstPicture;
        window.Deactivated += (_, _) => DBHelper.ForceSaveGameData();
        return window;

        void TellFirstPicture()
        {
            window.FrameDrawn -= TellFirstPicture;
            using var self = Process.GetCurrentProcess();
            Log.Info($"First picture after {(DateTime.Now - self.StartTime).TotalSeconds:0.00} s.");
        }
    }
}
