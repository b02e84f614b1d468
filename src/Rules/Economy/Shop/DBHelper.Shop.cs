namespace Velduran;

/// <summary>The shop: what it sells, and what the player has taken.</summary>
static partial class DBHelper
{
    static readonly RowsBy<DBShopItem, string> shopItemsByCategory = new(row => row.category), shopItemsByCondition = new(row => row.cond_type);
    static readonly RowsBy<DBShopItem, string> shopItemsByProduct = new(row => row.data.iap_id);
    static readonly RowsBy<DBMerchantShop, string> merchantStock = new(row => row.merchant_id);

    public static void DeletePurchases(List<string> uids) => Delete<DBPlayerShopItem>(uids, static (database, gone) => database.DeletePurchases(gone));

    public static List<DBShopItem> GetListShopItems() => GetList<DBShopItem>();
    public static IReadOnlyList<DBShopItem> GetListShopItemsByCategory(string category) => shopItemsByCategory.All(category);
    public static IReadOnlyList<DBShopItem> GetListShopItemByCond(string cond) => shopItemsByCondition.All(cond);
    public static DBShopItem? GetShopItemByNameCode(string name_code) => GetItemById<DBShopItem>(name_code);
    public static List<DBShopCategory> GetListShopCategory() => GetList<DBShopCategory>();
    public static DBShopItem? GetShopItemByIAPPackId(string packID) => packID == "" ? null : shopItemsByProduct.First(packID);

    /// <summary>The products that are sold for money.</summary>
    public static List<string> GetListShopItemsIAP() => [.. GetListShopItems().Select(item => item.data.iap_id).Where(product => product != "")];

    /// <summary>How often an article was bought, taken for a video, and taken for free.</summary>
    public static int GetShopBuy(string name_code) => GetGameData()?.data?.shop_buy.GetValueOrDefault(name_code) ?? 0;
    public static int GetShopItemWatch(string name_code) => GetShopBuy("ads_" + name_code);
    public static int GetShopItemFree(string name_code) => GetShopBuy("free_" + name_code);

    public static void SetShopBuy(string name_code, int value)
    {
        if (GetGameData()?.data is { } data) data.shop_buy[name_code] = value;
    }

    public static void SetShopItemWatch(string name_code, int value) => SetShopBuy("ads_" + name_code, value);
    public static void SetShopItemFree(string name_code, int value) => SetShopBuy("free_" + name_code, value);

    /// <summary>A new day: the gold and rubies for a video can be taken again.</summary>
    public static void ResetShopItemWatch()
    {
        foreach (DBShopItem item in CurrencyPaidBy("ad")) SetShopItemWatch(item.name_code, 0);
    }

    /// <summary>A new day: the free gold and rubies can be taken again.</summary>
    public static void ResetShopItemFree()
    {
        foreach (DBShopItem item in CurrencyPaidBy("free")) SetShopItemFree(item.name_code, 0);
    }

    /// <summary>How often a day a free article can be taken.</summary>
    public static int GetMaxShopItemFree() => GetConfigInt("daily_shop_item_free", 3);

    /// <summary>When a chest was last opened. One never opened counts as opened now, or long ago if the first is free.</summary>
    public static DateTime GetChestTime(string chestNameCode)
    {
        DateTime now = MyTimeManager.GetTimeNow().time;
        if (GetGameData()?.data is not { } data) return now;
        if (!data.chest_time.TryGetValue(chestNameCode, out DateTime opened))
            data.chest_time[chestNameCode] = opened = MyFirebase.GetRemoteConfigInt(MyFirebase.CHEST_FREE_FIRST, 0) < 1 ? now : now.AddDays(-10);
        return opened;
    }

    /// <summary>How long ago that was.</summary>
    public static TimeSpan GetChestWaited(string chestNameCode)
    {
        DateTime opened = GetChestTime(chestNameCode);
        TimeSpan waited = Elapsed.Since(ref opened, MyTimeManager.GetTimeNow());
        SetChestTime(chestNameCode, opened);
        return waited;
    }

    public static void SetChestTime(string chestNameCode, DateTime timeOpen)
    {
        if (GetGameData()?.data is { } data) data.chest_time[chestNameCode] = timeOpen;
    }

    /// <summary>How many steps of the growth fund the player's level has opened.</summary>
    public static int GetCurrentGrowthLevel() => GetCurrentGrowthLevelByAccLevel(GetGameData()?.level ?? 0);
    public static int GetCurrentGrowthLevelByAccLevel(int acc_level) => GetListDBGrowthFund().TakeWhile(step => step.level <= acc_level).Count();

    public static List<DBGrowthFund> GetListDBGrowthFund() => GetList<DBGrowthFund>();
    public static List<DBGrowthFund> GetListDBGrowthFundByPack(GrowthFundPack pack) => GetListDBGrowthFund().FindAll(step => step.pack == pack.ToString());

    public static List<DBMerchantShop> GetListMerchantShop() => GetList<DBMerchantShop>();
    public static IReadOnlyList<DBMerchantShop> GetListMerchantShop(string name) => merchantStock.All(name);
    public static bool IsMerchantId(string name) => merchantStock.First(name) != null;

    public static DBMerchantPrice? GetMerchantPrice(string type, int rarity, string price_unit) => GetList<DBMerchantPrice>().Find(row =>
        row.type.Equals(type, StringComparison.OrdinalIgnoreCase) && row.rarity == rarity && row.price_unit == price_unit);

    /// <summary>What follows the purchase of a product; most have the common present.</summary>
    public static DbPurchaseReward? GetPurchaseReward(string iap_id) =>
        GetItemById<DbPurchaseReward>(iap_id) ?? GetItemById<DbPurchaseReward>("default");

    /// <summary>How often something that was missing has been bought today.</summary>
    public static int GetDailyResourceBuyCount(RewardType resourceType, string nameCode) => GetGameData() == null ? 0
        : DailyResourceUtils.Count(new() { resourceType = resourceType, resourceNameCode = nameCode }, DailyResourceType.Purchase).Today;

    static IEnumerable<DBShopItem> CurrencyPaidBy(string unit) => GetListShopItemsByCategory("Gold")
        .Concat(GetListShopItemsByCategory("Ruby")).Where(item => item.data.alt_price_unit == unit || item.data.alt_price_unit == "daily_free");
}
