/*
 * Holds one shop article with its price and value, identified by item_code, while id remains the
 * stored key.
 */
namespace Velduran;

/// <summary>An article of the season event's shop.</summary>
sealed class DBSeasonShopItem : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public string event_code { get; set; } = "";
    public string item_code { get; set; } = "";
    public string item_name { get; set; } = "";
    public int price { get; set; }
    public int value { get; set; }
    [Json] public SeasonShopItemData data { get; set; } = new();

    public string getId() => item_code;
}

sealed class SeasonShopItemData
{
    public string color { get; set; } = "";
    /// <summary>
    /// A fresh data object has 0 here, so code that reads the limit has to treat 0 deliberately.
    /// </summary>
    public int limit { get; set; }
}
