/*
 * Logs purchases: Bought for a price in any unit, Paid for money. Each sends the special events
 * that fit the article or unit, then a general one.
 */
namespace Velduran;

/// <summary>What the developers hear of purchases.</summary>
static class ShopReports
{
    /// <param name="unit">What it was paid with.</param>
    /// <param name="count">Ten chests at once are an article of their own.</param>
    public static void Bought(DBShopItem item, string unit, float price, int count)
    {
        // Ten of "X" are logged as "10_X", a single one as "X".
        string id = count > 1 ? $"{count}_{item.name_code}" : item.name_code;
        if (count > 1 || item.category == "Chest") QZGameLog.LogEvent(QZGameLogCode.chest_collect, ("item_id", id));
        string? way = unit switch
        {
            "ad" => QZGameLogCode.chest_shop_ads,
            "ruby" => QZGameLogCode.chest_shop_ruby,
            "key_silver" or "key_gold" => QZGameLogCode.chest_shop_key,
            _ => null,
        };
        // The event name joins article and way of payment; other units, such as gold, have none
        // and skip this.
        if (way != null) QZGameLog.LogEvent(id + way, ("item_id", id));
        QZGameLog.LogShopBuyItem(item, price, unit);
    }

    /// <summary>With money.</summary>
    public static void Paid(DBShopItem item, string location)
    {
        // Home offers remove videos too, but are not counted here.
        if (RemoveAdsUtils.IsItsArticle(item)) QZGameLog.LogEvent(QZGameLogCode.remove_ads_purchase_success, ("location", location));
        if (item.category == ShopOfferUtils.HomeOffers) QZGameLog.LogEvent(QZGameLogCode.popup_offer_purchase_success, ("location", "m_popup_offer"));
        // Describe reads the level at this moment, so the bank must not have moved on before.
        if (item.category == "PiggyBank") QZGameLog.LogEvent(QZGameLogCode.piggy_buy_success, PiggyBankUtils.Describe());
        QZGameLog.LogShopPurchase(item.name_code);
    }
}
