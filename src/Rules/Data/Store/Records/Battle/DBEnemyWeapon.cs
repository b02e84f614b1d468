/*
 * Describes one enemy weapon as a flat row of shot, movement and impact values, with further
 * aiming settings in a nested JSON object. The row is stored under id but answers getId with
 * name_code, so other code finds it by name.
 */
namespace Velduran;

/// <summary>What a shooting monster fires, and how.</summary>
sealed class DBEnemyWeapon : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public string name_code { get; set; } = "";
    public string fire_type { get; set; } = "";
    public int bullets_per_shot { get; set; }
    public float bullet_delta_time { get; set; }
    public float bullet_speed { get; set; }
    public float bullet_delta_angle { get; set; }
    public float phase1 { get; set; }
    public float knockback { get; set; }
    public float bullet_accelerate { get; set; }
    public float bullet_gravity_scale { get; set; }
    public float angle_velocity { get; set; }
    /// <summary>
    /// This switch and its neighbours such as homing are whole numbers, not booleans, so a
    /// condition has to compare them with a number.
    /// </summary>
    public int boom_at_impact { get; set; }
    public int ground_reflect { get; set; }
    public int homing { get; set; }
    public int piercing { get; set; }
    public int removable { get; set; }
    public int reflect_count { get; set; }
    public int batch_count { get; set; }
    public float batch_delay { get; set; }
    public float bullet_angle_accuracy { get; set; }
    public int be_lazer { get; set; }
    [Json] public EnemyWeaponData data { get; set; } = new();

    public string getId() => name_code;
}

sealed class EnemyWeaponData
{
    public int ignore_ground { get; set; }
    /// <summary>
    /// Starts at 1, unlike ignore_ground, which starts at 0, so a fresh data object already has
    /// this set.
    /// </summary>
    public int aim_at_player { get; set; } = 1;
    public float default_aim_angle { get; set; }
    /// <summary>
    /// A fresh data object has a range of 10, not 0.
    /// </summary>
    public float range { get; set; } = 10;
    public string bullet_prefab { get; set; } = "";
}
