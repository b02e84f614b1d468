namespace Velduran;

/// <summary>
/// Every purchase of the shop. What differs is only how it is paid: for a video, money, rubies after a question, or at once.
/// Nobody needs to wait for the answer; whatever shows articles learns of a change by <see cref="GameEvent.UPDATE_MONEY"/>.
/// </summary>
static class ShopHelper
{
    const string Video = "ad", Money = "usd", Ruby = "ruby";

    /// <summary>Articles whose purchase is under way: a second tap does nothing.</summary>
    static HashSet<string> UnderWay => GameSession.Current.Get<State>().UnderWay;

    /// <summary>An article in whatever way it can be had now.</summary>
    public static Task ClickBuy(DBShopItem item) => Buy(item, () =>
    {
        ShopSaleStatus status = ShopUtils.GetChestStatus(item);
        return status.ads_available ? Way.ForVideo : new(status.price_unit, status.price);
    }, isVideo => OfflineLogic.BuyShopItem(item, ShopUtils.GetChestStatus(item), isVideo));

    public static Task ClickBuyShopDaily(DBShopItem item) => Buy(item, () =>
    {
        ShopDailyStatus status = ShopUtils.GetShopDailyStatus(item);
        return status.can_buy ? new(status.price_unit, status.price) : null;
    }, _ => OfflineLogic.BuyShopDailyItem(item, ShopUtils.GetShopDailyStatus(item)));

    /// <summary>A chest for its price or key.</summary>
    public static Task ClickOpenChest(DBShopItem item) => Buy(item, () =>
    {
        ShopSaleStatus status = ShopUtils.GetChestStatus(item);
        return new(status.price_unit, status.price);
    }, _ => OfflineLogic.BuyShopItem(item, ShopUtils.GetChestStatus(item), watchAds: false), chests: 1);

    public static Task ClickOpenChestForVideo(DBShopItem item) =>
        Buy(item, () => ShopUtils.GetChestStatus(item).ads_available ? Way.ForVideo : null, _ =>
        {
            RemindOf(item);
            return OfflineLogic.BuyShopItem(item, ShopUtils.GetChestStatus(item), watchAds: true);
        }, chests: 1);

    public static Task ClickOpen10Chest(DBShopItem item) => Buy(item, () =>
    {
        ShopSaleStatus status = ShopUtils.GetChestStatus(item);
        return new(status.alt_price_unit, status.alt_price);
    }, _ => OfflineLogic.Buy10ShopItem(item, ShopUtils.GetChestStatus(item), watchAds: false), chests: 10);

    /// <param name="wayNow">None when it cannot be had. It is asked again once the player has decided: nobody pays another
    /// price than they saw.</param>
    /// <param name="take">Pays and hands out; true when a video was watched.</param>
    /// <param name="chests">How many are opened, for the quests that count them.</param>
    static async Task Buy(DBShopItem item, Func<Way?> wayNow, Func<bool, BaseRewardResponse> take, int chests = 0)
    {
        QZGameLog.LogShopItemClick(item);
        if (wayNow() is not { } way)
        {
            Toast.showToast("Shop/bought_daily_shop_item");
            return;
        }
        if (!UnderWay.Add(item.name_code)) return;
        BaseRewardResponse? response;
        try
        {
            response = way.Unit switch
            {
                Video => await QZAdUtils.ShowAdsAsync("shop_item_" + item.name_code) ? take(true) : null,
                Money => await Purchase(item),
                Ruby when !await ConfirmRuby(item, (int)way.Price) || wayNow() != way => null,
                _ => take(false),
            };
        }
        finally
        {
            UnderWay.Remove(item.name_code);
        }
        if (response != null) await Finish(item, way, response, chests);
    }

    static async Task<BaseRewardResponse?> Purchase(DBShopItem item)
    {
        if (await PurchaseStore.Purchase(item) is not { } purchase) return null;
        BaseRewardResponse response = SummonUtils.OfPack(item) is { } type ? SummonUtils.SummonForMoney(type) : OfflineLogic.PurchaseShopItem(purchase, item);
        if (response.success > 0) GameTracking.TrackPurchase(DBHelper.GetGameData(), 1, "shop", purchase, item.data.price);
        return response;
    }

    static Task<bool> ConfirmRuby(DBShopItem item, int price)
    {
        ShopWare ware = ShopWare.Of(item);
        return PopupConfirmRuby.ShowAsync(ware.Picture, ware.Amount, price);
    }

    static async Task Finish(DBShopItem item, Way way, BaseRewardResponse response, int chests)
    {
        NotificationCenter.PostNotification(null, GameEvent.UPDATE_MONEY);
        if (response.success == 0)
        {
            ErrorMgr.ShowError(response);
            return;
        }
        QZGameLog.LogShopBuyItem(item, way.Price, way.Unit);
        if (chests > 0) DailyQuestUtils.RecordAddDailyQuest(DailyQuestVariable.OpenChest, chests);
        await RewardShower.ShowReward(response.data, animChest: chests > 0 ? item.data.icon : "");
        SceneHome.instance?.CheckNotiFeatures();
    }

    /// <summary>The chest fills again while the player is away.</summary>
    static void RemindOf(DBShopItem chest) =>
        MyLocalNotificationManager.SendNoti_Chest(chest.name_code == "Chest2" ? NotiType.GoldenChest : NotiType.SilverChest, chest.data.sale_time);

    sealed class State
    {
        public readonly HashSet<string> UnderWay = [];
    }

    readonly record struct Way(string Unit, float Price)
    {
        public static readonly Way ForVideo = new(Video, 0);
    }
}
