namespace Velduran;

/// <summary>What was bought, for the player's record and for the game server.</summary>
static partial class OfflineLogic
{
    /// <summary>A payment in the store brings its goods once, however often the store tells of it.</summary>
    static bool IsDelivered(PurchaseItemData purchase) =>
        purchase.transactionId != "" && DBHelper.GetList<DBPlayerShopItem>().Exists(row => row.receipt == purchase.transactionId);

    /// <param name="purchase">None when it was not paid with money.</param>
    static void RecordPurchase(string item_code, string type, PurchaseItemData? purchase = null)
    {
        var row = new DBPlayerShopItem
        {
            uid = Guid.NewGuid().ToString(),
            playerUid = DBHelper.GetPlayerId(),
            item_code = item_code,
            type = type,
            status = "complete",
            msg = "success",
            iap_id = purchase?.iap_id ?? "",
            receipt = purchase?.transactionId ?? "",
        };
        DBHelper.AddNewItem(row);
        TaskCreator.AddTaskAddShopItem(row);
    }
}
