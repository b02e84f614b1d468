/*
 * Links the skill buttons to whoever set the actions. Preparing a skill makes its stick the one
 * that aims; casting it gives aiming back to the fire stick.
 */
namespace Velduran;

// Its skill buttons.
sealed partial class HeroControlEventHandler
{
    public IReadOnlyList<BtnSkill> m_BtnSkills { get; }

    /// <summary>Every button with this skill.</summary>
    public void SetCanActiveSkill(HeroSkill skillData, bool canActive)
    {
        foreach (BtnSkill button in ButtonsOf(skillData)) button.SetCanActive(canActive);
    }

    public void SetCanActiveAllSkill(bool canActive)
    {
        foreach (BtnSkill button in m_BtnSkills) button.SetCanActive(canActive);
    }

    /// <summary>The first button with this skill.</summary>
    public void StartCoolDown(HeroSkill skillData) => ButtonsOf(skillData).FirstOrDefault()?.StartCoolDown(1);

    /// <summary>
    /// Matches by name code, not by object, so another HeroSkill with the same code finds the
    /// button too.
    /// </summary>
    IEnumerable<BtnSkill> ButtonsOf(HeroSkill skill) => m_BtnSkills.Where(button => button.m_SkillData.m_NameCode == skill.m_NameCode);

    void SetupSkillButtons()
    {
        foreach (BtnSkill button in m_BtnSkills) (button.OnPrepareSkill, button.OnActiveSkill) = (() => OnPrepareSkill(button), () => OnActiveSkill(button));
    }

    void OnPrepareSkill(BtnSkill button)
    {
        m_CurJoystickAttack = button.m_Joystick;
        ActionPrepareSkill?.Invoke(button.m_SkillData);
    }

    void OnActiveSkill(BtnSkill button)
    {
        // Reset before the action runs, so a caster that needs the skill's aim must read the
        // button's own stick.
        m_CurJoystickAttack = m_FireJoystick;
        ActionActiveSkill?.Invoke(button.m_SkillData, () => button.ChangeCharges(-1));
    }
}
