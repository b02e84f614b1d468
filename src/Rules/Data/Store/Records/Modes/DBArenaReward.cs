/*
 * Carries the items for one span of ranks, bounded by from and to, in two separate lists that both
 * start empty. The id is the numeric key as text, not the rank_type.
 */
namespace Velduran;

/// <summary>The season rewards for the ranks from one place to another.</summary>
sealed class DBArenaReward : CachableObject
{
    [Key] public int id { get; set; }
    public string version { get; set; } = "";
    [Json] public List<ItemRewardDataConfig> gift_mail { get; set; } = [];
    [Json] public List<ItemRewardDataConfig> rewards { get; set; } = [];
    public int from { get; set; }
    public int to { get; set; }
    [Text("Arena/rank_{0}"), Text("Ranking/rank_{0}")] public string rank_type { get; set; } = "";
    public int is_active { get; set; }

    public string getId() => id.ToString();
}
