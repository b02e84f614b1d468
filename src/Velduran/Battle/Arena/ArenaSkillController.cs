namespace Velduran;

/// <summary>The skills of a team in the arena: always cast by themselves, by one of its heroes, whatever the player's own bar holds.</summary>
sealed class ArenaSkillController : SkillController
{
    HeroController? m_Hero;

    protected override HeroController? Hero => m_Hero;

    /// <param name="equipped">Slot → skill.</param>
    public void LoadSkill(IReadOnlyDictionary<int, string> equipped, HeroController hero)
    {
        m_Hero = hero;
        ResetAllSkill();
        LoadAllEquippedSkill(equipped);
    }

    protected override void Created()
    {
        AUTO_SKILL = true;
        foreach (EquippedSkill skill in m_ListSkill) skill.m_IsUnlock = true;
    }
}
