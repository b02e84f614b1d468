namespace Velduran;

static partial class GlovesUtils
{
    static readonly ConfigFormula
        attack = new("gloves_fn_atk", "base * ratio^(level - 1 + (level - 1)/6)", "base", "ratio", "level"),
        health = new("gloves_fn_hp", "base * ratio^(level - 1)", "base", "ratio", "level");

    /// <summary>The shares by which a pair of gloves raises the hero's attack and health.</summary>
    /// <param name="level">The level and the enhance level together.</param>
    public static (double ATK, double HP) GetGlovesMainStat(int level, ItemRarity rarity)
    {
        var start = GameSession.Current.Get<Start>();
        return (attack.Evaluate(start.Attack.Of(rarity), start.Ratio, level) / 100,
            health.Evaluate(start.Health.Of(rarity), start.Ratio, level) / 100);
    }

    /// <summary>Where each rarity starts, and how fast all grow; read once.</summary>
    sealed class Start
    {
        public double Ratio { get; } = DBHelper.GetConfigFloat("gloves_ratio_value", 1.0667989f);
        public double[] Attack { get; } = DBHelper.GetConfigNumbers<double>("gloves_base_atk", "123|131|140|149|158|175");
        public double[] Health { get; } = DBHelper.GetConfigNumbers<double>("gloves_base_hp", "11|11|12|13|14|15");
    }
}
