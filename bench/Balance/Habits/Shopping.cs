/*
 * Tries gold, rubies, chests and daily deals at each look, joined by | so that a success in one
 * does not skip the others. Take and TakeDeals judge every item by its status and answer with an
 * empty response for what they pass over.
 */
namespace Velduran.Balance;

/// <summary>All that the shop gives away today; a video only for gold.</summary>
sealed class Shopping() : Habit(GameFeature.Shop, Turn.Take)
{
    public override bool Look(Visit visit) => TakeGold(visit.Appointment.TakesVideos) | Take("Ruby") | Take("Chest") | TakeDeals();

    static bool TakeGold(bool withBonus)
    {
        const string Here = WatchAdRewardUtils.WATCH_AD_REWARD_SHOP_LOCATION;
        // The bonus is reckoned from what the shop really paid: 1000 before and 1500 after make
        // 500.
        double before = Record.gold;
        if (!Take("Gold", watchesVideos: true)) return false;
        if (withBonus && WatchAdRewardUtils.CheckReward(Here, Record.gold - before) is { } bonus) ForVideo(WatchAdRewardUtils.CheckGetAdReward(Here, bonus));
        return true;
    }

    /// <summary>
    /// The first matching case wins, so an item that is free or costs a key is bought without a
    /// video even if one is available.
    /// </summary>
    static bool Take(string category, bool watchesVideos = false) => ShopUtils.CanShowShopCategory(category) && Repeat(() =>
        TryEach(DBHelper.GetListShopItemsByCategory(category), item => ShopUtils.GetChestStatus(item) switch
        {
            { price_unit: "free" or "key_silver" or "key_gold" } status => OfflineLogic.BuyShopItem(item, status, watchAds: false),
            { ads_available: true } status when watchesVideos => OfflineLogic.BuyShopItem(item, status, watchAds: true),
            _ => new(),
        }));

    static bool TakeDeals() => ShopUtils.CanShowShopCategory("Daily") && TryEach(DBHelper.GetListShopItemsByCategory("Daily"), static item =>
        ShopUtils.GetShopDailyStatus(item) is { price_unit: "free" } status ? OfflineLogic.BuyShopDailyItem(item, status) : new());
}
