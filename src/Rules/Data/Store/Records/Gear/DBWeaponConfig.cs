/*
 * Holds one gun with its damage, timing, bullet and rarity values in flat columns, while the
 * special bullet behaviour sits in a nested JSON object. A row carries three identifiers: the
 * stored key id, weaponId and name_code. Only name_code is what getId answers with.
 */
namespace Velduran;

/// <summary>A gun of the old weapon sheet.</summary>
sealed class DBWeaponConfig : CachableObject
{
    [Key] public int id { get; set; }
    public string name { get; set; } = "";
    public string name_code { get; set; } = "";
    public int hero_class { get; set; }
    public float dmg { get; set; }
    public float rate { get; set; }
    public float reload { get; set; }
    public float range { get; set; }
    public float knock_back { get; set; }
    public float bullet_speed { get; set; }
    public int bullet_per_shot { get; set; }
    public float delta_time_bullet { get; set; }
    public int bullets { get; set; }
    public int weapon_pose { get; set; }
    public int piercing { get; set; }
    public float accurency { get; set; }
    public float r_rarity { get; set; }
    public float r_level { get; set; }
    public int version { get; set; }
    public int weaponId { get; set; }
    public string bullet_color { get; set; } = "";
    public int bullet_type { get; set; }
    public int bullet_size { get; set; }
    /// <summary>
    /// The range of 0 to 7 covers this column only; sub_rarity below declares none.
    /// </summary>
    [Range(0, 7)] public int rarity { get; set; }
    public int sub_rarity { get; set; }
    public int base_power { get; set; }
    public float r_const { get; set; }
    public int special_type { get; set; }
    [Json] public WeaponSkillData skill_data { get; set; } = new();

    /// <summary>
    /// Text rather than a number, so neither id nor weaponId finds a row by this identifier.
    /// </summary>
    public string getId() => name_code;
}

sealed class WeaponSkillData
{
    public bool dam_aoe { get; set; }
    public bool split_at_impact { get; set; }
    public float sub_range { get; set; }
    /// <summary>
    /// The one member here that starts at neither 0 nor false, so a fresh data object already has a
    /// ratio of one half.
    /// </summary>
    public float sub_dam_ratio { get; set; } = 0.5f;
    public float sub_accurency { get; set; }
    public int bullet_sub { get; set; }
    public int reflect_ground { get; set; }
    public bool boom_at_shoot { get; set; }
    public bool boom_at_impact { get; set; }
    public int pierce_auto_lock { get; set; }
    public int count_special_bullet { get; set; }
}
