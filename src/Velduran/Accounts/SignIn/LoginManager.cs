using Newtonsoft.Json;
using Velduran.Engine;

namespace Velduran;

/// <summary>What came of presenting an account to the game server.</summary>
/// <param name="error_code">None after a success, and when the player chose neither save.</param>
/// <param name="need_reload">The server's save has come, and the next session begins with it.</param>
readonly record struct LoginFirebaseResult(bool success, int? error_code = null, bool need_reload = false)
{
    public static LoginFirebaseResult Failed(int error_code) => new(false, error_code);
}

/// <summary>Signs the player in with a provider, and presents the account to the game server.</summary>
static class LoginManager
{
    const string FileName = "login_data";
    const int NonceLength = 32;
    const float LongestSignIn = 10 * 60;

    /// <summary>Those that the device has and the configuration allows.</summary>
    public static IEnumerable<LoginProvider> Providers =>
        ((LoginProvider[])[LoginProvider.IOS, LoginProvider.Google, LoginProvider.Facebook, LoginProvider.Practice])
        .Where(static provider => SignInService.Device.Offers(provider) && IsEnabled(provider));

    public static bool HasAccount => DBHelper.GetPlayer()?.auth_id is { Length: > 0 };

    /// <summary>Always ends: with none when the player gave up, a service failed, or nothing was heard for ten minutes.</summary>
    public static async Task<LoginData?> DoLogin(LoginProvider provider)
    {
        Task<SignedInAccount?> signingIn = Authenticate(provider);
        if (await Task.WhenAny(signingIn, CallFuncDelay.RealSeconds(LongestSignIn)) != signingIn || await signingIn is not { } account) return null;
        return new()
        {
            ftoken = account.IdToken,
            username = account.Name,
            avatar_url = provider == LoginProvider.IOS ? "" : account.Photo,
            email = account.Email,
            f_user_id = account.UserId,
            login_provider = (int)provider,
        };
    }

    /// <summary>The token never reaches the disk.</summary>
    public static void SaveLoginData(LoginData? data)
    {
        try { MyUtils.SaveStringToFile(data == null ? "" : Json.Write(data.WithoutToken()), FileName); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Warning($"The sign-in is not remembered: {error.Message}"); }
    }

