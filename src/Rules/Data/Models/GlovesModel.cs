/*
 * Joins a player's row with the configuration of its kind and works out the stats from both.
 * SetGlove fills everything and must come first; UpdateLevel then changes only the enhance level
 * of this model, not of the row, and calculates again.
 */
namespace Velduran;

/// <summary>A pair of gloves of the player's: it boosts one skill and carries extra stats.</summary>
sealed class GlovesModel
{
    public string uid = "";
    public string playerUid = "";
    public string m_Namecode = "";
    public ItemRarity m_Rarity;
    public int m_Level;
    public int m_EnhanceLevel;

    /// <summary>Shares by which they raise the hero's attack and health.</summary>
    public double m_ATK, m_HP;

    public string m_SkillNameBoost = "";
    public Formula fn_skill_boost = MyUtils.ParseFunc("", "level");
    public double m_SkillBoostValue;
    public List<(HeroMainStat stat, double value)> m_ListBonus = [];

    public void SetGlove(DBPlayerGloves row, DBGloves? config = null)
    {
        config ??= DBHelper.GetDBGlovesByNamecode(row.name_code);
        (uid, playerUid, m_Namecode) = (row.uid, row.playerUid, row.name_code);
        (m_Level, m_EnhanceLevel, m_Rarity) = (row.level, row.enhance_level, (ItemRarity)row.rarity);
        m_ListBonus = row.GetListBonus();
        m_SkillNameBoost = config?.skill_name ?? "";
        fn_skill_boost = MyUtils.ParseFunc(config?.fn_skill_boost ?? "", "level");
        // Comes last, since it reads the levels, the rarity and the formula set above.
        CalcStat();
    }

    public void UpdateLevel(int enhance_level)
    {
        m_EnhanceLevel = enhance_level;
        CalcStat();
    }

    public void CalcStat()
    {
        // Both levels count as one: level 10 enhanced by 3 is worked out as 13, for the main stats
        // and the skill boost alike.
        int level = m_Level + m_EnhanceLevel;
        (m_ATK, m_HP) = GlovesUtils.GetGlovesMainStat(level, m_Rarity);
        m_SkillBoostValue = fn_skill_boost.Evaluate(level);
    }
}
