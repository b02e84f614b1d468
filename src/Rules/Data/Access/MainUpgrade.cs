namespace Velduran;

/// <summary>
/// One of the ten stats that gold raises: its value and its price over the level bought. The configuration can replace
/// each curve, and give a second price from a certain level on.
/// </summary>
sealed class MainUpgrade(HeroMainStat stat, int maxLevel, string value, string price, bool hasLatePrice = false)
{
    const int LastEarlyLevel = 94;

    static readonly Dictionary<HeroMainStat, MainUpgrade> all = new MainUpgrade[]
    {
        new(HeroMainStat.ATK, 90000, "level * 10", "1.6 * (2 * 11 * (1.0315 ^ (level * 0.5)) - 15.5)", hasLatePrice: true),
        new(HeroMainStat.HP, 90000, "100 + level * 10", "2 * 11 * 1.0315 ^ (level * 0.5) - 14", hasLatePrice: true),
        new(HeroMainStat.HPRecovery, 90000, "6.3 + level * 0.7", "2 * 11 * 1.0315 ^ (level * 0.5) - 14", hasLatePrice: true),
        new(HeroMainStat.ASPD, 200, "1 + (0.01 * (level - 1))", "2 * 11 * 1.0472 ^ (level)"),
        new(HeroMainStat.CritDmg, 90000, "0.012 + (0.01 * (level - 1)) / 100",
            "0.5 * (92.5 * (1.0825 ^ (level * 0.09525)) - 82)", hasLatePrice: true),
        new(HeroMainStat.CritChance, 1000, "0.001 + (0.1 * (level - 1)) / 100", "30 * 1.03 ^ (level - 1)"),
        new(HeroMainStat.DoubleShotChance, 1001, "0.1 * (level - 1) / 100", "300 * 1.0225 ^ (level - 1)"),
        new(HeroMainStat.TripleShotChance, 1001, "0.1 * (level - 1) / 100", "985"),
        new(HeroMainStat.ADVATK, 2001, "5 * (level - 1) / 100", "1630"),
        new(HeroMainStat.NormalEnemyDmg, 1001, "2 * (level - 1) / 100", "613"),
    }.ToDictionary(upgrade => upgrade.Stat);

    readonly ConfigFormula values = new($"main_upgrade_value_{stat}", value, "level");
    readonly ConfigFormula prices = new($"main_upgrade_price_{stat}", price, "level");
    readonly ConfigFormula latePrices = new($"main_upgrade_price_{stat}_1", price, "level");

    HeroMainStat Stat => stat;

    /// <summary>None for a stat that gold does not raise.</summary>
    public static MainUpgrade? Of(HeroMainStat stat) => all.GetValueOrDefault(stat);

    public int MaxLevel => DBHelper.GetConfigInt($"main_upgrade_max_level_{stat}", maxLevel);
    public double ValueAt(int level) => values.Evaluate(level);
    public double PriceAt(int level) => (hasLatePrice && level > LastEarlyLevel ? latePrices : prices).Evaluate(level);
}