    public static LoginData? GetLoginData()
    {
        try { return MyUtils.ReadStringFromFile(FileName) is { Length: > 0 } text ? Json.Read<LoginData>(text) : null; }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException) { return null; }
    }

    /// <summary>
    /// The provider that keeps this player's progress safe. With the server in the program none does: that lies in the player's
    /// own folder. What is remembered of an account that the player no longer has is forgotten.
    /// </summary>
    public static LoginProvider FindConnected()
    {
        var remembered = (LoginProvider)(GetLoginData()?.login_provider ?? 0);
        if (!HasAccount && remembered != LoginProvider.None) SaveLoginData(null);
        if (!HasAccount || APIService.getInstance().IsInside || remembered == LoginProvider.Practice) return LoginProvider.None;
        return remembered == LoginProvider.None ? LoginProvider.Facebook : remembered;
    }

    /// <summary>For a device that has a player. Where the account has progress of its own, the player chooses which one stays.</summary>
    public static async Task<LoginFirebaseResult> LoginToServer(LoginData login)
    {
        login.Normalize();
        DBHelper.ForceSaveGameData();
        await UpdateTaskMgr.getInstance().TellEverything(); // whoever comes back to this player later finds all of it
        var answer = await APIHelper.LoginWithFirebaseAsync(login);
        if (answer.error_code == ErrorCode.ACCOUNT_HAS_PROGRESS) return await Link(login, answer.reply!.data);
        return await (IsThisPlayer(answer) ? KeepDevice(login, answer) : TakeServer(login, answer));
    }

    /// <summary>For a device that has nothing to lose.</summary>
    public static async Task<LoginFirebaseResult> LoginToServerFirst(LoginData login) =>
        await TakeServer(login, await APIHelper.LoginWithFirebaseFirstAsync(login));

    /// <summary>For an account that is new to the server. One without a name leaves the player's, and gives a guest any.</summary>
    public static void Attach(LoginData login)
    {
        DBPlayer player = DBHelper.GetPlayer() ?? throw new InvalidOperationException("There is no player to link.");
        (player.auth_id, player.email, player.avatar) = (login.f_user_id ?? "", login.email ?? "", login.avatar_url ?? "");
        if (login.username is { Length: > 0 } name) player.username = name;
        else if (player.username is "" or OfflineMgr.Guest) player.username = login.username = RandomName.GetName();
        DBHelper.SavePlayer(player);
        TaskCreator.AddTaskUpdatePlayerData(new()
        {
            ["auth_id"] = player.auth_id, ["username"] = player.username, ["email"] = player.email, ["avatar"] = player.avatar,
        });
        DBHelper.PersitGameData();
        SaveLoginData(login);
    }

    static bool IsEnabled(LoginProvider provider) => provider switch
    {
        LoginProvider.Facebook => DBHelper.GetConfigInt("enable_login_Facebook", 1) > 0,
        LoginProvider.Google => DBHelper.GetConfigInt("enable_login_Google", 0) > 0,
        LoginProvider.IOS => DBHelper.GetConfigInt("enable_login_Apple", 0) > 0,
        _ => true,
    };

    static async Task<SignedInAccount?> Authenticate(LoginProvider provider)
    {
        try { return await AskProvider(provider) is { } credential ? await SignInService.Device.Authenticate(credential) : null; }
        catch (Exception error) // of a service that is not ours; its message may quote a token
        {
            Log.Error($"Signing in with {provider} failed ({error.GetType().Name}).");
            return null;
        }
    }

    static async Task<Credential?> AskProvider(LoginProvider provider)
    {
        if (provider == LoginProvider.Facebook) return await MyFacebookUtil.getInstance().DoLoginFB();
        if (provider != LoginProvider.IOS) return await SignInService.Device.AskProvider(provider, hashedNonce: "");
        string nonce = RawNonce.GenerateRandomString(NonceLength);
        Credential? credential = await SignInService.Device.AskProvider(provider, RawNonce.GenerateSHA256NonceFromRawNonce(nonce));
        credential?.RawNonce = nonce;
        return credential;
    }

    /// <summary>Then the server has only what this device told it, unless it says otherwise.</summary>
    static bool IsThisPlayer(Answer<FBLoginResponse> answer) =>
        answer.reply?.data is { need_reload: false } data && APIHelper.PlayerIdOf(data.token) == DBHelper.GetPlayerId();

    static async Task<LoginFirebaseResult> Link(LoginData login, FBLoginData? theirs)
    {
        LinkFBResult choice = theirs is { game_data: null } ? LinkFBResult.OverrideServer : await Choose(theirs?.game_data);
        if (choice == LinkFBResult.None) return new(success: false);
        login.update_type = choice == LinkFBResult.OverrideServer ? LoginData.KeepDevice : LoginData.TakeServer;
        var answer = await APIHelper.LoginWithFirebaseAsync(login);
        return await (choice == LinkFBResult.OverrideServer ? KeepDevice(login, answer) : TakeServer(login, answer));
    }

    static async Task<LinkFBResult> Choose(DBGameData? theirs)
    {
        PopupLoading.Hide();
        LinkFBResult choice = await PopupLinkFB.ShowAsync(LinkFBInfo.Of(theirs));
        PopupLoading.Show();
        return choice;
    }

    static async Task<LoginFirebaseResult> KeepDevice(LoginData login, Answer<FBLoginResponse> answer)
    {
        if (!answer.ok) return LoginFirebaseResult.Failed(answer.error_code);
        if (answer.reply!.data is not { token: var token, player: { uid: not "" } account } || account.uid != APIHelper.PlayerIdOf(token)
            || !APIHelper.KeepDeviceAs(token, account, answer.reply.data.game_data)) return LoginFirebaseResult.Failed(ErrorCode.NO_REPLY);
        SaveLoginData(login);
        await OtherDevice.TellWhatWasKept();
        GameSession.Current.BeginAnew(static () => new SceneSplash());
        return new(success: true);
    }

    static async Task<LoginFirebaseResult> TakeServer(LoginData login, Answer<FBLoginResponse> answer)
    {
        if (!answer.ok) return LoginFirebaseResult.Failed(answer.error_code);
        if (answer.reply!.data?.token is not { Length: > 0 } token) return LoginFirebaseResult.Failed(ErrorCode.NO_REPLY);
        var save = await APIHelper.FetchSave(token);
        if (!save.ok) return LoginFirebaseResult.Failed(save.error_code);
        GameSession.Current.BeginAnew(() =>
        {
            if (APIHelper.TakeSave(token, save.reply!.data!)) SaveLoginData(login);
            else ErrorMgr.ShowErrorCode(ErrorCode.NOT_SIGNED_IN);
            return new SceneSplash();
        });
        return new(success: true, need_reload: true);
    }
}
