namespace Velduran;

/// <summary>What it costs to bring a helmet to a level.</summary>
sealed class DBHelmetUpgrade : CachableObject
{
    [Key] public int id { get; set; }
    public string version { get; set; } = "";
    public int level { get; set; }
    public int cost { get; set; }

    public string getId() => id.ToString();
}
