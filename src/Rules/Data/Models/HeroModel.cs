using System.Diagnostics.CodeAnalysis;

namespace Velduran;

/// <summary>
/// A hero as the battle and the screens see it: worked out from the tables and the player's rows, never stored. Owned
/// heroes share one set of gear.
/// </summary>
sealed class HeroModel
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

    public double m_HP;
    public double m_MaxHP;
    public double m_Dmg;

    /// <summary>A critical hit does one and this much times the damage.</summary>
    public double m_CritDmg;

    public double m_CritChance;
    public float m_MoveSpeed = 3;

    /// <summary>Attacks a second.</summary>
    public float m_ASPD = 1;

    public float m_DoubleShotChance;
    public float m_TripleShotChance;
    public double m_ADVATK;

    /// <summary>A share on top against everything but bosses.</summary>
    public double m_NormalEnemyDamage;

    /// <summary>A share on top of the pace, and one of all hits that miss besides those that always do.</summary>
    public float m_MoveSpeedBonus, m_EvasionRate;

    public double m_SkillDmg;
    public double m_BonusDmg;
    public double m_BonusDmgLevelUp;

    /// <summary>A tick of recovery heals this much, and this share of the full health.</summary>
    public double m_HealthRegen, m_HealthRegenRatio;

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

    public void ApplyAllMainStatHeroFromModel(HeroMainStatModel statModel)
    {
        foreach ((HeroMainStat stat, double value) in statModel.hero_main_stat) ApplyMainStatHero(stat, value);
    }

    /// <summary>Stats that the battle reads elsewhere change nothing here.</summary>
    public void ApplyMainStatHero(HeroMainStat stat, double value)
    {
        switch (stat)
        {
            case HeroMainStat.ATK: m_Dmg = value; break;
            case HeroMainStat.HP: m_MaxHP = value; break;
            case HeroMainStat.HPRecovery: m_HealthRegen = value; break;
            case HeroMainStat.ASPD: m_ASPD = (float)value; break;
            case HeroMainStat.CritDmg: m_CritDmg = value; break;
            case HeroMainStat.CritChance: m_CritChance = value; break;
            case HeroMainStat.DoubleShotChance: m_DoubleShotChance = (float)value; break;
            case HeroMainStat.TripleShotChance: m_TripleShotChance = (float)value; break;
            case HeroMainStat.ADVATK: m_ADVATK = value; break;
            case HeroMainStat.NormalEnemyDmg: m_NormalEnemyDamage = value; break;
            case HeroMainStat.SkillDmg: m_SkillDmg = value; break;
            case HeroMainStat.MovementSpeed: m_MoveSpeedBonus = (float)value; break;
            case HeroMainStat.EvasionRate: m_EvasionRate = (float)value; break;
        }
    }

    /// <summary>The share that bonuses add to the damage of a hit; never below 0.</summary>
    public double CalculateDmgBonusRatio(bool isSkill) =>
        Math.Max(0, m_BonusDmg + (isSkill ? Math.Max(0, m_SkillDmg) : 0));

    /// <summary>The damage of an effect that is a multiple of the hero's attack.</summary>
    public double CalcDam_Effect(float dmgScale) => m_Dmg * dmgScale;

    public void ResetHero() => m_HP = m_MaxHP;
}

/// <summary>A skill of a hero's class.</summary>
readonly record struct HeroSkillNameLevel(PerkType skillName, int skillLevel);
