using Velduran.Engine;

namespace Velduran;

/// <summary>The languages that the player can choose.</summary>
static class Languages
{
    public static List<string> Enabled => MyFirebase.GetEnableLanguages();

    /// <summary>As its speakers call it.</summary>
    public static string NameOf(string language) => DBHelper.GetConfigString("lang_name_" + language, language);

    /// <summary>Everything in sight changes at once; whoever puts texts together hears of it.</summary>
    public static void Choose(string language)
    {
        GamePlayerPrefs.SaveLocalize(language);
        TranslateAgain(GameSession.Current.Stage.Root);
        NotificationCenter.PostNotification(null, GameEvent.EVENT_LOCALIZE_CHANGE);
    }

    static void TranslateAgain(Node node)
    {
        if (node is Label label) label.TranslateAgain();
        foreach (Node child in node.Children) TranslateAgain(child);
    }
}
