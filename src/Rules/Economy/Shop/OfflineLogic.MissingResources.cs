/*
 * Counts a top-up for today under its way, then pays it as a single reward; the two ways differ in
 * amount, counter and location.
 */
namespace Velduran;

/// <summary>More of what the player just lacked: bought, or for a video.</summary>
static partial class OfflineLogic
{
    public static BaseRewardResponse ClaimDailyResourceReward(DailyResourceData resource) =>
        TopUp(resource, resource.purchaseRewardCount, DailyResourceType.Purchase, "not_enough_resource_purchase");

    public static BaseRewardResponse ClaimDailyResourceRewardByWatchAd(DailyResourceData resource) =>
        TopUp(resource, resource.watchAdRewardCount, DailyResourceType.Ad, "not_enough_resource_ad");

    static BaseRewardResponse TopUp(DailyResourceData resource, double amount, DailyResourceType way, string location)
    {
        // Counting also starts a new day: after three yesterday, the first today is stored as 1.
        DailyResourceUtils.CountOneMore(resource, way);
        return Pay(new ItemRewardDataConfig { item_type = resource.resourceType.ToString(), name_code = resource.resourceNameCode, amount = amount }.ConvertToOfferData(), location);
    }
}
