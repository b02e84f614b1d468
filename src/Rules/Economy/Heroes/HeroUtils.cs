namespace Velduran;

/// <summary>The rules of heroes.</summary>
static class HeroUtils
{
    /// <summary>Experience of one piece of hero material.</summary>
    public const int ExpOfMaterial = 30;

    /// <summary>Who hits hardest of all who have joined, the one in battle before his equals: sparks and the first place are best kept for him.</summary>
    public static HeroModel? Strongest
    {
        get
        {
            string? leader = DBHelper.GetCurrentHero()?.m_NameCode;
            return DBHelper.GetListUnlockedHero().OrderBy(hero => hero.m_NameCode != leader).MaxBy(static hero => hero.CalcStats().m_BonusDmgLevelUp);
        }
    }

    /// <summary>Someone has joined who belongs into battle and is not there yet.</summary>
    public static bool IsStrongerOneIdle => Strongest?.m_NameCode != DBHelper.GetCurrentHero()?.m_NameCode;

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

    /// <summary>What a promoted hero adds to the attack of all, 0.45 for 45 %: more for a rare hero.</summary>
    public static float GetHeroPromotionValue(ItemRarity rarity, int promotion) => ((int)rarity + 1) * 0.05f * promotion;

    /// <summary>The material that the hero still needs for its next level.</summary>
    public static int CountMaterialForLevel(HeroLevelUpStatus status) =>
        (int)Math.Clamp(Math.Ceiling((status.require_exp - (double)status.current_exp) / ExpOfMaterial), 1, int.MaxValue);

    /// <summary>The material that takes the hero to the highest level of its rank; more would be wasted.</summary>
    public static int CountMaterialToTop(HeroModel hero)
    {
        int levels = Math.Max(0, DBHelper.GetHeroMaxLevel(hero) - hero.m_Level);
        double exp = Enumerable.Range(hero.m_Level + 1, levels).Sum(static level => (double)DBHelper.GetHeroUpgradeExpAt(level)) - hero.m_Exp;
        return (int)Math.Clamp(Math.Ceiling(exp / ExpOfMaterial), 1, int.MaxValue);
    }

    /// <summary>There is something for this hero to do: rise, be promoted, or come.</summary>
    public static bool CanGrow(HeroModel hero) => OfflineLogic.CheckLevelUpStatus(hero) switch
    {
        { hero_status: HeroStatus.Promotion } => OfflineLogic.CheckEvolveStatus(hero).can_evolve,
        var status => status.can_upgrade,
    };

    /// <summary>The single items that lie in the bag.</summary>
    public static List<EquipmentModel> GetListEquipments() => Items(isEquipped: false);

    public static List<EquipmentModel> GetListEquipedEquipments() => Items(isEquipped: true);

    public static bool IsEquipped(string uid, DBPlayerEquipment worn) =>
        uid != "" && (uid == worn.weapon || uid == worn.helmet || uid == worn.gloves || uid == worn.armor || uid == worn.belt || uid == worn.boots);

    static List<EquipmentModel> Items(bool isEquipped)
    {
        DBPlayerEquipment worn = DBHelper.GetPlayerEquipment();
        return DBHelper.GetListPlayerEquipmentItems().FindAll(item => IsEquipped(item.m_Uid, worn) == isEquipped);
    }
}
