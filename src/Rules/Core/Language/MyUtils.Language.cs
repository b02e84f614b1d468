namespace Velduran;

static partial class MyUtils
{
    const string KnownLanguages = "af ar eu bg ca cs da nl en et fo fi fr de el hu is it ja ko lv lt no pl pt ro ru sh sk sl es sv th tr uk";

    /// <summary>The device's language in the game's own codes, which differ from the usual ones here and there.</summary>
    public static string GetLanguageCode() => GetLanguageCode(SystemLanguage.Code);

    internal static string GetLanguageCode(string system) => system switch
    {
        "vi" => "vn",
        "be" => "by",
        "he" => "iw",
        "id" => "in",
        "nb" or "nn" => "no",
        _ => KnownLanguages.Split(' ').Contains(system) ? system : "en",
    };
}
