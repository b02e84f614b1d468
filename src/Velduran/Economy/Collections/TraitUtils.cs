using Newtonsoft.Json;
using Velduran.Engine;

namespace Velduran;

/// <summary>The rules of traits.</summary>
static partial class TraitUtils
{
    const int HighestRank = 8;

    /// <summary>Each trait raises its stat; each one of the highest rank opens a further step of the bonuses for having several.</summary>
    public static void ApplyTraitStat(HeroMainStatModel stats)
    {
        if (DBHelper.GetGameData()?.data is not { } player) return;
        int steps = 0;
        foreach (string namecode in player.equipped_trait.Values)
        {
            if (DBHelper.GetDBTraitByNamecode(namecode) is not { } trait) continue;
            stats.trait.Add(Word.Of<HeroMainStat>(trait.trait_type) ?? HeroMainStat.ATK, trait.value);
            if (trait.rank >= HighestRank) steps++;
        }
        foreach (var step in GetTraitSynergyData().Take(steps))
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
}
