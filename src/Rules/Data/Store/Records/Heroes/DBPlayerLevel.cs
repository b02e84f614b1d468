namespace Velduran;

/// <summary>A level of the player: the experience it takes and the present for it.</summary>
sealed class DBPlayerLevel : CachableObject
{
    public int id { get; set; }
    public int version { get; set; }
    public int level { get; set; }
    public long xp { get; set; }
    [Json] public List<ItemRewardDataConfig> rewards { get; set; } = [];
    public int reward_amount { get; set; }

    public string getId() => level.ToString();
}
