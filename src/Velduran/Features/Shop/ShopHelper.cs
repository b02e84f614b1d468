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
    public static void ClickBuy(DBShopItem item) => Buy(item,
        () => StatusOf(item) is { ads_available: true } ? Way.ForVideo : Way.Price(StatusOf(item)),
        isWatched => OfflineLogic.BuyShopItem(item, StatusOf(item), isWatched)).Forget();

    /// <summary>A deal shows its price plainly, so nobody is asked again.</summary>
    public static void ClickBuyShopDaily(DBShopItem item) => Buy(item,
        () => ShopUtils.GetShopDailyStatus(item) is { can_buy: true } deal ? new(deal.price_unit, deal.price) : null,
        _ => OfflineLogic.BuyShopDailyItem(item, ShopUtils.GetShopDailyStatus(item))).Forget();

    /// <summary>A chest for its price or key, or for a video when it has filled again.</summary>
    public static void ClickOpenChest(DBShopItem item, bool clickAds = false) => Buy(item,
        () => !clickAds ? Way.Price(StatusOf(item)) : StatusOf(item).ads_available ? Way.ForVideo : null,
        isWatched => OfflineLogic.BuyShopItem(item, StatusOf(item), isWatched)).Forget();

    public static void ClickOpen10Chest(DBShopItem item) => Buy(item,
        () => Way.PriceOfTen(StatusOf(item)),
        isWatched => OfflineLogic.Buy10ShopItem(item, StatusOf(item), isWatched)).Forget();

    /// <summary>An article that has a popup of its own. Only money is taken there.</summary>
    /// <param name="location">For reports.</param>
    /// <param name="onPaid">Before the wares are shown.</param>
    public static void ClickBuyOffer(DBShopItem item, string location, Action onPaid)
    {
        QZGameLog.LogShopItemClick(item);
        if (StatusOf(item).price_unit == Money && !ShopUtils.IsSoldOut(item)) BuyForMoney(item, purchase => Deliver(item, purchase), onPaid, location).Forget();
    }

    /// <summary>
    /// The one way to take money, from the price to the last of the wares that the player is shown. False after a second tap,
    /// a change of mind or a refusal, which the player is told.
    /// </summary>
    /// <param name="deliver">The rule that is given the receipt. <see cref="OfflineLogic.Deliver"/> makes one of any claim.</param>
    /// <param name="onPaid">Before the wares are shown.</param>
    /// <param name="location">For reports; without one there are none.</param>
    public static async Task<bool> BuyForMoney(DBShopItem item, Func<PurchaseItemData, BaseRewardResponse> deliver, Action? onPaid = null, string? location = "shop")
    {
        BaseRewardResponse? bought = await Once(item, Money, async () =>
        {
            if (await PurchaseStore.Purchase(item) is not { } purchase) return null;
            BaseRewardResponse response = deliver(purchase);
            if (response.success == 0 || location == null) return response;
            ShopReports.Paid(item, location);
            ShopReports.Bought(item, Money, item.data.price, count: 1);
            return response;
        });
        if (bought == null) return false;
        onPaid?.Invoke();
        await Finish(item, new(Money, item.data.price), bought);
        return true;
    }

    public static void UpdateMoney() => NotificationCenter.PostNotification(null, GameEvent.UPDATE_MONEY);

    public static void UpdateItem(string name_code) =>
        NotificationCenter.PostNotification(null, GameEvent.EVENT_SHOP_UPDATE_ITEM, new Dictionary<string, object> { ["name_code"] = name_code });

    static ShopSaleStatus StatusOf(DBShopItem item) => ShopUtils.GetChestStatus(item);

    /// <param name="wayNow">None when it cannot be had. It is asked again once the player has decided: nobody pays another
    /// price than they saw.</param>
    /// <param name="take">Pays and hands out; true when a video was watched.</param>
    static async Task Buy(DBShopItem item, Func<Way?> wayNow, Func<bool, BaseRewardResponse> take)
    {
        QZGameLog.LogShopItemClick(item);
        if (wayNow() is not { } way)
        {
            if (item.category == "Daily") Toast.showToast("Shop/bought_daily_shop_item");
            return;
        }
        if (way.Unit == Money)
        {
            await BuyForMoney(item, purchase => Deliver(item, purchase));
            return;
        }
        BaseRewardResponse? response = await Once(item, way.Unit, async () => way.Unit switch
        {
            Video => await QZAdUtils.ShowAdsAsync("shop_item_" + item.name_code) ? take(true) : null,
            Ruby when item.category != "Daily" && (!await ConfirmRuby(item, way) || wayNow() != way) => null,
            _ => take(false),
        });
        if (response == null) return;
        ShopReports.Bought(item, way.Unit, way.Amount, way.Count);
        await Finish(item, way, response);
    }

    /// <summary>One purchase of an article at a time, and none that would do nothing for the player; answers only one that succeeded.</summary>
    static async Task<BaseRewardResponse?> Once(DBShopItem item, string unit, Func<Task<BaseRewardResponse?>> buy)
    {
        if (ShopUtils.IsForNothing(item, unit))
        {
            Toast.showToast("Shop/of_no_use");
            return null;
        }
        if (!UnderWay.Add(item.name_code)) return null;
        BaseRewardResponse? response;
        try { response = await buy(); }
        finally
        {
            UnderWay.Remove(item.name_code);
            UpdateItem(item.name_code);
            UpdateMoney();
        }
        if (response is not { success: 0 }) return response;
        ErrorMgr.ShowError(response);
        return null;
    }

    static BaseRewardResponse Deliver(DBShopItem item, PurchaseItemData purchase) => SummonUtils.OfPack(item) is { } type
        ? OfflineLogic.Deliver(purchase, item, () => SummonUtils.SummonForMoney(type))
        : OfflineLogic.PurchaseShopItem(purchase, item);

    static Task<bool> ConfirmRuby(DBShopItem item, Way way)
    {
        ShopWare ware = ShopWare.Of(item);
        return PopupConfirmRuby.ShowAsync(ware.Picture, new(way.Count > 1 ? way.Count : ware.Amount, (int)way.Amount)
        {
            Name = "Shop/" + item.name_code, Description = ShopOpenings.IsChest(item) ? ShopWare.DescriptionOf(item) : "", AreArticles = way.Count > 1,
        });
    }

    static async Task Finish(DBShopItem item, Way way, BaseRewardResponse response)
    {
        // It fills again while the player is away.
        if (way == Way.ForVideo && item.name_code is "Chest1" or "Chest2")
            MyLocalNotificationManager.SendNoti_Chest(item.name_code == "Chest2" ? NotiType.GoldenChest : NotiType.SilverChest, item.data.sale_time);
        if (RemoveAdsUtils.RemovesAds(item)) QZAdUtils.SetRemoveAds(true);
        if (RemoveAdsUtils.RemovesAds(item) || item.name_code == AdRewardsManager.RefreshItem)
            await PopupMessage.AskAsync(LanguageUtils.GetPurchaseSuccessMsg(), "", yes: "Default/OK", no: "");
        await RewardShower.ShowReward(response.data, animChest: ShopOpenings.IsChest(item) ? item.data.icon : "");
        if (item.category == "Gold") await OfferMoreGold(response.data?.gold ?? 0);
    }

    static async Task OfferMoreGold(double gold)
    {
        const string Here = WatchAdRewardUtils.WATCH_AD_REWARD_SHOP_LOCATION;
        if (WatchAdRewardUtils.CheckReward(Here, gold) is { } bonus && await PopupWatchAdReward.AskWatchAdReward(Here, bonus)) UpdateMoney();
    }

    sealed class State
    {
        public readonly HashSet<string> UnderWay = [];
    }

    /// <param name="Count">How many are had for it.</param>
    readonly record struct Way(string Unit, float Amount, int Count = 1)
    {
        public static readonly Way ForVideo = new(Video, 0);

        public static Way Price(ShopSaleStatus status) => new(status.price_unit, status.price);

        public static Way PriceOfTen(ShopSaleStatus status) => new(status.alt_price_unit, status.alt_price, Count: 10);
    }
}
