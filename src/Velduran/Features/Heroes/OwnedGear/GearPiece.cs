namespace Velduran;

/// <summary>What the screens show of a pair of gloves, or of other gear of which every piece is one of its own.</summary>
/// <param name="Level">As it is read: "Lv. 4".</param>
/// <param name="ATK">A share, like <paramref name="HP"/> and <paramref name="SkillBoost"/>.</param>
sealed record GearPiece(
    string Uid, string Picture, string Name, ItemRarity Rarity, string Level, double ATK, double HP, string Skill, string SkillIcon, double SkillBoost)
{
    /// <summary>How often it was enhanced, where that is counted beside the level.</summary>
    public int Enhanced { get; init; }

    /// <summary>0 where the level does not rise.</summary>
    public int MaxLevel { get; init; }

    /// <summary>Whom it was made for; empty when it suits all.</summary>
    public string Hero { get; init; } = "";

    /// <summary>What the boost raises, as it is read.</summary>
    public string SkillDamage => string.Format(LanguageUtils.GetLocalizeShort("skill_damage", LanguageCategory.Loadout), Skill);

    public static string PictureOf(EquipmentType type, string namecode) => $"Images/UI/Gear/{type}/{namecode}";

    public static GearPiece Of(HelmetModel helmet) => new(
        helmet.m_Uid, PictureOf(EquipmentType.helmet, helmet.m_Namecode), LanguageUtils.GetLocalizeShort(helmet.m_Namecode, LanguageCategory.Helmet),
        helmet.m_Rarity, LanguageUtils.WriteLevel(helmet.m_Level), helmet.m_ATK, helmet.m_HP,
        LanguageUtils.GetLocalizeShort(helmet.m_SkillNameBoost, LanguageCategory.Helmet),
        DBHelper.LoadIconHeroSkill(helmet.m_SkillNameBoost), helmet.m_SkillBoostValue)
    {
        Hero = helmet.m_HeroNamecode, MaxLevel = helmet.m_MaxLevel,
    };

    public static GearPiece Of(GlovesModel gloves) => new(
        gloves.uid, PictureOf(EquipmentType.gloves, gloves.m_Namecode), LanguageUtils.GetLocalizeShort(gloves.m_Namecode, LanguageCategory.Gloves),
        gloves.m_Rarity, LanguageUtils.WriteLevel(gloves.m_Level), gloves.m_ATK, gloves.m_HP,
        LanguageUtils.GetLocalizeShort(gloves.m_SkillNameBoost, LanguageCategory.Skill), $"Images/UI/Skill/{gloves.m_SkillNameBoost}", gloves.m_SkillBoostValue)
    {
        Enhanced = gloves.m_EnhanceLevel,
    };
}
