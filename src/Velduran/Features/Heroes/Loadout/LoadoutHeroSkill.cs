using Velduran.Engine;

namespace Velduran;

/// <summary>What makes a hero special: its own skill, and what it adds to all battles once it is strong enough.</summary>
sealed class LoadoutHeroSkill : Column
{
    readonly BaseSlotItem icon = new(78, iconPart: 0.7f) { IsTouchable = false };
    readonly Label name = new("", Theme.RowTitle.Sized(20)), desc = new("", Theme.Note) { Stretch = Stretch.Width, Lines = 2 };
    readonly Row effects = new() { Stretch = Stretch.Width, Height = 78 };

    public LoadoutHeroSkill() : base(gap: 10)
    {
        Stretch = Stretch.Width;
        var texts = new Column(gap: 2) { Stretch = Stretch.Width, Align = At.UpperLeft, Content = [name, desc] };
        Compose(
            new Panel("ui/panel_row")
            {
                Stretch = Stretch.Width, Height = 104,
                Content = [new Row(Theme.IconGap) { Stretch = Stretch.Both, Padding = new(14, 4, 16, 10), Content = [icon, texts] }],
            },
            effects);
    }

    public void Show(HeroModel hero)
    {
        if (DBHelper.GetHeroConfigByNameCode(hero.m_NameCode) is not { } config) return;
        HeroUniqueSkillData skill = config.unique_skill;
        icon.Show("Images/Characters/Heroes/HeroUniqueSkill/" + skill.skill_name, (int)hero.m_Rarity);
        icon.ShowLock(hero.m_Level < skill.level_unlock);
        name.Text = "Hero/" + skill.skill_name;
        desc.Text = hero.m_Level < skill.level_unlock
            ? string.Format(LanguageUtils.GetLocalizeShort("hero_skill_unlock_at", LanguageCategory.Hero), skill.level_unlock)
            : $"Hero/{skill.skill_name}_desc";

        List<HeroOwnedEffect> owned = config.owned_effect.list_owned_effect;
        effects.Fill(owned.Append(null), (HeroEffectPlace place, HeroOwnedEffect? effect) =>
        {
            if (effect != null) place.Sign.SetOwnedEffect(effect, hero.m_IsUnlock && hero.m_Level >= effect.level);
            else place.Sign.SetOwnedEffectPromotion(hero.m_IsUnlock && hero.m_Level >= owned.LastOrDefault()?.level, hero.m_Promotion,
                HeroUtils.GetHeroPromotionValue(hero.m_Rarity, hero.m_Promotion));
        });
    }

    /// <summary>Spreads the signs over the whole width.</summary>
    sealed class HeroEffectPlace : UiNode
    {
        public readonly HeroOwnedEffectItem Sign = new() { Anchor = At.Top };

        public HeroEffectPlace()
        {
            Stretch = Stretch.Both;
            Compose(Sign);
        }
    }
}
