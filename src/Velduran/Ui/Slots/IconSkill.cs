namespace Velduran;

/// <summary>A skill that a hero uses on command, in a list.</summary>
sealed class IconSkill : SkillSlot
{
    public Action<HeroSkill>? OnClickSkill { get; set; }

    public void SetSkill(HeroSkill skill, string picture)
    {
        Show(picture);
        OnClick = () => OnClickSkill?.Invoke(skill);
    }
}
