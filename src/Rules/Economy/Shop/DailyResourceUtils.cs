namespace Velduran;

/// <summary>The ways to more of something that is missing.</summary>
enum DailyResourceType { None, Ad, Purchase }

/// <summary>How often a day the player can get more of something that is missing: bought, and for a video.</summary>
static class DailyResourceUtils
{
    static readonly DayStamp purchaseDay = new("daily_resource_purchase_time"), watchAdDay = new("daily_resource_watch_ad_time");

    static DBUserProperty Player => DBHelper.GetGameData()?.data ?? throw new InvalidOperationException("There is no player.");

    public static bool IsDailyPurchaseAvailable(DailyResourceData resource) => IsAvailable(resource, DailyResourceType.Purchase);

    public static bool IsDailyAdAvailable(DailyResourceData resource) => IsAvailable(resource, DailyResourceType.Ad);

    public static bool CheckNewDay() =>
        ClearOnNewDay(Player.daily_resource_purchase_count, purchaseDay) | ClearOnNewDay(Player.daily_resource_ad_count, watchAdDay);

    /// <summary>How often the player has had more of it today, and how often a day allows.</summary>
    public static (int Today, int Most) Count(DailyResourceData resource, DailyResourceType way)
    {
        CheckNewDay();
        string key = NormalizeResourceKey(resource), name = way.ToString().ToLowerInvariant();
        int usual = way == DailyResourceType.Ad ? GameConfigManager.DUNGEON_DAILY_MAX_AD : GameConfigManager.DUNGEON_DAILY_MAX_PURCHASE;
        return (CountsOf(way).GetValueOrDefault(key), DBHelper.GetConfigInt($"max_resource_{key}_{name}_count", usual));
    }

    /// <summary>The player gets more of it, once more today.</summary>
    public static void CountOneMore(DailyResourceData resource, DailyResourceType way) =>
        CountsOf(way)[NormalizeResourceKey(resource)] = Count(resource, way).Today + 1;

    /// <summary>Both are counted under it, and their article and limits are named after it: "key_BossRaid", "hero_material".</summary>
    public static string NormalizeResourceKey(DailyResourceData resource) =>
        resource.resourceNameCode == "" ? resource.resourceType.ToString() : $"{resource.resourceType}_{resource.resourceNameCode}";

    /// <summary>Without a clock to rely on nothing is handed out.</summary>
    static bool IsAvailable(DailyResourceData resource, DailyResourceType way) =>
        MyTimeManager.GetTimeNow().synced && Count(resource, way) is var (today, most) && today < most;

    static Dictionary<string, int> CountsOf(DailyResourceType way) =>
        way == DailyResourceType.Ad ? Player.daily_resource_ad_count : Player.daily_resource_purchase_count;

    static bool ClearOnNewDay(Dictionary<string, int> counts, DayStamp stamp)
    {
        if (!stamp.Renew(MyTimeManager.GetToday())) return false;
        counts.Clear();
        return true;
    }
}
