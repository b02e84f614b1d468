namespace Velduran;

/// <summary>The offer to be rid of videos: it comes after every few of them, and gets cheaper the more often it came.</summary>
static class RemoveAdsUtils
{
    const string Code = "RemoveAds";

    public static DBShopItem? FullPrice => DBHelper.GetShopItemByNameCode(Code);

    public static bool IsOffered => !VideoState.AreRemoved && FullPrice != null;

    /// <summary>Enough videos were watched since it came last.</summary>
    public static bool IsDue => IsOffered && Player?.ad_watched_for_show_remove_ad >= Setting("step_show_remove_ad", 5, least: 2, instead: 3);

    /// <summary>In percent.</summary>
    static int Discount
    {
        get
        {
            int first = Setting("remove_ads_reduce_25_times", 3, least: 1, instead: 3), second = Setting("remove_ads_reduce_50_times", 6, least: 1, instead: 6);
            int shows = Player?.total_remove_ads_show ?? 0;
            return DBHelper.GetConfigInt("remove_ads_reduce", 1) < 1 || shows < Math.Min(first, second) ? 0 : shows < Math.Max(first, second) ? 25 : 50;
        }
    }

    static DBUserProperty? Player => DBHelper.GetGameData()?.data;

    public static (DBShopItem? item, int discount) GetSale() =>
        Discount is var discount && DBHelper.GetShopItemByNameCode($"{Code}_Reduce{discount}") is { } cheaper ? (cheaper, discount) : (FullPrice, 0);

    /// <summary>The videos are counted anew.</summary>
    public static void CountOffer()
    {
        if (Player is not { } player) return;
        player.ad_watched_for_show_remove_ad = 0;
        player.total_remove_ads_show++;
        DBHelper.SaveSoon();
    }

    /// <summary>At whatever discount.</summary>
    public static bool IsItsArticle(DBShopItem item) => item.name_code.StartsWith(Code);

    /// <summary>Every offer of the home screen does so too.</summary>
    public static bool RemovesAds(DBShopItem item) => IsItsArticle(item) || item.category == ShopOfferUtils.HomeOffers;

    static int Setting(string name, int usual, int least, int instead) => DBHelper.GetConfigInt(name, usual) is var value && value >= least ? value : instead;
}
