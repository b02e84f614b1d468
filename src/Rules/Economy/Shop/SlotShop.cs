namespace Velduran;

/// <summary>What the shops of the arena and the alchemist share: an offer in each slot, new ones every day by the server's clock, and others for a video or money.</summary>
static class SlotShop
{
    /// <summary>
    /// True when a new day has begun. A shop that is empty is filled at any time, also while the clock is in doubt, and what the
    /// player cannot use makes way.
    /// </summary>
    public static bool CheckNewDay<T>(ref List<T> offers, ref DateTime day, Func<List<T>> draw) where T : SlotShopModel
    {
        bool isNew = DayStamp.Renew(ref day, MyTimeManager.GetToday());
        if (isNew) offers = draw();
        else if (offers.Count == 0) offers.AddRange(draw());
        else if (offers.Exists(IsForNothing))
        {
            List<T> others = draw();
            offers = [.. offers.Select(offer => IsForNothing(offer) ? others.Find(other => other.slot == offer.slot) : offer).OfType<T>()];
        }
        return isNew;
    }

    public static void Refresh<T>(ref List<T> offers, ref int refreshes, Func<List<T>> draw) where T : SlotShopModel
    {
        offers = draw();
        refreshes++;
    }

    /// <summary>One row for every slot that has any.</summary>
    /// <param name="kept">Stays in its slot while the player can use it.</param>
    public static List<T> Draw<T>(IEnumerable<SlotShopRow> table, T? kept = null) where T : SlotShopModel, new() =>
    [
        .. table.Where(static row => row.rewards.Count > 0 && Usefulness.IsOfUse(row.rewards[0])).GroupBy(static row => row.slot).OrderBy(static rows => rows.Key)
            .Select(rows => rows.Key == kept?.slot && !IsForNothing(kept) ? kept : OfferOf<T>(Dice.Pick([.. rows]))),
    ];

    static bool IsForNothing(SlotShopModel offer) => !offer.is_sold && offer.rewardData is { } reward && !Usefulness.IsOfUse(reward);

    static T OfferOf<T>(SlotShopRow row) where T : SlotShopModel, new() => new() { slot = row.slot, price = row.price, rewardData = row.rewards[0].DrawOffer() };
}
