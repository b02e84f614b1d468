/*
 * Holds one candidate offer with its slot, price, rate and rewards. Several rows can name the same
 * slot, because id is the key.
 */
namespace Velduran;

/// <summary>A possible offer of an alchemy shop slot.</summary>
sealed class DBAlchemyShop : SlotShopRow
{
    [Key] public int id { get; set; }
    public string version { get; set; } = "";
    public int slot { get; set; }
    public int price { get; set; }
    public int rate { get; set; }
    [Json, DrawsShards] public List<ItemRewardDataConfig> rewards { get; set; } = [];

    public string getId() => id.ToString();
}
