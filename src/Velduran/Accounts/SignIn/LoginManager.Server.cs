namespace Velduran;

/// <summary>What came of presenting an account to the game server.</summary>
/// <param name="error_code">None after a success, and when the player chose neither save.</param>
/// <param name="need_reload">The server's save has come, and the next session begins with it.</param>
readonly record struct LoginFirebaseResult(bool success, int? error_code = null, bool need_reload = false)
{
    public static LoginFirebaseResult Failed(int error_code) => new(false, error_code);
}

// Nothing on the device is given up before what takes its place is here.
static partial class LoginManager
{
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
            || !APIHelper.KeepDeviceAs(token, account)) return LoginFirebaseResult.Failed(ErrorCode.NO_REPLY);
        SaveLoginData(login);
        await UpdateTaskMgr.getInstance().TellEverything(); // what does not arrive now stays in the queue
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
