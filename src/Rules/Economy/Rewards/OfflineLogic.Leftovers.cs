namespace Velduran;

/// <summary>What the player still holds of something that he can never use again.</summary>
static partial class OfflineLogic
{
    /// <summary>The shopkeeper takes all of it, for rubies. Refused when there is nothing.</summary>
    public static BaseRewardResponse ExchangeLeftovers()
    {
        (List<ItemRewardData> things, int rubies) = Usefulness.Leftovers();
        if (things.Count == 0) return Refuse<BaseRewardResponse>();
        foreach (ItemRewardData thing in things)
        {
            TrackSpent($"{thing.type}", "leftovers", thing.count, thing.count);
            if (Currency.Of(thing.type) is { } currency) currency.Write(Record, 0);
            else Player.SetAlchemyFragment(thing.e_name_code, 0);
        }
        return Pay(new OfferData { ruby = rubies }, "leftovers");
    }
}
