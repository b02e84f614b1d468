namespace Velduran;

/// <summary>The rules of gloves.</summary>
static partial class GlovesUtils
{
    /// <summary>Only the worn pair counts. Its extra stats are percentages.</summary>
    public static void ApplyGlovesStat(HeroMainStatModel stats)
    {
        stats.gloves_skill_boost = default;
        if (DBHelper.GetDBPlayerGlovesByUid(DBHelper.GetGameData()?.data?.GetEquippedGlovesUid() ?? "") is not { } worn) return;
        GlovesModel gloves = DBHelper.GetGlovesModelFromPlayerGloves(worn);
        stats.gloves.Add(HeroMainStat.ATK, gloves.m_ATK);
        stats.gloves.Add(HeroMainStat.HP, gloves.m_HP);
        stats.gloves_skill_boost = (Word.Of<SkillNameCode>(gloves.m_SkillNameBoost), gloves.m_SkillBoostValue);
        foreach ((HeroMainStat stat, double value) in gloves.m_ListBonus) stats.gloves.Add(stat, value / 100);
    }
}
