using System.Globalization;

namespace Velduran;

/// <summary>How often a day the player can get more of something that is missing: bought, and for a video.</summary>
static class DailyResourceUtils
{
    const string Day = "daily_resource_purchase_time";

    public static bool IsDailyPurchaseAvailable(DailyResourceData resource) =>
        IsAvailable(resource, static player => player.daily_resource_purchase_count, "purchase", GameConfigManager.DUNGEON_DAILY_MAX_PURCHASE);

    public static bool IsDailyAdAvailable(DailyResourceData resource) =>
        IsAvailable(resource, static player => player.daily_resource_ad_count, "ad", GameConfigManager.DUNGEON_DAILY_MAX_AD);

    /// <summary>Both are counted under it, and their article and limits are named after it: "key_BossRaid", "hero_material".</summary>
    public static string NormalizeResourceKey(DailyResourceData resource) =>
        resource.resourceNameCode == "" ? resource.resourceType.ToString() : $"{resource.resourceType}_{resource.resourceNameCode}";

    /// <summary>Without a clock to rely on nothing can be counted by days, so nothing is handed out.</summary>
    static bool IsAvailable(DailyResourceData resource, Func<DBUserProperty, Dictionary<string, int>> today, string way, int limit)
    {
        (bool synced, DateTime now) = MyTimeManager.GetTimeNow();
        if (!synced || DBHelper.GetGameData()?.data is not { } player) return false;
        CheckNewDay(player, now.Date);
        string key = NormalizeResourceKey(resource);
        return today(player).GetValueOrDefault(key) < DBHelper.GetConfigInt($"max_resource_{key}_{way}_count", limit);
    }

    /// <summary>A clock that was set back brings no new day.</summary>
    static void CheckNewDay(DBUserProperty player, DateTime today)
    {
        if (DateTime.TryParse(UserData.GetDataString(Day, ""), CultureInfo.InvariantCulture, out DateTime counted) && counted >= today) return;
        UserData.SetDataString(Day, today.ToString(CultureInfo.InvariantCulture));
        player.daily_resource_purchase_count.Clear();
        player.daily_resource_ad_count.Clear();
    }
}
