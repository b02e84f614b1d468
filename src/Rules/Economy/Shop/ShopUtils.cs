namespace Velduran;

/// <summary>How the articles of the shop can be had at this moment, and what waits there. Nothing here is paid or handed out.</summary>
static partial class ShopUtils
{
    public static ShopSaleStatus GetChestStatus(DBShopItem item) => item.category switch
    {
        _ when item.data.sale_time > 0 => StatusOfTimed(item),
        "Gold" or "Ruby" => StatusOfPack(item),
        "SpecialChest" or "HeroShard" => MainPrice(item, withAlternative: true),
        _ => MainPrice(item, ads_available: item.data.price_unit == "ad"),
    };

    public static bool CanSummonAds() =>
        SummonUtils.ForRubies.Any(static type => SummonUtils.IsUnlocked(type) && !SummonUtils.IsComplete(type) && SummonUtils.GetVideosLeft(type) > 0);

    /// <summary>Gold or rubies for nothing.</summary>
    public static bool CanTakePack() =>
        DBHelper.GetListShopItemsByCategory("Ruby").Concat(DBHelper.GetListShopItemsByCategory("Gold"))
            .Any(static item => GetChestStatus(item).price_unit == "free");

    /// <summary>For a video, or with a key that the player has.</summary>
    public static bool CanOpenChest() => GameFeaturesUtils.IsUnlockedFeature(GameFeature.Shop) && CanShowShopCategory("Chest")
        && DBHelper.GetListShopItemsByCategory("Chest").Any(static item => GetChestStatus(item) is { ads_available: true } or { price_unit: "key_gold" or "key_silver" });

    /// <summary>Gold and rubies: something for nothing once a day, then for videos, then for their price.</summary>
    static ShopSaleStatus StatusOfPack(DBShopItem item)
    {
        int free = DBHelper.GetShopItemFree(item.name_code), watched = DBHelper.GetShopItemWatch(item.name_code);
        return item.data.alt_price_unit switch
        {
            "ad" when watched == 0 => MainPrice(item, ads_available: true),
            "free" when free == 0 => new() { price = item.data.alt_price, price_unit = "free" },
            "daily_free" when free == 0 => new() { price_unit = "free" },
            "daily_free" when watched < DBHelper.GetMaxShopItemFree() - free => MainPrice(item, ads_available: true, withAlternative: true),
            _ => MainPrice(item),
        };
    }

    /// <summary>Chests that open for a video every few hours. Whoever has a key for them need not wait.</summary>
    static ShopSaleStatus StatusOfTimed(DBShopItem item)
    {
        ShopItemData data = item.data;
        bool hasKey = data.key_need > 0 && data.key_type != "" && DBHelper.GetKey(data.key_type) >= data.key_need;
        double waited = DBHelper.GetChestWaited(item.name_code).TotalMinutes;
        return new()
        {
            ads_available = waited > data.sale_time,
            price = hasKey ? data.key_need : data.alt_price,
            price_unit = hasKey ? "key_" + data.key_type : data.alt_price_unit,
            sale_wait = waited > data.sale_time ? 0 : (int)(data.sale_time - waited),
        };
    }

    static ShopSaleStatus MainPrice(DBShopItem item, bool ads_available = false, bool withAlternative = false) => new()
    {
        ads_available = ads_available,
        price = item.data.price,
        price_unit = item.data.price_unit,
        alt_price = withAlternative ? item.data.alt_price : 0,
        alt_price_unit = withAlternative ? item.data.alt_price_unit : "",
    };
}
