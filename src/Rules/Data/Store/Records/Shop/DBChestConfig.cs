/*
 * Holds a chest as plain data: the ruby prices are columns of the row, while amounts,
 * advertisement and free times, and rates sit in a nested object stored as JSON.
 */
namespace Velduran;

/// <summary>A chest of the old chest sheet.</summary>
sealed class DBChestConfig : CachableObject
{
    [Key] public int id { get; set; }
    public string chest_type { get; set; } = "";
    public int chestId { get; set; }
    public int version { get; set; }
    public string desc { get; set; } = "";
    public int price_ruby_1 { get; set; }
    public int price_ruby_10 { get; set; }
    [Json] public ChestConfigData data { get; set; } = new();

    /// <summary>
    /// Uses id, although chestId is a number too; the two must not be mixed up when a chest is
    /// looked up.
    /// </summary>
    public string getId() => id.ToString();
}

sealed class ChestConfigData
{
    public int exp { get; set; }
    public int gold { get; set; }
    public int ruby { get; set; }
    public int ads_time { get; set; }
    public int ads_time_wait { get; set; }
    public int free_time { get; set; }
    public int free_time_wait { get; set; }
    public string ads_desc { get; set; } = "";
    public string gold_func { get; set; } = "";
    public string level_min_func { get; set; } = "";
    public string level_max_func { get; set; } = "";
    /// <summary>
    /// Both rate lists start empty, so check the count before reading an entry by index.
    /// </summary>
    public List<float> gear_rate { get; set; } = [];
    public List<float> rarity_rate { get; set; } = [];
}
