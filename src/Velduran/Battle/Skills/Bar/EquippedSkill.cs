using Velduran.Engine;

namespace Velduran;

enum SkillState { Ready, Using, Cooldown }

/// <summary>A place of the skill bar: which skill lies there, and when it can be cast again. It ages in game time.</summary>
/// <param name="id">From 0.</param>
sealed class EquippedSkill(int id)
{
    readonly HeroMainStatModel stats = GameDataManager.getInstance().m_HeroMainStat;
    SkillActiveController? m_SkillObj;
    HeroController? caster;
    int use;
    float length;

    /// <summary>Nothing in an empty place.</summary>
    public SkillModel? m_SkillModel { get; private set; }

    public SkillState m_CurrentSkillState { get; private set; }

    public bool m_IsUnlock { get; set; }

    /// <summary>Of the using time, or of the pause after it.</summary>
    public float SecondsLeft { get; private set; }

    /// <summary>The part of that time that is left, from 1 to 0.</summary>
    public float PartLeft => length > 0 ? SecondsLeft / length : 0;

    public bool CanCast => m_IsUnlock && m_SkillModel != null && m_CurrentSkillState == SkillState.Ready;

    /// <summary>The same skill again, such as after a rise, goes on where it is.</summary>
    public void SetSkill(SkillModel? model)
    {
        bool isSame = model != null && model.m_NameCode == m_SkillModel?.m_NameCode;
        m_SkillModel = model;
        if (isSame) return;
        ForceResetSkill();
        if (model != null) SkillUtils.GetSkillPrefByNamecode(model.m_NameCode);
    }

    public void StartSkill(HeroController hero)
    {
        SkillModel skill = m_SkillModel!;
        caster = hero;
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_SKILL_START, SkillActiveController.News(skill.m_NameCode, id, hero));
        SetSkillState(SkillState.Using, skill.m_Duration + LongerBy(skill.m_NameCode, hero));
        m_SkillObj = SkillUtils.SpawnSkill(skill, hero, id);
        use = m_SkillObj?.Uses ?? 0;
    }

    public void Update(float seconds)
    {
        if (m_CurrentSkillState == SkillState.Ready || (SecondsLeft -= seconds) > 0) return;
        if (m_CurrentSkillState == SkillState.Using) OnEndSkill();
        else SetSkillState(SkillState.Ready, 0);
    }

    /// <summary>What is cast ends, and the next cast can follow at once.</summary>
    public void ForceResetSkill()
    {
        RemoveSkillObj();
        SetSkillState(SkillState.Ready, 0);
    }

    void OnEndSkill()
    {
        RemoveSkillObj();
        double shorterBy = caster!.HasPlayersStats ? stats.GetHeroMainStat(HeroMainStat.SkillCooldown) : 0;
        SetSkillState(SkillState.Cooldown, Clock.Anew(SecondsLeft, m_SkillModel!.m_Cooldown * (1 - (float)shorterBy) * caster.Perks.CooldownFactor));
    }

    void SetSkillState(SkillState state, float seconds)
    {
        m_CurrentSkillState = state;
        SecondsLeft = length = seconds;
    }

    /// <summary>A cast that has ended by itself may serve someone else by now.</summary>
    void RemoveSkillObj()
    {
        if (m_SkillObj?.Uses == use) m_SkillObj.StopSkill();
        m_SkillObj = null;
    }

    static float LongerBy(SkillNameCode code, HeroController hero) => (float)(code switch
    {
        SkillNameCode.axe => hero.RelicValue(RelicNamecode.warrior_mask),
        SkillNameCode.emperor_eyes => hero.RelicValue(RelicNamecode.sage_book),
        _ => 0,
    });
}
