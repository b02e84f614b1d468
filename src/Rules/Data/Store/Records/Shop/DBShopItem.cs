/*
 * Describes a shop article in two parts: the row has its name, category, box and conditions, and
 * the nested ShopItemData, stored as JSON, has prices, limits and sale times. Boxes are referred
 * to by name, in the row as well as in the data.
 */
namespace Velduran;

/// <summary>An article of the shop: its box, its price and when it is on sale.</summary>
sealed class DBShopItem : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    [Text("Shop/{0}")] public string name_code { get; set; } = "";
    public string category { get; set; } = "";
    public string prefab { get; set; } = "";
    [NameOf(typeof(DBGachaBox))] public string box { get; set; } = "";
    public string a_cond { get; set; } = "";
    public string e_cond { get; set; } = "";
    public string cond_type { get; set; } = "";
    [Json] public ShopItemData data { get; set; } = new();

    /// <summary>
    /// The name is the key, not id, so two articles with the same name_code would share a key.
    /// </summary>
    public string getId() => name_code;
}

sealed class ShopItemData
{
    public string price_unit { get; set; } = "";
    public float price { get; set; }
    public string iap_id { get; set; } = "";
    [Picture("Images/Shop/{0}")] public string icon { get; set; } = "";
    public string package_type { get; set; } = "";
    /// <summary>
    /// A second price with its own unit, kept apart from price and price_unit; change the two of a
    /// pair together.
    /// </summary>
    public string alt_price_unit { get; set; } = "";
    public float alt_price { get; set; }
    public int sale_time { get; set; }
    /// <summary>
    /// Each of the two counts has a box of its own: pity_count goes with pity_box, alt_pity_count
    /// with alt_pity_box.
    /// </summary>
    public int pity_count { get; set; }
    [NameOf(typeof(DBGachaBox))] public string pity_box { get; set; } = "";
    public int alt_pity_count { get; set; }
    [NameOf(typeof(DBGachaBox))] public string alt_pity_box { get; set; } = "";
    [NameOf(typeof(DBGachaBox))] public string first_box { get; set; } = "";
    public int max_buy { get; set; }
    [NameOf(typeof(KeyKind))] public string key_type { get; set; } = "";
    public int key_need { get; set; }
    public string bg_color { get; set; } = "";
    public int multiple { get; set; }
    /// <summary>
    /// Null when the article has no start time, so test for that before comparing; the other dates
    /// in these records cannot be null.
    /// </summary>
    public DateTime? start_time { get; set; }
    public string repeat { get; set; } = "";
    public string duration { get; set; } = "";
    public int mmp { get; set; }
    public int smm { get; set; }
    public string ao { get; set; } = "";
    [NameOf(typeof(DBHeroConfig))] public string menu_icon { get; set; } = "";
    public string bg_img { get; set; } = "";
}
