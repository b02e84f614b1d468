namespace Velduran;

/// <summary>What the hero brings to a battle.</summary>
sealed partial class HeroModel
{
    public double m_HP;
    public double m_MaxHP;
    public double m_Dmg;

    /// <summary>A critical hit does one and this much times the damage.</summary>
    public double m_CritDmg;

    public double m_CritChance;
    public float m_MoveSpeed = 3;

    /// <summary>Attacks a second.</summary>
    public float m_ASPD = 1;

    public float m_DoubleShotChance;
    public float m_TripleShotChance;
    public double m_ADVATK;

    /// <summary>A share on top against everything but bosses.</summary>
    public double m_NormalEnemyDamage;

    /// <summary>A share on top of the pace, and one of all hits that miss besides those that always do.</summary>
    public float m_MoveSpeedBonus, m_EvasionRate;

    public double m_SkillDmg;
    public double m_BonusDmg;
    public double m_BonusDmgLevelUp;

    /// <summary>A tick of recovery heals this much, and this share of the full health.</summary>
    public double m_HealthRegen, m_HealthRegenRatio;

    public void ApplyAllMainStatHeroFromModel(HeroMainStatModel statModel)
    {
        foreach ((HeroMainStat stat, double value) in statModel.hero_main_stat) ApplyMainStatHero(stat, value);
    }

    /// <summary>Stats that the battle reads elsewhere change nothing here.</summary>
    public void ApplyMainStatHero(HeroMainStat stat, double value)
    {
        switch (stat)
        {
            case HeroMainStat.ATK: m_Dmg = value; break;
            case HeroMainStat.HP: m_MaxHP = value; break;
            case HeroMainStat.HPRecovery: m_HealthRegen = value; break;
            case HeroMainStat.ASPD: m_ASPD = (float)value; break;
            case HeroMainStat.CritDmg: m_CritDmg = value; break;
            case HeroMainStat.CritChance: m_CritChance = value; break;
            case HeroMainStat.DoubleShotChance: m_DoubleShotChance = (float)value; break;
            case HeroMainStat.TripleShotChance: m_TripleShotChance = (float)value; break;
            case HeroMainStat.ADVATK: m_ADVATK = value; break;
            case HeroMainStat.NormalEnemyDmg: m_NormalEnemyDamage = value; break;
            case HeroMainStat.SkillDmg: m_SkillDmg = value; break;
            case HeroMainStat.MovementSpeed: m_MoveSpeedBonus = (float)value; break;
            case HeroMainStat.EvasionRate: m_EvasionRate = (float)value; break;
        }
    }

    /// <summary>The share that bonuses add to the damage of a hit; never below 0.</summary>
    public double CalculateDmgBonusRatio(bool isSkill) =>
        Math.Max(0, m_BonusDmg + (isSkill ? Math.Max(0, m_SkillDmg) : 0));

    /// <summary>The damage of an effect that is a multiple of the hero's attack.</summary>
    public double CalcDam_Effect(float dmgScale) => m_Dmg * dmgScale;

    public void ResetHero() => m_HP = m_MaxHP;
}
