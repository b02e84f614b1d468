/*
 * Holds the reward of one event day, identified by reward_id instead of the stored key.
 */
namespace Velduran;

/// <summary>What a day of the season event gives.</summary>
sealed class DBSeasonEventReward : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public string event_code { get; set; } = "";
    public int reward_id { get; set; }
    public int type { get; set; }
    /// <summary>
    /// The reward is a single text here, not a list of ItemRewardDataConfig as in the event's
    /// quests.
    /// </summary>
    public string item_reward { get; set; } = "";
    public int day { get; set; }
    [Json] public SeasonRewardData data { get; set; } = new();

    public string getId() => reward_id.ToString();
}

sealed class SeasonRewardData
{
    public string color { get; set; } = "";
    public string size { get; set; } = "";
}
