/*
 * Opens each address in Screens.Addresses in English and Portuguese, at two window sizes each, and
 * fails the page's case with the flaws that were logged or that the Proofreader found. The cases
 * share a static table of begun tasks, so a later case can await work that an earlier one started.
 * A second theory turns the check on itself: it builds small canvases with a known flaw and
 * expects FlawsOf to report it in the given words.
 */
using System.Collections.Concurrent;
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>Guards every screen that has a sample page.</summary>
public sealed class ScreensTests
{
    const float SecondsToSettle = 2, Moment = 0.4f, Frame = 0.05f;

    static readonly Point low = new(540, 960), tall = new(540, 1200);
    static readonly string[] pages = FindPages();
    /// <summary>
    /// Lives across cases, since xUnit makes a new instance of the class for each one. A plain
    /// dictionary is enough because only the cases touch it, one after the other; the tasks
    /// themselves do not.
    /// </summary>
    static readonly Dictionary<string, Task<List<string>>> begun = [];

    public static TheoryData<string> Pages => [.. pages];

    /// <summary>
    /// With 8 processors the case of the first page begins pages 1 to 8, and the case of the second
    /// then only adds page 9. LongRunning asks for a thread outside the pool, as each task blocks
    /// for its whole run.
    /// </summary>
    [Theory]
    [MemberData(nameof(Pages))]
    public async Task Every_page_can_be_read_and_tapped(string page)
    {
        // The runner plays the cases of a class one after the other: so each begins some of the others.
        foreach (string other in pages.SkipWhile(other => other != page).Take(Environment.ProcessorCount))
            if (!begun.ContainsKey(other))
                begun[other] = Task.Factory.StartNew(() => FlawsOf(stage => Screens.Open(stage, other)), TaskCreationOptions.LongRunning);
        List<string> flaws = await begun[page];
        if (flaws.Count > 0) Assert.Fail(string.Join('\n', flaws.Prepend($"--open \"{page}\"")));
    }

    static string[] FindPages()
    {
        using var tables = new TemporarySession();
        return [.. Screens.Addresses];
    }

    /// <summary>
    /// Maps a part of the expected report to a builder of the flawed node. The builder runs inside
    /// Look, once per language, so it sees that session and language. Positions are exact: 'wide'
    /// ends at 500 + 200 = 700, 60 beyond a canvas 640 wide; 'last', scrolled to the end of 900 +
    /// 70 = 970 in a view of 300, sits at 230, right beneath 'foot'.
    /// </summary>
    static readonly Dictionary<string, Func<UiNode>> flawed = new()
    {
        ["error: A posted call failed"] = () => Do(() => GameSession.Current.Stage.Post(() => throw new InvalidOperationException())),
        ["There is no text 'Shop/no_such_text' (en, pt)"] = () => Text("Shop/no_such_text", 600),
        ["Label 'Shopp/title' shows the name of a text"] = () => Text("Shopp/title", 600),
        ["Label 'Level {0}' shows the name of a text, or a gap"] = () => Text("Level {0}", 600),
        ["There is no picture 'ui/no_such_drawing' (en, pt)"] = () => new Image("ui/no_such_drawing"),
        ["Label 'Voltar ao jogo' has letters of"] = () => Text(GamePlayerPrefs.GetLocalize() == "pt" ? "Voltar ao jogo" : "Back", 100),
        ["Label 'Unbreakable' is cut in the middle of a word"] = () => new Label("Unbreakable", Theme.Body) { Width = 80, Lines = 2 },
        ["Label 'Far too long' is cut: it does not fit"] = () => new Label("Far too long", Theme.Title.Sized(40)) { Width = 60 },
        ["Label 'Clipped' is cut by"] = () => new UiNode { Width = 50, Clips = true, Content = [Text("Clipped", 200)] },
        ["Button 'wide' lies 60 points off the canvas (en 540x1200, pt 540x1200)"] = () => Key("wide", new(500, 0)),
        ["Button 'low' lies 40 points off the canvas (en 540x960, pt 540x960)"] = () => Key("low", new(0, 1250)),
        ["Button 'first' lies under page > Button 'second'"] = () => new UiNode { Key("first"), Key("second", new(40, 0)) },
        ["Button 'hidden' lies under page > Panel"] = () => new UiNode { Key("hidden"), new Panel("ui/panel") { Stretch = Stretch.Both } },
        ["Button 'last' lies under page > Button 'foot'"] = () => new UiNode
        {
            new Scroll { Height = 300, Content = [new Column { new UiNode { Height = 900 }, Key("last") }] }, Key("foot", new(0, 230)),
        },
        ["Button 'beneath' lies under UIHeader"] = () => Do(UIHeader.getInstance().Show, Key("beneath", new(0, 20))),
    };

    public static TheoryData<string> Flaws => [.. flawed.Keys];

    [Theory]
    [MemberData(nameof(Flaws))]
    public void Each_kind_of_flaw_is_found_and_named(string told) =>
        Assert.Contains(told, string.Join('\n', FlawsOf(stage => stage.Open(new Canvas("page") { flawed[told]() }))));

    static Label Text(string text, float width) => new(text, Theme.Body) { Width = width };

    static Button Key(string name, Vector2 place = default) => new(name, Style.Blue, "OK") { Size = new(200, 70), Position = place };

    static UiNode Do(Action action, UiNode? shown = null)
    {
        action();
        return shown ?? new();
    }

    /// <summary>Each language opens it in one size and is then resized: two games show all four, and each flaw is told once.</summary>
    static List<string> FlawsOf(Action<Stage> open) =>
    [
        .. Look(open, "en", tall, low).Concat(Look(open, "pt", low, tall))
            .GroupBy(seen => seen.Flaw, seen => seen.When).Select(flaw => $"{flaw.Key} ({string.Join(", ", flaw.Distinct())})"),
    ];

    static ConcurrentQueue<(string Flaw, string When)> Look(Action<Stage> open, string language, params Point[] windows)
    {
        // The listener is set before the session exists, so lines logged while it starts count
        // too. They carry only the language; the Proofreader's flaws also carry the size, hence
        // '(en, pt)' against '(en 540x1200, pt 540x1200)'.
        ConcurrentQueue<(string, string)> found = [];
        Log.Listener = line => found.Enqueue((line, language));
        using var session = new TemporarySession();
        // A fixed date and fixed dice make runs repeatable, and the language is saved before the
        // screen builds its texts.
        session.Calendar.Set(new(2027, 3, 10, 12, 0, 0));
        Dice.Fix(1);
        GamePlayerPrefs.SaveLocalize(language);
        Stage stage = GameSession.Current.Stage;
        stage.Interface.Window = windows[0];
        open(stage);
        Play(stage, SecondsToSettle);
        // The first window is the one the screen was opened in, so only the second round is a real
        // resize.
        foreach (Point window in windows)
        {
            stage.Interface.Window = window;
            foreach (string flaw in new Proofreader(stage.Interface).FindLastingFlaws(() => Play(stage, Moment)))
                found.Enqueue((flaw, $"{language} {window.X}x{window.Y}"));
        }
        return found;
    }

    static void Play(Stage stage, float seconds)
    {
        for (float time = 0; time < seconds; time += Frame) stage.Advance(Frame);
    }
}
