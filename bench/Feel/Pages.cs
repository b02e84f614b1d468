/*
 * Measures pages and popups in a real window, with each measurement written as an iterator.
 * InWindow advances the iterator once for each drawn picture, so the code after a yield sees the
 * effort of the picture that its last step caused. The yielded values mean nothing; only the end
 * of the sequence counts, and it closes the window. Nested sequences hand each step on to the
 * outer one, so Open and Scroll can be strung together freely.
 */
using System.Diagnostics;
using System.Runtime;
using Velduran.Engine;

namespace Velduran.Feel;

/// <summary>How long pages and popups take to open, and what a frame costs while the longest ones scroll.</summary>
static class Pages
{
    /// <summary>
    /// SettlesFor is in seconds of the real clock; the other two count pictures.
    /// </summary>
    const int ScrolledFrames = 120, SettlesFor = 3, FramesToSettle = 30;

    static readonly (string Name, Func<Popup> Get)[] popups =
        [("Settings", PopupSettings.getInstance), ("Menu", PopupMainMenu.getInstance), ("About you", PopupUserInfo.getInstance)];

    /// <summary>Each of them is measured page by page, so a new screen needs no line here.</summary>
    public static IEnumerable<Sample> Samples => Screens.Samples.Where(static sample => sample.HomePages != null);

    public static void Measure() => InWindow(static stage => Screens.Open(stage, "loadout/home"), Steps);

    /// <summary>What a page prepares for its player counts as opening, so these figures err on the slow side.</summary>
    public static void Measure(string name)
    {
        Sample sample = Samples.Single(each => each.Name == name);
        // Puts a plain home screen in place of the scene that the sample would build and keeps the
        // rest of the sample, so that Steps opens each page itself and can time it. Single throws
        // when the name is unknown or stands for two samples.
        InWindow(stage => stage.Open((sample with { Build = static _ => new SceneHome() }).Open("")), (_, window) => Steps(sample, window));
    }

    /// <summary>All of them in one go, and then what the process holds.</summary>
    public static void VisitAll() => InWindow(static stage => Screens.Open(stage, "home"),
        static (stage, window) => Samples.SelectMany(sample => Visit(sample, stage, window)).Concat(TellMemory(stage)));

    static IEnumerable<bool> Visit(Sample sample, Stage stage, Window window)
    {
        // The player is prepared before the new home screen, which is then built for him. A sample
        // without a player of its own goes on with the present one.
        sample.Player?.Invoke();
        stage.Open(new SceneHome());
        for (int frame = 0; frame < FramesToSettle; frame++) yield return true;
        foreach (bool step in Steps(sample, window)) yield return step;
    }

    /// <summary>Back on the home screen, where drawings that are out of sight go after a few seconds.</summary>
    static IEnumerable<bool> TellMemory(Stage stage)
    {
        // An iterator's body starts only when it is first advanced, so these five seconds begin
        // after the last visit and not when the sequences are joined.
        for (double until = stage.Clock.RealNow + 5; stage.Clock.RealNow < until;) yield return true;
        Memory.Print("after every page");
    }

    static void InWindow(Action<Stage> openFirstScreen, Func<Stage, Window, IEnumerable<bool>> measure) => Table.InGame(session =>
    {
        Stage stage = session.Stage;
        using Window window = GameLoop.OpenWindow(session, () => openFirstScreen(stage));
        window.IsFixedTimeStep = false;
        // Nothing is measured yet: the body runs from the first MoveNext on, when the first screen
        // has settled. Steps relies on this, since it asks for the home screen at once.
        IEnumerator<bool> steps = measure(stage, window).GetEnumerator();
        window.FrameDrawn += () =>
        {
            // The order matters: while the screen settles, the iterator is not advanced and no
            // step is lost.
            if (stage.Clock.RealNow > SettlesFor && !steps.MoveNext()) window.Exit();
        };
        window.Run();
    });

