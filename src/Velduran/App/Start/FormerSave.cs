namespace Velduran;

/// <summary>Somebody has put another save into the folder. That one goes on unless the player wants to go back to the one before it; both stay.</summary>
static class FormerSave
{
    /// <summary>False when the game begins anew with the former one.</summary>
    public static async Task<bool> AskOnce()
    {
        string name = GamePlayerPrefs.GetString(GamePlayerPrefs.PREF_FORMER_SAVE);
        bool goesBack = name != "" && DBService.ReadBeside(name) is { } record && await PopupLinkFB.ShowFormerAsync(LinkFBInfo.OfSave(record)) == LinkFBResult.SyncServer;
        GamePlayerPrefs.DeleteKey(GamePlayerPrefs.PREF_FORMER_SAVE);
        if (!goesBack) return true;
        GameSession.Current.BeginAnew(() =>
        {
            DBService.GoBackTo(name);
            return new SceneSplash();
        });
        return false;
    }
}
