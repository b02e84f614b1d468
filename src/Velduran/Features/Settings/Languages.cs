namespace Velduran;

/// <summary>The languages that the player can choose.</summary>
static class Languages
{
    public static List<string> Enabled => MyFirebase.GetEnableLanguages();

    /// <summary>As its speakers call it.</summary>
    public static string NameOf(string language) => DBHelper.GetConfigString("lang_name_" + language, language);
}
