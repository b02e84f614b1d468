namespace Velduran;

/// <summary>A damaged save has gone back to its last good copy: the player reads it once, with the time from which the game goes on.</summary>
static class MendedSave
{
    public static async Task TellOnce()
    {
        if (GamePlayerPrefs.GetDate(GamePlayerPrefs.PREF_MENDED_FROM) is not { } made || PopupMessage.Existing is { IsShown: true }) return;
        DateTime time = made.ToLocalTime();
        string when = time.Date == GameTime.Today ? $"{time:HH:mm}" : $"{Readable.Date(time)} {time:HH:mm}";
        if (await PopupMessage.AskAsync(string.Format(LanguageUtils.GetLocalizeShort("save_mended"), when), "Default/notice", yes: "Default/OK", no: ""))
            GamePlayerPrefs.DeleteKey(GamePlayerPrefs.PREF_MENDED_FROM);
    }
}
