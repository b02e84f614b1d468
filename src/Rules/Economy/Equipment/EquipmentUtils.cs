namespace Velduran;

/// <summary>The player's single pieces of gear: how far they can rise, and what that costs.</summary>
static class EquipmentUtils
{
    public const int ItemsToFuse = 3;
    const int LevelsPerRarity = 10;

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

    /// <summary>The gear of this name, if it is one.</summary>
    public static DBEquipment? IsEquipment(string name_code) => DBHelper.GetDBEquipmentByNameCode(name_code);

    public static DBEquipment? GetRandomEquipment() => DBHelper.GetListEquipment() is { Count: > 0 } all ? Dice.Pick(all) : null;

    public static int GetEquipmentMaxLevel(EquipmentModel model) => LevelsPerRarity * ((int)model.m_Rarity + 1);

    /// <param name="equipmentUpgrade">What the next level costs.</param>
    public static UpgradeEquipmentRequire GetUpgradeValue(DBGameData gameData, EquipmentModel model, DBEquipmentUpgrade equipmentUpgrade)
    {
        int held = MyUtils.GetMaterial(gameData, model.GetTypeString()), highest = GetEquipmentMaxLevel(model);
        bool isHighest = model.m_Level >= highest, lacksGold = gameData.gold < equipmentUpgrade.price;
        var require = new UpgradeEquipmentRequire
        {
            current_material = held,
            need_material = equipmentUpgrade.material,
            enough_material = held >= equipmentUpgrade.material,
            error_code = isHighest ? ErrorCode.EQUIPMENT_LEVEL_MAX : lacksGold ? ErrorCode.EQUIPMENT_NOT_ENOUGH_GOLD : 0,
            gold_need = !isHighest && lacksGold ? OfflineLogic.Missing(equipmentUpgrade.price, gameData.gold) : 0,
        };
        require.can_upgrade = require.enough_material && require.error_code == 0;

        for (int level = model.m_Level; level < highest; level++)
        {
            DBEquipmentUpgrade next = DBHelper.GetEquipmentUpgradeByLevel(level);
            int gold = require.max_need_gold + next.price, material = require.max_need_material + next.material;
            if (gameData.gold < gold || held < material) break;
            (require.max_need_gold, require.max_need_material) = (gold, material);
            require.maxlevelup++;
        }
        return require;
    }

    /// <summary>What went into an item since level 1, and comes back when it returns there.</summary>
    public static LevelDownEquipmentRequire GetLevelDownValue(EquipmentModel model)
    {
        List<DBEquipmentUpgrade> paid = [.. Enumerable.Range(1, Math.Max(0, model.m_Level - 1)).Select(DBHelper.GetEquipmentUpgradeByLevel)];
        return new()
        {
            can_downgrade = paid.Count > 0,
            error_code = paid.Count > 0 ? 0 : ErrorCode.EQUIPMENT_LEVEL_MAX,
            total_gold = paid.Sum(level => level.price),
            total_material = paid.Sum(level => level.material),
        };
    }
}

sealed class UpgradeEquipmentRequire
{
    /// <summary>The next level can be bought now.</summary>
    public bool can_upgrade;
    public bool enough_material;
    public int need_material;
    public int current_material;
    public int error_code;

    /// <summary>The gold that is missing for the next level.</summary>
    public int gold_need;

    /// <summary>The levels that can be bought in one go, and what they cost together.</summary>
    public int maxlevelup;
    public int max_need_material;
    public int max_need_gold;
}

sealed class LevelDownEquipmentRequire
{
    public bool can_downgrade;
    public int total_material;
    public int total_gold;
    public int error_code;
}
