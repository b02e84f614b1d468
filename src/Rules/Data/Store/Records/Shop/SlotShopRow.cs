namespace Velduran;

/// <summary>A possible offer of one slot.</summary>
interface SlotShopRow : CachableObject
{
    int slot { get; }
    int price { get; }
    List<ItemRewardDataConfig> rewards { get; }
}
