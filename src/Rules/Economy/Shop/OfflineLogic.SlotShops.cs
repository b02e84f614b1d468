/*
 * Sells one slot of either shop. Both entry points hand their list, balance and error codes to
 * BuySlot, which refuses or takes the price and lets Pay hand out the goods. The balance comes by
 * reference, so the deduction reaches the player's own data.
 */
using System.Globalization;

namespace Velduran;

/// <summary>The shops of the alchemist and of the arena: a few slots a day, each sold once, for a currency of their own.</summary>
static partial class OfflineLogic
{
    public static BaseRewardResponse BuyAlchemyShopItem(AlchemyShopModel model) => BuySlot(model, Player.alchemy_daily_shop,
        RewardType.luminous, ref Player.luminous, "buy_alchemy_shop", ErrorCode.ALCHEMY_SOLD, ErrorCode.ALCHEMY_NOT_ENOUGH_LUMINOUS);

    public static BaseRewardResponse BuyArenaShopItem(ArenaShopModel model) => BuySlot(model, Player.arena_daily_shop,
        RewardType.arena_token, ref Player.arena_token, "buy_arena_shop", ErrorCode.ARENA_SOLD, ErrorCode.ARENA_NOT_ENOUGH_TOKEN);

    static BaseRewardResponse BuySlot<T>(T model, List<T> shop, RewardType currency, ref int held, string location, int sold, int notEnough)
        where T : SlotShopModel
    {
        // The model may be another object than the stored slot, so a sold mark on either refuses,
        // and both are marked below. Without a stored slot only the model counts.
        T? slot = shop.Find(other => other.slot == model.slot);
        if (model.is_sold || slot is { is_sold: true }) return Refuse<BaseRewardResponse>(sold);
        if (held < model.price) return Refuse<BaseRewardResponse>(notEnough);

        OfferData? offer = model.rewardData?.ConvertToOfferData();
        // Checked before anything is taken, so a slot without a reward costs nothing.
        if (offer == null) return Refuse<BaseRewardResponse>();
        // Reported before the deduction: held is still the old balance here.
        TrackSpent(currency.ToString(), location, held, model.price);
        held -= model.price;
        model.is_sold = true;
        slot?.is_sold = true;
        return Pay(offer, location, new()
        {
            ["namecode"] = model.rewardData!.e_name_code,
            ["amount"] = model.rewardData.count.ToString(CultureInfo.InvariantCulture),
            [currency == RewardType.luminous ? "price_luminous" : "price"] = model.price.ToString(CultureInfo.InvariantCulture),
        });
    }
}
