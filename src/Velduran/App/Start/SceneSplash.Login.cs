using static Velduran.InternetHelper;

namespace Velduran;

// Who plays: the player on this device, the one whom the server keeps, or a new guest.
sealed partial class SceneSplash
{
    /// <summary>The game then begins, unless the answer is needed; it still counts.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(5);

    static bool HasProgress => DBHelper.GetGameData() != null;

    static async Task CheckLogin()
    {
        if (HasProgress && APIHelper.IsSignInUnfinished) await FinishSignIn();
        if (HasProgress && APIHelper.IsTokenOfAnother) APIHelper.LeaveTokenOfAnother();
        GamePlayerPrefs.DeleteKey(GamePlayerPrefs.PREF_SIGNING_IN);
        if (APIHelper.IsLoggedIn()) await Login();
        else await CheckInternetBeforePlay();
        if (!HasProgress) OfflineMgr.InitData("");
        DBService.getInstance().BeginToPlay();
        if (!APIHelper.IsLoggedIn()) GamePlayerPrefs.SetReloadPlayerData(0); // nobody else has anything of a guest
        GamePlayerPrefs.SetInt(GamePlayerPrefs.PLAYER_LAST_CONFIG, Constants.CONFIG_VERSION);
        QZGameLog.SetFirebaseUserProperty();
        SetSegment();
    }

    /// <summary>The token decides who plays, if he has signed in here. Until its save has come the progress that is here stays, and may go on as a guest's.</summary>
    static async Task FinishSignIn()
    {
        while (await APIHelper.LoadPlayerData() is { ok: false } failure)
        {
            if (!ErrorCode.EndsToken(failure.error_code) && await AskRetry(failure.error_code, MayPlayAnyway)) continue;
            APIHelper.ClearPlayerToken();
            return;
        }
    }

    static Task CheckInternetBeforePlay() => CheckInternet(CheckRequireOnline("open"), mayCancel: false);

    /// <summary>Whom the server refuses plays on with what is here, and is made known to it again.</summary>
    static async Task Login()
    {
        var login = APIHelper.LoginDevice();
        while (await InTime(login) is { ok: false } failure)
        {
            if (failure.error_code == ErrorCode.UNKNOWN_PLAYER || HasProgress && ErrorCode.EndsToken(failure.error_code)) return;
            bool triesAgain = await AskRetry(failure.error_code, APIHelper.IsSaveAwaited ? MayPlayAnyway : CheckRequireOnline("config"));
            if (login is { IsCompletedSuccessfully: true, Result.ok: true }) continue;
            if (!triesAgain) return;
            if (login.IsCompleted) login = APIHelper.LoginDevice();
        }
        await LoadGears();
    }

    /// <summary>By the machine's clock, as the server works: without a window the stage's seconds pass in an instant.</summary>
    static async Task<Answer<LoginResponse>> InTime(Task<Answer<LoginResponse>> login) =>
        await Task.WhenAny(login, Task.Delay(patience)) == login ? await login : Answer<LoginResponse>.None;

    /// <summary>Without an answer the game goes on with what is here, and the server hears of nothing until the player has decided.</summary>
    static async Task LoadGears()
    {
        if (HasProgress && !(APIHelper.IsSaveAwaited && await OtherDevice.Wins())) return;
        while (await APIHelper.LoadPlayerData() is { ok: false } failure)
            if (!await AskRetry(failure.error_code, MayPlayAnyway)) return;
    }

    /// <summary>Whoever has progress only on the server gives it up only on purpose.</summary>
    static async Task<bool> AskRetry(int error_code, int requirement)
    {
        if (!HasProgress) return !await PopupMessage.AskAsync("Default/progress_not_loaded", "Default/notice", yes: "Default/start_anew", no: "Default/retry", isLoss: true);
        if (requirement == NeverAsks) return false;
        QZGameLog.LogEvent(QZGameLogCode.show_ask_internet);
        if (requirement == MayPlayAnyway)
            return await PopupMessage.AskAsync("Default/connect_server_fail", "Default/notice", yes: "Default/retry", no: "Default/play_anyway");
        await PopupMessage.AskAsync(ErrorMgr.getErrorCodeString(error_code), "Default/notice", yes: "Default/retry", no: "");
        return true;
    }

    /// <param name="occasion">"open" for a guest without a network, "config" for a server that does not answer.</param>
    static int CheckRequireOnline(string occasion)
    {
        string flags = MyFirebase.GetRemoteConfigString(MyFirebase.REQUIRE_ONLINE);
        return flags.Contains(occasion + "0") ? MayPlayAnyway : flags.Contains(occasion + "1") ? OnlyOnline : NeverAsks;
    }
}
