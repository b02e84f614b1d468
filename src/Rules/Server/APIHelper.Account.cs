using Velduran.Engine;
using static Velduran.Routes;

namespace Velduran;

static partial class APIHelper
{
    /// <summary>
    /// Whoever asks meanwhile gets the same answer. The server's copy of the account is not taken while it has yet to hear of a change.
    /// That it has newer progress is remembered until that has come.
    /// </summary>
    public static Task<Answer<LoginResponse>> LoginDevice() => Player.Login is { IsCompleted: false } asked ? asked : Player.Login = Login(DBHelper.GetPlayerId());

    static async Task<Answer<LoginResponse>> Login(string player)
    {
        var answer = await Server.Get<LoginResponse>(API_LOGIN,
            Token, ("config_set_name", MyFirebase.GetConfigSetName()), ("client_version", Constants.CONFIG_VERSION.ToString()));
        if (!answer.ok || player != DBHelper.GetPlayerId()) return answer; // somebody else plays by now
        HearWhoIsNewer(answer.reply!.data ?? new());
        TakeAccount(answer.reply.data?.player);
        return answer;
    }

    /// <summary>
    /// The one rule for who may tell the server, and who takes from it: its record says which starts of the game it holds. The server's own
    /// word counts where that leaves it open.
    /// </summary>
    static void HearWhoIsNewer(LoginReplyData server)
    {
        DBService database = DBService.getInstance();
        List<GameStart> here = StartsHere, there = server.game_data is { } record ? GameStart.ToldWith(record) : database.ListStarts();
        bool isPutHere = GameStart.OfFormerSave is [_, ..] former && GameStart.IsEarlier(here, former); // an older save, on purpose
        bool lacksSome = !GameStart.IsEarlier(there, here), hasMore = isPutHere || database.IsPlayed || !GameStart.IsEarlier(here, there);
        bool isNewerThere = lacksSome || server.need_reload && (!hasMore || server.game_data == null);
        Player.HasHeardWhoIsNewer = true;
        Player.OtherProgress = isNewerThere && hasMore ? server.game_data ?? new() : null;
        GamePlayerPrefs.SetReloadPlayerData(isNewerThere ? 1 : 0);
        if (!isNewerThere && !GameStart.IsEarlier(GameStart.LastTold, server.game_data == null ? [] : there)) TaskCreator.UpdateEverything(); // it went back to a backup, or is another one
    }

    /// <summary>What the server was never told, though it has the record, is worth half a save: with the next one it had all of it.</summary>
    static List<GameStart> StartsHere
    {
        get
        {
            List<GameStart> starts = DBService.getInstance().ListStarts();
            if (starts is [.., var last] && TaskCreator.HasRowsToTell) last.saves += 0.5;
            return starts;
        }
    }

    /// <summary>The player has chosen what is here, and the server hears all of it.</summary>
    /// <param name="other">What was given up for it, and is asked about no more.</param>
    public static void KeepDevice(DBGameData? other)
    {
        DBService database = DBService.getInstance();
        database.BeginToPlay(); // to choose is a deed, which the end of the game tells
        if (other != null) database.GoOnFrom([.. GameStart.ToldWith(other), .. database.ListStarts()]);
        GamePlayerPrefs.SetReloadPlayerData(0);
        TaskCreator.UpdateEverything();
        DBHelper.SaveDeed();
    }

    public static Task<Answer<FBLoginResponse>> LoginWithFirebaseAsync(LoginData data) =>
        Server.Post<FBLoginResponse>(API_LOGIN_WITH_FB, data);

    public static Task<Answer<FBLoginResponse>> LoginWithFirebaseFirstAsync(LoginData data) =>
        Server.Post<FBLoginResponse>(API_LOGIN_WITH_FB_FIRST, data, Token);

    /// <summary>What the server keeps for the token's player takes the place of everything on this device; a failure changes nothing.</summary>
    public static async Task<Answer<LoadAllGearsResponse>> LoadPlayerData()
    {
        string token = GetPlayerToken();
        var answer = await FetchSave(token);
        if (!answer.ok || HasAllOf(token)) return answer;
        return TakeSave(token, answer.reply!.data!) ? answer : Answer<LoadAllGearsResponse>.None;
    }

