using static Velduran.TaskConstant;

namespace Velduran;

/// <summary>
/// Notes what the game server has yet to hear of (<see cref="UpdateTaskMgr"/> tells it). The note is stored together with
/// the change itself.
/// </summary>
static class TaskCreator
{
    public static void AddTaskCreatePlayer() => CreateTask(TASK_CREATE_PLAYER, TYPE_OVERRIDE);
    public static void AddTaskUpdateGameData() => CreateTask(TASK_UPDATE_GAME_DATA, TYPE_OVERRIDE);
    public static void AddTaskUpdateHeroId(string heroUid) => CreateTask(TASK_UPDATE_HERO_ID, TYPE_OVERRIDE, heroUid);
    public static void AddTaskPlayerUpgrade(DBPlayerUpgrade playerUpgrade) => CreateTask(TASK_UPDATE_PLAYER_UPGRADE, TYPE_OVERRIDE, playerUpgrade.upgrade_name);

    public static void AddTaskUpdatePlayerEquipment() => CreateTask(TASK_UPDATE_PLAYER_EQUIPMENT, TYPE_OVERRIDE);
    public static void AddTaskUpdatePlayerEquipmentItem(DBPlayerEquipmentItem item) => CreateTask(TASK_ADD_PLAYER_EQUIPMENT_ITEM, TYPE_OVERRIDE, item.uid);
    public static void AddDeleteEquipmentItems(List<string> listEquipmentUid) => CreateDeletion(TASK_DELETE_PLAYER_EQUIPMENT_ITEM, listEquipmentUid);

    public static void AddTaskUpdatePlayerGlovesItem(DBPlayerGloves gloves) => CreateTask(TASK_UPDATE_PLAYER_GLOVES_ITEM, TYPE_OVERRIDE, gloves.uid);
    public static void AddTaskAddGlovesItems(string glovesUid) => CreateTask(TASK_ADD_PLAYER_GLOVES_ITEM, TYPE_INCREMENT, glovesUid);
    public static void AddDeleteGlovesItems(List<string> listGlovesUid) => CreateDeletion(TASK_DELETE_PLAYER_GLOVES_ITEM, listGlovesUid);

    public static void AddTaskUpdatePlayerHelmetItem(DBPlayerHelmet helmet) => CreateTask(TASK_ADD_PLAYER_HELMET_ITEM, TYPE_OVERRIDE, helmet.uid);
    public static void AddTaskAddHelmetItems(string helmetUid) => CreateTask(TASK_ADD_PLAYER_HELMET_ITEM, TYPE_INCREMENT, helmetUid);
    public static void AddTaskDeleteHelmetItems(List<string> listHelmetUid) => CreateDeletion(TASK_DELETE_PLAYER_HELMET_ITEM, listHelmetUid);

    public static void AddTaskAddShopItem(DBPlayerShopItem playerShopItem) => CreateTask(TASK_ADD_SHOP_ITEM, TYPE_INCREMENT, Json.Write(playerShopItem));
    public static void AddTaskAddOfferItem(DBPlayerOffer playerOffer) => CreateTask(TASK_ADD_OFFER_ITEM, TYPE_INCREMENT, Json.Write(playerOffer));
    public static void AddUpdatePlayerGiftCode(DBPlayerGiftCode code) => CreateTask(TASK_UPDATE_PLAYER_GIFT_CODE, TYPE_INCREMENT, Json.Write(code));
    public static void AddTaskUpdateStamina(DBPlayerStamina playerStamina) => CreateTask(TASK_UPDATE_STAMINA, TYPE_INCREMENT, Json.Write(playerStamina));
    public static void AddTaskUpdateEndlessScore(DBLeaderBoardUser endlessScore) => CreateTask(TASK_UPDATE_ENDLESS_SCORE, TYPE_INCREMENT, Json.Write(endlessScore));
    public static void AddTaskUpdatePurchaseReward(PurchaseRewardData purchaseReward) => CreateTask(TASK_UPDATE_PURCHASE_REWARD, TYPE_INCREMENT, Json.Write(purchaseReward));

    /// <summary>Changes of the account that the server has not taken yet, the oldest first; also those that were given up for now.</summary>
    public static List<DBUpdateTask> AccountChanges => DBService.getInstance().GetPendingTaskByNameCode(TASK_UPDATE_PLAYER_DATA, TYPE_OVERRIDE, 0);

