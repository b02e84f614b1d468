namespace Velduran;

static partial class RelicUtils
{
    static readonly ConfigFormula[] enhanceCosts =
        [.. Enumerable.Range(0, 7).Select(relic_class => new ConfigFormula($"fn_relic_enhance_cost_{relic_class}", "5 * 1.11 ^ (level - 1)", "level"))];

    /// <summary>The next relic costs more than the last one, whichever it turns out to be. 0 when the player has them all.</summary>
    public static double GetRelicSummonCost()
    {
        int owned = DBHelper.GetGameData()?.data?.list_owned_relic.Count ?? 0;
        return AbbrevationUtils.StringToNumber(DBHelper.GetListDBRelic().ElementAtOrDefault(owned)?.unlock_cost.cost);
    }

    /// <summary>From a level to the next, in whole pieces.</summary>
    public static double GetRelicEnhanceCost(int relic_class, int level) => Math.Round(enhanceCosts[relic_class].Evaluate(level));
}
