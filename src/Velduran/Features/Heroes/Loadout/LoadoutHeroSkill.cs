using Velduran.Engine;

namespace Velduran;

/// <summary>What makes a hero special: its own skill, and what it adds to all battles once it is strong enough.</summary>
sealed class LoadoutHeroSkill : Column
{
    readonly HeroUniqueSkillDetail skill = new();
    readonly Row effects = new() { Stretch = Stretch.Width, Height = 78 };

    public LoadoutHeroSkill() : base(gap: 10)
    {
        Stretch = Stretch.Width;
        Compose(skill, effects);
    }

    public void Show(HeroModel hero)
    {
        if (DBHelper.GetHeroConfigByNameCode(hero.m_NameCode) is not { } config) return;
        skill.Show(hero, config.unique_skill);

        List<HeroOwnedEffect> owned = config.owned_effect.list_owned_effect;
        effects.Fill(owned.Append(null), (HeroEffectPlace place, HeroOwnedEffect? effect) =>
        {
            if (effect != null) place.Sign.SetOwnedEffect(effect, hero.m_IsUnlock && hero.m_Level >= effect.level);
            else place.Sign.SetOwnedEffectPromotion(hero.m_IsUnlock && hero.m_Level >= owned.LastOrDefault()?.level, hero.m_Promotion, hero.m_Rarity);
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
