/*
 * Holds the table of sample pages and the window that shows them. Build sets a grid of title
 * buttons above a holder and swaps what the holder contains when a title is tapped; FigureSamples
 * uses it with a table of its own. Page, Heading and Trials are the common parts from which the
 * sample pages are put together.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The living style sheet: every piece of the kit in all its states. New pieces are tried here first.
/// </summary>
static class Gallery
{
    /// <summary>
    /// The title is the key by which Build finds a page and marks its button, so it must be unique
    /// and free of slashes, at which Build splits.
    /// </summary>
    public static readonly (string Title, Func<UiNode> Build)[] Pages =
    [
        ("Home", HomeSample.Build), ("Buttons", PieceSamples.Buttons), ("Inputs", PieceSamples.Inputs), ("Widgets", WidgetSamples.Build),
        ("Items", ItemSamples.Build), ("Popups", PopupSamples.Build), ("Mission", MissionSamples.Build),
        ("Rewards", RewardSamples.Build), ("Growth", GrowthSample.Build), ("Heroes", HeroSamples.Build), ("Loading", () => new ScreenLoading()),
        ("Slots", SlotSamples.Build), ("Controls", ControlSamples.Build), ("Effects", EffectSamples.Build), ("Claims", ClaimSamples.Build),
        ("Chests", ClaimSamples.Chests), ("Days", ClaimSamples.Days),
    ];

    /// <summary>
    /// Names the pages first, then single trials as page and button, the form that Build takes as
    /// its first page.
    /// </summary>
    public static readonly Sample Sample = new("gallery", () =>
    [
        .. Pages.Select(page => page.Title),
        .. PopupSamples.Trials.Select(trial => "Popups/" + trial.Title), .. RewardSamples.Trials.Select(trial => "Rewards/" + trial.Title),
    ], page => Build(Pages, page));

    /// <param name="pages">Each with a button at the top.</param>
    /// <param name="first">The page that it opens with; empty for the first. A button on it may follow: "Popups/Error".</param>
    public static Node Build((string Title, Func<UiNode> Build)[] pages, string first)
    {
        var holder = new UiNode("page") { Stretch = Stretch.Both };
        var chooser = new Grid(columns: 5, gap: 4) { Stretch = Stretch.Width, Padding = 8 };
        void Open(string title)
        {
            // The page is built anew at each opening, so whatever its builder keeps in local
            // variables starts over. A title that is not in the table makes First throw.
            holder.DestroyChildren();
            holder.Add(pages.First(page => page.Title == title).Build());
            foreach (Button button in chooser.Children.Cast<Button>()) button.Style = button.Text == title ? Style.Blue : Style.Sand;
        }
        foreach (var (title, _) in pages)
            chooser.Add(new Button("open_" + title, Style.Sand, title) { Stretch = Stretch.Width, Letters = Theme.ButtonSmall, OnClick = () => Open(title) });
        string[] way = first.Split('/', 2);
        // Comes after the loop, since Open colours the buttons that the loop adds.
        Open(first == "" ? pages[0].Title : way[0]);
        // "Popups/Error" opens Popups, then clicks "open_Error" on it. The search starts at the
        // holder, so the chooser's buttons, named alike, are not found. The click is handed to a
        // delayed call because the canvas around the page is only made below. The page must have a
        // button of that name.
        if (way is [_, string trial]) CallFuncDelay.CallFunc(0, realtime: true, ((TouchArea)holder.Find("open_" + trial)!).Click);
        return new Canvas("gallery")
        {
            new Area(Theme.SkyBlue, Theme.DeepBlue) { Stretch = Stretch.Both },
            new Column { Stretch = Stretch.Both, Content = [chooser, holder] },
        };
    }

    /// <summary>A page that scrolls, on cream.</summary>
    public static UiNode Page(params ReadOnlySpan<Node> content)
    {
        var column = new Column(gap: 14) { Stretch = Stretch.Width, Padding = new(16, 16, 16, 40) };
        foreach (Node each in content) column.Add(each);
        return new Panel("ui/panel") { Stretch = Stretch.Both, Padding = new(4, 6, 4, 12), Content = [new Scroll { Stretch = Stretch.Both, Content = [column] }] };
    }

    /// <summary>Buttons that each try something.</summary>
    public static Grid Trials(params ReadOnlySpan<(string Title, Action Open)> trials)
    {
        var buttons = new Grid(columns: 3, gap: 6);
        // The prefix is what Build puts before a trial's name when it looks for the button.
        foreach (var (title, open) in trials) buttons.Add(new Button("open_" + title, Style.Blue, title) { Width = 192, Letters = Theme.ButtonSmall, OnClick = open });
        return buttons;
    }

    public static Label Heading(string text) => new(text, Theme.RowTitle) { Stretch = Stretch.Width };
}
