using Newtonsoft.Json;
using Velduran.Engine;

namespace Velduran;

/// <summary>Every text of the game in every language, as the content build packed them: "Category/key" → language → text.</summary>
sealed class Texts(Dictionary<string, Dictionary<string, string>> terms)
{
    const string FileName = "Data/quarrystone_language.json", Fallback = "en";

    static readonly Lazy<Texts> packaged = new(ReadPackaged);

    /// <summary>Read once; nobody changes them while the program runs.</summary>
    public static Texts Packaged => packaged.Value;

    /// <summary>Without its texts the game can still be played: everything shows its name.</summary>
    static Texts ReadPackaged()
    {
        try { return Read(BuiltContent.PathOf(FileName)); }
        catch (Exception error) when (error is IOException or JsonException)
        {
            Log.Error($"The texts cannot be read: {error.Message}");
            return new([]);
        }
    }

    public static Texts Read(string path)
    {
        using var file = new JsonTextReader(File.OpenText(path));
        return new Texts(JsonSerializer.CreateDefault().Deserialize<Dictionary<string, Dictionary<string, string>>>(file) ?? []);
    }

    /// <summary>In the language, else in English, else null.</summary>
    public string? Find(string term, string language)
    {
        if (!terms.TryGetValue(term, out var translations)) return null;
        return Written(translations.GetValueOrDefault(language)) ?? Written(translations.GetValueOrDefault(Fallback));
    }

    static string? Written(string? text) => string.IsNullOrEmpty(text) ? null : text;
}
