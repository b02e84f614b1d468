using Velduran.Engine;

namespace Velduran;

/// <summary>The skills as they are cast in battle.</summary>
static class SkillCasts
{
    const int CastsMadeBefore = 1;

    static readonly Dictionary<SkillNameCode, Func<SkillActiveController>> kinds = new()
    {
        [SkillNameCode.axe] = () => new Skill_axe(),
        [SkillNameCode.magic_coin] = () => new Skill_magic_coin(),
        [SkillNameCode.meteorite] = () => new Skill_meteorite(),
        [SkillNameCode.fury] = () => new Skill_fury(),
        [SkillNameCode.magic_ball] = () => new Skill_magic_ball(),
        [SkillNameCode.lightning_strike] = () => new Skill_lightning_strike(),
        [SkillNameCode.death_calls] = () => new Skill_death_calls(),
        [SkillNameCode.sun_flower] = () => new Skill_sun_flower(),
        [SkillNameCode.bat_army] = () => new Skill_bat_army(),
        [SkillNameCode.comet_shower] = () => new Skill_comet_shower(),
        [SkillNameCode.eagle_hugs_bomb] = () => new Skill_eagle_hugs_bomb(),
        [SkillNameCode.explosion_trap] = () => new Skill_explosion_trap(),
        [SkillNameCode.checkmate] = () => new Skill_checkmate(),
        [SkillNameCode.emperor_eyes] = () => new Skill_emperor_eyes(),
        [SkillNameCode.burn] = () => new Skill_burn(),
        [SkillNameCode.piercing_arrow] = () => new Skill_piercing_arrow(),
        [SkillNameCode.apocalyptic_tempest] = () => new Skill_apocalyptic_tempest(),
        [SkillNameCode.ultimate_rainbow] = () => new Skill_ultimate_rainbow(),
        [SkillNameCode.winter_verflow] = () => new Skill_winter_verflow(),
        [SkillNameCode.the_light_of_justice] = () => new Skill_the_light_of_justice(),
        [SkillNameCode.death_planets] = () => new Skill_death_planets(),
        [SkillNameCode.light_comes_from_dust] = () => new Skill_light_comes_from_dust(),
        [SkillNameCode.devil_diablo] = () => new Skill_devil_diablo(),
    };

    extension(SkillUtils)
    {
        /// <summary>The skills that can be cast.</summary>
        public static IReadOnlyCollection<SkillNameCode> All => kinds.Keys;

        /// <summary>Casts of a skill in the running battle, ready to be used; asking before the first keeps the battle from stuttering.</summary>
        public static Pool? GetSkillPrefByNamecode(SkillNameCode code) => !kinds.TryGetValue(code, out var make) ? null
            : GamePrefabManager.getInstance().CreateRecyleBin($"skill_{code}", CastsMadeBefore, () => new Node("skill") { make() });

        /// <summary>A cast that runs until it is stopped; nothing for a skill that cannot be cast.</summary>
        /// <param name="index">The place of the bar that it comes from.</param>
        public static SkillActiveController? SpawnSkill(SkillModel skill, HeroController hero, int index)
        {
            SkillActiveController? cast = GetSkillPrefByNamecode(skill.m_NameCode)?.Take(default).Get<SkillActiveController>();
            cast?.StartSkill(skill, hero, index);
            return cast;
        }
    }
}
