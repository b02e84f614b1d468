/*
 * Checks the daily limits on extra dungeon keys, which a player gets by video or by purchase. One
 * test claims both ways on a fresh session, then rewrites the stored time of the last video to
 * play out other days without moving the clock.
 */
namespace Velduran.Tests;

public sealed class DailyResourceTests : IDisposable
{
    static readonly DailyResourceData keys = new() { resourceType = RewardType.key, resourceNameCode = "BossRaid", purchaseRewardCount = 2, watchAdRewardCount = 1 };

    readonly TemporarySession session = new();

    public DailyResourceTests() => OfflineMgr.InitData("");

    public void Dispose() => session.Dispose();

    [Fact]
    public void Help_has_its_limits_until_tomorrow()
    {
        // One video a day is the limit, so a single claim uses it up, while the purchase stays
        // open.
        DBHelper.SaveConfigs<DBGameConfig>([new() { id = 1, name = "max_resource_key_BossRaid_ad_count", value = "1" }]);
        Assert.Equal((true, true), (DailyResourceUtils.IsDailyAdAvailable(keys), DailyResourceUtils.IsDailyPurchaseAvailable(keys)));
        OfflineLogic.ClaimDailyResourceRewardByWatchAd(keys);
        OfflineLogic.ClaimDailyResourceReward(keys);
        Assert.Equal((false, true), (DailyResourceUtils.IsDailyAdAvailable(keys), DailyResourceUtils.IsDailyPurchaseAvailable(keys)));

        // A last video in the future must not count as a new day, or setting the clock back would
        // renew the limit.
        UserData.SetDataString("daily_resource_watch_ad_time", "05/04/2099 00:00:00");
        Assert.False(DailyResourceUtils.IsDailyAdAvailable(keys), "a clock that was set back");
        UserData.SetDataString("daily_resource_watch_ad_time", "05/04/2020 00:00:00");
        Assert.True(DailyResourceUtils.IsDailyAdAvailable(keys), "a new day");
        // The old date is set again before the claim: the claim itself must open today's count and
        // use up its one video.
        UserData.SetDataString("daily_resource_watch_ad_time", "05/04/2020 00:00:00");
        OfflineLogic.ClaimDailyResourceRewardByWatchAd(keys);
        Assert.False(DailyResourceUtils.IsDailyAdAvailable(keys), "a video that ended after midnight is today's");
    }
}
