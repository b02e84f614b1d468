namespace Velduran;

/// <summary>The rules of heroes.</summary>
static partial class HeroUtils
{
    /// <summary>Every hero that the player has helps the one who fights, with each effect that it is high enough for.</summary>
    public static void ApplyHeroPassive(StatSource hero_passive)
    {
        foreach (DBPlayerHero hero in DBHelper.GetListPlayerHeroes())
            foreach (HeroOwnedEffect effect in DBHelper.GetHeroConfigByNameCode(hero.hero_name_code)?.owned_effect.list_owned_effect ?? [])
            {
                if (effect.level > hero.level) break;
                hero_passive.Add(Word.Of<HeroMainStat>(effect.stat) ?? HeroMainStat.ATK, effect.value);
            }
    }
}
