using System.Diagnostics.CodeAnalysis;

namespace Velduran;

/// <summary>
/// A hero as the battle and the screens see it: worked out from the tables and the player's rows, never stored. Owned
/// heroes share one set of gear.
/// </summary>
sealed partial class HeroModel
{
    public const int HighestPromotion = 5;

    static readonly ConfigFormula bonusOfLevel = new("bonus_dmg_hero_levelup", "(level - 1) * 0.02", "level", "rarity");

    /// <summary>The player's row; empty for a hero that is not owned.</summary>
    public string m_PlayerHeroUId = "";

    public int m_HeroConfigId = -1;
    public string m_Name = "";
    public string m_NameCode = "";
    public ItemRarity m_Rarity;
    public HeroClass m_Class;
    public bool m_IsUnlock;
    public int m_Level;
    public int m_Promotion;
    public int m_Exp;
    public DBHeroData? m_Data;

    public string m_SkinNameCode = "";
    public string m_SkinName = HeroSkin.Default;
    public string m_SkinWeaponName = "";
    public List<HeroSkin> m_ListSkins = [];

    /// <summary>The skill that only this hero has.</summary>
    public List<HeroSkillNameLevel> m_HeroSkills = [];

    public DBPlayerEquipment? m_PlayerEquipment;
    public EquipmentModel? m_Weapon, m_Helmet, m_Gloves, m_Armor, m_Belt, m_Boots;

    /// <summary>What is worn, in the order of the places.</summary>
    public List<EquipmentModel> m_ListGear = [];

    /// <summary>A copy that shares its lists with this hero.</summary>
    public HeroModel Clone()
    {
        var copy = (HeroModel)MemberwiseClone();
        copy.Normalize();
        return copy;
    }

    public void Normalize()
    {
        m_Level = Math.Max(m_Level, 1);
        m_Promotion = Math.Clamp(m_Promotion, 0, HighestPromotion);
        foreach (HeroSkin skin in m_ListSkins) (skin.m_HeroName, skin.m_HeroNameCode) = (m_Name, m_NameCode);
        if (!m_ListSkins.Exists(skin => skin.m_NameCode == HeroSkin.Default)) m_ListSkins.Insert(0, HeroSkin.DefaultOf(this));
    }

    /// <summary>The hero ready for a battle, but for the stats that everything owned adds to.</summary>
    public HeroModel CalcStats()
    {
        LoadEquipments();
        DBHeroConfig config = DBHelper.getHeroConfig(m_HeroConfigId)
            ?? throw new InvalidOperationException($"There is no hero {m_HeroConfigId} (\"{m_NameCode}\").");

        HeroModel ready = Clone();
        ready.m_Data = config.data;
        ready.m_HP = ready.m_MaxHP;
        ready.m_HeroSkills = Word.Of<PerkType>(config.unique_skill.skill_name) is { } skill ? [new(skill, 0)] : [];
        ready.m_BonusDmgLevelUp = m_BonusDmgLevelUp = bonusOfLevel.Evaluate(ready.m_Level, (int)ready.m_Rarity);
        return ready;
    }

    /// <summary>The names of the hero's pictures: as born, and in a skin.</summary>
    public string GetDefaultSprite() => "Images/Characters/Heroes/HeroIcon/" + m_NameCode;
    public static string GetSpriteWithSkin(DBSkin skin) => "Images/DunMere/Skin/" + skin.name_code;

    [MemberNotNull(nameof(m_PlayerEquipment))]
    public void ReloadHeroEquipment() => m_PlayerEquipment = DBHelper.GetPlayerEquipment();

    public void LoadEquipments()
    {
        ReloadHeroEquipment();
        DBPlayerEquipment worn = m_IsUnlock ? m_PlayerEquipment : new();
        m_Weapon = DBHelper.GetPlayerEquipmentItemByUid(worn.weapon);
        m_Helmet = DBHelper.GetPlayerEquipmentItemByUid(worn.helmet);
        m_Gloves = DBHelper.GetPlayerEquipmentItemByUid(worn.gloves);
        m_Armor = DBHelper.GetPlayerEquipmentItemByUid(worn.armor);
        m_Belt = DBHelper.GetPlayerEquipmentItemByUid(worn.belt);
        m_Boots = DBHelper.GetPlayerEquipmentItemByUid(worn.boots);
        m_ListGear = [.. new[] { m_Weapon, m_Helmet, m_Gloves, m_Armor, m_Belt, m_Boots }.OfType<EquipmentModel>()];
    }
}

/// <summary>A skill of a hero's class.</summary>
readonly record struct HeroSkillNameLevel(PerkType skillName, int skillLevel);
