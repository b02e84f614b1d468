/*
 * Holds one board field with its position, kind and rewards. The position is slot_number, while
 * getId answers with id.
 */
namespace Velduran;

/// <summary>A field of the monopoly board.</summary>
sealed class DBMiniEventMonopolySpin : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public int slot_number { get; set; }
    public string slot_type { get; set; } = "";
    [Json] public List<ItemRewardDataConfig> rewards { get; set; } = [];
    [Json] public Dictionary<string, string> data { get; set; } = [];

    public string getId() => id.ToString();
}
