/*
 * Turns the relics' effects into one value that is set, not added, for both attack and health, and
 * works out the effect of a single relic from its level and class.
 */
namespace Velduran;

/// <summary>The rules of relics.</summary>
static partial class RelicUtils
{
    const int FirstLateLevel = 100;

    static readonly ConfigFormula
        effect = new("fn_relic_stat_0", "(0.44013 + 0.02216428 * (level - 1)) * 1.5 ^ relic_class", "level", "relic_class"),
        lateEffect = new("fn_relic_stat_2", "(180 * 1.022077105 ^ (level - 100)) * 1.07 ^ relic_class", "level", "relic_class");

    /// <summary>Every relic that the player has raises attack and health alike.</summary>
    public static void ApplyRelicStat(HeroMainStatModel stats) =>
        stats.atk_relic.value = stats.hp_relic.value = DBHelper.GetGameData()?.data?.GetSumRelicOwnedEffect() ?? 0;

    /// <summary>
    /// Level 99 still uses the first formula; at 100 the default late one starts from 180 * 1.07 ^
    /// relic_class. An unknown relic gives 0.
    /// </summary>
    public static double EffectOf(string namecode, int level) =>
        DBHelper.GetDBRelicByNamecode(namecode) is { } relic ? (level < FirstLateLevel ? effect : lateEffect).Evaluate(level, relic.relic_class) : 0;
}
