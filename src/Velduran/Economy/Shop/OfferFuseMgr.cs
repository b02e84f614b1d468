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
    public static OfferFuseData? offer_fuse
    {
        get => GameSession.Current.Get<State>().Offer;
        set => GameSession.Current.Get<State>().Offer = value;
    }

    /// <summary>None for every other article.</summary>
    public static OfferFuseData? OfferOf(DBShopItem item) => offer_fuse is { } offer && offer.shopItem.name_code == item.name_code ? offer : null;

    sealed class State
    {
        public OfferFuseData? Offer;
    }
}
