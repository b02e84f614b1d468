namespace Velduran;

/// <summary>A helmet that the player owns.</summary>
sealed class DBPlayerHelmet : CachableObject
{
    [Key] public string uid { get; set; } = "";
    public string playerUid { get; set; } = "";
    public string namecode { get; set; } = "";
    public int level { get; set; }
    public int rarity { get; set; }

    /// <summary>The code of the <see cref="DBHelmetBonus"/> in each place.</summary>
    [Json] public Dictionary<int, string> bonus_stat { get; set; } = [];

    public string getId() => uid;
}
