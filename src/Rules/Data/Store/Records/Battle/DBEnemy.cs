/*
 * Holds the base values of one monster, stored under a numeric id. The name_code links the row to
 * its text and drawing, and DBDizozevEnemy rows refer to this table by name.
 */
namespace Velduran;

/// <summary>A monster before the scales of its chapter.</summary>
sealed class DBEnemy : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    /// <summary>
    /// One code serves both lookups: for a code "abc" the templates give Enemy/abc and
    /// characters/abc, so renaming it means renaming both resources.
    /// </summary>
    [Code, Text("Enemy/{0}"), Drawing("characters/{0}")] public string name_code { get; set; } = "";
    public string enemy_class { get; set; } = "";
    public string move_type { get; set; } = "";
    public string atk_type { get; set; } = "";
    public float hp { get; set; }
    public float atk { get; set; }
    public float move_speed { get; set; }
    public float atk_cd { get; set; }
    [Json] public DBEnemyData data { get; set; } = new();

    public string getId() => id.ToString();
}

sealed class DBEnemyData
{
    public bool always_anim_run { get; set; }
}
