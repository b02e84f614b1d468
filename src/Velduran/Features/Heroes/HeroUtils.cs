namespace Velduran;

/// <summary>The rules of heroes.</summary>
static partial class HeroUtils
{
    /// <summary>A copy with all that makes the player strong now.</summary>
    public static HeroModel AsInBattle(HeroModel hero)
    {
        HeroModel ready = hero.CalcStats();
        ready.ApplyAllMainStatHeroFromModel(GameDataManager.getInstance().m_HeroMainStat);
        return ready;
    }

    /// <summary>Every hero helps the one who fights, with each effect that it is high enough for, and with its promotions.</summary>
    public static Dictionary<HeroMainStat, double> CalcAllHeroActivePassive()
    {
        Dictionary<HeroMainStat, double> sum = [];
        foreach (DBHeroConfig hero in DBHelper.GetListHeroConfigs())
        {
            DBPlayerHero? owned = DBHelper.GetDBPlayerHeroByNameCode(hero.hero_name_code);
            int level = owned?.level ?? 0;
            foreach (HeroOwnedEffect effect in hero.owned_effect.list_owned_effect.TakeWhile(effect => effect.level <= level))
                Add(Word.Of<HeroMainStat>(effect.stat) ?? HeroMainStat.ATK, effect.value);
            if (owned?.promotion > 0) Add(HeroMainStat.ATK, GetHeroPromotionValue((ItemRarity)hero.rarity, owned.promotion));
        }
        return sum;

        void Add(HeroMainStat stat, double value) => sum[stat] = sum.GetValueOrDefault(stat) + value;
    }
}
