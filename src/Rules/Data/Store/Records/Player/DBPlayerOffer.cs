/*
 * Records one purchase with its status, message and receipt. The id is offer_ref_id, so two
 * purchases of one offer share it, while uid tells them apart.
 */
namespace Velduran;

/// <summary>The purchase of an offer.</summary>
sealed class DBPlayerOffer : CachableObject
{
    [Key] public string uid { get; set; } = "";
    public string playerUid { get; set; } = "";
    public int offer_ref_id { get; set; }
    public string status { get; set; } = "";
    public string msg { get; set; } = "";
    public string iap_id { get; set; } = "";
    public string receipt { get; set; } = "";

    public string getId() => offer_ref_id.ToString();
}
