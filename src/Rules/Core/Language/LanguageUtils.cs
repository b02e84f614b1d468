using Velduran.Engine;

namespace Velduran;

/// <summary>The texts that players read, in their language.</summary>
static class LanguageUtils
{
    /// <summary>Languages that a first start takes from the device; the others begin in English.</summary>
    static readonly string[] chosenByDevice = ["ru", "fr", "cn", "pt"];

    public static string GetLocalizeString(string name_code, string default_value, LanguageCategory category = LanguageCategory.Default) =>
        GetLocalizeString(name_code, default_value, category.ToString());

    /// <summary>The text in the chosen language, else in English, else <paramref name="default_value"/>.</summary>
    public static string GetLocalizeString(string name_code, string default_value, string category) =>
        Find(TermOf(name_code, category)) ?? default_value;

    /// <summary>The same; a text that does not exist shows its own name, and the log is told once.</summary>
    public static string GetLocalizeShort(string name_code, LanguageCategory category = LanguageCategory.Default) =>
        GetLocalizeShort(name_code, category.ToString());

    public static string GetLocalizeShort(string name_code, string category)
    {
        string term = TermOf(name_code, category);
        if (Find(term) is { } text) return text;
        if (IsName(term) && GameSession.Current.Get<Missing>().Terms.Add(term)) Log.Warning($"There is no text '{term}'");
        return name_code;
    }

    /// <summary>"Lv. 5"</summary>
    public static string WriteLevel(int level) => $"{GetLocalizeShort("lv", LanguageCategory.Common)} {level}";

    /// <summary>Portuguese writes "1.234,5".</summary>
    public static bool HasDecimalComma() => GameSession.Running != null && GamePlayerPrefs.GetLocalize() == "pt";

    public static bool CheckExist(string name_code) => GetLocalizeString(name_code, "") != "";

    public static string GetPurchaseSuccessMsg() =>
        GetLocalizeString("purchase_success_msg", "Purchase Successfully!", LanguageCategory.Shop);

    /// <summary>On the first start: takes the language of the device if the game speaks it. A language once chosen stays.</summary>
    public static void CheckLanguage(IReadOnlyCollection<string> enabled) => CheckLanguage(enabled, MyUtils.GetLanguageCode());

    internal static void CheckLanguage(IReadOnlyCollection<string> enabled, string ofDevice)
    {
        if (GamePlayerPrefs.GetString(GamePlayerPrefs.PREF_MY_LOCALIZE) != "") return;
        if (ofDevice == "vn" || chosenByDevice.Contains(ofDevice) && enabled.Contains(ofDevice)) GamePlayerPrefs.SaveLocalize(ofDevice);
    }

    static string TermOf(string name_code, string category) => category == "" ? name_code : $"{category}/{name_code}";

    static string? Find(string term) => Texts.Packaged.Find(term, GamePlayerPrefs.GetLocalize());

    /// <summary>Labels are also given finished words, such as "3/5".</summary>
    static bool IsName(string term) =>
        term.IndexOf('/') is > 0 and int slash && char.IsLetter(term[0]) && !term.Contains(' ')
        && Enum.TryParse<LanguageCategory>(term.AsSpan(0, slash), out _);

    sealed class Missing
    {
        public readonly HashSet<string> Terms = [];
    }
}
