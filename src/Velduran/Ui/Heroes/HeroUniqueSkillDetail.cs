using Velduran.Engine;

namespace Velduran;

/// <summary>The skill that only one hero has: what it does, or from which level on.</summary>
sealed class HeroUniqueSkillDetail : Panel
{
    readonly BaseSlotItem icon = new(78, iconPart: 0.7f) { IsTouchable = false };
    readonly Label name = new("", Theme.RowTitle.Sized(20)), desc = new("", Theme.Note) { Stretch = Stretch.Width, Lines = 2 };

    public HeroUniqueSkillDetail() : base("ui/panel_row")
    {
        (Stretch, Height) = (Stretch.Width, 104);
        var texts = new Column(gap: 2) { Stretch = Stretch.Width, Align = At.UpperLeft, Content = [name, desc] };
        Compose(new Row(Theme.IconGap) { Stretch = Stretch.Both, Padding = new(14, 4, 16, 10), Content = [icon, texts] });
    }

    public void Show(HeroModel hero, HeroUniqueSkillData skill) => Show(hero, skill, isLocked: hero.m_Level < skill.level_unlock);

    /// <summary>What it will do, for a hero who is still to be won.</summary>
    public void ShowPromise(HeroModel hero, HeroUniqueSkillData skill) => Show(hero, skill, isLocked: false);

    void Show(HeroModel hero, HeroUniqueSkillData skill, bool isLocked)
    {
        icon.Show(DBHelper.LoadIconHeroSkill(skill.skill_name), (int)hero.m_Rarity);
        icon.ShowLock(isLocked);
        name.Text = "Hero/" + skill.skill_name;
        desc.Text = isLocked
            ? string.Format(LanguageUtils.GetLocalizeShort("hero_skill_unlock_at", LanguageCategory.Hero), skill.level_unlock)
            : $"Hero/{skill.skill_name}_desc";
    }
}
