using Velduran.Engine;

namespace Velduran;

/// <summary>Where articles are paid with money.</summary>
interface IPurchaseStore
{
    /// <summary>In the player's own currency; "" when the store does not know the article.</summary>
    string GetPriceText(DBShopItem item);

    /// <summary>The completed payment, or none when the player changed their mind.</summary>
    Task<PurchaseItemData?> Purchase(DBShopItem item);
}

/// <summary>A shop without a till: on a desktop the player only says that they would buy.</summary>
sealed class PracticeStore : IPurchaseStore
{
    public string GetPriceText(DBShopItem item) => $"${item.data.price:0.00}";

    public async Task<PurchaseItemData?> Purchase(DBShopItem item)
    {
        if (!await PopupMessage.AskAsync("Shop/store_test", "Shop/" + item.name_code, yes: GetPriceText(item))) return null;
        return new()
        {
            iap_id = item.data.iap_id, price = (decimal)item.data.price, isoCode = "USD", transactionId = Guid.NewGuid().ToString(),
        };
    }
}

/// <summary>The store of this device. Screens pay through <see cref="ShopHelper.BuyForMoney"/>.</summary>
static class PurchaseStore
{
    public sealed class State
    {
        public IPurchaseStore Device { get; set; } = new PracticeStore();
    }

    static IPurchaseStore Device => GameSession.Current.Get<State>().Device;

    public static string GetPriceText(DBShopItem item) => Device.GetPriceText(item) is { Length: > 0 } text ? text : $"{item.data.price}$";

    public static async Task<PurchaseItemData?> Purchase(DBShopItem item)
    {
        if (await Device.Purchase(item) is not { } purchase) return null;
        try
        {
            MyAppsFlyer.TrackAppsFlyerPurchaseEvent(purchase);
            MyAdjust.LogPurchaseEvent(QZGameLogCode.in_app_purchase, new Dictionary<string, object> { ["iap_id"] = purchase.iap_id }, purchase);
        }
        catch (Exception error) { Log.Error("A purchase could not be reported", error); } // it is paid, and must be delivered all the same
        return purchase;
    }
}
