namespace Velduran;

static partial class SkillUtils
{
    /// <summary>The main value of a skill: the one in its row at level 1, and a step more with each level.</summary>
    public static double GetSkillStatValue(DBSkill? skill, int level)
    {
        if (skill == null) return 0;
        double step = Word.Of<SkillNameCode>(skill.namecode) switch
        {
            SkillNameCode.magic_coin => 0.05,
            SkillNameCode.meteorite => 0.5,
            SkillNameCode.magic_ball => 0.11,
            SkillNameCode.lightning_strike => 0.2,
            SkillNameCode.eagle_hugs_bomb => 0.3,
            SkillNameCode.explosion_trap => 5.5,
            SkillNameCode.winter_verflow => 15,
            _ => 0.07,
        };
        return skill.data.list_value.FirstOrDefault() + step * (level - 1);
    }
}
