namespace Velduran;

/// <summary>What gloves cost to enhance and give when taken apart, per rarity.</summary>
sealed class DBGlovesUpgrade : CachableObject
{
    [Key] public int id { get; set; }
    public string version { get; set; } = "";
    public int level { get; set; }
    [Json] public List<int> enhance_cost { get; set; } = [];
    [Json] public List<int> dismantle_cost { get; set; } = [];

    public string getId() => id.ToString();
}