    /// <summary>Each step waits for the next picture.</summary>
    static IEnumerable<bool> Steps(Stage stage, Window window)
    {
        UIBottomHome places = SceneHome.instance!.panelBottom;
        // The first round includes what is built or compiled only once; the second shows what each
        // opening costs after that.
        foreach (string time in (string[])["the first time", "again"])
        {
            foreach (HomeSubScreen place in (HomeSubScreen[])[HomeSubScreen.Loadout, HomeSubScreen.Pet, HomeSubScreen.Shop])
                foreach (bool step in Open(window, $"{place}, {time}", () => places.OnClickTab(place), places.ForceCloseTab)) yield return step;
            foreach (var (name, popup) in popups)
                foreach (bool step in Open(window, $"{name}, {time}", () => popup().Show(), () => popup().Hide())) yield return step;
        }

        places.OnClickTab(HomeSubScreen.Shop);
        foreach (bool step in Scroll(stage, window, "summons")) yield return step;
        UIShop.Open(ShopCategory.Package);
        foreach (bool step in Scroll(stage, window, "the longest page of the shop")) yield return step;
        places.OnClickTab(HomeSubScreen.Pet);
        foreach (bool step in Scroll(stage, window, "pets")) yield return step;
        DBHelper.GetGameData()!.ruby = 1e6;
        PopupReward.ShowAnimReveal(SummonType.Gear, SummonUtils.Summon(SummonType.Gear, 35, 1500).data!, static _ => { });
        foreach (bool step in Scroll(stage, window, "35 cards")) yield return step;
    }

    static IEnumerable<bool> Steps(Sample sample, Window window)
    {
        SceneHome home = SceneHome.instance!;
        foreach (var (page, open) in sample.HomePages!)
        {
            // Clears away what the page before has left, so that each page opens over the bare
            // home screen.
            CloseAll();
            foreach (bool step in Open(window, $"{sample.Name}/{page}", () => open(home), CloseAll)) yield return step;
        }

        void CloseAll()
        {
            // Copied to a list first, because removing a popup may change the canvases that are
            // being gone through.
            foreach (Popup popup in home.Stage.Interface.SeenCanvases.OfType<Popup>().Where(static popup => popup.isPopupCount).ToList()) popup.RemovePopup();
            home.panelBottom.ForceCloseTab();
        }
    }

    /// <summary>
    /// Gives two figures: how long the call of open itself takes, and the slowest of the 30
    /// pictures after it. A call of 40 ms with a worst picture of 25 ms prints as "40 ms, then 25
    /// ms".
    /// </summary>
    static IEnumerable<bool> Open(Window window, string what, Action open, Action close)
    {
        (TimeSpan compiled, TimeSpan collected) = (JitInfo.GetCompilationTime(currentThread: true), GC.GetTotalPauseDuration());
        long began = Stopwatch.GetTimestamp();
        open();
        double built = Stopwatch.GetElapsedTime(began).TotalMilliseconds, slowest = 0;
        // Lets the first picture with the new page be drawn, so that the loop begins with its
        // effort and not with that of the picture before.
        yield return true;
        for (int frame = 0; frame < 30; frame++)
        {
            slowest = Math.Max(slowest, (window.Effort.Logic + window.Effort.Drawing) * 1000);
            yield return true;
        }
        (compiled, collected) = (JitInfo.GetCompilationTime(currentThread: true) - compiled, GC.GetTotalPauseDuration() - collected);
        // Compiling and collecting cover the whole span from before open to the last of the
        // pictures, so they can exceed the first figure. Compiling counts this thread only,
        // collecting the pauses of the whole process.
        Table.Print(what, $"{built:0} ms, then {slowest:0} ms", $"50 ms (compiling {compiled.TotalMilliseconds:0}, collecting {collected.TotalMilliseconds:0})");
        close();
        // Gives the closing a picture of its own, so that it does not count towards what opens
        // next.
        yield return true;
    }

    static IEnumerable<bool> Scroll(Stage stage, Window window, string what)
    {
        // Lets the opening die down, so that only scrolling is measured.
        for (int frame = 0; frame < 20; frame++) yield return true;
        var efforts = new List<(double Logic, double Drawing)>();
        for (int frame = 0; frame < ScrolledFrames; frame++)
        {
            // The pointer rests in the middle of the window without pressing, and only the wheel
            // turns: 60 pictures of 0.3 notches, 18 in all, one way and then as many back.
            stage.Interface.Finger.See(stage.Interface.Window.ToVector2() / 2, isDown: false, wheelNotches: frame < ScrolledFrames / 2 ? -0.3f : 0.3f);
            yield return true;
            efforts.Add(window.Effort);
        }
        // With 120 pictures it takes index 60 in ascending order. A median keeps a few slow
        // pictures from colouring the figure.
        double Median(Func<(double Logic, double Drawing), double> part) => efforts.Select(part).Order().ElementAt(efforts.Count / 2) * 1000;
        Table.Print($"  scrolling {what}: logic, drawing", $"{Median(e => e.Logic):0.0} ms, {Median(e => e.Drawing):0.0} ms", "17 ms");
    }
}
