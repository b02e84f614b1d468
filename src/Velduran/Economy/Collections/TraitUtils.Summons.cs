using System.Globalization;

namespace Velduran;

static partial class TraitUtils
{
    const int Ranks = 9;

    static readonly RowsBy<DBTrait, int> traitsByRank = new(row => row.rank);

    /// <summary>What a change costs while none, one, two … of the five traits are kept.</summary>
    public static List<int> GetListTraitChangePrice() =>
        [.. Numbers(DBHelper.GetConfigString("trait_change_price", "5|10|15|20|25|30")).Select(price => (int)price)];

    /// <summary>How often each rank comes, from the lowest on; a rank that the list does not reach has the weight 1.</summary>
    public static float[] GetTraitSummonRate()
    {
        float[] given = [.. Numbers(DBHelper.GetConfigString("trait_summon_rarity_rate", "188982|377587|283474|94491|47246|5197|1890|756|378"))];
        return [.. given, .. Enumerable.Repeat(1f, Math.Max(0, Ranks - given.Length))];
    }

    /// <summary>A rank without traits gives one of any rank.</summary>
    public static DBTrait? GetSummonTrait() =>
        traitsByRank.All(Dice.Weighted(GetTraitSummonRate())) is { Count: > 0 } ofRank ? Dice.Pick(ofRank)
        : DBHelper.GetListDBTrait() is { Count: > 0 } all ? Dice.Pick(all)
        : null;

    static IEnumerable<float> Numbers(string text) =>
        text.Split('|').Select(part => float.TryParse(part, CultureInfo.InvariantCulture, out float number) ? number : 0);
}
