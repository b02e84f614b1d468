/*
 * Pays out the steps of the growth fund and opens its paid tracks. A claim is refused if that step
 * was already taken on that track; otherwise it is marked before Pay hands over the offer. A
 * purchase reaches growth_fund_purchase only through the callback given to Deliver.
 */
namespace Velduran;

/// <summary>The growth fund: what it pays, and what buying it brings.</summary>
static partial class OfflineLogic
{
    public static BaseRewardResponse ClaimGFReward(DBGrowthFund step, GrowthFundType track)
    {
        if (GrowthFundUtils.IsClaim(step, track)) return Refuse<BaseRewardResponse>();
        OfferData offer = ItemRewardDataConfig.ConvertListRewardConfigToOfferData(track switch
        {
            GrowthFundType.Fund1 => step.reward_fund1,
            GrowthFundType.Fund2 => step.reward_fund2,
            _ => step.reward_free,
        });
        GrowthFundUtils.SetClaim(step, track);
        return Pay(offer, "growth_fund");
    }

    /// <summary>Opens a track of the growth fund for good.</summary>
    public static BaseRewardResponse PurchaseGFFund(PurchaseItemData purchase)
    {
        // An id other than growth_fund_iap_2 counts as Fund1. The price is looked up under the id
        // plus "_price", with 19.99 or 4.99 as the fallback.
        GrowthFundType track = purchase.iap_id == "growth_fund_iap_2" ? GrowthFundType.Fund2 : GrowthFundType.Fund1;
        float price = DBHelper.GetConfigFloat(purchase.iap_id + "_price", track == GrowthFundType.Fund2 ? 19.99f : 4.99f);
        return Deliver(purchase, purchase.iap_id, "growth_fund", price, () =>
        {
            Player.growth_fund_purchase[track.ToString()] = true;
            return new() { success = 1 };
        });
    }
}
