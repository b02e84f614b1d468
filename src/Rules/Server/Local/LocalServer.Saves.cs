/*
 * Stores, deletes and loads a player's progress as JSON texts in ServerRow, one route for each
 * kind of request. Saves end in Save, which names the row "kind/id" and guards its owner;
 * Everything gathers rows for loading, so both sides must use the same kind strings. Answer runs
 * each handler under the gate and in one transaction, so a Refusal midway also undoes earlier
 * deletes.
 */
using Newtonsoft.Json.Linq;
using static Velduran.Routes;

namespace Velduran;

/// <summary>What the game tells of the player's progress, kept row by row.</summary>
sealed partial class LocalServer
{
    /// <summary>What a player may change about the account.</summary>
    static readonly string[] accountMembers = ["username", "email", "auth_id", "avatar", "country_code", "last_config"];

    /// <summary>Each request holds one row, known by its uid.</summary>
    static readonly (string route, string kind)[] rowRoutes =
    [
        (API_V2_UPDATE_HERO, "hero"), (API_V2_ADD_EQUIPMENT_ITEM, "item"), (API_V2_UPDATE_HERO_GLOVES, "gloves"), (API_V2_ADD_GLOVES_ITEM, "gloves"),
        (API_V2_ADD_HELMET_ITEM, "helmet"), (API_V2_ADD_PLAYER_UPGRADE, "upgrade"), (API_V2_ADD_OFFER_ITEM, "offer"),
        (API_V2_UPDATE_PLAYER_GIFT_CODE, "gift_code"), (API_V2_UPDATE_STAMINA, "stamina"),
    ];

    /// <summary>
    /// A kind here must equal the one in rowRoutes, because Delete builds the row's key from it.
    /// </summary>
    static readonly (string route, string kind)[] deletingRoutes =
        [(API_V2_DELETE_EQUIPMENT_ITEM, "item"), (API_V2_DELETE_GLOVES_ITEM, "gloves"), (API_V2_DELETE_HELMET_ITEM, "helmet")];

    /// <summary>Each request holds all that there is of its kind, in a form that only the game needs to understand.</summary>
    static readonly (string route, string kind)[] wholeRoutes =
        [(API_V2_ADD_CHEST, "chests"), (API_V2_UPDATE_MISSION, "mission"), (API_V2_UPDATE_ACT, "act"), (API_V2_UPDATE_ROOM, "room")];

    void AddSaveRoutes()
    {
        // The id function ignores the uid sent and returns the player's, so a player has one such
        // row, which Everything finds by that id.
        ForPlayers(POST, API_V2_UPDATE_GAME_DATA, request => SaveFor(request.Player, "game_data", request, uid => request.Player));
        ForPlayers(POST, API_V2_UPDATE_HERO_EQUIPMENT, request => SaveFor(request.Player, "equipment", request, uid => request.Player));
        foreach ((string route, string kind) in rowRoutes) ForPlayers(POST, route, request => SaveFor(request.Player, kind, request, uid => uid));
        ForPlayers(POST, API_V2_ADD_SHOPITEM, request =>
        {
            // Deleting comes first, so a new purchase with an empty receipt stays until the next
            // one. The pattern has no space after the colon and is matched against the body as
            // sent, which SaveFor stores unaltered.
            file.Run("delete from ServerRow where kind = 'purchase' and owner = ? and text like '%\"receipt\":\"\"%'", request.Player); // the game forgets them, too
            return SaveFor(request.Player, "purchase", request, uid => uid);
        });
        foreach ((string route, string kind) in deletingRoutes) ForPlayers(POST, route, request => Delete(kind, request));
        foreach ((string route, string kind) in wholeRoutes) ForPlayers(POST, route, request => SaveWhole(kind, request));

        ForPlayers(POST, API_UPDATE_PLAYER_DATA, request =>
            new UpdatePlayerDataResponse { success = 1, data = new() { player = ChangeAccount(request.Player, request.Read<Dictionary<string, string>>()) } });
        ForPlayers(GET, API_V2_LOAD_PLAYER_DATA, request => new LoadAllGearsResponse { success = 1, data = Everything(request.Player) });
        ForPlayers(POST, API_V2_CLEAR_PLAYER_DATA, request =>
        {
            // The player row has to stay: Link changes it through ChangeAccount, which cannot do
            // without it.
            file.Run("delete from ServerRow where owner = ? and kind <> 'player'", request.Player);
            Link(request.Player, account: "");
            return Done;
        });
        ForPlayers(POST, API_V2_SEND_FEEDBACK, request =>
        {
            Save("feedback", Guid.NewGuid().ToString(), request.Player, request.Body);
            return Done;
        });
    }

