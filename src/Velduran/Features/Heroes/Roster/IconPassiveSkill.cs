namespace Velduran;

/// <summary>The skill that a hero uses by itself; a tap tells what it does.</summary>
sealed class IconPassiveSkill() : BaseSlotItem(60, iconPart: 0.74f)
{
    public void SetHero(HeroModel hero)
    {
        Name = nameof(IconPassiveSkill);
        string skill = DBHelper.GetHeroConfigByNameCode(hero.m_NameCode)!.unique_skill.skill_name;
        Show($"Prefabs/GamePlay/Characters/Heroes/{hero.m_NameCode}/icon_passive_{hero.m_NameCode}", (int)hero.m_Rarity);
        OnClick = () => PopupTooltip.ShowInfo($"Hero/{skill}_desc", this, "Hero/" + skill);
    }
}
