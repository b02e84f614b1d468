/*
 * Turns a stored helmet row and its configuration into the values that the game uses. SetHelmet
 * copies the row, builds the extra stats, then normalizes the rarity before the main stats are
 * computed from it. Each HelmetOptionStat evaluates its own formula for a level.
 */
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
    public bool m_Equipped;

    /// <summary>Shares by which it raises the hero's attack and health.</summary>
    public double m_ATK, m_HP;

    public string m_SkillNameBoost = "";
    public double m_SkillBoostValue;
    public string m_HeroNamecode = "";
    public List<HelmetOptionStat> m_ListBonus = [];

    public HelmetModel Clone()
    {
        // A shallow copy: m_ListBonus and the stats in it stay shared, so UpdateValue on one shows
        // in both.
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
        m_SkillNameBoost = DBHelper.GetHeroConfigByNameCode(m_HeroNamecode)?.unique_skill.skill_name ?? "";
        // The key of each bonus is the rarity from which it counts, the value its name code.
        m_ListBonus = [.. row.bonus_stat.Select(bonus => new HelmetOptionStat(bonus.Key, bonus.Value, row.level))];
        // Must come before CalcStat, which reads the rarity that is clamped here.
        Normalize(config);
        CalcStat();
    }

    public void Normalize() => Normalize(DBHelper.GetDBHelmetByNamecode(m_Namecode));

    public void CalcStat() => (m_ATK, m_HP) = HelmetUtils.GetHelmetMainStat(m_Level, m_Rarity);

    /// <summary>
    /// Rarity 0 allows 20 levels, rarity 3 allows 80.
    /// </summary>
    public static int MaxLevelOf(ItemRarity rarity) => 20 * ((int)rarity + 1);

    void Normalize(DBHelmet? config)
    {
        m_Rarity = (ItemRarity)Math.Clamp((int)m_Rarity, 0, (int)HighestRarity);
        m_MaxLevel = MaxLevelOf(m_Rarity);
        // Indexed by the clamped rarity; 0 without a configuration or when its list is too short.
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
        // A missing bonus row or an unknown stat type counts as attack.
        main_stat = Word.Of<HeroMainStat>(bonus?.stat_type) ?? HeroMainStat.ATK;
        fn_stat_bonus = MyUtils.ParseFunc(bonus?.formular ?? "", "level");
        UpdateValue(level);
    }

    public string namecode { get; }
    public int rarity { get; }
    public HeroMainStat main_stat { get; }
    public double value { get; private set; }

    /// <summary>
    /// The value does not follow the helmet's level by itself; call this after the level changes.
    /// </summary>
    public void UpdateValue(int level) => value = fn_stat_bonus.Evaluate(level);
}
