using static Velduran.Routes;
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
        [TASK_UPDATE_PLAYER_DATA] = (API_V2_UPDATE_PLAYER_DATA, AsItIs),
        [TASK_UPDATE_GAME_DATA] = (API_V2_UPDATE_GAME_DATA, _ => Record()),
        [TASK_UPDATE_HERO_ID] = (API_V2_UPDATE_HERO, Row<DBPlayerHero>),
        [TASK_UPDATE_PLAYER_EQUIPMENT] = (API_V2_UPDATE_HERO_EQUIPMENT, _ => Row<DBPlayerEquipment>(DBHelper.GetPlayerId())),
        [TASK_ADD_PLAYER_EQUIPMENT_ITEM] = (API_V2_ADD_EQUIPMENT_ITEM, Row<DBPlayerEquipmentItem>),
        [TASK_DELETE_PLAYER_EQUIPMENT_ITEM] = (API_V2_DELETE_EQUIPMENT_ITEM, AsItIs),
        [TASK_UPDATE_PLAYER_GLOVES_ITEM] = (API_V2_UPDATE_HERO_GLOVES, Row<DBPlayerGloves>),
        [TASK_ADD_PLAYER_GLOVES_ITEM] = (API_V2_ADD_GLOVES_ITEM, Row<DBPlayerGloves>),
        [TASK_DELETE_PLAYER_GLOVES_ITEM] = (API_V2_DELETE_GLOVES_ITEM, AsItIs),
        [TASK_ADD_PLAYER_HELMET_ITEM] = (API_V2_ADD_HELMET_ITEM, Row<DBPlayerHelmet>),
        [TASK_DELETE_PLAYER_HELMET_ITEM] = (API_V2_DELETE_HELMET_ITEM, AsItIs),
        [TASK_UPDATE_PLAYER_UPGRADE] = (API_V2_ADD_PLAYER_UPGRADE, Upgrade),
        [TASK_ADD_SHOP_ITEM] = (API_V2_ADD_SHOPITEM, AsItIsNow<DBPlayerShopItem>),
        [TASK_ADD_OFFER_ITEM] = (API_V2_ADD_OFFER_ITEM, AsItIsNow<DBPlayerOffer>),
        [TASK_UPDATE_PLAYER_GIFT_CODE] = (API_V2_UPDATE_PLAYER_GIFT_CODE, AsItIsNow<DBPlayerGiftCode>),
        [TASK_UPDATE_STAMINA] = (API_V2_UPDATE_STAMINA, AsItIsNow<DBPlayerStamina>),
        [TASK_UPDATE_ENDLESS_SCORE] = (API_V2_RECORD_ENDLESS, AsItIs),
        [TASK_UPDATE_PURCHASE_REWARD] = (API_V2_ADD_PURCHASE_REWARD, AsItIs),
    };

    public static bool CanRun(DBUpdateTask task) => task.name_code == TASK_CREATE_PLAYER || kinds.ContainsKey(task.name_code);

    /// <summary>A row that is gone meanwhile, and a player that the server knows already, need no request. Progress that is about to be replaced is not told.</summary>
    public static Task<Answer<BaseResponse>> Run(DBUpdateTask task)
    {
        if (task.name_code == TASK_CREATE_PLAYER) return Done;
        if (!APIHelper.MayTellChanges) return Task.FromResult(Answer<BaseResponse>.None);
        var kind = kinds[task.name_code];
        return kind.text(task.data) is { } text ? APIService.getInstance().V2_BaseUpdate(kind.route, text) : Done;
    }

    static Task<Answer<BaseResponse>> Done => Task.FromResult(new Answer<BaseResponse>(true, 0, null));

    static string AsItIs(string data) => data;

    /// <summary>A task that was given up is tried again after younger ones, and must not undo them.</summary>
    static string AsItIsNow<T>(string row) where T : class, CachableObject, new()
    {
        object? uid = Table<T>.Instance.KeyOf(Json.Read<T>(row)!);
        return DBHelper.GetList<T>().Find(known => Equals(Table<T>.Instance.KeyOf(known), uid)) is { } now ? Json.Write(now) : row;
    }

    static string? Row<T>(string id) where T : class, CachableObject, new() => DBHelper.GetItemById<T>(id) is { } row ? Json.Write(row) : null;

    static string? Upgrade(string name) =>
        DBHelper.GetList<DBPlayerUpgrade>().Find(upgrade => upgrade.upgrade_name == name) is { } row ? Json.Write(row) : null;

    /// <summary>With the day on which the server got it, which whoever links another device is shown, and with what it holds.</summary>
    static string? Record()
    {
        if (DBHelper.GetGameData() is not { } record) return null;
        UserData.SetDataString("last_save_time", MyTimeManager.GetTimeNow().time.ToString("yyyy-MM-dd"));
        UserData.SetDataString(GameStart.InRecord, GameStart.Write(DBService.getInstance().ListStarts()));
        return Json.Write(record);
    }
}
