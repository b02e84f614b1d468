namespace Velduran;

/// <summary>
/// The shop. What an article holds is known before anything is charged: an empty box costs nothing. Whether an article is
/// on sale, the screens have asked before.
/// </summary>
static partial class OfflineLogic
{
    /// <param name="watchAds">A video was watched for it.</param>
    public static BaseRewardResponse BuyShopItem(DBShopItem item, ShopSaleStatus status, bool watchAds)
    {
        string unit = watchAds ? "ad" : status.price_unit;
        if (RefusePrice(unit, status.price) is { } refusal) return refusal;
        var openings = new ShopOpenings(item, Player);
        if (openings.Next() is not { } offer) return Refuse<BaseRewardResponse>();
        if (item.category == "Gold") offer.gold = DBHelper.GetGoldOfPack(offer.gold);

        if (watchAds && status.ads_available) CountVideo(item);
        if (unit == "free" && item.category is "Gold" or "Ruby") DBHelper.SetShopItemFree(item.name_code, DBHelper.GetShopItemFree(item.name_code) + 1);
        if (unit == "key_gold") Player.chest_gold_open_count++;
        if (unit == "key_silver") Player.chest_silver_open_count++;
        return Sell(item, 1, openings, offer, unit, status.price);
    }

    /// <summary>Ten chests in one go.</summary>
    public static BaseRewardResponse Buy10ShopItem(DBShopItem item, ShopSaleStatus status, bool watchAds)
    {
        string unit = watchAds ? "ad" : status.alt_price_unit;
        if (RefusePrice(unit, status.alt_price) is { } refusal) return refusal;
        var openings = new ShopOpenings(item, Player);
        if (openings.Next(10) is not { } offer) return Refuse<BaseRewardResponse>();
        if (unit == "ad") DBHelper.SetChestTime(item.name_code, MyTimeManager.GetTimeNow().time);
        return Sell(item, 10, openings, offer, unit, status.alt_price);
    }

    /// <summary>One of today's deals, which the player has seen and which therefore is drawn.</summary>
    public static BaseRewardResponse BuyShopDailyItem(DBShopItem item, ShopDailyStatus status)
    {
        if (!status.can_buy || Player.shop_daily_item.GetValueOrDefault(item.name_code) is not { } deal) return Refuse<BaseRewardResponse>();
        if (RefusePrice(status.price_unit, status.price) is { } refusal) return refusal;

        ItemRewardData? first = deal.reward_data.GetListItems().FirstOrDefault();
        Dictionary<string, string> details = new()
        {
            ["shop_item_id"] = item.name_code, ["item_type"] = first?.type.ToString() ?? "", ["item_name_code"] = first?.e_name_code ?? "",
        };
        Charge(status.price_unit, status.price, details);
        DBHelper.SetShopBuy(item.name_code, DBHelper.GetShopBuy(item.name_code) + 1);
        deal.buy_count++;
        RecordPurchase(item.name_code);
        return Pay(deal.reward_data, "shop", details);
    }

    /// <summary>Paid with money. When there is nothing to hand out, the payment stays open.</summary>
    public static BaseRewardResponse PurchaseShopItem(PurchaseItemData purchase, DBShopItem item) => Deliver(purchase, item, () =>
    {
        if (ShopOpenings.Open(item, item.box) is not { } offer) return Refuse<BaseRewardResponse>();
        DBHelper.SetShopBuy(item.name_code, DBHelper.GetShopBuy(item.name_code) + 1);
        if (RemoveAdsUtils.RemovesAds(item) && !VideoState.AreRemoved) offer.remove_ads = 1;
        if (item.name_code == AdRewardsManager.RefreshItem) Player.ResetAdReward();
        if (ShopOpenings.IsChest(item)) Deed.OpenChest.Count();
        return Pay(offer, "shop", new() { ["item_id"] = item.name_code });
    });

    /// <summary>An article of the merchant in a battle. A perk has no reward: the battle itself takes it up.</summary>
    public static BaseRewardResponse BuyMerchant(MerchantData merchant)
    {
        if (!MerchantManager.IsOfUse(merchant)) return Refuse<BaseRewardResponse>();
        var refusal = merchant.price_unit == "gold"
            ? RefuseWithoutGold<BaseRewardResponse>(merchant.price, ErrorCode.MERCHANT_NOT_ENOUGH_GOLD)
            : RefuseWithoutRuby<BaseRewardResponse>((int)merchant.price, ErrorCode.MERCHANT_NOT_ENOUGH_RUBY);
        if (refusal != null) return refusal;
        if (merchant.price_unit == "gold") DBHelper.DecreaseGold(Record, merchant.price, "black_market");
        else DBHelper.DecreaseRuby(Record, (int)merchant.price, "black_market");

        OfferData offer = new();
        if (merchant.item_type == MerchantData.Equipment) offer.equipments.Add(new() { e_name_code = merchant.item_id, level = 1, rarity = (ItemRarity)merchant.rarity });
        if (merchant.item_type == MerchantData.Material) offer.material[merchant.item_id] = merchant.count;
        var answer = Pay(offer, "black_market");
        if (merchant.item_type == MerchantData.Perk) answer.data = null;
        return answer;
    }

    /// <summary>A skin for skin buttons. One without a price is not for sale.</summary>
    public static BaseRewardResponse BuySkin(DBSkin skin)
    {
        int price = DBHelper.GetSkinPrice(skin.rarity), buttons = DBHelper.GetSkinButton();
        if (!DBHelper.IsSkinForSale(skin) || buttons < price) return Refuse<BaseRewardResponse>();
        DBHelper.SetSkinButton(buttons - price);
        DBHelper.SetSkinUnlocked(skin.name_code);
        DBHelper.SetSkinShard(skin.name_code, 0);
        Keep();
        return new() { success = 1, data = new() { skins = { [skin.name_code] = 1 } } };
    }

    static BaseRewardResponse Sell(DBShopItem item, int count, ShopOpenings openings, OfferData offer, string unit, float price)
    {
        string item_code = count > 1 ? $"{count}_{item.name_code}" : item.name_code;
        Dictionary<string, string> details = new() { ["item_id"] = item_code };
        Charge(unit, price, details);
        openings.Remember();
        if (ShopOpenings.IsChest(item)) Deed.OpenChest.Count(count);
        RecordPurchase(item_code);
        return Pay(offer, "shop", details);
    }

    /// <summary>The next video for it has to wait: a chest for its time, a pack until tomorrow.</summary>
    static void CountVideo(DBShopItem item)
    {
        if (item.category == "Chest") DBHelper.SetChestTime(item.name_code, MyTimeManager.GetTimeNow().time);
        if (item.category is "Gold" or "Ruby") DBHelper.SetShopItemWatch(item.name_code, DBHelper.GetShopItemWatch(item.name_code) + 1);
    }
}
