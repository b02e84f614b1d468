/*
 * Keeps each thing the game sends as a row of JSON text under the key "kind/id", together with its
 * owner, and hands all of a player's progress back in one reply. The routes lead to SaveFor,
 * Delete or UpdatePlayer, and what they write passes through Save, which refuses a key that
 * belongs to somebody else. Everything reads the rows back with Saved for single things and
 * AllSaved for lists. A kind must therefore be spelled alike where it is saved, deleted and
 * loaded.
 */
using Newtonsoft.Json.Linq;

namespace Velduran;

/// <summary>What the game tells of the player's progress, kept row by row.</summary>
sealed partial class LocalServer
{
    /// <summary>What a player may change about the account.</summary>
    static readonly string[] accountMembers = ["username", "email", "auth_id", "avatar", "country_code", "last_config"];

    void AddSaveRoutes()
    {
        // There is one such row per player: the key takes the player's id in place of the uid in
        // the body, so a new state lands on the old one.
        ForPlayers("POST /v2/game_data/update_game_data", request => SaveFor(request.Player, "game_data", request, uid => request.Player));
        ForPlayers("POST /v2/hero/update_player_equipment", request => SaveFor(request.Player, "equipment", request, uid => request.Player));
        // These kinds have many rows per player, each under its own uid. Both routes for gloves
        // write the same kind, so an update finds the row that was added.
        foreach ((string route, string kind) in new[]
        {
            ("hero/update_hero", "hero"), ("equipment/add_equipment_item", "item"), ("hero/update_player_gloves", "gloves"),
            ("gloves/add_gloves_item", "gloves"), ("helmet/add_helmet_item", "helmet"), ("upgrade/add_player_upgrade", "upgrade"),
            ("shop/add_shop_item", "purchase"), ("giftcode/update_player_giftcode", "gift_code"), ("stamina/update_stamina", "stamina"),
        }) ForPlayers($"POST /v2/{route}", request => SaveFor(request.Player, kind, request, uid => uid));
        // Delete builds the key from the kind, so it has to be the one the row was saved under:
        // "item" for equipment.
        foreach ((string route, string kind) in new[]
        {
            ("equipment/delete_item", "item"), ("gloves/delete_gloves_item", "gloves"), ("helmet/delete_helmet_item", "helmet"),
        }) ForPlayers($"POST /v2/{route}", request => Delete(kind, request));

        ForPlayers("POST /v2/player/update_player_data", UpdatePlayer);
        ForPlayers("GET /v2/player/load_player_data", request => new LoadAllGearsResponse { success = 1, data = Everything(request.Player) });
        ForPlayers("POST /v2/player/clear_player_data", request =>
        {
            // The account row stays, because UpdatePlayer changes an existing row and cannot do
            // without it.
            file.Run("delete from ServerRow where owner = ? and kind <> 'player'", request.Player);
            return Done;
        });
        ForPlayers("POST /v2/feedback/add_feedback", request =>
        {
            // A fresh id gives each message a row of its own.
            Save("feedback", Guid.NewGuid().ToString(), request.Player, request.Body);
            return Done;
        });
    }

    /// <summary>
    /// The body is parsed only to be checked; what is stored is its text as it came.
    /// </summary>
    BaseResponse SaveFor(string player, string kind, Request request, Func<string, string> id)
    {
        JObject row = JObject.Parse(request.Body);
        // A body that names no player counts as the sender's own; one that names another player,
        // or has no uid, is refused.
        if ((string?)row["playerUid"] is { Length: > 0 } owner && owner != player || (string?)row["uid"] is not { Length: > 0 } uid) throw new Refusal();
        Save(kind, id(uid), player, request.Body);
        return Done;
    }

    BaseResponse Delete(string kind, Request request)
    {
        // The owner is part of the condition, so a uid that is unknown or belongs to another
        // player deletes nothing, and the reply is still Done.
        foreach (string uid in request.Read<DeleteEquipmentData>().item_list)
            file.Run("delete from ServerRow where key = ? and owner = ?", $"{kind}/{uid}", request.Player);
        return Done;
    }

    /// <summary>
    /// Changes single members of the stored account and leaves the others as they are. The row must
    /// exist before the call.
    /// </summary>
    UpdatePlayerDataResponse UpdatePlayer(Request request)
    {
        JObject player = JObject.Parse(file.Find<ServerRow>("key = ?", $"player/{request.Player}")!.text);
        // Members outside accountMembers are passed over without a refusal.
        foreach ((string member, string value) in request.Read<Dictionary<string, string>>())
            if (accountMembers.Contains(member)) player[member] = value;
        Save("player", request.Player, request.Player, player.ToString());
        return new() { success = 1, data = new() { player = Saved<DBPlayer>("player", request.Player) } };
    }

    /// <summary>
    /// A single thing that was never saved comes out as null, a list without rows as empty.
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
        // A key that is still free goes to whoever saves it first; from then on only that owner
        // may write to it.
        if (file.Find<ServerRow>("key = ?", key) is { } known && known.owner != owner) throw new Refusal();
        file.Keep(new ServerRow { key = key, kind = kind, owner = owner, text = text });
    }

    T? Saved<T>(string kind, string id) where T : class => file.Find<ServerRow>("key = ?", $"{kind}/{id}") is { } row ? Json.Read<T>(row.text) : null;

    List<T> AllSaved<T>(string kind, string owner) where T : class =>
        [.. file.All<ServerRow>("kind = ? and owner = ?", kind, owner).Select(row => Json.Read<T>(row.text)!)];
}
