namespace Velduran;

/// <summary>Some things say more when they happen again: their second, third or fourth time is a report of its own.</summary>
static class ConversionLogCheck
{
    static readonly Dictionary<string, int[]> conversions = new()
    {
        [QZGameLogCode.reroll_ad] = [2, 3],
        [QZGameLogCode.merchant_buy] = [2],
        [QZGameLogCode.stamina_ads] = [2, 3],
        [QZGameLogCode.revive_gem] = [2, 3, 4],
        ["Chest1" + QZGameLogCode.chest_shop_ruby] = [3, 4],
        ["Chest2" + QZGameLogCode.chest_shop_ruby] = [3, 4],
        ["Shard1" + QZGameLogCode.chest_shop_ruby] = [2],
    };

    /// <summary>Counts it, on this device and for good. The name of the other report, as in "revive_gem_x2", or none.</summary>
    public static string? CheckEvent(string event_name)
    {
        if (!conversions.TryGetValue(event_name, out int[]? told)) return null;
        int count = GamePlayerPrefs.CountUp("log_" + event_name);
        return told.Contains(count) ? $"{event_name}_x{count}" : null;
    }
}
