namespace Velduran;

/// <summary>A helmet of the player's: it belongs to one hero, boosts that hero's skill and carries extra stats.</summary>
sealed class HelmetModel
{
    public const ItemRarity HighestRarity = ItemRarity.Exotic;

    public string m_Uid = "";
    public string m_PlayerUid = "";
    public string m_Namecode = "";
    public int m_Level;
    public int m_MaxLevel;
    public ItemRarity m_Rarity;

    /// <summary>Shares by which it raises the hero's attack and health.</summary>
    public double m_ATK, m_HP;

    public string m_SkillNameBoost = "";
    public double m_SkillBoostValue;
    public string m_HeroNamecode = "";
    public List<HelmetOptionStat> m_ListBonus = [];

    /// <summary>The extra stats that its rarity has opened.</summary>
    public IEnumerable<HelmetOptionStat> OpenOptions => m_ListBonus.TakeWhile(option => option.rarity <= (int)m_Rarity);

    public HelmetModel Clone()
    {
        var copy = (HelmetModel)MemberwiseClone();
        copy.Normalize();
        return copy;
    }

    public void SetHelmet(DBPlayerHelmet row, DBHelmet? config = null)
    {
        config ??= DBHelper.GetDBHelmetByNamecode(row.namecode);
        (m_Uid, m_PlayerUid, m_Namecode) = (row.uid, row.playerUid, row.namecode);
        (m_Level, m_Rarity) = (row.level, (ItemRarity)row.rarity);
        m_HeroNamecode = config?.hero ?? "";
        m_SkillNameBoost = GetSkillBoostName(m_HeroNamecode);
        m_ListBonus = [.. row.bonus_stat.Select(bonus => new HelmetOptionStat(bonus.Key, bonus.Value, row.level))];
        Normalize(config);
        CalcStat();
    }

    public void Normalize() => Normalize(DBHelper.GetDBHelmetByNamecode(m_Namecode));

    public void CalcStat() => (m_ATK, m_HP) = HelmetUtils.GetHelmetMainStat(m_Level, m_Rarity);

    public static int MaxLevelOf(ItemRarity rarity) => 20 * ((int)rarity + 1);

    /// <summary>A hero's own skill, which is the one that the hero's helmets boost.</summary>
    public static string GetSkillBoostName(string heroNameCode) => DBHelper.GetHeroConfigByNameCode(heroNameCode)?.unique_skill.skill_name ?? "";

    public int GetSortValue(EquipmentSortType sort) => SortValue(sort, m_Rarity, m_Level);

    /// <summary>Below 0 when the helmet is listed first: the rarer or the higher one is.</summary>
    public int CompareTo(EquipmentSortType sort, EquipmentModel other) =>
        SortValue(sort, other.m_Rarity, other.m_Level).CompareTo(GetSortValue(sort));

    /// <summary>The order for fusing: what the player has most of, then the rarer, then by name.</summary>
    /// <param name="countItem">How many there are of each name and rarity, as in "iron_cap_epic".</param>
    public int CompareTo(EquipmentModel other, Dictionary<string, int> countItem)
    {
        int order = Rank(other.m_NameCode, other.m_Rarity).CompareTo(Rank(m_Namecode, m_Rarity));
        return order != 0 ? order : string.Compare(m_Namecode, other.m_NameCode, StringComparison.InvariantCulture);

        (int, ItemRarity) Rank(string code, ItemRarity rarity) => (countItem.GetValueOrDefault($"{code}_{rarity}".ToLowerInvariant()), rarity);
    }

    static int SortValue(EquipmentSortType sort, ItemRarity rarity, int level) => sort switch
    {
        EquipmentSortType.ERarity => (int)rarity,
        EquipmentSortType.ELevel => level,
        _ => 0,
    };

    void Normalize(DBHelmet? config)
    {
        m_Rarity = (ItemRarity)Math.Clamp((int)m_Rarity, 0, (int)HighestRarity);
        m_MaxLevel = MaxLevelOf(m_Rarity);
        m_SkillBoostValue = config?.skill_dmg_bonus.ElementAtOrDefault((int)m_Rarity) ?? 0;
    }
}

/// <summary>An extra stat of a helmet. It counts from the rarity on that its place in the helmet has.</summary>
sealed class HelmetOptionStat
{
    readonly Formula fn_stat_bonus;

    public HelmetOptionStat(int rarity, string namecode, int level)
    {
        DBHelmetBonus? bonus = DBHelper.GetDBHelmetBonusByNamecode(namecode);
        this.rarity = rarity;
        this.namecode = namecode;
        main_stat = Word.Of<HeroMainStat>(bonus?.stat_type) ?? HeroMainStat.ATK;
        fn_stat_bonus = MyUtils.ParseFunc(bonus?.formular ?? "", "level");
        UpdateValue(level);
    }

    public string namecode { get; }
    public int rarity { get; }
    public HeroMainStat main_stat { get; }
    public double value { get; private set; }

    public void UpdateValue(int level) => value = fn_stat_bonus.Evaluate(level);
}
