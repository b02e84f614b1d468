namespace Velduran;

/// <summary>The ways to more of something that is missing.</summary>
enum DailyResourceType { None, Ad, Purchase }

/// <summary>How often a day the player can get more of something that is missing: bought, and for a video.</summary>
static class DailyResourceUtils
{
    static readonly DayStamp purchaseDay = new("daily_resource_purchase_time"), watchAdDay = new("daily_resource_watch_ad_time");

    static DBUserProperty Player => DBHelper.GetGameData()?.data ?? throw new InvalidOperationException("There is no player.");

    public static bool IsDailyPurchaseAvailable(DailyResourceData resource) =>
        IsAvailable(resource, DailyResourceType.Purchase, Player.daily_resource_purchase_count, GameConfigManager.DUNGEON_DAILY_MAX_PURCHASE);

    public static bool IsDailyAdAvailable(DailyResourceData resource) =>
        IsAvailable(resource, DailyResourceType.Ad, Player.daily_resource_ad_count, GameConfigManager.DUNGEON_DAILY_MAX_AD);

    public static bool CheckNewDay() => CheckAndResetDailyPurchase() | CheckAndResetDailyWatchAd();

    /// <summary>Today's videos for it, and how many a day allows.</summary>
    public static (int Watched, int Most) CountDailyAds(DailyResourceData resource) =>
        (Player.daily_resource_ad_count.GetValueOrDefault(NormalizeResourceKey(resource)), LimitOf(resource, DailyResourceType.Ad, GameConfigManager.DUNGEON_DAILY_MAX_AD));

    /// <summary>Both are counted under it, and their article and limits are named after it: "key_BossRaid", "hero_material".</summary>
    public static string NormalizeResourceKey(DailyResourceData resource) =>
        resource.resourceNameCode == "" ? resource.resourceType.ToString() : $"{resource.resourceType}_{resource.resourceNameCode}";

    static bool CheckAndResetDailyPurchase() => ClearOnNewDay(Player.daily_resource_purchase_count, purchaseDay);

    static bool CheckAndResetDailyWatchAd() => ClearOnNewDay(Player.daily_resource_ad_count, watchAdDay);

    /// <summary>Without a clock to rely on nothing is handed out.</summary>
    static bool IsAvailable(DailyResourceData resource, DailyResourceType way, Dictionary<string, int> counts, int limit)
    {
        if (!MyTimeManager.GetTimeNow().synced) return false;
        CheckNewDay();
        return counts.GetValueOrDefault(NormalizeResourceKey(resource)) < LimitOf(resource, way, limit);
    }

    static int LimitOf(DailyResourceData resource, DailyResourceType way, int usual) =>
        DBHelper.GetConfigInt($"max_resource_{NormalizeResourceKey(resource)}_{way.ToString().ToLowerInvariant()}_count", usual);

    static bool ClearOnNewDay(Dictionary<string, int> counts, DayStamp stamp)
    {
        if (!stamp.Renew(MyTimeManager.GetTimeNow())) return false;
        counts.Clear();
        return true;
    }
}
