namespace Velduran;

/// <summary>A share of the gold that was just earned, once more for a video. Each place of the game has a row of its own.</summary>
static class WatchAdRewardUtils
{
    public const string WATCH_AD_REWARD_SHOP_LOCATION = "shop";

    const string Occasions = "watch_ads_count_";

    /// <summary>The bonus to offer now, if any. Asking is an occasion: a place may offer one only at every few.</summary>
    public static OfferData? CheckReward(string location, double gold)
    {
        if (DBHelper.GetWatchAdReward(location) is not { enable: true, data: var rule } row) return null;
        bool isItsTurn = (GamePlayerPrefs.CountUp(Occasions + row.location) - 1) % Math.Max(1, rule.cycle) == 0;
        if (!isItsTurn || IsUsedUp(row) || DBHelper.GetGameData()!.level < row.level || gold < rule.min_require) return null;
        // As a float, a tenth of 1,000 would be a hair above 100.
        double bonus = Math.Max(rule.min_gold, Math.Ceiling(Math.Round((double)(decimal)rule.gold_percent * gold, 6)));
        return bonus > 0 ? new() { gold = bonus } : null;
    }

    /// <summary>Counts and pays it once the video was watched.</summary>
    public static WatchAdRewardResponse CheckGetAdReward(string location, OfferData bonus)
    {
        if (DBHelper.GetWatchAdReward(location) is not { } row || IsUsedUp(row)) return new();
        GamePlayerPrefs.CountUp(GamePlayerPrefs.PREF_WATCH_ADS_COUNT + row.location);
        QZGameLog.LogWatchAdReward(location, bonus);
        return OfflineLogic.WatchAdReward(location, bonus);
    }

    static bool IsUsedUp(DBWatchAdReward row) => GamePlayerPrefs.GetInt(GamePlayerPrefs.PREF_WATCH_ADS_COUNT + row.location) >= row.data.max_time;
}
