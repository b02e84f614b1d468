namespace Velduran;

/// <summary>What every skill is, wherever it is cast or shown.</summary>
static class SkillUtils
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

    /// <summary>What the skill does at its level, in words; "" for none.</summary>
    public static string GetSkillDesc(SkillModel skillModel)
    {
        if (skillModel.m_NameCode == SkillNameCode.None) return "";
        double value = skillModel.list_value[0];
        string percent = Readable.Number(value * 100);
        string text = LanguageUtils.GetLocalizeShort($"{skillModel.m_NameCode}_desc", LanguageCategory.Skill);
        return skillModel.m_NameCode switch
        {
            SkillNameCode.fury => string.Format(text, value.ToString("0.00"), skillModel.m_Duration.ToString("0.00")),
            SkillNameCode.magic_ball => string.Format(text, 5, percent),
            SkillNameCode.lightning_strike => string.Format(text, 4, percent),
            SkillNameCode.checkmate or SkillNameCode.burn => string.Format(text, 6, percent),
            _ => string.Format(text, percent),
        };
    }
}
