namespace Velduran;

// What the single items in the bag are good for: a free place on the hero, or a fusion.
static partial class EquipmentUtils
{
    public const int ItemsToFuse = 3;

    /// <summary>Its place is free. No item is better than another, so none asks for a place that is taken.</summary>
    public static bool CanEquipEquipment(EquipmentModel model) =>
        model.m_Type <= EquipmentType.boots && DBHelper.GetDBPlayerEquipmentFromDB(DBHelper.GetPlayerEquipment().GetItem(model.m_Type)) == null;

    public static bool CanEquipSome() => HeroUtils.GetListEquipments().Exists(CanEquipEquipment);

    /// <summary>Without taking anything off.</summary>
    public static bool CheckCanFuse() => OfflineLogic.CanFuseListEquipment(HeroUtils.GetListEquipments());

    public static bool CanBeFused(EquipmentModel item) => item.m_Rarity < ItemRarity.Mythic;

    public static bool AreAlike(EquipmentModel one, EquipmentModel other) => one.m_NameCode == other.m_NameCode && one.m_Rarity == other.m_Rarity;

    /// <summary>Every three that are alike, in the order given.</summary>
    public static IEnumerable<EquipmentModel[]> GetFuseGroups(IEnumerable<EquipmentModel> items) => items
        .Where(CanBeFused).GroupBy(static item => (item.m_NameCode, item.m_Rarity))
        .SelectMany(static alike => alike.Chunk(ItemsToFuse)).Where(static group => group.Length == ItemsToFuse);

    /// <summary>What these become: one rarity higher, at the level of the best of them.</summary>
    public static EquipmentModel GetFused(IEnumerable<EquipmentModel> alike)
    {
        EquipmentModel fused = alike.MaxBy(static item => item.m_Level)!.Clone();
        fused.m_Rarity++;
        return fused;
    }

    /// <summary>The best first; items that are alike always lie together.</summary>
    public static List<EquipmentModel> Sort(IEnumerable<EquipmentModel> items, EquipmentSortType order) =>
    [
        .. items.OrderBy(item => order switch { EquipmentSortType.ESlot => (int)item.m_Type, EquipmentSortType.ELevel => -item.m_Level, _ => 0 })
            .ThenByDescending(static item => item.m_Rarity).ThenBy(static item => item.m_Type).ThenBy(static item => item.m_NameCode, StringComparer.Ordinal)
            .ThenByDescending(static item => item.m_Level),
    ];
}
