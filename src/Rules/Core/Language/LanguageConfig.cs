namespace Velduran;

static class LanguageConfig
{
    /// <summary>In the language of the device, whatever the player chose; "" when there is no such text.</summary>
    public static string FindTextByLanguage(string key) => Texts.Packaged.Find(key, MyUtils.GetLanguageCode()) ?? "";
}
