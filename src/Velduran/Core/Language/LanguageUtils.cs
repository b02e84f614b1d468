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
        Texts.Packaged.Find(category == "" ? name_code : $"{category}/{name_code}", GamePlayerPrefs.GetLocalize()) ?? default_value;

    /// <summary>The same; a text that does not exist shows its own name.</summary>
    public static string GetLocalizeShort(string name_code, LanguageCategory category = LanguageCategory.Default) =>
        GetLocalizeString(name_code, name_code, category);

    public static string GetLocalizeShort(string name_code, string category) => GetLocalizeString(name_code, name_code, category);

    /// <summary>"Lv. 5"</summary>
    public static string WriteLevel(int level) => $"{GetLocalizeShort("lv", LanguageCategory.Common)} {level}";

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
}
