namespace Velduran;

/// <summary>A level of the battle pass.</summary>
sealed class DBBattlePassReward : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public int season { get; set; }
    public int rewardId { get; set; }
    public int token { get; set; }
    [Json] public List<ItemRewardDataConfig> box_normal { get; set; } = [];
    [Json] public List<ItemRewardDataConfig> box_bp { get; set; } = [];
    [Json] public BattlePassRewardConfigData data { get; set; } = new();

    public string getId() => $"{season}_{rewardId}";
}

/// <summary>Without members; servers send it all the same.</summary>
sealed class BattlePassRewardConfigData;
