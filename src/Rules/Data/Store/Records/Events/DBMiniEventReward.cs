/*
 * Holds one chest with the goal that it asks for and the rewards that it gives. The event's name
 * code and a category tell apart chests that share an index.
 */
namespace Velduran;

/// <summary>A chest for the points of a mini event.</summary>
sealed class DBMiniEventReward : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public int index { get; set; }
    public string mini_event_name_code { get; set; } = "";
    public string category { get; set; } = "";
    public int show_reward_item { get; set; }
    public int goal { get; set; }
    [Json] public List<ItemRewardDataConfig> rewards { get; set; } = [];
    [Json] public Dictionary<string, string> data { get; set; } = [];

    public string getId() => id.ToString();
}
