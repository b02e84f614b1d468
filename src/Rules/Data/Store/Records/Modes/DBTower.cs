/*
 * Describes one card: its lock, price and floor, with four more numbers nested in data. The id is
 * name_code, so that is what tells cards apart, while the numeric id stays the row key.
 */
namespace Velduran;

/// <summary>A tower card.</summary>
sealed class DBTower : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public string name_code { get; set; } = "";
    public int is_lock { get; set; }
    public string price_unit { get; set; } = "";
    public int price { get; set; }
    public int floor { get; set; }
    [Json] public TowerData data { get; set; } = new();

    public string getId() => name_code;
}

sealed class TowerData
{
    public int enemy_v { get; set; }
    public double v_effect { get; set; }
    public double ehpi { get; set; }
    public double edmgi { get; set; }
}
