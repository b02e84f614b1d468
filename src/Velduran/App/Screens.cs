using Velduran.Engine;

namespace Velduran;

/// <summary>What the program can start with, by name: the game's own scenes, and every <see cref="Sample"/>.</summary>
static class Screens
{
    static readonly Dictionary<string, Func<Node>> scenes = new(StringComparer.OrdinalIgnoreCase)
    {
        ["splash"] = static () => new SceneSplash(),
        ["home"] = static () => new SceneHome(),
        ["battle"] = static () => BattleScene.Build(),
    };

    static readonly Lazy<Sample[]> samples = new(static () => [.. Announced.All<Sample>().OrderBy(sample => sample.Name, StringComparer.Ordinal)]);

    public static IReadOnlyList<Sample> Samples => samples.Value;

    /// <summary>Everything that <see cref="Open"/> takes, page by page.</summary>
    public static IEnumerable<string> Addresses => scenes.Keys.Concat(Samples.SelectMany(sample => sample.Addresses));

    /// <param name="address">A name, which a page may follow after a slash: "gallery/Buttons".</param>
    public static void Open(Stage stage, string address)
    {
        string[] parts = address.Split('/', 2);
        stage.Open(scenes.TryGetValue(address, out Func<Node>? build) ? build() : Find(parts[0]).Open(parts.ElementAtOrDefault(1) ?? ""));
    }

    static Sample Find(string name) => Samples.SingleOrDefault(sample => sample.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
        ?? throw new UnknownScreenException($"{SystemLanguage.Say($"There is no screen '{name}'; there are", $"Não existe a tela '{name}'; existem")} {string.Join(", ", scenes.Keys.Union(Samples.Select(sample => sample.Name)))}.");
}

/// <summary>A slip of whoever typed the name, not a fault of the game; the message says which names there are.</summary>
sealed class UnknownScreenException(string message) : Exception(message);
