using Velduran.Engine;
using static Velduran.Routes;

namespace Velduran;

static partial class APIHelper
{
    /// <summary>
    /// A player whom the server does not know goes on here, and is made known to it again. Its copy of the account is not
    /// taken while it has yet to hear of a change.
    /// </summary>
    public static async Task<Answer<LoginResponse>> LoginDevice()
    {
        var answer = await Server.Get<LoginResponse>(API_LOGIN,
            Token, ("config_set_name", MyFirebase.GetConfigSetName()), ("client_version", Constants.CONFIG_VERSION.ToString()));
        if (answer.error_code == ErrorMgr.UnknownPlayer) ClearPlayerToken();
        TakeAccount(answer.ok ? answer.reply!.data?.player : null);
        return answer;
    }

    public static Task<Answer<FBLoginResponse>> LoginWithFirebaseAsync(LoginData data) =>
        Server.Post<FBLoginResponse>(API_LOGIN_WITH_FB, data);

    public static Task<Answer<FBLoginResponse>> LoginWithFirebaseFirstAsync(LoginData data) =>
        Server.Post<FBLoginResponse>(API_LOGIN_WITH_FB_FIRST, data, Token);

    /// <summary>
    /// What the server keeps takes the place of everything on this device. A reply without the player's record counts as
    /// failed and changes nothing; a list that is missing leaves its rows as they are.
    /// </summary>
    public static async Task<Answer<LoadAllGearsResponse>> LoadPlayerData()
    {
        var answer = await Server.Get<LoadAllGearsResponse>(API_V2_LOAD_PLAYER_DATA, Token);
        if (!answer.ok) return answer;
        if (answer.reply!.data is not { player: { } player, game_data: { data: not null } record } data
            || player.uid != DBHelper.GetPlayerId() || record.playerUid != player.uid)
        {
            Log.Error("The progress from the server is incomplete, or somebody else's, and is not used.");
            return Answer<LoadAllGearsResponse>.None;
        }
        if (Server.IsInside && DBHelper.GetGameData() != null) return answer; // what is here is at least as new
        if (answer.reply.unread.Count > 0) Log.Warning($"The progress from the server was not fully understood: {string.Join("; ", answer.reply.unread)}");

        bool stored = StoreTogether(() =>
        {
            DBHelper.SavePlayer(player);
            DBHelper.ReplacePlayerHeros(data.player_heros ?? []);
            if (data.player_equipment != null) DBHelper.ReplaceItems([data.player_equipment]);
            DBHelper.SaveConfigs(data.equipment_items);
            DBHelper.SaveConfigs(data.player_upgrades);
            DBHelper.SaveConfigs(data.player_staminas);
            DBHelper.SaveConfigs(data.player_gloves);
            DBHelper.SaveConfigs(data.player_helmets);
            DBHelper.SaveConfigs(data.player_shop_items);
            DBHelper.SaveConfigs(data.player_gift_codes);
        });
        if (!stored) return Answer<LoadAllGearsResponse>.None;
        DBHelper.ReplaceGameData(record);
        return answer;
    }

    /// <summary>The server forgets the player's progress.</summary>
    public static Task<Answer<LoadAllGearsResponse>> ClearPlayerData() =>
        Server.Post<LoadAllGearsResponse>(API_V2_CLEAR_PLAYER_DATA, null, Token);

    /// <summary>Changes members of the account now; what may wait goes by <see cref="TaskCreator.AddTaskUpdatePlayerData"/>.</summary>
    public static async Task<Answer<UpdatePlayerDataResponse>> UpdatePlayerData(Dictionary<string, string> data)
    {
        if (!IsLoggedIn()) return Answer<UpdatePlayerDataResponse>.None;
        var answer = await Server.Post<UpdatePlayerDataResponse>(API_UPDATE_PLAYER_DATA, data, Token);
        TakeAccount(answer.ok ? answer.reply!.data?.player : null);
        return answer;
    }

    /// <summary>Two letters, or "" when nobody tells.</summary>
    public static async Task<string> RequestCountry() => (await HttpUtils.Get<Whereabouts>(ServerAddress.API_GET_COUNTRY))?.countryCode ?? "";

    public static Task<Answer<RequestServerTimeResponse>> RequestDate() => Server.Get<RequestServerTimeResponse>(API_SERVER_TIME);

    public static Task<Answer<BaseResponse>> SendFeedback(string content, FeedbackData data) => IsLoggedIn()
        ? Server.Post<BaseResponse>(API_V2_SEND_FEEDBACK, new FeedbackBody { content = content, data = data }, Token)
        : Task.FromResult(Answer<BaseResponse>.None);

    static void TakeAccount(DBPlayer? player)
    {
        if (player?.uid == DBHelper.GetPlayerId() && TaskCreator.AccountChanges.Count == 0) DBHelper.SavePlayer(player);
    }

    sealed record Whereabouts(string? countryCode);
}
