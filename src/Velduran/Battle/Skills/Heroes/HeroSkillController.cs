/*
 * Gives a hero the skill component that his config row names. ApplyHeroUniqueSkills turns the
 * row's text into a HeroUniqueSkillNameCode, looks up its maker in kinds and calls SetSkill, which
 * adds the new skill to the hero's node and powers.
 */
using Velduran.Engine;

namespace Velduran;

enum HeroUniqueSkillNameCode
{
    None, Pointless, SpiralShuriken, BountyShip, DestructiveMagic, SuperMutant, Snowball, CrushingBlow, WolfKing, BombasticBlast,
    DemolitionGrenade, DecisiveStrike,
}

/// <summary>Knows which unique skill belongs to which name in the heroes' rows.</summary>
static class HeroSkillController
{
    /// <summary>
    /// Makers, not finished skills, because each skill keeps its own hero, cooldown and pools; a
    /// code without an entry ends in the warning.
    /// </summary>
    static readonly Dictionary<HeroUniqueSkillNameCode, Func<HeroUniqueSkill>> kinds = new()
    {
        [HeroUniqueSkillNameCode.Pointless] = () => new HeroSkillPointless(),
        [HeroUniqueSkillNameCode.SpiralShuriken] = () => new HeroSkillSpiralShuriken(),
        [HeroUniqueSkillNameCode.BountyShip] = () => new HeroSkillBountyShip(),
        [HeroUniqueSkillNameCode.DestructiveMagic] = () => new HeroSkillDestructiveMagic(),
        [HeroUniqueSkillNameCode.SuperMutant] = () => new HeroSkillSuperMutant(),
        [HeroUniqueSkillNameCode.Snowball] = () => new HeroSkillSnowball(),
        [HeroUniqueSkillNameCode.BombasticBlast] = () => new HeroSkillBombasticBlast(),
        [HeroUniqueSkillNameCode.DemolitionGrenade] = () => new HeroSkillDemolitionGrenade(),
        [HeroUniqueSkillNameCode.DecisiveStrike] = () => new HeroSkillDecisiveStrike(),
    };

    /// <summary>A hero without one fights all the same, and none gets his twice.</summary>
    public static void ApplyHeroUniqueSkills(HeroController hero)
    {
        if (DBHelper.GetHeroConfigByNameCode(hero.m_HeroData.m_NameCode)?.unique_skill is not { } data) return;
        // SetSkill has put the skill on the node, so a second call for the same hero finds it and
        // stops here.
        if (hero.Get<HeroUniqueSkill>() != null) return;
        if (Word.Of<HeroUniqueSkillNameCode>(data.skill_name) is { } code && kinds.TryGetValue(code, out var make)) make().SetSkill(hero, data);
        else Log.Warning($"Unique skill missing - {data.skill_name}");
    }
}
