/*
 * Helmets are equipped, raised to a target level and fused. CheckUpgradeHelmet finds out how far
 * the material on Player reaches; both enhancing calls pass a target level to Enhance, which
 * repeats that check on the stored row. Fusion raises the rarity of one row and deletes two others
 * against a refund. Enhance and DoFuseHelmet end in KeepHelmet, which stores the row, refreshes
 * the stats and returns a new model.
 */
namespace Velduran;

/// <summary>Helmets rise with a material of theirs, up to a level by their rarity. Three of them make one that is rarer.</summary>
static partial class OfflineLogic
{
    public static HelmetUpgradeStatus CheckUpgradeHelmet(HelmetModel model)
    {
        int highest = HelmetModel.MaxLevelOf(model.m_Rarity), level = model.m_Level, sum = 0;
        // The other fields stay 0 here, so a next_max_level of 0 lets no target level through in
        // Enhance.
        if (level >= highest) return new() { error_code = ErrorCode.HELMET_LEVEL_MAX };

        int nextPrice = DBHelper.GetListDBHelmetUpgrade().Find(row => row.level == level + 1)?.cost ?? 0;
        // This relies on rows in rising order of level. At level 3 with 100 material and costs of
        // 30, 40 and 50 the sum goes to 30, then 70, and 120 is too much: next_max_level is 5 for
        // 70.
        foreach (DBHelmetUpgrade next in DBHelper.GetListDBHelmetUpgrade().Where(row => row.level > model.m_Level))
        {
            if (next.level > highest || sum + next.cost > Player.helmet_material) break;
            (level, sum) = (next.level, sum + next.cost);
        }
        // With only 20 material in that case the level stays 3, and both costs show the 30 that
        // the next level needs.
        bool isAffordable = Player.helmet_material >= nextPrice;
        return new()
        {
            error_code = isAffordable ? 0 : ErrorCode.HELMET_NOT_ENOUGH_MATERIAL,
            material_enhance_cost = nextPrice,
            material_max_level_cost = isAffordable ? sum : nextPrice,
            next_max_level = level,
        };
    }

    /// <param name="uid">Empty to take it off.</param>
    public static BaseResponse DoEquipHelmet(string uid)
    {
        Player.SetEquippedHelmet(uid);
        HeroStats.UpdateHelmetStat();
        return Done<BaseResponse>();
    }

    public static EnhanceHelmetResponse DoEnhanceHelmet(HelmetModel model, HelmetUpgradeStatus status) =>
        Enhance(model, status, model.m_Level + 1, "enhance_helmet");

    /// <summary>As far as the material reaches.</summary>
    public static EnhanceHelmetResponse DoEnhanceHelmetMaxLevel(HelmetModel model, HelmetUpgradeStatus status) =>
        Enhance(model, status, status.next_max_level, "enhance_helmet_max");

    /// <summary>The first helmet becomes rarer; the other two go, and what went into them comes back.</summary>
    public static HelmetFusionResponse DoFuseHelmet(DBPlayerHelmet main, DBPlayerHelmet first, DBPlayerHelmet second)
    {
        if (main.rarity >= (int)HelmetModel.HighestRarity) return Refuse<HelmetFusionResponse>(ErrorCode.HELMET_RARITY_MAX);
        List<string> gone = [first.uid, second.uid];
        // Three different uids must each have a stored row of the main helmet's rarity. The same
        // helmet given twice leaves two uids, and a deleted one has no rarity, so either is
        // refused.
        bool areThreeAlike = gone.Append(main.uid).Distinct().Count(uid => DBHelper.GetDBPlayerHelmetByUid(uid)?.rarity == main.rarity) == 3;
        if (!areThreeAlike) return Refuse<HelmetFusionResponse>();
        // Only after the comparison above, which reads this rarity. The main helmet keeps its
        // level, which is why the refund covers just the other two.
        main.rarity++;
        int material = DBHelper.GetHelmetTotalMaterialEnhance(first.level) + DBHelper.GetHelmetTotalMaterialEnhance(second.level);
        TrackEarned("helmet_material", "fuse_helmet", Player.helmet_material, material);
        Player.helmet_material = Player.helmet_material.Plus(material);

        // If the main helmet is the worn one it stays on; only a worn helmet among the two that go
        // is taken off.
        if (gone.Contains(Player.equipped_helmet_uid ?? "")) Player.RemoveEquippedHelmet();
        DBHelper.DeletePlayerHelmetIds(gone);
        TaskCreator.AddTaskDeleteHelmetItems(gone);
        return new() { success = 1, res_helmet = KeepHelmet(main), res_DBHelmet = main, exchange_helmet_material = material };
    }

    /// <summary>
    /// The level is the target, not a number of steps.
    /// </summary>
    static EnhanceHelmetResponse Enhance(HelmetModel model, HelmetUpgradeStatus status, int level, string location)
    {
        if (!status.can_upgrade || DBHelper.GetDBPlayerHelmetByUid(model.m_Uid) is not { } helmet) return Refuse<EnhanceHelmetResponse>(status.error_code);
        HelmetUpgradeStatus now = CheckUpgradeHelmet(DBHelper.GetHelmetModelFromPlayerHelmet(helmet));
        // A target at or below the stored level means the model is outdated, as after a double
        // tap. One above next_max_level is no longer affordable or exceeds the rarity's limit.
        if (level <= helmet.level || level > now.next_max_level) return Refuse<EnhanceHelmetResponse>(now.error_code);
        // A row holds the price of reaching its level, so going from 3 to 5 costs rows 4 and 5. It
        // must be summed before the helmet's level changes, as the filter reads that level.
        int material = DBHelper.GetListDBHelmetUpgrade().Where(row => row.level > helmet.level && row.level <= level).Sum(row => row.cost);
        TrackSpent("helmet_material", location, Player.helmet_material, material);
        Player.helmet_material -= material;
        helmet.level = level;
        return new() { success = 1, res_helmet = KeepHelmet(helmet) };
    }

    /// <summary>
    /// Call it once all else is changed: the stats, Keep and the returned model all follow from the
    /// state at this point.
    /// </summary>
    static HelmetModel KeepHelmet(DBPlayerHelmet helmet)
    {
        DBHelper.AddNewItem(helmet);
        TaskCreator.AddTaskUpdatePlayerHelmetItem(helmet);
        HeroStats.UpdateHelmetStat();
        Keep();
        return DBHelper.GetHelmetModelFromPlayerHelmet(helmet);
    }
}

sealed class HelmetUpgradeStatus : UpgradeCheck
{
    /// <summary>The price of the next level.</summary>
    public int material_enhance_cost;

    /// <summary>How far the player's material reaches, and what that costs.</summary>
    public int next_max_level;
    /// <summary>
    /// It equals the price of the next level while not even that can be paid.
    /// </summary>
    public int material_max_level_cost;
}

sealed class EnhanceHelmetResponse : BaseResponse
{
    public HelmetModel? res_helmet;
}

sealed class HelmetFusionResponse : BaseResponse
{
    public HelmetModel? res_helmet;
    /// <summary>
    /// The stored row behind res_helmet, with its rarity already raised.
    /// </summary>
    public DBPlayerHelmet? res_DBHelmet;

    /// <summary>The material of the two helmets that went into it.</summary>
    public int exchange_helmet_material;
}
