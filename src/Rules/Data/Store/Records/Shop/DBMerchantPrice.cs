namespace Velduran;

/// <summary>Prices of the black market.</summary>
sealed class DBMerchantPrice : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    [Range(0, 7)] public int rarity { get; set; }
    public string type { get; set; } = "";
    public int price { get; set; }
    public string price_unit { get; set; } = "";

    public string getId() => id.ToString();
}
