using Velduran.Engine;

namespace Velduran;

/// <summary>Changes the language while the game runs.</summary>
static class LocalizeText
{
    /// <summary>Texts that are given by name change by themselves; whoever puts texts together hears of it and does it again.</summary>
    public static void ChangeTo(string language)
    {
        GamePlayerPrefs.SaveLocalize(language);
        foreach (Popup closed in GameSession.Current.Stage.Root.Children.OfType<Popup>().Where(static popup => !popup.IsShown).ToList()) closed.Destroy();
        TranslateAgain(GameSession.Current.Stage.Root);
        NotificationCenter.PostNotification(null, GameEvent.EVENT_LOCALIZE_CHANGE);
    }

    static void TranslateAgain(Node node)
    {
        if (node is Label label) label.TranslateAgain();
        foreach (Node child in node.Children) TranslateAgain(child);
    }
}
