namespace Velduran;

/// <summary>From the choice of a provider to the last word. A success begins a new session; a failure is told and changes nothing.</summary>
static class SignInSequence
{
    /// <summary>From the settings. True when the account was new and now belongs to this player.</summary>
    public static async Task<bool> Link()
    {
        if (await Run(LoginManager.LoginToServer, ErrorCode.ACCOUNT_IS_NEW) is not { } login) return false;
        LoginManager.Attach(login);
        Toast.showToast("Account/linked");
        return true;
    }

    /// <summary>From the login scene. True when the account was new and now belongs to a new player.</summary>
    public static async Task<bool> First()
    {
        if (await Run(LoginManager.LoginToServerFirst, ErrorCode.ACCOUNT_HAS_NO_SAVE) is not { } login) return false;
        if (DBHelper.GetGameData() == null) OfflineMgr.InitData("");
        login.Normalize();
        LoginManager.Attach(login);
        return true;
    }

    /// <summary>The sign-in, if the server answers it with <paramref name="isNewCode"/>.</summary>
    static async Task<LoginData?> Run(Func<LoginData, Task<LoginFirebaseResult>> present, int isNewCode)
    {
        LoginProvider provider = await PopupLoginSelect.ShowAsync();
        if (provider == LoginProvider.None) return null;
        try
        {
            if (provider != LoginProvider.Practice) PopupLoading.Show(); // that one asks in a popup of the game
            LoginData? login = await LoginManager.DoLogin(provider);
            PopupLoading.Show();
            LoginFirebaseResult result = login == null ? LoginFirebaseResult.Failed(ErrorCode.NOT_SIGNED_IN) : await present(login);
            SimpleLog.Log($"{result}");
            if (result.error_code == isNewCode) return login;
            if (result.error_code is { } code) ErrorMgr.ShowErrorCode(code);
            return null;
        }
        finally { PopupLoading.Hide(); }
    }
}
