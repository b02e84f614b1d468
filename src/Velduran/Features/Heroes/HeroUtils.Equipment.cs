namespace Velduran;

static partial class HeroUtils
{
    /// <summary>What a promoted hero adds to the attack of all, 0.45 for 45 %: more for a rare hero.</summary>
    public static float GetHeroPromotionValue(ItemRarity rarity, int promotion) => ((int)rarity + 1) * 0.05f * promotion;

    /// <summary>The single items that lie in the bag.</summary>
    public static List<EquipmentModel> GetListEquipments() => Items(isEquipped: false);

    public static List<EquipmentModel> GetListEquipedEquipments() => Items(isEquipped: true);

    public static bool IsEquipped(string uid, DBPlayerEquipment worn) =>
        uid != "" && (uid == worn.weapon || uid == worn.helmet || uid == worn.gloves || uid == worn.armor || uid == worn.belt || uid == worn.boots);

    static List<EquipmentModel> Items(bool isEquipped)
    {
        DBPlayerEquipment worn = DBHelper.GetPlayerEquipment();
        return DBHelper.GetListPlayerEquipmentItems().FindAll(item => IsEquipped(item.m_Uid, worn) == isEquipped);
    }
}
