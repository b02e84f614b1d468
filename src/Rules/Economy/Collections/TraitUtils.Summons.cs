namespace Velduran;

static partial class TraitUtils
{
    const int Ranks = 9;

    static readonly RowsBy<DBTrait, int> traitsByRank = new(row => row.rank);

    /// <summary>The automatic change stops at this rank.</summary>
    public static ItemRank GoalRank => (ItemRank)DBHelper.GetConfigInt("trait_auto_change_goal_rank", (int)ItemRank.A);

    public static int GetChangePrice(int changedSlots) => GetListTraitChangePrice().ElementAtOrDefault(Slots - changedSlots);

    /// <summary>What a change costs while none, one, two … of the five traits are kept.</summary>
    public static List<int> GetListTraitChangePrice() =>
        [.. DBHelper.GetConfigNumbers<float>("trait_change_price", "5|10|15|20|25|30").Select(price => (int)price)];

    /// <summary>How often each rank comes, from the lowest on; a rank that the list does not reach has the weight 1.</summary>
    public static float[] GetTraitSummonRate()
    {
        float[] given = DBHelper.GetConfigNumbers<float>("trait_summon_rarity_rate", "188982|377587|283474|94491|47246|5197|1890|756|378");
        return [.. given, .. Enumerable.Repeat(1f, Math.Max(0, Ranks - given.Length))];
    }

    /// <summary>The share of all draws that has this rank.</summary>
    public static double GetChance(ItemRank rank)
    {
        float[] weights = GetTraitSummonRate();
        double total = weights.Sum(static weight => (double)weight);
        return total > 0 ? weights[(int)rank] / total : 0;
    }

    /// <summary>A rank without traits gives one of any rank.</summary>
    public static TraitModel? GetSummonTrait() =>
        traitsByRank.All(Dice.Weighted(GetTraitSummonRate())) is { Count: > 0 } ofRank ? GetTraitModel(Dice.Pick(ofRank))
        : DBHelper.GetListDBTrait() is { Count: > 0 } all ? GetTraitModel(Dice.Pick(all))
        : null;
}
