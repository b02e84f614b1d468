namespace Velduran;

/// <summary>Prices of the black market.</summary>
sealed class DBMerchantPrice : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    [Range(0, 7)] public int rarity { get; set; }
    public string type { get; set; } = "";
    public int price { get; set; }

    /// <summary>In place of a price in gold: so many minutes of the player's own income.</summary>
    public int minutes { get; set; }

    public string price_unit { get; set; } = "";

    /// <summary>For one.</summary>
    public double GetPrice() => minutes > 0 ? DBHelper.GetGoldOfMinutes(minutes) : price;

    public string getId() => id.ToString();
}
