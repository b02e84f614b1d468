/*
 * Records one purchase with its status, message and receipt. The id is uid, so unlike in
 * DBPlayerOffer two purchases of one item keep separate ids.
 */
namespace Velduran;

/// <summary>A purchase in the store.</summary>
sealed class DBPlayerShopItem : CachableObject
{
    [Key] public string uid { get; set; } = "";
    public string playerUid { get; set; } = "";
    public string item_code { get; set; } = "";
    public string status { get; set; } = "";
    public string msg { get; set; } = "";
    public string iap_id { get; set; } = "";
    public string receipt { get; set; } = "";
    public string type { get; set; } = "";

    public string getId() => uid;
}
