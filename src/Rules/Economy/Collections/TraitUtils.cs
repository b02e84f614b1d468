using Newtonsoft.Json;
using Velduran.Engine;

namespace Velduran;

/// <summary>A bonus to one stat of the hero, as a share.</summary>
sealed record TraitModel(string namecode, HeroMainStat type, ItemRank rank, float value);

/// <summary>The rules of traits.</summary>
static class TraitUtils
{
    public const int Slots = 5;
    const int Ranks = 9;

    static readonly RowsBy<DBTrait, int> traitsByRank = new(row => row.rank);

    /// <summary>Each trait of the highest rank opens a further step of the bonuses for having several.</summary>
    public static int Synergy => Equipped.Count(static trait => trait.rank >= ItemRank.SSS);

    /// <summary>What the next change gives new traits.</summary>
    public static List<int> OpenSlots => [.. Enumerable.Range(0, Slots).Where(static slot => !IsLocked(slot))];

    static DBUserProperty? Player => DBHelper.GetGameData()?.data;

    static IEnumerable<TraitModel> Equipped => Enumerable.Range(0, Slots).Select(GetEquippedTrait).OfType<TraitModel>();

    public static TraitModel GetTraitModel(DBTrait row) => new(row.namecode, Word.Of<HeroMainStat>(row.trait_type) ?? HeroMainStat.ATK, (ItemRank)row.rank, row.value);

    public static TraitModel? GetTraitModelByNamecode(string namecode) => DBHelper.GetDBTraitByNamecode(namecode) is { } row ? GetTraitModel(row) : null;

    /// <summary>None for an empty slot, and for a trait that the game no longer has.</summary>
    public static TraitModel? GetEquippedTrait(int slot) => Player?.equipped_trait.GetValueOrDefault(slot) is { } namecode ? GetTraitModelByNamecode(namecode) : null;

    public static bool IsLocked(int slot) => GetEquippedTrait(slot) != null && Player!.trait_locked.Contains(slot);

    public static void ApplyTraitStat(HeroMainStatModel stats)
    {
        foreach (TraitModel trait in Equipped) stats.trait.Add(trait.type, trait.value);
        foreach (var step in GetTraitSynergyData().Take(Synergy))
            foreach ((HeroMainStat stat, double value) in step) stats.trait_synergy.Add(stat, value);
    }

    /// <summary>What each step of having several traits of the highest rank adds.</summary>
    public static IReadOnlyList<Dictionary<HeroMainStat, double>> GetTraitSynergyData()
    {
        try { return Json.Read<List<Dictionary<HeroMainStat, double>>>(DBHelper.GetConfigString("trait_synergy_bonus", "[]")) ?? []; }
        catch (JsonException wrong)
        {
            Log.Error("The configured trait_synergy_bonus is not used", wrong);
            return [];
        }
    }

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
