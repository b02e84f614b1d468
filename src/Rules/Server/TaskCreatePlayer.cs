using Velduran.Engine;
using static Velduran.Routes;

namespace Velduran;

/// <summary>
/// Makes the player known to the game server, which answers with the token that all further requests carry. It gives a new one to
/// whom it knows already.
/// </summary>
static class TaskCreatePlayer
{
    sealed class Attempt
    {
        public Task<bool> Last = Task.FromResult(true);
    }

    /// <summary>Once at a time, as each token may end the one before it.</summary>
    public static Task<bool> Run()
    {
        Attempt attempt = GameSession.Current.Get<Attempt>();
        return attempt.Last.IsCompleted ? attempt.Last = Create() : attempt.Last;
    }

    static async Task<bool> Create()
    {
        if (DBHelper.GetPlayer() is not { } player) return false;
        var answer = await APIService.getInstance().Post<V2_CreatePlayerResponse>(API_V2_CREATE_PLAYER, new CreatePlayerData
        {
            uid = player.uid,
            name = player.username,
            email = player.email,
            auth_id = player.auth_id,
            avatar = player.avatar,
            country_code = GamePlayerPrefs.GetString(GamePlayerPrefs.PREF_MY_COUNTRY),
            config_set_name = MyFirebase.GetConfigSetName(),
            os_type = MyUtils.GetCurrentRuntimePlatform(),
            last_config = player.last_config,
            first_config = player.first_config,
            client_version = Constants.CONFIG_VERSION,
        });

        // A row or token of somebody else would hide everything that this device keeps.
        if (answer is not { ok: true, reply.data: { player: { } known } data } || known.uid != player.uid || APIHelper.PlayerIdOf(data.token) != player.uid)
        {
            Log.Warning(answer.ok ? "The game server's new token does not begin with the player's id and '|', and is not used." : $"The game server gives no token: {answer.error_code}");
            return false;
        }
        if (DBHelper.GetPlayerId() != player.uid) return false;
        APIHelper.SetPlayerToken(data.token, isNewestHere: data.is_new_user);
        DBHelper.SavePlayer(known);
        if (data.is_new_user) TaskCreator.UpdateEverything();
        return true;
    }
}
