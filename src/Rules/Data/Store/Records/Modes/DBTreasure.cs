namespace Velduran;

/// <summary>What a hidden treasure can hold, with the count for each world.</summary>
sealed class DBTreasure : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    [NameOf(typeof(BoxItem))] public string item { get; set; } = "";
    public int weight { get; set; }
    [Json] public List<int> worlds { get; set; } = [];

    public string getId() => id.ToString();
}
