/*
 * Plays one appointment, from the splash screen to the moment the game loses focus. After the
 * start, Play steps frame by frame until the appointment's minutes are used up: the habits watch
 * after each round of that loop, but act only at a look, which comes every looksEvery seconds.
 * Time is read from the stage's real clock and counted from the home screen, so Seconds and
 * SecondsLeft mean something only once OpenGame has returned.
 */
using Velduran.Engine;

namespace Velduran.Balance;

/// <summary>From opening the game to closing it. The calendar keeps step with the battle, however fast that is played.</summary>
sealed class Visit(GameSession session, Appointment appointment, Diary diary)
{
    const int LongestStart = 60, MostPopups = 6;
    const double NextPopupWithin = 0.7;

    readonly Stage stage = session.Stage;
    readonly Habit[] habits = appointment.OnlyWatches ? [new Training(), new Bosses()] : Habit.MakeAll();
    double begun;

    public Appointment Appointment => appointment;

    public Diary Diary => diary;

    /// <summary>Since the home screen came.</summary>
    public double Seconds => stage.Clock.RealNow - begun;

    public double SecondsLeft => appointment.Minutes * 60 - Seconds;

    static bool IsCovered => PopupManager.getInstance().m_PopupShowCount > 0 || PopupUnlockNewFeature.Existing is { IsShown: true }
        || SceneHome.instance!.panelBottom.Current != HomeSubScreen.None;

    public void Play(double looksEvery)
    {
        // Set before the game opens, so that what is paid during the start is booked too.
        GameTracking.AssetListener = diary.Ledger.Enter;
        OpenGame();
        diary.Begin(this);
        for (double nextLook = looksEvery; SecondsLeft > 0;)
        {
            Live();
            foreach (Habit habit in habits) habit.Watch();
            if (Seconds < nextLook) continue;
            Look();
            // Counts from the time that was due, so a long look does not shift the later ones:
            // with a look every 60 seconds, one that lasts from 60 to 75 is still followed by one
            // at 120.
            nextLook += looksEvery;
        }
        diary.End();
        ApplicationManager.getInstance().OnApplicationFocus(false);
    }

    void OpenGame()
    {
        Screens.Open(stage, "splash");
        while (SceneHome.instance == null)
        {
            // Compared with the clock's own reading and not with a span since this call, so the
            // limit presumes a session that has just begun.
            if (stage.Clock.RealNow > LongestStart) throw new TimeoutException($"The game does not start on day {appointment.Day}.");
            Step();
        }
        Step();
        begun = stage.Clock.RealNow;
    }

    void Live()
    {
        Step();
        diary.NoteWhatShows();
    }

    void Step() => GameLoop.PlayFrame(session, appointment.Frame);

    void Look()
    {
        ClearTheView();
        SceneHome.instance!.CheckNewDay();
        // The conditions run from left to right: a closed habit is not asked to look, and a use is
        // noted only if the look did something and the habit names what it serves.
        foreach (Habit habit in habits)
            if (habit.IsOpen && habit.Look(this) && habit.Serves is { } use) diary.Used(use);
        diary.NoteWhatIsOpen();
    }

    /// <summary>Whoever measures knows the way. What waited behind a popup or a tutorial gets its moment to come, and goes too.</summary>
    void ClearTheView()
    {
        // The limit keeps a popup that will not close from holding up the visit: six rounds of 0.7
        // seconds cost little more than 4.2 seconds.
        for (int closed = 0; closed < MostPopups && (PopupTutorialMask.m_IsShowing || IsCovered); closed++)
        {
            TutorialMgr.Skip();
            if (IsCovered) stage.Interface.GoBack();
            for (double until = Seconds + NextPopupWithin; Seconds < until;) Live();
        }
    }
}
