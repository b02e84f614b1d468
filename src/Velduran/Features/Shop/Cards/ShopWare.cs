namespace Velduran;

/// <summary>What an article holds, as it is shown on its card and when the player is asked whether to buy it.</summary>
/// <param name="Bonus">The part of the amount that is a present; 0 for none.</param>
readonly record struct ShopWare(string Picture, ItemRarity Rarity, double Amount, double Bonus = 0)
{
    public static ShopWare Of(DBShopItem item)
    {
        if (OfferFuseMgr.OfferOf(item) is { } thirdPiece) return OfBundle(thirdPiece.GetOfferData());
        string picture = "Images/Shop/" + item.data.icon;
        ItemRarity rarity = RarityOf(item.data.bg_color);
        double amount = DBHelper.GetListGachaBox(item.box) is [var first, ..] ? first.min : 0;
        return item.category switch
        {
            "Daily" => OfBundle(ShopUtils.GetShopDailyItem(item).reward_data),
            "Gold" => new(picture, rarity, DBHelper.GetGoldOfPack(amount)),
            "Ruby" or "SkipAds" => new(picture, rarity, amount, Bonus: Math.Truncate(amount / 2)),
            _ => new(picture, rarity, 0),
        };
    }

    /// <summary>What a chest says of itself; something else once the player has all that it is opened for.</summary>
    public static string DescriptionOf(DBShopItem chest)
    {
        bool hasAll = chest.name_code == "HeroCrate" ? Usefulness.Of(RewardType.hero) == Use.Never : Usefulness.Of(chest) == Use.Never;
        return $"Shop/{chest.name_code}_desc" + (hasAll ? "_all" : "");
    }

    public string AmountText => Amount > 0 ? Readable.Number(Amount - Bonus) : "";

    public string BonusText => Bonus > 0 ? "+" + Readable.Number(Bonus) : "";

    static ShopWare OfBundle(OfferData bundle)
    {
        if (bundle.GetListItems() is not [var first, ..]) return new("Images/Shop/chest_rare", ItemRarity.Common, 0);
        RewardLook look = RewardLook.Of(first);
        return new(look.Picture, look.Rarity, first.count);
    }

    static ItemRarity RarityOf(string bg_color) => bg_color switch
    {
        "green" => ItemRarity.UnCommon,
        "blue" => ItemRarity.Rare,
        "purple" => ItemRarity.Epic,
        "yellow" => ItemRarity.Legendary,
        "ruby" => ItemRarity.Exotic,
        _ => ItemRarity.Common,
    };
}
