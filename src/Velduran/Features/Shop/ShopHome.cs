/*
 * Gives the home screen the shop's share of it as static HomeFeature values: the tab, a new-day
 * check, a way to free rubies and two popups that can open by themselves. The values hold
 * delegates, so TellLeftovers and GoOn run when the holder of a value calls them.
 */
namespace Velduran;

/// <summary>The tab of the shop, and what it offers elsewhere on the home screen.</summary>
static class ShopHome
{
    public static readonly HomeFeature Tab = new(HomePlace.ShopTab) { Page = () => new UIShop(), Notice = ShopUtils.ShouldShowNotiShop, GoOn = GoOn };

    /// <summary>Videos and free things are also counted while the shop is locked.</summary>
    public static readonly HomeFeature Deals = new(GameFeature.None) { NewDay = () => ShopUtils.CheckShopDaily() | DailyResourceUtils.CheckNewDay() };

    public static readonly HomeFeature FreeRubies = new(HomePlace.FreeRubies)
    {
        Open = () => PopupHomeAdsRuby.getInstance().Show(), IsThere = HomeUtils.CanShowBtnRuby,
    };

    public static readonly HomeFeature DoubleSpeed = new(GameFeature.X2Speed) { OpensItself = (HomeTurn.DoubleSpeed, PopupPurchaseDoubleSpeed.TryShowAfterLostBoss) };

    public static readonly HomeFeature Leftovers = new(GameFeature.Shop) { OpensItself = (HomeTurn.Leftovers, TellLeftovers) };

    extension(ShopUtils)
    {
        /// <summary>The sign on the way to the shop.</summary>
        public static NoticeType? ShouldShowNotiShop() => ShopUtils.CanSummonAds() ? NoticeType.Ads : null;
    }

    static bool TellLeftovers()
    {
        // Listed before the exchange, because it reads the very leftovers that are about to become
        // rubies. Things of one name are added up: stacks of 3 and 4 make one entry of 7.
        string things = string.Join(", ", Usefulness.Leftovers().Things.GroupBy(NameOf).Select(static same => $"{same.Key} ×{Readable.Number(same.Sum(static thing => thing.count))}"));
        // Without success or data no message appears, and false reports that nothing was shown.
        if (OfflineLogic.ExchangeLeftovers() is not { success: > 0, data: { } paid }) return false;
        ShopHelper.UpdateMoney();
        PopupMessage.Show(string.Format(LanguageUtils.GetLocalizeShort("leftovers_desc", LanguageCategory.Shop), things, Readable.Number(paid.ruby)), "Shop/leftovers_title");
        return true;

        static string NameOf(ItemRewardData thing) => thing.type == RewardType.alchemy_fragment ? LanguageUtils.GetLocalizeShort("Fragment", LanguageCategory.Alchemy) : thing.GetRewardName();
    }

    static void GoOn(GameFeature feature)
    {
        // A single kind of summon is tried first, then the general Summon; any other feature
        // leaves the shop as it is.
        if (SummonUtils.KindOf(feature) is { } summon) UIShop.Open(summon);
        else if (feature == GameFeature.Summon) UIShop.Open(ShopCategory.Summon);
    }
}
