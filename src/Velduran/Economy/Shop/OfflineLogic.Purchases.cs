namespace Velduran;

/// <summary>What was bought, for the player's record and for the game server.</summary>
static partial class OfflineLogic
{
    const string Complete = "complete", Pending = "pending";

    /// <summary>Hands out what was paid for at a time when there was nothing to hand out.</summary>
    public static void DeliverOpenPurchases()
    {
        foreach (DBPlayerShopItem open in DBHelper.GetList<DBPlayerShopItem>().FindAll(static row => row.status == Pending))
            if (DBHelper.GetShopItemByNameCode(open.item_code) is { } item) PurchaseShopItem(new() { iap_id = open.iap_id, transactionId = open.receipt }, item);
    }

    /// <summary>A payment in the store brings its goods once, however often the store tells of it.</summary>
    static bool IsDelivered(PurchaseItemData purchase) => purchase.transactionId != "" && FindPayment(purchase, Complete) != null;

    static DBPlayerShopItem? FindPayment(PurchaseItemData purchase, string status) =>
        DBHelper.GetList<DBPlayerShopItem>().Find(row => row.receipt == purchase.transactionId && row.status == status);

    static void KeepOpen(string item_code, PurchaseItemData purchase)
    {
        DBHelper.AddNewItem(RowOfPurchase(item_code, "shop", purchase, Pending));
        Keep();
    }

    /// <param name="purchase">None when it was not paid with money.</param>
    static void RecordPurchase(string item_code, string type, PurchaseItemData? purchase = null)
    {
        DBPlayerShopItem row = RowOfPurchase(item_code, type, purchase, Complete);
        DBHelper.AddNewItem(row);
        TaskCreator.AddTaskAddShopItem(row);
    }

    /// <summary>It takes the place of the same payment, if that was still open.</summary>
    static DBPlayerShopItem RowOfPurchase(string item_code, string type, PurchaseItemData? purchase, string status) => new()
    {
        uid = (purchase == null ? null : FindPayment(purchase, Pending)?.uid) ?? Guid.NewGuid().ToString(),
        playerUid = DBHelper.GetPlayerId(),
        item_code = item_code,
        type = type,
        status = status,
        msg = status == Complete ? "success" : "",
        iap_id = purchase?.iap_id ?? "",
        receipt = purchase?.transactionId ?? "",
    };
}
