namespace Velduran;

/// <summary>The rules of heroes.</summary>
static partial class HeroUtils
{
    /// <summary>Every hero helps the one who fights, with each effect that it is high enough for.</summary>
    public static Dictionary<HeroMainStat, double> CalcAllHeroActivePassive()
    {
        Dictionary<HeroMainStat, double> sum = [];
        foreach (DBHeroConfig hero in DBHelper.GetListHeroConfigs())
        {
            int level = DBHelper.GetDBPlayerHeroByNameCode(hero.hero_name_code)?.level ?? 0;
            foreach (HeroOwnedEffect effect in hero.owned_effect.list_owned_effect.TakeWhile(effect => effect.level <= level))
            {
                HeroMainStat stat = Word.Of<HeroMainStat>(effect.stat) ?? HeroMainStat.ATK;
                sum[stat] = sum.GetValueOrDefault(stat) + effect.value;
            }
        }
        return sum;
    }
}
