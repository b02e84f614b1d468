namespace Velduran;

/// <summary>How an article of the shop can be had at this moment.</summary>
sealed class ShopSaleStatus
{
    /// <summary>A video pays for it now.</summary>
    public bool ads_available;

    public float price;

    /// <summary>"ruby", "gold", "usd", "ad", "free", or "key_" and the name of a key.</summary>
    public string price_unit = "";

    /// <summary>The price of ten chests at once.</summary>
    public float alt_price;
    public string alt_price_unit = "";

    /// <summary>Minutes until it can be had for free again.</summary>
    public int sale_wait;
}

/// <summary>How one of today's deals can be had.</summary>
sealed class ShopDailyStatus
{
    public bool can_buy;
    public float price;
    public string price_unit = "";
}

/// <summary>An article of the merchant who turns up in battles.</summary>
sealed class MerchantData
{
    public const string Perk = "Perk", Equipment = "Equipment", Material = "Material";

    /// <summary>One of the three above.</summary>
    public string item_type = "";
    public string item_id = "";
    public string price_unit = "";
    public double price;
    public int rarity;
    public int count = 1;
}
