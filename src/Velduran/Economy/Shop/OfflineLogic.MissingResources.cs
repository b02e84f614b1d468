/*
 * Counts one more top-up of a resource under its key, then pays it out; the bought and the video
 * way differ in amount, counter and location.
 */
namespace Velduran;

/// <summary>More of what the player just lacked: bought, or for a video.</summary>
static partial class OfflineLogic
{
    public static BaseRewardResponse ClaimDailyResourceReward(DailyResourceData resource) =>
        TopUp(resource, resource.purchaseRewardCount, Player.daily_resource_purchase_count, "not_enough_resource_purchase");

    public static BaseRewardResponse ClaimDailyResourceRewardByWatchAd(DailyResourceData resource) =>
        TopUp(resource, resource.watchAdRewardCount, Player.daily_resource_ad_count, "not_enough_resource_ad");

    static BaseRewardResponse TopUp(DailyResourceData resource, double amount, Dictionary<string, int> today, string location)
    {
        string type = resource.resourceType.ToString();
        string key = DailyResourceUtils.NormalizeResourceKey(resource);
        // The daily limits in DailyResourceUtils are compared with the count under this same key,
        // so both must be built alike. A missing key counts as 0 and becomes 1.
        today[key] = today.GetValueOrDefault(key) + 1;
        return Pay(new ItemRewardDataConfig { item_type = type, name_code = resource.resourceNameCode, amount = amount }.ConvertToOfferData(), location);
    }
}
