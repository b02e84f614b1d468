/*
 * Links presents to a purchase by iap_id, which is also the key; reward_list is plain text, not a
 * parsed list.
 */
namespace Velduran;

/// <summary>Presents that follow a purchase.</summary>
sealed class DbPurchaseReward : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public string iap_id { get; set; } = "";
    public int type { get; set; }
    public int delay { get; set; }
    public string reward_list { get; set; } = "";

    public string getId() => iap_id;
}
