/*
 * Describes one event world: its dates, its costs and caps, and further settings nested in data.
 * The id is name_code, not the numeric key, so two events with one code would share an id.
 */
namespace Velduran;

/// <summary>An event world that opens on certain days.</summary>
sealed class DBEvent : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    [Text("Default/{0}"), Text("Default/{0}_desc")] public string name_code { get; set; } = "";
    /// <summary>
    /// A row made without a date holds DateTime.MinValue, as the type has no null.
    /// </summary>
    public DateTime start_date { get; set; }
    public int day_repeat { get; set; }
    public int duration { get; set; }
    public int stamina { get; set; }
    public int worldId { get; set; }
    public int daily_cap { get; set; }
    public int recharge_price { get; set; }
    public int max_recharge { get; set; }
    public int difficult { get; set; }
    [Json] public DBEVentData data { get; set; } = new();

    public string getId() => name_code;
}

/// <summary>
/// Here ehpi and edmgi are lists, while TowerData has single numbers under the same names, so the
/// two types cannot replace each other.
/// </summary>
sealed class DBEVentData
{
    public List<float> ehpi { get; set; } = [];
    public List<float> edmgi { get; set; } = [];
    public int rehpi { get; set; }
    public int maxshe { get; set; }
    public int maxshr { get; set; }
    public int redmgi { get; set; }
    public int enemy_v { get; set; }
    public double v_effect { get; set; }
    public List<string> prewards { get; set; } = [];
    public string sh_gacha { get; set; } = "";
    public List<string> gacha_diff { get; set; } = [];
}
