/*
 * Read gives each text the key "file name/property name"; Keys hands these keys to the checks of
 * the tables, and Build checks the texts themselves and writes them as one compact JSON object.
 * Build gathers its faults over all files and throws them together before it touches the target.
 */
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Velduran.ContentBuild;

/// <summary>The texts of the game, by "Category/key" and then by language.</summary>
static partial class TextFiles
{
    static readonly string[] languages = ["en", "pt"];

    public static string[] In(string sources) => Directory.GetFiles(Path.Combine(sources, "text"), "*.json");

    public static IReadOnlySet<string> Keys(string sources) => Read(sources).Select(text => text.Key).ToHashSet();

    /// <summary>Writes {"Category/key": {"en": …, "pt": …}, …}; every text needs all languages and the same {places} in them.</summary>
    public static void Build(string sources, string target)
    {
        var all = new JObject();
        var faults = new List<ContentError>();
        foreach (var (key, text, file) in Read(sources))
        {
            // An empty text counts as missing, and one text can give a fault for each language.
            foreach (string language in languages.Where(language => string.IsNullOrEmpty((string?)text[language])))
                faults.Add(new(file, key, $"is missing in '{language}'"));
            // Sorted before they are compared, so languages may order their places differently:
            // "{a} of {b}" and "{b}: {a}" both give "{a} {b}". Repeats count, so "{a} {a}" does
            // not match "{a}".
            if (text.Properties().Select(one => string.Join(' ', Hole.Matches($"{one.Value}").Select(hole => hole.Value).Order())).Distinct().Count() > 1)
                faults.Add(new(file, key, "has other {places} in one language than in another"));
            all[key] = text;
        }
        if (faults.Count > 0) throw new AggregateException(faults);
        File.WriteAllText(target, all.ToString(Formatting.None));
    }

    /// <summary>
    /// Sorted by ordinal comparison, so the output does not depend on the order in which the file
    /// system lists the files.
    /// </summary>
    static IEnumerable<(string Key, JObject Text, string File)> Read(string sources) =>
        from file in In(sources).Order(StringComparer.Ordinal)
        from text in SourceFile.Read(file).Children<JProperty>()
        select ($"{Path.GetFileNameWithoutExtension(file)}/{text.Name}", (JObject)text.Value, Path.GetFileName(file));

    [GeneratedRegex(@"\{\w*\}")]
    private static partial Regex Hole { get; }
}
