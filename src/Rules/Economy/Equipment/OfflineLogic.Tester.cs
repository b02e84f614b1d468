namespace Velduran;

static partial class OfflineLogic
{
    /// <summary>The kind, its place among the rows of that kind, rarity, level and how many: groups to fuse, a pair, and single ones.</summary>
    static readonly (EquipmentType Type, int Row, ItemRarity Rarity, int Level, int Count)[] testItems =
    [
        (EquipmentType.weapon, 4, ItemRarity.Common, 1, 3), (EquipmentType.armor, 4, ItemRarity.UnCommon, 1, 3), (EquipmentType.belt, 2, ItemRarity.Rare, 1, 2),
        (EquipmentType.weapon, 12, ItemRarity.Epic, 12, 1), (EquipmentType.weapon, 12, ItemRarity.Epic, 1, 2), (EquipmentType.armor, 16, ItemRarity.Legendary, 5, 1),
        (EquipmentType.weapon, 20, ItemRarity.Mythic, 1, 1), (EquipmentType.belt, 0, ItemRarity.Common, 10, 1),
    ];

    /// <summary>Enough to try every button of the equipment scene, most of which the game pays nowhere.</summary>
    public static BaseRewardResponse StockTester()
    {
        var stock = new OfferData { gold = 250_000, hero_material = 200, hero_upgrade = 100 };
        foreach (var (type, row, rarity, level, count) in testItems)
        {
            string name = DBHelper.GetEquipmentByType(type.ToString())[row].name_code;
            stock.equipments.AddRange(Enumerable.Repeat(new EquipmentItem { e_name_code = name, level = level, rarity = rarity }, count));
            stock.material[type.ToString()] = 1500;
        }
        if (DBHelper.GetAllPlayersHeroModels().Find(static hero => !hero.m_IsUnlock) is { } next)
            DBHelper.SetHeroShard(next.m_NameCode, DBHelper.GetHeroShard(next.m_NameCode) + DBHelper.GetHeroShardUnlock());
        DBHelper.SetSkinButton(DBHelper.GetSkinButton() + 500);
        return Pay(stock, "tester");
    }
}
