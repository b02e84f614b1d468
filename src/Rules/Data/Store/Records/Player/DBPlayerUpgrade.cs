namespace Velduran;

/// <summary>A talent that the player has learnt.</summary>
sealed class DBPlayerUpgrade : CachableObject
{
    [Key] public string uid { get; set; } = "";
    public string playerUid { get; set; } = "";
    public string upgrade_name { get; set; } = "";
    public int level { get; set; }

    public string getId() => uid;
}
