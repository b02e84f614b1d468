namespace Velduran;

/// <summary>A gift for logging in.</summary>
sealed class DBDailyGift : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public string reward_id { get; set; } = "";
    public string type { get; set; } = "";
    public int day { get; set; }
    [Json] public List<ItemRewardDataConfig> rewards { get; set; } = [];
    [Json] public DailyGiftDataConfig data { get; set; } = new();

    public string getId() => reward_id;
}

/// <summary>Without members; servers send it all the same.</summary>
sealed class DailyGiftDataConfig;
