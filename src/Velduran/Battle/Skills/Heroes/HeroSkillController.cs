using Velduran.Engine;

namespace Velduran;

/// <summary>Knows which unique skill belongs to which name in the heroes' rows.</summary>
static class HeroSkillController
{
    static readonly Dictionary<string, Func<HeroUniqueSkill>> kinds = new()
    {
        ["Pointless"] = () => new HeroSkillPointless(),
        ["SpiralShuriken"] = () => new HeroSkillSpiralShuriken(),
        ["BountyShip"] = () => new HeroSkillBountyShip(),
        ["DestructiveMagic"] = () => new HeroSkillDestructiveMagic(),
        ["SuperMutant"] = () => new HeroSkillSuperMutant(),
        ["Snowball"] = () => new HeroSkillSnowball(),
        ["BombasticBlast"] = () => new HeroSkillBombasticBlast(),
        ["DemolitionGrenade"] = () => new HeroSkillDemolitionGrenade(),
        ["DecisiveStrike"] = () => new HeroSkillDecisiveStrike(),
    };

    /// <summary>A hero without one fights all the same.</summary>
    public static void ApplyHeroUniqueSkills(HeroController hero)
    {
        if (DBHelper.GetHeroConfigByNameCode(hero.m_HeroData.m_NameCode)?.unique_skill is not { } data) return;
        if (kinds.TryGetValue(data.skill_name, out var make)) make().SetSkill(hero, data);
        else Log.Warning($"Unique skill missing - {data.skill_name}");
    }
}
