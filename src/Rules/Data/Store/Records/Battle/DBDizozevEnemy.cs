/*
 * Holds one monster row of the mini game, with its own attack and health values. Its name_code has
 * to name a DBEnemy, and display settings sit in a nested JSON object.
 */
namespace Velduran;

/// <summary>A monster of the mini game Dizozev.</summary>
sealed class DBDizozevEnemy : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    [NameOf(typeof(DBEnemy))] public string name_code { get; set; } = "";
    public string enemy_rank { get; set; } = "";
    public string atk_type { get; set; } = "";
    public float atk { get; set; }
    public float hp { get; set; }
    [Json] public DBDizozevEnemyData data { get; set; } = new();

    public string getId() => id.ToString();
}

sealed class DBDizozevEnemyData
{
    /// <summary>
    /// Starts at 1, the neutral value for a scale, while positionOffset starts at 0.
    /// </summary>
    public float animScale { get; set; } = 1;
    public float positionOffset { get; set; }
}
