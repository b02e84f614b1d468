namespace Velduran;

/// <summary>
/// Signing in. Only an outside service could vouch for a real account, so this server knows the practice accounts of testers
/// and nothing else.
/// </summary>
sealed partial class LocalServer
{
    FBLoginResponse SignIn(Request request)
    {
        (LoginData login, string account) = ReadLogin(request);
        string? owner = OwnerOf(account);
        if (owner == null)
        {
            if (request.Player != "") Link(request.Player, account);
            return new() { error_code = ErrorCode.ACCOUNT_IS_NEW };
        }
        if (owner == request.Player || login.update_type == LoginData.TakeServer) return SignedIn(owner);
        if (login.update_type != LoginData.KeepDevice)
            return new() { error_code = ErrorCode.ACCOUNT_HAS_PROGRESS, data = new() { game_data = Saved<DBGameData>("game_data", owner) } };

        // The account moves to whoever asks, so the rows on the device keep their id.
        if (request.Player == "") throw new Refusal(ErrorCode.UNKNOWN_PLAYER);
        Link(request.Player, account);
        return SignedIn(request.Player);
    }

    FBLoginResponse SignInFirst(Request request) => OwnerOf(ReadLogin(request).account) is { } owner && Saved<DBGameData>("game_data", owner) != null
        ? SignedIn(owner)
        : throw new Refusal(ErrorCode.ACCOUNT_HAS_NO_SAVE);

    static (LoginData login, string account) ReadLogin(Request request) =>
        request.Read<LoginData>() is { login_provider: (int)LoginProvider.Practice, f_user_id: { Length: > 0 and <= LongestName } account } login
            ? (login, account)
            : throw new Refusal(ErrorCode.NOT_SIGNED_IN);

    FBLoginResponse SignedIn(string player) => new()
    {
        success = 1,
        data = new() { player_id = player, token = NewToken(player), player = Saved<DBPlayer>("player", player), game_data = Saved<DBGameData>("game_data", player) },
    };

    string? OwnerOf(string account) => file.Find<ServerRow>("kind = 'player' and json_extract(text, '$.auth_id') = ?", account)?.owner;

    /// <summary>An account has one player; an empty one frees this player's.</summary>
    void Link(string player, string account)
    {
        if (account != "" && OwnerOf(account) is { } former) ChangeAccount(former, new() { ["auth_id"] = "" });
        ChangeAccount(player, new() { ["auth_id"] = account });
    }
}
