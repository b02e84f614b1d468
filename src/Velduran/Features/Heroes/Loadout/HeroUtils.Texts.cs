/*
 * Puts into words what a hero gains by levelling: DescribeNextLevel works out the attack gain on a
 * raised clone and adds a line from DescribeEffect for each effect opening at that level.
 */
namespace Velduran;

static partial class HeroUtils
{
    /// <summary>What one more level brings: "ATK +320", and the effect that opens with it.</summary>
    /// <param name="hero">With its stats.</param>
    public static string DescribeNextLevel(HeroModel hero)
    {
        const double WorthCounting = 10;
        HeroModel next = hero.Clone();
        next.m_Level++;
        // The bonus is a share on top of 1, so 0.20 rising to 0.26 is a growth of 0.05, not 0.06.
        double growth = (1 + next.CalcStats().m_BonusDmgLevelUp) / (1 + hero.m_BonusDmgLevelUp) - 1;
        double attack = GameDataManager.getInstance().m_HeroMainStat.GetHeroMainStat(HeroMainStat.ATK) * growth;
        IEnumerable<string> opened = DBHelper.GetHeroConfigByNameCode(hero.m_NameCode)?.owned_effect.list_owned_effect
            .Where(effect => effect.level == next.m_Level).Select(static effect => DescribeEffect(effect)) ?? [];
        // Small gains are written as a share: 0.05 on 100 ATK is only 5, below 10.
        string gain = attack < WorthCounting ? ItemEffect.WriteShare(growth) : "+" + Readable.Short(attack);
        return string.Join("\n", opened.Prepend($"{LanguageUtils.GetLocalizeShort("short_ATK", LanguageCategory.Loadout)} {gain}"));
    }

    /// <summary>
    /// Effect values are fractions: 0.125 is written as 12.5%.
    /// </summary>
    public static string DescribeEffect(HeroOwnedEffect effect) => string.Format(
        LanguageUtils.GetLocalizeString("owned_effect_" + effect.stat, effect.stat + " + {0}", LanguageCategory.Hero), $"{effect.value * 100:0.#}%");
}
