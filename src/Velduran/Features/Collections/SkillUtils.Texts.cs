namespace Velduran;

static partial class SkillUtils
{
    /// <summary>What the skill does, with its numbers at the model's level; "" for a skill that the game does not know.</summary>
    public static string GetSkillDesc(SkillModel skillModel)
    {
        if (skillModel.m_NameCode == SkillNameCode.None) return "";
        double value = skillModel.list_value[0];
        string percent = $"{Math.Round(value * 100)}";
        object[] numbers = skillModel.m_NameCode switch
        {
            SkillNameCode.fury => [$"{value:F2}", $"{skillModel.m_Duration:F2}"],
            SkillNameCode.magic_ball => [5, percent],
            SkillNameCode.lightning_strike => [4, percent],
            SkillNameCode.checkmate or SkillNameCode.burn => [6, percent],
            _ => [percent],
        };
        return string.Format(LanguageUtils.GetLocalizeShort($"{skillModel.m_NameCode}_desc", LanguageCategory.Skill), numbers);
    }
}
