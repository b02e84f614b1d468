using Velduran.Engine;

namespace Velduran;

/// <summary>The two ways to leave this device as if nobody had played on it. Both ask first, and a server that fails stops them.</summary>
static class SignOut
{
    const float MomentOfSilence = 1;

    /// <summary>The server forgets the progress, too. A player whom it does not know has nothing there.</summary>
    public static async Task ClearData()
    {
        if (!await PopupClearData.ShowClearPopup()) return;
        PopupLoading.Show();
        await CallFuncDelay.RealSeconds(MomentOfSilence);
        if (APIHelper.IsLoggedIn() && await APIHelper.ClearPlayerData() is { ok: false, error_code: not ErrorCode.UNKNOWN_PLAYER and var code }) Fail(code);
        else DoSignOut();
    }

    /// <summary>The progress stays with its account, so the server must have all of it first.</summary>
    public static async Task LogOut()
    {
        string warning = LoginManager.HasAccount ? "Account/log_out_msg" : "Settings/clear_data_msg";
        if (!await PopupMessage.AskAsync(warning, "Account/log_out", yes: "Account/log_out", isLoss: true)) return;
        PopupLoading.Show("Common/saving");
        DBHelper.ForceSaveGameData();
        if (await UpdateTaskMgr.getInstance().TellEverything()) DoSignOut();
        else Fail(ErrorCode.NO_REPLY);
    }

    static void Fail(int error_code)
    {
        PopupLoading.Hide();
        ErrorMgr.ShowErrorCode(error_code);
    }

    static void DoSignOut()
    {
        SignInService.Device.SignOut();
        GameSession.Current.BeginAnew(static () =>
        {
            try { ForgetPlayer(); }
            catch (Exception error) when (error is DatabaseException or IOException or UnauthorizedAccessException)
            {
                Log.Error("The player could not be forgotten", error);
                ErrorMgr.ShowErrorCode(0);
                return new SceneSplash();
            }
            return new SceneLogin();
        });
    }

    /// <summary>The token goes first: left without its rows, it would bring them back from the server.</summary>
    static void ForgetPlayer()
    {
        string player = DBHelper.GetPlayerId();
        APIHelper.ClearPlayerToken();
        DBHelper.ClearAllPlayerData();
        DBHelper.PersitGameData();
        LoginManager.SaveLoginData(null);
        RandomItemCache.getInstance().Forget();
        AssetBundleManager.getInstance().ClearCaches();
        GamePlayerPrefs.ClearAll();
        GamePlayerPrefs.SetInt(GamePlayerPrefs.PREF_CLICK_LOGOUT, 1);
        DBService.getInstance().ForgetFormerSavesOf(player);
    }
}
