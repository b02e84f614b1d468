namespace Velduran.Engine;

/// <summary>Where the files lie that the content build made: beside the program, or above it while developing.</summary>
public static class BuiltContent
{
    static readonly Lazy<string?> folder = new(Find);

    public static bool IsThere => folder.Value != null;

    public static string Folder => folder.Value ?? throw new DirectoryNotFoundException($"No built content beside or above {AppContext.BaseDirectory}.");

    public static string PathOf(string file) => Path.Combine(Folder, file);

    static string? Find()
    {
        for (string? place = AppContext.BaseDirectory; place != null; place = Path.GetDirectoryName(place))
        {
            string content = Path.Combine(place, "content");
            if (File.Exists(Path.Combine(content, "content.index"))) return content;
        }
        return null;
    }
}
