using Velduran.Engine;

namespace Velduran;

/// <summary>What every skill is, wherever it is cast or shown.</summary>
static partial class SkillUtils
{
    const int CastsMadeBefore = 1;

    static readonly Dictionary<SkillNameCode, Func<SkillActiveController>> kinds = new()
    {
        [SkillNameCode.axe] = () => new Skill_axe(),
        [SkillNameCode.magic_coin] = () => new Skill_magic_coin(),
        [SkillNameCode.meteorite] = () => new Skill_meteorite(),
        [SkillNameCode.magic_ball] = () => new Skill_magic_ball(),
        [SkillNameCode.lightning_strike] = () => new Skill_lightning_strike(),
        [SkillNameCode.piercing_arrow] = () => new Skill_piercing_arrow(),
    };

    /// <summary>The skills that can be cast.</summary>
    public static IReadOnlyCollection<SkillNameCode> All => kinds.Keys;

    /// <summary>Casts of a skill in the running battle, ready to be used; asking before the first keeps the battle from stuttering.</summary>
    public static Pool? GetSkillPrefByNamecode(SkillNameCode code) => !kinds.TryGetValue(code, out var make) ? null
        : GamePrefabManager.getInstance().CreateRecyleBin($"skill_{code}", CastsMadeBefore, () => new Node("skill") { make() });
}
