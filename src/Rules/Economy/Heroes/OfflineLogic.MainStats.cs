namespace Velduran;

static partial class OfflineLogic
{
    /// <summary>
    /// A stat for gold. Several levels at once cost no more than the last of them. Bought many times a second, it waits for
    /// the next save.
    /// </summary>
    /// <param name="maxLevel">0 or less: without a limit.</param>
    public static MainUpgradeResponse UpgradeMainStat(HeroMainStat stat, int level, int levels, int maxLevel)
    {
        int target = maxLevel > 0 ? Math.Min(level + levels, maxLevel) : level + levels;
        if (target <= level) return Refuse<MainUpgradeResponse>();
        double price = DBHelper.GetMainUpgradePriceByLevel(stat, target);
        if (RefuseWithoutGold<MainUpgradeResponse>(price, ErrorCode.MAIN_UPGRADE_NOT_ENOUGH_GOLD) is { } refusal) return refusal;

        DBHelper.DecreaseGold(Record, price, "main_upgrade");
        Player.SetMainUpgradeLevel(stat, target);
        HeroStats.UpdateStat(stat);
        Deed.Of(stat)?.Count(target - level);
        return new() { success = 1, current_level = target, stat_value = DBHelper.GetMainUpgradeValueByLevel(stat, target) };
    }
}
