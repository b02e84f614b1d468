/*
 * Plays by chance and watches the game's health, driven by Look before each frame. Look taps,
 * checks the purse and starts fights whenever their times have come, and compares the game's clock
 * with real time. Whatever is wrong ends in Complain, which keeps the first complaint and raises
 * Complained so that the caller can stop. A frame that never ends cannot be noticed by Look, so a
 * timer on another thread watches for that.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.RandomTaps;

/// <summary>Taps whatever can be reached, at random but rather what is new, and notices when something is wrong.</summary>
sealed class RestlessPlayer
{
    /// <summary>Seconds of the game between two taps, and between two looks at the purse.</summary>
    const double TapsEvery = 0.25, CountsEvery = 10;

    /// <summary>And between two fights that random taps alone seldom come to.</summary>
    const double FightsEvery = 60;

    /// <summary>
    /// Started in turn, and from the front again after the last.
    /// </summary>
    static readonly Action[] fights =
    [
        () => RunSample.Play(RunSample.Trial), () => BalrogRun.Start(1).Forget(), () => RunSample.Play(SceneHome.DoStartGoldRush),
        () => DungeonRun.Start(DungeonKind.Of(GameMode.FallenWarrior), level: 1).Forget(), () => RunSample.Play(SceneHome.DoStartBossRaid),
    ];

    /// <summary>So long nothing may answer, or time stand still, before the game counts as frozen.</summary>
    const double LongestStandstill = 60;

    /// <summary>
    /// How many of the latest deeds a complaint lists.
    /// </summary>
    const int Remembered = 15;

    /// <summary>Would end this player, and who comes after has little to tap yet.</summary>
    const string EndsThePlayer = "btnClearData";

    static readonly TimeSpan longestFrame = TimeSpan.FromSeconds(30);

    readonly Random random;
    readonly Dictionary<string, int> tapped = [];
    readonly Queue<string> lately = new();
    /// <summary>
    /// Set anew by each Look; it fires only when the next Look stays away for longer than
    /// longestFrame.
    /// </summary>
    readonly Timer alarm;
    Stage? stage;
    /// <summary>
    /// All in seconds of the stage's RealNow, except lastTime, which is the game's own Now, and
    /// stoodStill, which is a duration.
    /// </summary>
    double lastLook, lastTime, stoodStill, lastAnswer, nextTap, nextCount, nextFight;

    public RestlessPlayer(int seed) => (random, alarm) = (new(seed), new(_ => GiveUp()));

    public event Action? Complained;

    public string? Complaint { get; private set; }

    public int Taps { get; private set; }

    public int Fights { get; private set; }

    public int Controls => tapped.Count;

    /// <summary>Before each frame.</summary>
    public void Look(Stage current)
    {
        alarm.Change(longestFrame, Timeout.InfiniteTimeSpan);
        double now = current.Clock.RealNow;
        // Another stage brings its own clock, so old times would mean nothing. Taps and counts are
        // due at once, the first fight only after 60 seconds.
        if (stage != current) (stage, lastLook, lastTime, stoodStill, lastAnswer, nextTap, nextCount, nextFight) = (current, now, 0, 0, now, now, now, now + FightsEvery);
        if (now >= nextTap)
        {
            nextTap = now + TapsEvery;
            Act(now);
        }
        if (now >= nextCount)
        {
            nextCount = now + CountsEvery;
            CountPurse();
        }
        // When the home screen isn't being watched the fight stays due, and starts at the first
        // frame that allows it.
        if (now >= nextFight && SceneHome.instance is { IsWatching: true })
        {
            nextFight = now + FightsEvery;
            Remember($"fight {Fights % fights.Length}");
            // The name above and this index use the same number, as Fights rises only after it is
            // read: with Fights at 5, the first of five is played again.
            fights[Fights++ % fights.Length]();
        }
        // An open popup may stop the clock, so that time isn't added; it doesn't clear the sum
        // either. 40 seconds before a popup and 21 after it make 61, too long, unless the clock
        // moved between.
        if (current.Clock.Now > lastTime) stoodStill = 0;
        else if (PopupManager.getInstance().m_PopupShowCount == 0) stoodStill += now - lastLook;
        (lastLook, lastTime) = (now, current.Clock.Now);
        if (stoodStill > LongestStandstill) Complain("The game's time stands still, and no popup is open.");
        if (now > lastAnswer + LongestStandstill) Complain("Nothing on the screen answers any more.");
    }

    void Act(double now)
    {
        // Of twenty draws, one on average goes back, one taps any point of the window, and
        // eighteen tap a control.
        switch (random.Next(20))
        {
            case 0:
                Remember("back");
                stage!.Interface.GoBack();
                break;
            case 1:
                Point window = stage!.Interface.Window;
                var place = new Vector2(random.Next(window.X), random.Next(window.Y));
                Remember($"{place}");
                stage.Interface.Finger.Tap(place);
                break;
            default:
                if (Choose() is not { } control) break;
                // Having found a control in reach is what counts as an answer; back and blind taps
                // don't move this time.
                lastAnswer = now;
                Taps++;
                string name = NameOf(control);
                tapped[name] = tapped.GetValueOrDefault(name) + 1;
                Remember(name);
                stage!.Interface.Finger.Tap(control);
                break;
        }
    }

    /// <summary>Of five that can be reached the one that was tapped least.</summary>
    TouchArea? Choose()
    {
        TouchArea[] inReach = [.. stage!.Interface.Seen.OfType<TouchArea>().Where(static control => control.Name != EndsThePlayer && control.IsInReach())];
        // Five draws that may repeat, then the least tapped of them. New controls are preferred,
        // yet well-known ones still get their turn.
        return inReach.Length == 0 ? null
            : Enumerable.Range(0, 5).Select(_ => inReach[random.Next(inReach.Length)]).MinBy(control => tapped.GetValueOrDefault(NameOf(control)));
    }

    /// <summary>
    /// Controls without a name share one count per type and canvas.
    /// </summary>
    static string NameOf(TouchArea control) => $"{control.Canvas?.Name}/{(control.Name == "" ? control.GetType().Name : control.Name)}";

    void Remember(string deed)
    {
        lately.Enqueue(deed);
        if (lately.Count > Remembered) lately.Dequeue();
    }

    void CountPurse()
    {
        if (DBHelper.GetGameData() is { } record && ImpossibleNumbers.In(record).FirstOrDefault() is { } number) Complain($"The player's record says {number}.");
    }

    /// <summary>Only the first one tells what went wrong.</summary>
    public void Complain(string complaint)
    {
        // Later complaints are often only consequences, and Complained is raised for the first
        // alone.
        if (Complaint != null) return;
        Complaint = $"{complaint}\nBefore that the player tapped {string.Join(", ", lately)}.";
        Complained?.Invoke();
    }

    /// <summary>
    /// Runs on a timer thread while the game's own thread is stuck and can't react to Complained.
    /// So it prints the complaint itself and ends the process with 1.
    /// </summary>
    void GiveUp()
    {
        Complain($"A frame takes longer than {longestFrame.TotalSeconds} s.");
        Console.WriteLine(Complaint);
        Environment.Exit(1);
    }
}
