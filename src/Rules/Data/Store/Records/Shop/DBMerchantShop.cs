/*
 * Describes an article by type, rarity and amount range. It names the currency but no price;
 * DBMerchantPrice has prices by type and rarity.
 */
namespace Velduran;

/// <summary>What the black market may have in stock.</summary>
sealed class DBMerchantShop : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    [Code] public string merchant_id { get; set; } = "";
    public string type { get; set; } = "";
    [Range(0, 7)] public int rarity { get; set; }
    public int min { get; set; }
    public int max { get; set; }
    public string price_unit { get; set; } = "";
    public int perk_chance { get; set; }

    public string getId() => id.ToString();
}