    /// <summary>Stores nothing. A reply without the record of the token's player counts as failed.</summary>
    public static async Task<Answer<LoadAllGearsResponse>> FetchSave(string token)
    {
        var answer = await Server.GetAs<LoadAllGearsResponse>(token, API_V2_LOAD_PLAYER_DATA);
        if (!answer.ok) return answer;
        if (answer.reply!.data is not { player: { } player, game_data: { data: not null } record } || player.uid != PlayerIdOf(token) || record.playerUid != player.uid)
        {
            Log.Error("The progress from the server is incomplete, or somebody else's, and is not used.");
            return Answer<LoadAllGearsResponse>.None;
        }
        if (answer.reply.unread.Count > 0) Log.Warning($"The progress from the server was not fully understood: {string.Join("; ", answer.reply.unread)}");
        return answer;
    }

    /// <summary>
    /// A fetched save takes the place of what is here, in one transaction; what it does not continue is kept beside it. Of another player nothing stays, no task either;
    /// of the same one the rows stay whose list is missing. Should the game end between the token and the rows, the next start
    /// finds <see cref="IsSignInUnfinished"/>.
    /// </summary>
    public static bool TakeSave(string token, GearsData save)
    {
        bool isAnother = save.player!.uid != DBHelper.GetPlayerId();
        DBService database = DBService.getInstance();
        List<GameStart> starts = GameStart.ToldWith(save.game_data!);
        bool stored = StoreTogether(() =>
        {
            bool continues = GameStart.IsEarlier(StartsHere, starts);
            if (DBHelper.GetGameData() != null && !continues) database.KeepFormerSave();
            if (isAnother) DBHelper.ClearAllPlayerData();
            StoreRows(save);
            database.GoOnFrom(continues ? [.. database.GetList<GameStart>(), .. starts] : starts); // the good copy may know this start already
            GamePlayerPrefs.SetString(GamePlayerPrefs.PREF_SIGNING_IN, save.player.uid);
            SetPlayerToken(token, isNewestHere: true);
        });
        if (!stored) return false;
        if (isAnother) ForgetChoices();
        DBHelper.ReplaceGameData(save.game_data!);
        GamePlayerPrefs.SetReloadPlayerData(0);
        return true;
    }

    /// <summary>The progress on this device goes on under the account, whatever id that has, and the server hears all of it.</summary>
    /// <param name="other">The account's own, if the server tells it.</param>
    public static bool KeepDeviceAs(string token, DBPlayer account, DBGameData? other)
    {
        if (account.username == "" || TaskCreator.AccountChanges.Count > 0) account.username = DBHelper.GetPlayer()?.username ?? "";
        if (account.uid != DBHelper.GetPlayerId())
        {
            ClearPlayerToken(); // beside the rows of another id, either token would bring back the server's save at the next start
            if (!DBHelper.ChangeOwner(account)) return false;
        }
        DBHelper.SavePlayer(account);
        KeepDevice(other);
        DBHelper.PersitGameData();
        SetPlayerToken(token, isNewestHere: true);
        return true;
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

    static void StoreRows(GearsData save)
    {
        DBHelper.SavePlayer(save.player!);
        DBHelper.ReplaceItems<DBUpdateTask>([]); // they tell of what was here
        DBHelper.ReplaceItems([save.game_data!]);
        DBHelper.ReplacePlayerHeros(save.player_heros ?? []);
        if (save.player_equipment != null) DBHelper.ReplaceItems([save.player_equipment]);
        DBHelper.SaveConfigs(save.equipment_items);
        DBHelper.SaveConfigs(save.player_upgrades);
        DBHelper.SaveConfigs(save.player_staminas);
        DBHelper.SaveConfigs(save.player_gloves);
        DBHelper.SaveConfigs(save.player_helmets);
        DBHelper.SaveConfigs(save.player_shop_items);
        DBHelper.SaveConfigs(save.player_gift_codes);
    }

    /// <summary>What the device remembers for the player who has left it.</summary>
    static void ForgetChoices()
    {
        GamePlayerPrefs.SaveCurHeroID("");
        GamePlayerPrefs.SetIsSaveOneSignalID(0);
        RandomItemCache.getInstance().Forget();
    }

    static void TakeAccount(DBPlayer? player)
    {
        if (player?.uid == DBHelper.GetPlayerId() && TaskCreator.AccountChanges.Count == 0) DBHelper.SavePlayer(player);
    }

    sealed record Whereabouts(string? countryCode);
}
