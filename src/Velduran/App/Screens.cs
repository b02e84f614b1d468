using Velduran.Engine;

namespace Velduran;

/// <summary>The scenes that the program can start with, by name.</summary>
static class Screens
{
    static readonly Dictionary<string, Func<string, Node>> scenes =
        new(BattleSamples.All.Select(sheet => KeyValuePair.Create(sheet.Name, sheet.Open)), StringComparer.OrdinalIgnoreCase)
        {
            ["splash"] = _ => new SceneSplash(),
            ["home"] = _ => new SceneHome(),
            ["gallery"] = page => Gallery.Build(Gallery.Pages, page),
            ["figures"] = page => Gallery.Build(FigureSamples.Pages, page),
            ["loadout"] = LoadoutSample.Open,
            ["battle"] = _ => BattleScene.Build(),
            ["shop"] = ShopSample.Open,
            ["tutorial"] = TutorialSample.Open,
        };

    /// <param name="name">A page of it may follow after a slash: "gallery/Buttons".</param>
    public static void Open(Stage stage, string name)
    {
        string[] parts = name.Split('/', 2);
        if (!scenes.TryGetValue(parts[0], out Func<string, Node>? build))
            throw new ArgumentException($"There is no screen '{name}'; there are {string.Join(", ", scenes.Keys.Order())}.");
        stage.Open(build(parts.ElementAtOrDefault(1) ?? ""));
    }
}
