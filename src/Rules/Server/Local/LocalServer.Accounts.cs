/*
 * Answers the built-in server's questions about time, accounts and names. AddAccountRoutes ties
 * each route to its handler. CreatePlayer hands out a token made by NewToken, and PlayerOf later
 * turns such a token back into the player's id. The two meet in the ServerAccount rows, which hold
 * a digest of the token in place of the token itself.
 */
using System.Globalization;
using System.Security.Cryptography;
using static Velduran.Routes;

namespace Velduran;

sealed partial class LocalServer
{
    const int LongestName = 64;

    void AddAccountRoutes()
    {
        ForStrangers(GET, API_SERVER_TIME, _ => new RequestServerTimeResponse
        {
            success = 1,
            data = new() { timestamp = ((long)(clock.Now - DateTime.UnixEpoch).TotalMilliseconds).ToString(CultureInfo.InvariantCulture) },
        });
        ForStrangers(GET, API_UPDATE_VERSION, Configuration);
        ForStrangers(GET, API_REQUEST_VERSION, Versions);
        ForStrangers(POST, API_V2_CREATE_PLAYER, CreatePlayer);
        ForStrangers(POST, API_LOGIN_WITH_FB, SignIn);
        ForStrangers(POST, API_LOGIN_WITH_FB_FIRST, SignInFirst);
        // The login hands back the token that came in the query and makes no new one.
        ForPlayers(GET, API_LOGIN, request => new LoginResponse
        {
            success = 1,
            data = new()
            {
                token = request.Query["token"] ?? "",
                player = Saved<DBPlayer>("player", request.Player),
                game_data = Saved<DBGameData>("game_data", request.Player),
            },
        });
        ForPlayers(GET, API_CHANGE_NAME, request => new ChangeNameResponse
        {
            success = 1,
            data = new() { player = Rename(request, "name"), game_data = Saved<DBGameData>("game_data", request.Player) },
        });
        ForPlayers(GET, API_V2_CHANGE_NAME, request => new V2_CheckNameResponse { success = 1, data = new() { name = Rename(request, "username").username } });
    }

    /// <summary>
    /// A name that is missing, empty or longer than 64 UTF-16 units ends in a Refusal before
    /// anything is changed.
    /// </summary>
    DBPlayer Rename(Request request, string key) =>
        request.Query[key] is { Length: > 0 and <= LongestName } name ? ChangeAccount(request.Player, new() { ["username"] = name }) : throw new Refusal();

    /// <summary>Empty for a token that is nobody's.</summary>
    string PlayerOf(string token) => file.Find<ServerAccount>("token = ?", MyUtils.SHA256Sum(token))?.uid ?? "";

    /// <summary>The one before it is worth nothing from now on.</summary>
    string NewToken(string player)
    {
        // For the player "abc" this is "abc|" and 32 hex digits, which are 16 random bytes.
        string token = $"{player}|{RandomNumberGenerator.GetHexString(32, lowercase: true)}";
        // Only the digest is kept, so a lost token cannot be read back from the file; PlayerOf
        // must hash in the same way to find the row.
        file.Keep(new ServerAccount { uid = player, token = MyUtils.SHA256Sum(token) });
        return token;
    }

    /// <summary>
    /// A guest whom the server has met before gets a new token, because the answer to the first request may have been lost.
    /// Whoever can ask this server has the player's files anyway.
    /// </summary>
    V2_CreatePlayerResponse CreatePlayer(Request request)
    {
        var wanted = request.Read<CreatePlayerData>();
        // An empty id is what PlayerOf answers for nobody, and the bar separates the id from the
        // digits in a token.
        if (wanted.uid == "" || wanted.uid.Contains('|')) throw new Refusal();
        // This must be asked before NewToken, which keeps a row for the id: asked later, every
        // guest would seem known and get no welcome letter.
        bool isNew = file.Find<ServerAccount>("uid = ?", wanted.uid) == null;
        string token = NewToken(wanted.uid);

        // The record is built from the request for a known guest too, so a name given by Rename
        // gives way to the one sent here.
        var player = new DBPlayer
        {
            uid = wanted.uid,
            username = wanted.name,
            game_id = wanted.name,
            email = wanted.email,
            auth_id = wanted.auth_id,
            avatar = wanted.avatar,
            config_set_name = wanted.config_set_name,
            os_type = wanted.os_type,
            country_code = wanted.country_code,
            last_config = wanted.last_config,
            first_config = wanted.first_config,
        };
        Save("player", wanted.uid, wanted.uid, Json.Write(player));
        if (isNew) Welcome(wanted.uid);
        return new() { success = 1, data = new() { player_uid = wanted.uid, token = token, player = player, is_new_user = isNew } };
    }
}
