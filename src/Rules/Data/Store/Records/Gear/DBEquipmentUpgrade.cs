namespace Velduran;

/// <summary>What it costs to improve gear from a level to the next.</summary>
sealed class DBEquipmentUpgrade : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public int level { get; set; }
    public int price { get; set; }
    public int material { get; set; }

    public string getId() => $"equipment_{level}";

    /// <summary>The price of a level that has no row.</summary>
    public static DBEquipmentUpgrade GetDefault(int level) => new() { level = level, price = 1200 * level, material = 50 * level };
}
