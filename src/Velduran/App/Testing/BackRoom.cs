namespace Velduran;

/// <summary>The headings under which the test panel lists the back rooms, in this order.</summary>
enum Wing { Heroes, Scenes, Battle, Worlds, Shop, Account, Cheats, Tools }

/// <summary>
/// Something that no player's way leads to, as a line of the test panel with a button for each door. It announces itself by being
/// a public static field beside what it opens; from then on a test goes through every door. Behind it is the tester's own player.
/// </summary>
/// <param name="Doors">Asked for in a running game, as the pages of a sample are.</param>
sealed record BackRoom(Wing Wing, string Title, Func<IEnumerable<(string Title, Action Open)>> Doors)
{
    public BackRoom(Wing wing, string title, params (string Title, Action Open)[] doors) : this(wing, title, () => doors) { }

    /// <summary>The pages of a sample, without its player.</summary>
    /// <param name="pages">All when none is named. Leave out those that write made-up things into the player.</param>
    public BackRoom(Wing wing, string title, Sample sample, params string[] pages)
        : this(wing, title, () => (pages.Length > 0 ? pages : sample.Pages().DefaultIfEmpty("")).Select(page => DoorTo(sample, page)))
    {
    }

    /// <summary>Shortcuts through a feature's waiting; after each its popup shows what that did, over the panel.</summary>
    public static BackRoom OfCheats(string title, Action show, params (string Title, Action Cheat)[] cheats) =>
        new(Wing.Cheats, title, () => cheats.Select(each => (each.Title, each.Cheat + DBHelper.SaveSoon + show)));

    static (string, Action) DoorTo(Sample sample, string page) => (page == "" ? "open" : page, () => Enter(sample, page));

    static void Enter(Sample sample, string page)
    {
        if (sample.HomePages is { } overHome && SceneHome.instance is { } home) overHome[page](home);
        else SceneConfig.LoadScene(sample.Open(page));
    }
}
