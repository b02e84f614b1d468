namespace Velduran;

static partial class RelicUtils
{
    static readonly ConfigFormula[] enhanceCosts =
        [.. Enumerable.Range(0, 7).Select(relic_class => new ConfigFormula($"fn_relic_enhance_cost_{relic_class}", "5 * 1.11 ^ (level - 1)", "level"))];

    /// <summary>The next relic costs more than the last one, whichever it turns out to be. 0 when the player has them all.</summary>
    public static double GetRelicSummonCost()
    {
        int owned = Player?.list_owned_relic.Count ?? 0;
        return AbbrevationUtils.StringToNumber(DBHelper.GetListDBRelic().ElementAtOrDefault(owned)?.unlock_cost.cost);
    }

    /// <summary>From a level to the next, in whole pieces.</summary>
    public static double GetRelicEnhanceCost(int relic_class, int level) => Math.Round(enhanceCosts[relic_class].Evaluate(level));

    /// <summary>What a player who lacks material is offered: so many times the prize of the last level won.</summary>
    public static DailyResourceData GetMaterialRequest()
    {
        double prize = DBHelper.GetFallenWarriorReward(Math.Max(DBHelper.GetDungeonBestLevel(GameMode.FallenWarrior) - 1, 1));
        return new()
        {
            resourceType = RewardType.relic_material, targetGameFeature = nameof(GameFeature.FallenWarrior),
            purchaseRewardCount = Math.Round(prize * GameConfigManager.NOT_ENOUGH_RESOURCE_RELIC_MATERIAL_MULTIPLIER),
            watchAdRewardCount = Math.Round(prize * GameConfigManager.NOT_ENOUGH_RESOURCE_RELIC_MATERIAL_AD_MULTIPLIER),
        };
    }
}
