/*
 * Pays out single steps of the growth fund and opens its paid tracks, with GrowthFundUtils holding
 * the rules and marks.
 */
namespace Velduran;

/// <summary>The growth fund.</summary>
static partial class OfflineLogic
{
    public static BaseRewardResponse ClaimGFReward(DBGrowthFund step, GrowthFundType track)
    {
        if (!GrowthFundUtils.CanClaim(step, track)) return Refuse<BaseRewardResponse>();
        // Once marked, the same step and track is refused by CanClaim.
        GrowthFundUtils.SetClaim(step, track);
        return Pay(GrowthFundUtils.RewardsOf(step, track), "growth_fund");
    }

    /// <summary>Opens a track of the growth fund for good.</summary>
    public static BaseRewardResponse PurchaseGFFund(PurchaseItemData purchase)
    {
        // Every id other than that of Fund2 opens Fund1.
        GrowthFundType track = purchase.iap_id == GrowthFundUtils.GetGrowthFundIapId(GrowthFundType.Fund2) ? GrowthFundType.Fund2 : GrowthFundType.Fund1;
        return Deliver(purchase, purchase.iap_id, "growth_fund", GrowthFundUtils.ArticleOf(track).data.price, () =>
        {
            GrowthFundUtils.SetPurchaseGF(track);
            return new() { success = 1 };
        });
    }
}
