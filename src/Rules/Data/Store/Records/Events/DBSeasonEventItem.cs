/*
 * Holds one wheel field with the rewards it gives, identified by item_id.
 */
namespace Velduran;

/// <summary>A field on the wheel of the season event.</summary>
sealed class DBSeasonEventItem : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public string event_code { get; set; } = "";
    public string item_id { get; set; } = "";
    [Json] public List<ItemRewardDataConfig> item_data { get; set; } = [];
    [Json] public SeasonEventItemData data { get; set; } = new();

    public string getId() => item_id;
}

sealed class SeasonEventItemData
{
    /// <summary>
    /// The chance sits in the JSON data instead of a column, and is 0 when not set.
    /// </summary>
    public float spin_rate { get; set; }
}
