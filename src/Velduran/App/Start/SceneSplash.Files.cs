namespace Velduran;

// Whether the player's files can be used. Until then nothing is asked of them that could take their place.
sealed partial class SceneSplash
{
    /// <summary>False when the game begins anew with the right ones.</summary>
    static async Task<bool> HasFiles()
    {
        string folder = GameSession.Current.DataFolder;
        if (GameSession.Current.Get<PreferenceStore>().Obstacle != null)
        {
            await PopupMessage.AskAsync("Default/settings_held", "Default/notice", yes: "Default/retry", no: "");
            return BeginAnewIn(folder);
        }
        while (PlayerFolder.OriginalOf(folder) is { } original)
        {
            bool hasCopy = PlayerFolder.HoldsSave(folder); // else there is nothing to play on with
            if (!await WantsToTryAgain(original, hasCopy) && hasCopy) PlayerFolder.ForgetOriginalOf(folder);
            else if (PlayerFolder.CanWrite(original, out _) && PlayerFolder.IsFree(original)) return BeginAnewIn(original);
        }
        return true;
    }

    static Task<bool> WantsToTryAgain(string folder, bool hasCopy) => hasCopy
        ? PopupMessage.AskAsync(Say("save_not_writable", folder), "Default/notice", yes: "Default/retry", no: "Default/play_copy")
        : PopupMessage.AskAsync(Say("save_not_readable", folder), "Default/notice", yes: "Default/retry", no: "");

    static bool BeginAnewIn(string folder)
    {
        GameSession.Current.BeginAnew(static () => new SceneSplash(), folder);
        return false;
    }

    static string Say(string text, string folder) => string.Format(LanguageUtils.GetLocalizeShort(text), folder);
}