    /// <summary>Also what was given up: the record may have arrived without it.</summary>
    public static bool HasRowsToTell => DBService.getInstance().GetPendingUpdateTask(0).Exists(static task => task.name_code != TASK_UPDATE_GAME_DATA);

    /// <summary>One task takes in all that still waits, so that an older value can never arrive after a newer one.</summary>
    public static void AddTaskUpdatePlayerData(Dictionary<string, string> playerData)
    {
        var members = new Dictionary<string, string>(playerData);
        List<DBUpdateTask> older = AccountChanges;
        foreach (DBUpdateTask task in Enumerable.Reverse(older))
            foreach ((string member, string value) in Json.Read<Dictionary<string, string>>(task.data)!) members.TryAdd(member, value);
        DBService database = DBService.getInstance();
        database.InOneStep(() =>
        {
            database.WriteWithNextSave(database => older.ForEach(database.DeleteUpdateTask));
            CreateTask(TASK_UPDATE_PLAYER_DATA, TYPE_OVERRIDE, Json.Write(members));
        });
    }

    /// <summary>Everything that a grant made or changed.</summary>
    public static void UpdateReward(BaseRewardData? reward)
    {
        if (reward == null) return;
        AddTaskUpdateGameData();
        reward.equipments.ForEach(AddTaskUpdatePlayerEquipmentItem);
        reward.gloves.ForEach(gloves => AddTaskAddGlovesItems(gloves.uid));
        reward.helmet.ForEach(helmet => AddTaskAddHelmetItems(helmet.uid));
        reward.unlock_heros.ForEach(hero => AddTaskUpdateHeroId(hero.uid));
    }

    /// <summary>For a server that lacks what there is to have of this player: it is new, went back to a backup, or the player has given up what it has.</summary>
    public static void UpdateEverything()
    {
        AddTaskUpdateGameData();
        DBHelper.GetList<DBPlayerHero>().ForEach(hero => AddTaskUpdateHeroId(hero.uid));
        DBHelper.GetList<DBPlayerUpgrade>().ForEach(AddTaskPlayerUpgrade);
        DBHelper.GetList<DBPlayerEquipmentItem>().ForEach(AddTaskUpdatePlayerEquipmentItem);
        if (DBHelper.GetList<DBPlayerEquipment>().Count > 0) AddTaskUpdatePlayerEquipment();
        DBHelper.GetList<DBPlayerGloves>().ForEach(AddTaskUpdatePlayerGlovesItem);
        DBHelper.GetList<DBPlayerHelmet>().ForEach(AddTaskUpdatePlayerHelmetItem);
        DBHelper.GetList<DBPlayerStamina>().ForEach(AddTaskUpdateStamina);
        DBHelper.GetList<DBPlayerOffer>().ForEach(AddTaskAddOfferItem);
        DBHelper.GetList<DBPlayerShopItem>().ForEach(AddTaskAddShopItem);
        DBHelper.GetList<DBPlayerGiftCode>().ForEach(AddUpdatePlayerGiftCode);
    }

    static void CreateDeletion(string name_code, List<string> uids) =>
        CreateTask(name_code, TYPE_INCREMENT, Json.Write(new DeleteEquipmentData { item_list = uids }));

    /// <summary>One that overrides makes room for no second, unless it was given up, and then goes itself.</summary>
    static void CreateTask(string name_code, string type, string data = "")
    {
        SimpleLog.Log("Create task", name_code, type);
        List<DBUpdateTask> same = type == TYPE_OVERRIDE ? WaitingTasks(name_code, data) : [];
        if (same.Exists(static task => task.retry_count <= UpdateTaskMgr.TASK_RETRY_COUNT)) return;
        if (same.Count > 0) DBService.getInstance().WriteWithNextSave(database => same.ForEach(database.DeleteUpdateTask));
        DBHelper.AddNewItem(new DBUpdateTask { name_code = name_code, type = type, data = data });
    }

    /// <summary>The one on its way to the server does not count: it left before this change.</summary>
    static List<DBUpdateTask> WaitingTasks(string name_code, string data) =>
        DBService.getInstance().GetPendingTaskByNameCode(name_code, TYPE_OVERRIDE, data, 0).FindAll(static task => !UpdateTaskMgr.IsOnItsWay(task));
}

/// <summary>Items that the player no longer has.</summary>
sealed class DeleteEquipmentData
{
    public List<string> item_list = [];
}
