namespace Velduran;

/// <summary>What the n-th talent costs, and which talents may come then.</summary>
sealed class DBUpgradePrice : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public int number { get; set; }
    public int price { get; set; }
    public int unlock_level { get; set; }
    public string force { get; set; } = "";
    public string exclude { get; set; } = "";

    public string getId() => number.ToString();
}
