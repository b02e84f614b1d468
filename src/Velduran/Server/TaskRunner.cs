using static Velduran.TaskConstant;

namespace Velduran;

/// <summary>
/// How each kind of change travels. Most tasks only name the row, which is read when it is sent: several changes of it
/// arrive as one.
/// </summary>
static class TaskRunner
{
    static readonly Dictionary<string, (string route, Func<string, string?> text)> kinds = new()
    {
        [TASK_UPDATE_PLAYER_DATA] = ("/v2/player/update_player_data", AsItIs),
        [TASK_UPDATE_GAME_DATA] = ("/v2/game_data/update_game_data", _ => Record()),
        [TASK_UPDATE_HERO_ID] = ("/v2/hero/update_hero", Row<DBPlayerHero>),
        [TASK_UPDATE_PLAYER_EQUIPMENT] = ("/v2/hero/update_player_equipment", _ => Row<DBPlayerEquipment>(DBHelper.GetPlayerId())),
        [TASK_ADD_PLAYER_EQUIPMENT_ITEM] = ("/v2/equipment/add_equipment_item", Row<DBPlayerEquipmentItem>),
        [TASK_DELETE_PLAYER_EQUIPMENT_ITEM] = ("/v2/equipment/delete_item", AsItIs),
        [TASK_UPDATE_PLAYER_GLOVES_ITEM] = ("/v2/hero/update_player_gloves", Row<DBPlayerGloves>),
        [TASK_ADD_PLAYER_GLOVES_ITEM] = ("/v2/gloves/add_gloves_item", Row<DBPlayerGloves>),
        [TASK_DELETE_PLAYER_GLOVES_ITEM] = ("/v2/gloves/delete_gloves_item", AsItIs),
        [TASK_ADD_PLAYER_HELMET_ITEM] = ("/v2/helmet/add_helmet_item", Row<DBPlayerHelmet>),
        [TASK_DELETE_PLAYER_HELMET_ITEM] = ("/v2/helmet/delete_helmet_item", AsItIs),
        [TASK_UPDATE_PLAYER_UPGRADE] = ("/v2/upgrade/add_player_upgrade", Upgrade),
        [TASK_ADD_SHOP_ITEM] = ("/v2/shop/add_shop_item", AsItIs),
        [TASK_UPDATE_PLAYER_GIFT_CODE] = ("/v2/giftcode/update_player_giftcode", AsItIs),
        [TASK_UPDATE_STAMINA] = ("/v2/stamina/update_stamina", AsItIs),
        [TASK_UPDATE_ENDLESS_SCORE] = ("/v2/endless/record_endless", AsItIs),
        [TASK_UPDATE_PURCHASE_REWARD] = ("/v2/purchase/update_purchase", AsItIs),
    };

    /// <summary>A row that is gone meanwhile, and a player that the server knows already, need no request.</summary>
    public static Task<Answer<BaseResponse>> Run(DBUpdateTask task)
    {
        if (task.name_code == TASK_CREATE_PLAYER) return Done;
        if (!kinds.TryGetValue(task.name_code, out var kind))
            throw new InvalidOperationException($"Nobody knows how to send the task '{task.name_code}'.");
        return kind.text(task.data) is { } text ? APIService.getInstance().V2_BaseUpdate(kind.route, text) : Done;
    }

    static Task<Answer<BaseResponse>> Done => Task.FromResult(new Answer<BaseResponse>(true, 0, null));

    static string AsItIs(string data) => data;

    static string? Row<T>(string id) where T : class, CachableObject, new() => DBHelper.GetItemById<T>(id) is { } row ? Json.Write(row) : null;

    static string? Upgrade(string name) =>
        DBHelper.GetList<DBPlayerUpgrade>().Find(upgrade => upgrade.upgrade_name == name) is { } row ? Json.Write(row) : null;

    /// <summary>With the day on which the server got it: whoever links another device is shown it.</summary>
    static string? Record()
    {
        if (DBHelper.GetGameData() is not { } record) return null;
        UserData.SetDataString("last_save_time", MyTimeManager.GetTimeNow().time.ToString("yyyy-MM-dd"));
        return Json.Write(record);
    }
}
