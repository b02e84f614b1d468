namespace Velduran;

/// <summary>What was bought, for the player's record and for the game server.</summary>
static partial class OfflineLogic
{
    const string Complete = "complete", Pending = "pending";

    /// <summary>
    /// A payment brings its goods and its thank-you letters once and is reported once, however often the store tells of it. When
    /// <paramref name="handOut"/> refuses, the payment stays open, and the player hears that nothing needs to be paid again.
    /// </summary>
    public static BaseRewardResponse Deliver(PurchaseItemData purchase, DBShopItem item, Func<BaseRewardResponse> handOut) =>
        Deliver(purchase, item.name_code, "shop", item.data.price, handOut);

    /// <summary>Hands out what was paid for at a time when there was nothing to hand out.</summary>
    public static void DeliverOpenPurchases()
    {
        foreach (DBPlayerShopItem open in DBHelper.GetList<DBPlayerShopItem>().FindAll(static row => row.status == Pending))
        {
            var purchase = new PurchaseItemData { iap_id = open.iap_id, transactionId = open.receipt };
            if (open.type == BattlePass) PurchaseBPPremium(open.item_code == PlusPack ? BPPurchaseType.Plus : BPPurchaseType.Normal, purchase);
            else if (DBHelper.GetShopItemByNameCode(open.item_code) is { } item) PurchaseShopItem(purchase, item);
        }
    }

    /// <summary>Only a payment is ever looked for again, by its receipt. What else was bought has none.</summary>
    public static void ForgetOldPurchases() => DBHelper.DeletePurchases(
        [.. DBHelper.GetList<DBPlayerShopItem>().Where(static row => row is { status: Complete, receipt: "" }).Select(static row => row.uid)]);

    static BaseRewardResponse Deliver(PurchaseItemData purchase, string item_code, string location, float priceUsd, Func<BaseRewardResponse> handOut)
    {
        if (purchase.transactionId != "" && FindPayment(purchase, Complete) != null) return new() { success = 1 };
        DBPlayerShopItem? open = FindPayment(purchase, Pending);
        if (open == null)
        {
            GameTracking.TrackPurchase(Record, 1, location, purchase, priceUsd);
            QZGameLog.LogPurchaseEvent(purchase);
        }

        // Marked before, so that the goods never reach the disk without their receipt.
        DBPlayerShopItem row = RowOfPurchase(item_code, location);
        (row.uid, row.iap_id, row.receipt) = (open?.uid ?? row.uid, purchase.iap_id, purchase.transactionId);
        DBHelper.AddNewItem(row);
        BaseRewardResponse answer = handOut();
        if (answer.success > 0)
        {
            TaskCreator.AddTaskAddShopItem(row);
            Deed.PayMoney.Count();
        }
        else
        {
            Reopen(row);
            answer.error_code = ErrorCode.PURCHASE_DELAYED;
        }
        Keep();
        return answer;
    }

    static DBPlayerShopItem? FindPayment(PurchaseItemData purchase, string status) =>
        DBHelper.GetList<DBPlayerShopItem>().Find(row => row.receipt == purchase.transactionId && row.status == status);

    static void Reopen(DBPlayerShopItem payment)
    {
        (payment.status, payment.msg) = (Pending, "");
        DBHelper.AddNewItem(payment);
    }

    /// <summary>Of what was not paid with money.</summary>
    static void RecordPurchase(string item_code)
    {
        DBPlayerShopItem row = RowOfPurchase(item_code, "shop");
        DBHelper.AddNewItem(row);
        TaskCreator.AddTaskAddShopItem(row);
    }

    static DBPlayerShopItem RowOfPurchase(string item_code, string type) => new()
    {
        uid = Guid.NewGuid().ToString(), playerUid = DBHelper.GetPlayerId(), item_code = item_code, type = type, status = Complete, msg = "success",
    };
}
