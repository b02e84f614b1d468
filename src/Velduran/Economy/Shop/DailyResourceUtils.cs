using System.Globalization;

namespace Velduran;

/// <summary>The ways to more of something that is missing.</summary>
enum DailyResourceType { None, Ad, Purchase }

/// <summary>How often a day the player can get more of something that is missing: bought, and for a video.</summary>
static class DailyResourceUtils
{
    static DBUserProperty Player => DBHelper.GetGameData()?.data ?? throw new InvalidOperationException("There is no player.");

    public static bool IsDailyPurchaseAvailable(DailyResourceData resource) =>
        IsAvailable(resource, DailyResourceType.Purchase, CheckAndResetDailyPurchase(), GameConfigManager.DUNGEON_DAILY_MAX_PURCHASE);

    public static bool IsDailyAdAvailable(DailyResourceData resource) =>
        IsAvailable(resource, DailyResourceType.Ad, CheckAndResetDailyWatchAd(), GameConfigManager.DUNGEON_DAILY_MAX_AD);

    /// <summary>Both are counted under it, and their article and limits are named after it: "key_BossRaid", "hero_material".</summary>
    public static string NormalizeResourceKey(DailyResourceData resource) =>
        resource.resourceNameCode == "" ? resource.resourceType.ToString() : $"{resource.resourceType}_{resource.resourceNameCode}";

    static Dictionary<string, int>? CheckAndResetDailyPurchase() => CountsOfToday(Player.daily_resource_purchase_count, "daily_resource_purchase_time");

    static Dictionary<string, int>? CheckAndResetDailyWatchAd() => CountsOfToday(Player.daily_resource_ad_count, "daily_resource_watch_ad_time");

    static bool IsAvailable(DailyResourceData resource, DailyResourceType way, Dictionary<string, int>? today, int limit)
    {
        string key = NormalizeResourceKey(resource);
        return today?.GetValueOrDefault(key) < DBHelper.GetConfigInt($"max_resource_{key}_{way.ToString().ToLowerInvariant()}_count", limit);
    }

    /// <summary>None without a clock to rely on: then nothing is handed out. A clock that was set back brings no new day.</summary>
    static Dictionary<string, int>? CountsOfToday(Dictionary<string, int> counts, string stamp)
    {
        (bool synced, DateTime now) = MyTimeManager.GetTimeNow();
        if (!synced) return null;
        if (DateTime.TryParse(UserData.GetDataString(stamp, ""), CultureInfo.InvariantCulture, out DateTime counted) && counted >= now.Date) return counts;
        UserData.SetDataString(stamp, now.Date.ToString(CultureInfo.InvariantCulture));
        counts.Clear();
        return counts;
    }
}
