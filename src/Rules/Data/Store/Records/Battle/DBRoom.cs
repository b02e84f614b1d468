namespace Velduran;

/// <summary>A room of a world, and what may wait behind it in a run.</summary>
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

    public string getId() => $"{worldId}_{room_number}";

    /// <summary>A copy whose monsters gain this much more health and damage.</summary>
    public DBRoom HarderBy(float health, float damage)
    {
        var harder = (DBRoom)MemberwiseClone();
        harder.ehpi += health;
        harder.edmgi += damage;
        return harder;
    }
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
