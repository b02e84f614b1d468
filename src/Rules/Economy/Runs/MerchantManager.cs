namespace Velduran;

/// <summary>Whether the merchant waits behind a room, and what he has brought.</summary>
static class MerchantManager
{
    /// <summary>Chances count in parts of this.</summary>
    const int Certain = 10_000;

    const int DeepestBox = 4;

    public static (bool IsThere, string MerchantId) CanShowMerchant(DBRoom room)
    {
        if (DBHelper.GetGameData()?.level < DBHelper.GetConfigInt("merchant_level", 5)) return (false, "");
        return LineOf(room) is { } line ? (Dice.Below(Certain) <= line.chance, line.item) : (false, "");
    }

    /// <summary>Who waits there, if anybody does.</summary>
    public static string MerchantBehind(DBRoom room) => LineOf(room)?.item ?? "";

    public static bool isMerchant(string boxId) => boxId.Contains("Merchant", StringComparison.Ordinal);

    /// <summary>One of the merchants in a box, or in the boxes within it; empty when there is none.</summary>
    public static string OpenMerchantBox(string boxId, int depth = 0)
    {
        if (DBHelper.GetListGachaBox(boxId) is not { Count: > 0 } lines) return "";
        string item = lines[Dice.Weighted([.. lines.Select(static line => (float)line.weight)])].item;
        return DBHelper.IsMerchantId(item) ? item : depth < DeepestBox ? OpenMerchantBox(item, depth + 1) : "";
    }

    /// <summary>An article for each place of his stall that has something with a price; no perk twice, and only those that the run can take.</summary>
    public static List<MerchantData> RandomMerchant(string merchantId)
    {
        List<PerkModel> perks = GameDataManager.GetAllPossiblePerk().FindAll(static perk => perk.m_LevelUp);
        return [.. DBHelper.GetListMerchantShop(merchantId).Select(slot => OffersPerk(slot) ? TakePerk(slot, perks) : RandomWare(slot)).OfType<MerchantData>()];

        bool OffersPerk(DBMerchantShop slot) => slot.perk_chance > 0 && Dice.Below(Certain) <= slot.perk_chance && perks.Count > 0;
    }

    public static PerkModel? PerkOf(MerchantData article) => article.item_type == MerchantData.Perk ? GameDataManager.GetPerkData(article.item_id) : null;

    /// <summary>Not a perk that is unknown, at its top or without a place; what was bought meanwhile may have taken the last one.</summary>
    public static bool IsOfUse(MerchantData article) =>
        article.item_type != MerchantData.Perk || PerkOf(article) is { } perk && GameDataManager.getInstance().CanAddPerk(perk);

    static DBGachaBox? LineOf(DBRoom room) => room.gachabox.Find(isMerchant) is { } box ? DBHelper.GetListGachaBox(box).FirstOrDefault() : null;

    static MerchantData? TakePerk(DBMerchantShop slot, List<PerkModel> perks)
    {
        PerkModel perk = Dice.Pick(perks);
        perks.Remove(perk);
        return DBHelper.GetMerchantPrice(MerchantData.Perk, 0, slot.price_unit) is { } price
            ? new() { item_type = MerchantData.Perk, item_id = perk.m_NameCode, price_unit = price.price_unit, price = price.GetPrice() } : null;
    }

    static MerchantData? RandomWare(DBMerchantShop slot)
    {
        if (slot.type is not ("Equipment" or "ComponentAny") || EquipmentUtils.GetRandomEquipment() is not { } gear) return null;
        bool isMaterial = slot.type == "ComponentAny";
        if (DBHelper.GetMerchantPrice(isMaterial ? "Component" + gear.type : gear.type, slot.rarity, slot.price_unit) is not { } price) return null;
        int count = isMaterial ? Dice.Between(slot.min, Math.Max(slot.min, slot.max - 1)) : 1;
        return new()
        {
            item_type = isMaterial ? MerchantData.Material : MerchantData.Equipment, item_id = isMaterial ? gear.type : gear.name_code,
            price_unit = price.price_unit, price = count * price.GetPrice(), rarity = slot.rarity, count = count,
        };
    }
}
