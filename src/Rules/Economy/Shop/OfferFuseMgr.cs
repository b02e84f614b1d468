namespace Velduran;

/// <summary>An offer of the third piece to a player who has two alike.</summary>
/// <param name="equipmentKey">One of the two; the time of the offer is counted under it.</param>
sealed record OfferFuseData(DBShopItem shopItem, string itemNameCode, int rarity, string equipmentKey)
{
    public OfferData GetOfferData() => new() { equipments = [new() { e_name_code = itemNameCode, level = 1, rarity = (ItemRarity)rarity }] };
}

/// <summary>Of all articles that complete a pair, one at most is on offer.</summary>
static class OfferFuseMgr
{
    const string Fuse = "Fuse";

    public static OfferFuseData? offer_fuse
    {
        get => GameSession.Current.Get<State>().Offer;
        set => GameSession.Current.Get<State>().Offer = value;
    }

    /// <summary>None for every other article.</summary>
    public static OfferFuseData? OfferOf(DBShopItem item) => offer_fuse is { } offer && offer.shopItem.name_code == item.name_code ? offer : null;

    /// <summary>Chooses anew: the rarest pair that an article can complete.</summary>
    public static void CheckFuseItem()
    {
        List<EquipmentModel> pieces = DBHelper.GetListPlayerEquipmentItems();
        OfferFuseData? rarest = DBHelper.GetListShopItemByCond(Fuse).Select(item => GetFuseItemForShopItem(item, pieces)).OfType<OfferFuseData>().MaxBy(static offer => offer.rarity);
        offer_fuse = rarest != null && IsWelcome() ? rarest : null;
        if (offer_fuse == null) DBHelper.ClearFuseTime();
    }

    /// <summary>The chance is that of no offer, in ten thousand.</summary>
    static bool IsWelcome() => Dice.Below(10000) >= DBHelper.GetConfigInt("offer_fuse_chance", -1)
        && (DBHelper.GetOfferPopupTime(Fuse) is not { } last || Elapsed.Since(ref last).TotalMinutes >= MyUtils.ParseTime(DBHelper.GetConfigString("offer_fuse_cooldown", "5m")));

    /// <summary>The first line of its box names the kind and the rarity that it completes.</summary>
    static OfferFuseData? GetFuseItemForShopItem(DBShopItem item, List<EquipmentModel> pieces)
    {
        if (DBHelper.GetListGachaBox(item.box) is not [var line, ..]) return null;
        EquipmentModel? piece = pieces
            .Where(owned => owned.GetTypeString().Equals(line.item, StringComparison.OrdinalIgnoreCase) && (int)owned.m_Rarity == Math.Max(0, line.rarity))
            .GroupBy(static owned => owned.m_NameCode).FirstOrDefault(static alike => alike.Count() == 2)?.Last();
        return piece == null ? null : new(item, piece.m_NameCode, (int)piece.m_Rarity, piece.m_Uid);
    }

    sealed class State
    {
        public OfferFuseData? Offer;
    }
}
