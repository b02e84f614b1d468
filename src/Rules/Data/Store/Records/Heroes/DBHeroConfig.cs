/*
 * Carries the configuration of one hero and the object trees in its three Json properties: the
 * effect of owning the hero, the unique skill, and the bonuses by level and by evolution. Apart
 * from a copy method on the owned effect the types only hold data, and their lists start empty
 * rather than null.
 */
namespace Velduran;

/// <summary>A hero that can be played: class, skill, and what owning it is worth.</summary>
sealed class DBHeroConfig : CachableObject
{
    [Key] public int id { get; set; }
    public int heroId { get; set; }
    public string hero_name { get; set; } = "";
    [Code, Text("Hero/{0}"), Picture("Images/Characters/Heroes/HeroIcon/{0}")]
    public string hero_name_code { get; set; } = "";
    [NameOf(typeof(HeroClass))] public string hero_class { get; set; } = "";
    public int version { get; set; }
    [Range(0, 7)] public int rarity { get; set; }
    public int base_state { get; set; }
    [Json] public HeroOwnedEffectData owned_effect { get; set; } = new();
    [Json] public HeroUniqueSkillData unique_skill { get; set; } = new();
    [Json] public DBHeroData data { get; set; } = new();

    /// <summary>
    /// The name code, not the numeric key: two rows with one code would share this id, and a row
    /// without a code gives an empty string.
    /// </summary>
    public string getId() => hero_name_code;
}

sealed class HeroOwnedEffectData
{
    public List<HeroOwnedEffect> list_owned_effect { get; set; } = [];
}

sealed class HeroOwnedEffect
{
    public int level { get; set; }
    [NameOf(typeof(HeroMainStat))] public string stat { get; set; } = "";
    public float value { get; set; }

    /// <summary>
    /// MemberwiseClone copies field by field, which is a full copy here, as level and value are
    /// numbers and stat is an immutable string. Changing the copy leaves the entry in the list as
    /// it was.
    /// </summary>
    public HeroOwnedEffect Clone() => (HeroOwnedEffect)MemberwiseClone();
}

sealed class HeroUniqueSkillData
{
    public int level_unlock { get; set; }
    [Text("Hero/{0}"), Text("Hero/{0}_desc"), Picture("Images/Characters/Heroes/HeroUniqueSkill/{0}")]
    public string skill_name { get; set; } = "";
    public float duration { get; set; }
    public float cooldown { get; set; }
    public List<float> list_value { get; set; } = [];
}

sealed class DBHeroData
{
    /// <summary>
    /// An object made without a value for this holds 1, while the other numbers here start at 0.
    /// </summary>
    public int available { get; set; } = 1;
    public List<HeroLevelBonusStat> level_stat_bonus { get; set; } = [];
    public List<HeroEvolveBonusStat> evolve_stat_bonus { get; set; } = [];
    public int unlock_shard { get; set; }
    public List<int> evolve_shard { get; set; } = [];
    public int special { get; set; }
}

sealed class HeroLevelBonusStat
{
    public int level { get; set; }
    public string stat_Type { get; set; } = "";
    public float stat_Value { get; set; }
    public int allHero { get; set; }
}

sealed class HeroEvolveBonusStat
{
    public List<EvolveBonusStat> stats { get; set; } = [];
    public int allHero { get; set; }
    public int empty_level { get; set; }
}

sealed class EvolveBonusStat
{
    public string stat_Type { get; set; } = "";
    public float stat_Value { get; set; }
    public int is_ability { get; set; }
    public int ignore_des { get; set; }
}
