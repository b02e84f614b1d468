namespace Velduran;

/// <summary>A thing of a collection on its plate, the same for gear, pets and skills.</summary>
sealed class CollectionCell(ItemCollection items, CollectionModel item, float size) : BaseSlotItem(size, items.IconPart)
{
    readonly ItemCollection items = items;

    public CollectionModel Item { get; private set; } = item;

    /// <param name="isBetter">The player should put it on.</param>
    public void Show(CollectionModel item, bool isBetter)
    {
        Item = item;
        Show(items.PictureOf(item), (int)item.m_Rarity);
        ShowLock(!item.m_Unlocked);
        ShowLevel(item.m_Unlocked ? item.m_Level : 0);
        ShowItemShard(item.m_RequireShard, item.m_Shard);
        ShowEquiped(item.m_Equiped);
        SetUpgradeNoti(!isBetter && items.CanGrow(item));
        this.ShowNotice(isBetter);
    }
}
