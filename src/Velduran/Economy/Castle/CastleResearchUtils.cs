namespace Velduran;

/// <summary>The rules of the castle's research.</summary>
static partial class CastleResearchUtils
{
    /// <summary>The row of the level that was reached holds all that a research gives.</summary>
    public static void ApplyResearchStat(HeroMainStatModel stats)
    {
        if (DBHelper.GetGameData()?.data is not { } player) return;
        foreach (DBResearch row in DBHelper.GetList<DBResearch>())
            if (player.research_level.GetValueOrDefault(row.type) == row.level && StatOf(row.boost) is { } stat)
                stats.research.Add(stat, row.value);
    }

    static HeroMainStat? StatOf(string boost) => boost switch
    {
        "ATK" => HeroMainStat.ATK,
        "HP" => HeroMainStat.HP,
        "ShovelChargeSpeed" => HeroMainStat.ShovelRecharge,
        "ShovelLimit" => HeroMainStat.AdditionMaxShovel,
        "SoulObtain" => HeroMainStat.ResearchMaterialGain,
        "ResearchSpeed" => HeroMainStat.ResearchSpeed,
        _ => null,
    };
}
