/*
 * Holds one graveyard reward, stored under id but identified by index. Settings without a column
 * of their own go into a text dictionary.
 */
namespace Velduran;

/// <summary>A reward of the graveyard.</summary>
sealed class DBGraveyardReward : CachableObject
{
    [Key] public int id { get; set; }
    public string version { get; set; } = "";
    public int index { get; set; }
    public string category { get; set; } = "";
    [Json] public List<ItemRewardDataConfig> rewards { get; set; } = [];
    [Json] public Dictionary<string, string> data { get; set; } = [];

    public string getId() => index.ToString();
}
