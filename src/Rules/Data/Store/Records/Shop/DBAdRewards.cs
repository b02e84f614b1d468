namespace Velduran;

/// <summary>A step of the ladder of video rewards.</summary>
sealed class DBAdRewards : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public int reward_id { get; set; }
    public int goal { get; set; }
    [Json] public List<ItemRewardDataConfig> rewards { get; set; } = [];
    [Json] public AdRewardsData data { get; set; } = new();

    public string getId() => id.ToString();

    /// <summary>A copy that shares its rewards and its data with this row.</summary>
    public DBAdRewards Clone() => (DBAdRewards)MemberwiseClone();
}

sealed class AdRewardsData
{
    public int price_ruby { get; set; }
    public float bonus_by_chapter { get; set; }
}
