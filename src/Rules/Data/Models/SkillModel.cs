namespace Velduran;

/// <summary>A skill of the skill bar with what the player made of it.</summary>
sealed class SkillModel : CollectionModel
{
    public SkillNameCode m_NameCode;
    public string owned_effect_formula = "";

    /// <summary>The share that it adds to the hero's attack for being owned.</summary>
    public double m_OwnedAtk;

    public float m_Cooldown, m_Duration;

    /// <summary>Bolts of a lightning strike, where they are not its usual number.</summary>
    public int? m_Strikes;

    /// <summary>The first is the skill's main value at its level.</summary>
    public List<double> list_value = [0];

    public void SetSkill(SkillNameCode code, int level) => (m_NameCode, namecode, m_Level) = (code, code.ToString(), level);

    public double CalcOwnedEffect() => ValueOf(owned_effect_formula);

    public override void CalcStat() => CalcStat(DBHelper.GetDBSkillByNamecode(m_NameCode.ToString()));

    public void CalcStat(DBSkill? row)
    {
        m_OwnedAtk = CalcOwnedEffect();
        list_value[0] = SkillUtils.GetSkillStatValue(row, m_Level);
    }
}
