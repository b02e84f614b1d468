using Velduran.Engine;

namespace Velduran;

/// <summary>Changes the language while the game runs.</summary>
static class LocalizeText
{
    /// <summary>Texts that are given by name change by themselves; whoever puts texts together hears of it and does it again.</summary>
    public static void ChangeTo(string language)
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
