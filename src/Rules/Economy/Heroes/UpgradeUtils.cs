namespace Velduran;

/// <summary>What the player's talents are worth. Most are named after the stat that they raise.</summary>
static class UpgradeUtils
{
    public static int Purchases => Math.Max(0, UserData.GetUpgradeNumber() + 1);

    public static bool CanUpgrade() => OfflineLogic.CheckUpgradeStatus().can_upgrade;

    /// <summary>Missing gold is no reason to stay away: it can be had on the spot.</summary>
    public static bool ShouldShowNotiUpgrade() =>
        OfflineLogic.CheckUpgradeStatus() is { can_upgrade: true } or { error_code: ErrorCode.HERO_LEVEL_UP_NOT_ENOUGH_GOLD };

    public static bool HasStartPerk() => LevelOf("StartPerk") > 0;

    public static bool HasRerollPerk() => LevelOf("RerollPerk") > 0;

    public static int LevelOf(string upgrade_name) => DBHelper.GetPlayerUpgrade(upgrade_name)?.level ?? 0;

    /// <summary>As a share: 0.05 is 5 %.</summary>
    public static double BonusOf(HeroMainStat stat, int level) => level * (double)(decimal)DBHelper.GetConfigFloat($"talent_value_{stat}", 0);

    public static void ApplyTalentStat(HeroMainStatModel stats)
    {
        foreach (DBPlayerUpgrade talent in DBHelper.GetListPlayerUpgrades())
            if (Word.Of<HeroMainStat>(talent.upgrade_name) is { } stat) stats.talent.Add(stat, BonusOf(stat, talent.level));
    }
}
