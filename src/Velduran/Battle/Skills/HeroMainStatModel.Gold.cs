namespace Velduran;

// What gold has bought, and what more gold is found.
sealed partial class HeroMainStatModel
{
    /// <summary>Multiplies the gold of every kill.</summary>
    public double SumBonusGoldObtain = 1;

    /// <summary>The stats at the levels that the player has bought.</summary>
    public void LoadMainUpgrade()
    {
        if (DBHelper.GetGameData()?.data is not { } player) return;
        foreach (HeroMainStat stat in Enum.GetValues<HeroMainStat>())
            if (MainUpgrade.Of(stat) is { } upgrade) hero_main_stat[stat] = upgrade.ValueAt(player.GetMainUpgradeLevel(stat));
    }
}
