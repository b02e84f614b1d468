/*
 * Describes one room of a world, with its ranges of experience and gold kept as JSON in a single
 * column.
 */
namespace Velduran;

/// <summary>A room as the world cards show it.</summary>
sealed class DBRoom : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public int worldId { get; set; }
    public int room_number { get; set; }
    public float ehpi { get; set; }
    public float edmgi { get; set; }
    public string level_bucket { get; set; } = "";
    [Json] public RoomData data { get; set; } = new();
    [Json] public List<string> gachabox { get; set; } = [];

    /// <summary>
    /// The cache keys rooms by place, not by id: room 5 of world 2 is "2_5", and a later row with
    /// the same pair replaces the earlier.
    /// </summary>
    public string getId() => $"{worldId}_{room_number}";
}

sealed class RoomData
{
    public int core_xp_min { get; set; }
    public int core_xp_max { get; set; }
    public int player_xp_min { get; set; }
    public int player_xp_max { get; set; }
    public int gold_min { get; set; }
    public int gold_max { get; set; }
    public int reach { get; set; }
}