    BaseResponse SaveFor(string player, string kind, Request request, Func<string, string> id)
    {
        JObject row = JObject.Parse(request.Body);
        // As && binds before ||, this refuses a playerUid of somebody else, and also a missing or
        // empty uid. A body without playerUid passes, since the row goes to the token's player
        // anyway.
        if ((string?)row["playerUid"] is { Length: > 0 } owner && owner != player || (string?)row["uid"] is not { Length: > 0 } uid) throw new Refusal();
        Save(kind, id(uid), player, request.Body);
        return Done;
    }

    /// <summary>
    /// The player's id is the row's id, so each request replaces the last of its kind. Malformed
    /// JSON throws a JsonException, which Answer turns into a bad request.
    /// </summary>
    BaseResponse SaveWhole(string kind, Request request)
    {
        Save(kind, request.Player, request.Player, Json.Write(JToken.Parse(request.Body)));
        return Done;
    }

    BaseResponse Delete(string kind, Request request)
    {
        // A uid that is unknown or another player's matches no row and is passed over; the answer
        // is still success.
        foreach (string uid in request.Read<DeleteEquipmentData>().item_list)
            file.Run("delete from ServerRow where key = ? and owner = ?", $"{kind}/{uid}", request.Player);
        return Done;
    }

    /// <summary>
    /// Members outside accountMembers are skipped silently. Link sets auth_id through here, so that
    /// name must stay in the list. Editing the row as JSON keeps members that DBPlayer lacks.
    /// </summary>
    DBPlayer ChangeAccount(string uid, Dictionary<string, string> changes)
    {
        JObject player = JObject.Parse(file.Find<ServerRow>("key = ?", $"player/{uid}")!.text);
        foreach ((string member, string value) in changes)
            if (accountMembers.Contains(member)) player[member] = value;
        Save("player", uid, uid, player.ToString());
        return Saved<DBPlayer>("player", uid)!;
    }

    /// <summary>
    /// Of what was not saved yet, single rows come back as null and lists as empty.
    /// </summary>
    GearsData Everything(string player) => new()
    {
        player = Saved<DBPlayer>("player", player),
        game_data = Saved<DBGameData>("game_data", player),
        player_equipment = Saved<DBPlayerEquipment>("equipment", player),
        player_heros = AllSaved<DBPlayerHero>("hero", player),
        equipment_items = AllSaved<DBPlayerEquipmentItem>("item", player),
        player_upgrades = AllSaved<DBPlayerUpgrade>("upgrade", player),
        player_staminas = AllSaved<DBPlayerStamina>("stamina", player),
        player_gloves = AllSaved<DBPlayerGloves>("gloves", player),
        player_helmets = AllSaved<DBPlayerHelmet>("helmet", player),
        player_shop_items = AllSaved<DBPlayerShopItem>("purchase", player),
        player_gift_codes = AllSaved<DBPlayerGiftCode>("gift_code", player),
    };

    /// <summary>Nobody may write over what is another player's.</summary>
    void Save(string kind, string id, string owner, string text)
    {
        string key = $"{kind}/{id}";
        // Keep replaces by key, and players share the keys. If A owns "hero/7", A's next save
        // overwrites it, while B's is refused instead of taking the row over.
        if (file.Find<ServerRow>("key = ?", key) is { } known && known.owner != owner) throw new Refusal();
        file.Keep(new ServerRow { key = key, kind = kind, owner = owner, text = text });
    }

    T? Saved<T>(string kind, string id) where T : class => file.Find<ServerRow>("key = ?", $"{kind}/{id}") is { } row ? Json.Read<T>(row.text) : null;

    List<T> AllSaved<T>(string kind, string owner) where T : class =>
        [.. file.All<ServerRow>("kind = ? and owner = ?", kind, owner).Select(row => Json.Read<T>(row.text)!)];
}
