using Velduran.Engine;

namespace Velduran;

/// <summary>The scenes that the program can start with, by name.</summary>
static class Screens
{
    static readonly Dictionary<string, Func<Node>> scenes = new(StringComparer.OrdinalIgnoreCase)
    {
        ["battle"] = () => new Node("battle"),
        ["gallery"] = () => Gallery.Build(),
    };

    public static void Open(Stage stage, string? name)
    {
        if (!scenes.TryGetValue(name ?? "battle", out Func<Node>? build))
            throw new ArgumentException($"There is no screen '{name}'; there are {string.Join(", ", scenes.Keys.Order())}.");
        stage.Open(build());
    }
}
