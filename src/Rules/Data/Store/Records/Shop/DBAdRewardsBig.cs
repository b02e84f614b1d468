namespace Velduran;

/// <summary>A step of the ladder of big video rewards.</summary>
sealed class DBAdRewardsBig : CachableObject
{
    [Key] public int id { get; set; }
    public int reward_id { get; set; }
    public int version { get; set; }
    public int goal { get; set; }
    [NameOf(typeof(DBGachaBox))] public string box { get; set; } = "";
    [Json] public List<ItemRewardDataConfig> rewards { get; set; } = [];
    [Json] public DBAdRewardsBigData data { get; set; } = new();

    public string getId() => id.ToString();

    /// <summary>A copy that shares its rewards and its data with this row.</summary>
    public DBAdRewardsBig Clone() => (DBAdRewardsBig)MemberwiseClone();
}

sealed class DBAdRewardsBigData
{
    public float bonus_by_chapter { get; set; }
}
