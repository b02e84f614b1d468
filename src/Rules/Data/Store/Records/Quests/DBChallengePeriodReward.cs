namespace Velduran;

/// <summary>A chest for the tokens of <see cref="DBChallengePeriod"/>.</summary>
sealed class DBChallengePeriodReward : CachableObject
{
    [Key] public int id { get; set; }
    public int index { get; set; }
    public int token_goal { get; set; }
    public int show_reward { get; set; }
    [Json] public List<ItemRewardDataConfig> rewards { get; set; } = [];
    [Json] public Dictionary<string, string> data { get; set; } = [];

    public string getId() => id.ToString();

    /// <summary>The rewards once more as text: servers send them so, too.</summary>
    [NotStored]
    public string? db_rewards
    {
        get => Json.Write(rewards);
        set { if (value != null) rewards = Json.Read<List<ItemRewardDataConfig>>(value) ?? []; }
    }
}
