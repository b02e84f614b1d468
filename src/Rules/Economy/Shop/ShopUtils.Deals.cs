namespace Velduran;

/// <summary>The deals of the day: what each holds is drawn when the player first sees it, and stays so until the next day.</summary>
static partial class ShopUtils
{
    static readonly DayStamp shop_daily_time = new("shop_daily_time"), shop_item_watch_time = new("shop_item_watch_time"), shop_item_free_time = new("shop_item_free_time");

    /// <summary>Twenty percent off are twice as likely as the others.</summary>
    static readonly float[] discounts = [0, 0.1f, 0.2f, 0.2f, 0.3f, 0.5f];

    /// <summary>
    /// True when a new day has brought new deals. What is free once a day can then be taken again. The day waits for a video that
    /// runs over midnight: it brings the deal that it was watched for.
    /// </summary>
    public static bool CheckShopDaily()
    {
        if (VideoState.Current.IsUnderWay || DBHelper.GetGameData()?.data is not { } player) return false;
        CheckShopItemDailyWatch();
        CheckShopItemDailyFree();
        return OnNewDay(shop_daily_time, player.ClearShopDaily);
    }

    static bool CheckShopItemDailyWatch() => OnNewDay(shop_item_watch_time, DBHelper.ResetShopItemWatch);

    static bool CheckShopItemDailyFree() => OnNewDay(shop_item_free_time, DBHelper.ResetShopItemFree);

    public static ShopDailyItem GetShopDailyItem(DBShopItem item)
    {
        if (DBHelper.GetGameData()?.data?.shop_daily_item.GetValueOrDefault(item.name_code) is not { } deal) return GenNewShopDailyItem(item);
        if (deal.buy_count >= item.data.max_buy || !HasLostItsUse(deal)) return deal;
        ShopDailyItem other = GenNewShopDailyItem(item);
        other.buy_count = deal.buy_count;
        return other;
    }

    public static ShopDailyStatus GetShopDailyStatus(DBShopItem item)
    {
        ShopDailyItem deal = GetShopDailyItem(item);
        ShopItemData data = item.data;
        bool isLeft = deal.buy_count < data.max_buy;
        if (data.price_unit != "free")
            return new() { can_buy = isLeft, price = data.price * deal.item_count * (1 - deal.sale), price_unit = data.price_unit };
        // Here the price says how many are free.
        return deal.buy_count < data.price
            ? new() { can_buy = true, price_unit = "free" }
            : new() { can_buy = isLeft, price = data.alt_price, price_unit = data.alt_price_unit };
    }

    public static bool CanTakeDeal() =>
        DBHelper.GetListShopItemsByCategory("Daily").Any(static item => GetShopDailyStatus(item) is { can_buy: true, price_unit: "free" or "ad" });

    public static ShopDailyItem GenNewShopDailyItem(DBShopItem item)
    {
        OfferData reward = GachaManager.OpenGachaBox([.. DBHelper.GetListGachaBox(item.box).Where(Usefulness.IsOfUse)]) ?? new();
        if (reward.material.TryGetValue("random", out int drawn)) reward.material = DBHelper.GetRandomMaterialEquipment(drawn);
        if (reward.equipments is [{ e_name_code: "" } first, ..])
            reward.equipments = GachaManager.RandomEquipmentType(reward.equipments.Count, (int)first.rarity, showRandom: false).equipments;

        var deal = new ShopDailyItem
        {
            name_code = item.name_code,
            reward_data = reward,
            item_count = reward.hero_material > 0 ? reward.hero_material : reward.material.Count > 0 ? reward.material.Values.First() : 1,
            sale = item.data.price_unit is "free" or "ad" ? 0 : Dice.Pick(discounts),
        };
        DBHelper.GetGameData()?.data?.SaveShopDailyItem(item.name_code, deal);
        return deal;
    }

    /// <summary>Since it was drawn today.</summary>
    static bool HasLostItsUse(ShopDailyItem deal) => deal.reward_data.GetListItems().Any(static reward => Usefulness.Of(reward) == Use.Never);

    static bool OnNewDay(DayStamp stamp, Action reset)
    {
        if (!stamp.Renew()) return false;
        reset();
        return true;
    }
}
