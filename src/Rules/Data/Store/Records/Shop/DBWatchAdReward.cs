/*
 * Links a place and a level of the game to the reward settings of a video, which sit in a nested
 * object stored as JSON.
 */
namespace Velduran;

/// <summary>What a video pays at a certain place of the game.</summary>
sealed class DBWatchAdReward : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public int level { get; set; }
    public string location { get; set; } = "";
    /// <summary>
    /// False unless the row says otherwise, so a row without this value counts as not enabled.
    /// </summary>
    public bool enable { get; set; }
    public string type { get; set; } = "";
    [Json] public WatchRewardData data { get; set; } = new();

    public string getId() => id.ToString();
}

sealed class WatchRewardData
{
    public float gold_percent { get; set; }
    public float ruby_percent { get; set; }
    public int shard_num { get; set; }
    public int min_gold { get; set; }
    public int min_require { get; set; }
    public int max_time { get; set; }
    public int cycle { get; set; }
    public float arena_token_percent { get; set; }
}
