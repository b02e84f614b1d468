namespace Velduran.Tests;

/// <summary>What players read, by the name of the text: its wording may change.</summary>
static class Written
{
    public static string Of(string name, string language = "en") =>
        Texts.Packaged.Find(name, language) ?? throw new ArgumentException($"There is no text '{name}'.");
}
