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
        isWatched => OfflineLogic.BuyShopItem(item, StatusOf(item), isWatched));

    public static void ClickBuyShopDaily(DBShopItem item) => Buy(item,
        () => ShopUtils.GetShopDailyStatus(item) is { can_buy: true } deal ? new(deal.price_unit, deal.price) : null,
        _ => OfflineLogic.BuyShopDailyItem(item, ShopUtils.GetShopDailyStatus(item)));

    /// <summary>A chest for its price or key.</summary>
    public static void ClickOpenChest(DBShopItem item) => Buy(item,
        () => Way.Price(StatusOf(item)),
        _ => OfflineLogic.BuyShopItem(item, StatusOf(item), watchAds: false), chests: 1);

    public static void ClickOpenChestForVideo(DBShopItem item) => Buy(item,
        () => StatusOf(item).ads_available ? Way.ForVideo : null,
        _ => OfflineLogic.BuyShopItem(item, StatusOf(item), watchAds: true), chests: 1);

    public static void ClickOpen10Chest(DBShopItem item) => Buy(item,
        () => Way.PriceOfTen(StatusOf(item)),
        _ => OfflineLogic.Buy10ShopItem(item, StatusOf(item), watchAds: false), chests: 10);

    static ShopSaleStatus StatusOf(DBShopItem item) => ShopUtils.GetChestStatus(item);

    /// <param name="wayNow">None when it cannot be had. It is asked again once the player has decided: nobody pays another
    /// price than they saw.</param>
    /// <param name="take">Pays and hands out; true when a video was watched.</param>
    /// <param name="chests">How many are opened, for the quests that count them.</param>
    static async void Buy(DBShopItem item, Func<Way?> wayNow, Func<bool, BaseRewardResponse> take, int chests = 0)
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
                Ruby when !await ConfirmRuby(item, (int)way.Amount) || wayNow() != way => null,
                _ => take(false),
            };
        }
        finally
        {
            UnderWay.Remove(item.name_code);
            NotificationCenter.PostNotification(null, GameEvent.UPDATE_MONEY);
        }
        if (response != null) await Finish(item, way, response, chests);
    }

    static async Task<BaseRewardResponse?> Purchase(DBShopItem item)
    {
        if (await PurchaseStore.Purchase(item) is not { } purchase) return null;
        return SummonUtils.OfPack(item) is { } type ? SummonUtils.SummonForMoney(type) : OfflineLogic.PurchaseShopItem(purchase, item);
    }

    static Task<bool> ConfirmRuby(DBShopItem item, int price)
    {
        ShopWare ware = ShopWare.Of(item);
        return PopupConfirmRuby.ShowAsync(ware.Picture, ware.Amount, price);
    }

    static async Task Finish(DBShopItem item, Way way, BaseRewardResponse response, int chests)
    {
        if (response.success == 0)
        {
            ErrorMgr.ShowError(response);
            return;
        }
        QZGameLog.LogShopBuyItem(item, way.Amount, way.Unit);
        if (way.Unit == Money) QZGameLog.LogShopPurchase(item.name_code);
        if (chests > 0) CountChests(item, way, chests);
        await RewardShower.ShowReward(response.data, animChest: chests > 0 ? item.data.icon : "");
        SceneHome.instance?.CheckNotiFeatures();
    }

    static void CountChests(DBShopItem chest, Way way, int chests)
    {
        DailyQuestUtils.RecordAddDailyQuest(DailyQuestVariable.OpenChest, chests);
        QZGameLog.LogEvent(QZGameLogCode.chest_collect, ("item_id", chest.name_code));
        // It fills again while the player is away.
        if (way == Way.ForVideo)
            MyLocalNotificationManager.SendNoti_Chest(chest.name_code == "Chest2" ? NotiType.GoldenChest : NotiType.SilverChest, chest.data.sale_time);
    }

    sealed class State
    {
        public readonly HashSet<string> UnderWay = [];
    }

    readonly record struct Way(string Unit, float Amount)
    {
        public static readonly Way ForVideo = new(Video, 0);

        public static Way Price(ShopSaleStatus status) => new(status.price_unit, status.price);

        public static Way PriceOfTen(ShopSaleStatus status) => new(status.alt_price_unit, status.alt_price);
    }
}
