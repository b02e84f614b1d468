/*
 * Describes one chest: its rewards, and a variable, a comparison and a value kept as data and not
 * evaluated here. The id is achieveId rather than the numeric key.
 */
namespace Velduran;

/// <summary>A world chest.</summary>
sealed class DBAchievement : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public string achieveId { get; set; } = "";
    public string type { get; set; } = "";
    [Json] public List<ItemRewardDataConfig> rewards { get; set; } = [];
    public string gachabox { get; set; } = "";
    public string variable { get; set; } = "";
    public string comparison { get; set; } = "";
    public int value { get; set; }
    public int rtype { get; set; }

    public string getId() => achieveId;
}
