using static Velduran.ResearchType;

namespace Velduran;

/// <summary>The research tree: what each node waits for, how far the player has come, and what that gives.</summary>
static class CastleResearchUtils
{
    const int RubiesPerMinute = 10;

    static readonly Dictionary<ResearchType, (int Row, ResearchType[] Needs)> map = new()
    {
        [ImprovedCooking] = (1, []),
        [Acceleration] = (2, [ImprovedCooking]),
        [MonsterCommunity] = (2, [ImprovedCooking]),
        [ShovelBox] = (3, [Acceleration]),
        [SpiritAwake] = (3, [MonsterCommunity]),
        [BasicArmor] = (3, [MonsterCommunity]),
        [WeaponsCombined] = (4, [ShovelBox, SpiritAwake, BasicArmor]),
        [HumanKnowledge] = (5, [WeaponsCombined]),
        [ShovelStorage] = (5, [WeaponsCombined]),
        [MonsterExperiment] = (5, [WeaponsCombined]),
        [SurvivalSkills] = (6, [MonsterExperiment]),
        [StrengthSurged] = (6, [MonsterExperiment]),
        [SpeedUp] = (7, [SurvivalSkills]),
        [Damnation] = (7, [StrengthSurged]),
        [TrulyAMaster] = (8, [SpeedUp]),
        [ShovelDepot] = (8, [Damnation]),
        [LostChapter] = (8, [Damnation]),
        [SoulHarvester] = (9, [TrulyAMaster, ShovelDepot, LostChapter]),
        [HeartSteel] = (10, [SoulHarvester]),
        [ExplosivePower] = (10, [SoulHarvester]),
        [RadioactiveSubtances] = (11, [HeartSteel]),
        [OdinsEye] = (11, [ExplosivePower]),
        [DuoBlade] = (12, [RadioactiveSubtances, OdinsEye]),
        [ImmortalsHuman] = (12, [RadioactiveSubtances, OdinsEye]),
    };

    /// <summary>The node that is being researched, also when its time is up and the player has not looked yet.</summary>
    public static ResearchType? Running => Player.researching_perk is { } research ? Word.Of<ResearchType>(research.type) : null;

    /// <summary>With today's research speed, also for what was begun before it rose.</summary>
    public static double SecondsLeft => Math.Max(0, Player.researching_perk?.GetTimeRemain(Speed) ?? 0);

    public static bool IsTimeUp => Player.researching_perk != null && SecondsLeft == 0;

    /// <summary>From 0 to 1.</summary>
    public static double PartDone => Player.researching_perk is { duration.TotalSeconds: > 0 and var whole } ? 1 - SecondsLeft * (1 + Speed) / whole : 1;

    /// <summary>Rubies for every whole minute left.</summary>
    public static int SkipPrice => (int)SecondsLeft / 60 * RubiesPerMinute;

    /// <summary>The next level of every node that is open, from the top down.</summary>
    public static IEnumerable<DBResearch> OpenLevels => Enum.GetValues<ResearchType>().Where(IsResearchUnlock).Select(NextLevelOf).OfType<DBResearch>();

    public static bool IsAllComplete => map.Keys.All(IsComplete);

    /// <summary>A research is done, or none runs although one could be paid.</summary>
    public static bool IsWorthAVisit => Player.researching_perk != null ? IsTimeUp : OpenLevels.Any(static level => level.cost <= Player.research_material);

    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    static double Speed => GameSession.Current.Get<HeroMainStatModel>().GetHeroMainStat(HeroMainStat.ResearchSpeed);

    public static IReadOnlyDictionary<ResearchType, (int Row, ResearchType[] Needs)> GetResearchMap() => map;

    public static string GetResearchIcon(ResearchType type) => $"Images/UI/ResearchIcon/{type}";

    public static IReadOnlyList<DBResearch> LevelsOf(ResearchType type) => DBHelper.GetListDBResearchByType(type.ToString());

    public static int LevelOf(ResearchType type) => Math.Clamp(Player.GetResearchLevel(type.ToString()), 0, LevelsOf(type).Count);

    /// <summary>None once the node is complete.</summary>
    public static DBResearch? NextLevelOf(ResearchType type) => LevelsOf(type).ElementAtOrDefault(LevelOf(type));

    public static bool IsComplete(ResearchType type) => NextLevelOf(type) == null;

    public static bool IsResearchUnlock(ResearchType type) => map[type].Needs.All(static needed => IsComplete(needed) && IsResearchUnlock(needed));

    /// <summary>How long a level would take if it were begun now.</summary>
    public static double SecondsFor(DBResearch level) => level.research_time * 60 / (1 + Speed);

    /// <summary>The row of the level that was reached holds all that a research gives.</summary>
    public static void ApplyResearchStat(HeroMainStatModel stats)
    {
        if (DBHelper.GetGameData()?.data is not { } player) return;
        foreach (DBResearch row in DBHelper.GetList<DBResearch>())
            if (player.research_level.GetValueOrDefault(row.type) == row.level && StatOf(row.boost) is { } stat)
                stats.research.Add(stat, (double)(decimal)row.value); // the table's float 0.1 is a little more than a tenth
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
