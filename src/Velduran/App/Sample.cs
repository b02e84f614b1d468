using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Something to look at with <c>--open NAME</c> or <c>--open NAME/PAGE</c>. It announces itself by being a public static field,
/// beside what it shows; from then on a test looks at every page.
/// </summary>
/// <param name="Pages">Asked for in a running game: some stand in its tables.</param>
/// <param name="Build">Gets one of the pages, or "" when none was named.</param>
sealed record Sample(string Name, Func<IEnumerable<string>> Pages, Func<string, Node> Build)
{
    /// <summary>One without pages.</summary>
    public Sample(string name, Func<Node> build) : this(name, static () => [], _ => build()) { }

    /// <summary>Makes the player who sees it. Whoever already plays in the folder is left as they are.</summary>
    public Action? Player { get; init; }

    /// <summary>Where it lies over the home screen: what each page does there.</summary>
    public OrderedDictionary<string, Action<SceneHome>>? HomePages { get; private init; }

    /// <summary>What follows "--open" for each page; its name alone if it has none.</summary>
    public IEnumerable<string> Addresses => Pages().Select(page => $"{Name}/{page}").DefaultIfEmpty(Name);

    /// <summary>Each page does something on the home screen of this player; the first when none is named.</summary>
    public static Sample OverHome(string name, Action player, OrderedDictionary<string, Action<SceneHome>> pages) =>
        new(name, () => pages.Keys, page => Home(page == "" ? pages.GetAt(0).Value : pages[page])) { Player = player, HomePages = pages };

    /// <summary>The home screen, on which something is done as soon as all of it is there.</summary>
    public static SceneHome Home(Action<SceneHome> then)
    {
        var home = new SceneHome();
        home.Add(new Opener(() => then(home)));
        return home;
    }

    /// <summary>For a popup that asks the server, which otherwise never meets the player of a sample.</summary>
    public static void WithServer(Popup popup)
    {
        TaskCreatePlayer.Run().Forget();
        popup.Show();
    }

    /// <summary>Letter case does not matter, and whoever names a page that is not there is told which are.</summary>
    public Node Open(string page)
    {
        string known = page == "" ? "" : Pages().FirstOrDefault(each => each.Equals(page, StringComparison.OrdinalIgnoreCase))
            ?? throw new UnknownScreenException($"{SystemLanguage.Say($"'{Name}' has no page '{page}'; it has", $"'{Name}' não tem a página '{page}'; tem")} {string.Join(", ", Pages().DefaultIfEmpty("-"))}.");
        LanguageUtils.CheckLanguage(MyFirebase.GetEnableLanguages());
        if (Player != null && DBHelper.GetGameData() == null) Player();
        return Build(known);
    }

    /// <summary>Does something as soon as all of its scene is there.</summary>
    public sealed class Opener(Action open) : Node
    {
        protected override void FirstFrame() => open();
    }
}
