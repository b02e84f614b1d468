namespace Velduran;

/// <summary>
/// The boxes that an article opens one after the other. The player's counters promise a better one after so many; they
/// only count once the openings are remembered.
/// </summary>
sealed class ShopOpenings(DBShopItem item, DBUserProperty player)
{
    readonly string rareCounter = "alt_" + item.name_code;
    int opened = player.shop_buy.GetValueOrDefault(item.name_code), openedForRare = player.shop_buy.GetValueOrDefault("alt_" + item.name_code);

    /// <summary>Of these the quests count every one that is opened.</summary>
    public static bool IsChest(DBShopItem item) => item.category is "Chest" or "SpecialChest" or "HeroShard";

    /// <summary>A better box is due after so many, as long as it holds anything for the player.</summary>
    public static bool IsPromised(string box) => box != "" && Usefulness.Of(RewardType.gacha_box, box) != Use.Never;

    /// <summary>An article that completes a pair holds that piece, whatever its box says.</summary>
    public static OfferData? Open(DBShopItem item, string box) =>
        item.cond_type == "Fuse" ? OfferFuseMgr.OfferOf(item)?.GetOfferData() : GachaManager.OpenGachaBox(box);

    public OfferData? Next()
    {
        ShopItemData data = item.data;
        string box = opened == 0 && data.first_box != "" ? data.first_box : item.box;
        if (IsDue(ref opened, data.pity_count, data.pity_box)) box = data.pity_box;
        if (IsDue(ref openedForRare, data.alt_pity_count, data.alt_pity_box)) box = data.alt_pity_box;
        return Open(item, box);
    }

    /// <summary>Several in one bundle; none if one of them was empty.</summary>
    public OfferData? Next(int count)
    {
        var sum = new OfferData();
        for (int i = 0; i < count; i++)
        {
            if (Next() is not { } offer) return null;
            sum.AddOffer(offer);
        }
        return sum;
    }

    public void Remember()
    {
        player.shop_buy[item.name_code] = opened;
        if (item.data.alt_pity_count > 0) player.shop_buy[rareCounter] = openedForRare;
    }

    static bool IsDue(ref int opened, int promised, string box)
    {
        opened++;
        if (promised <= 0 || opened < promised || !IsPromised(box)) return false;
        opened = 0;
        return true;
    }
}
