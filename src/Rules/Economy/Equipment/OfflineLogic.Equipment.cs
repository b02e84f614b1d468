/*
 * An item gains one or several levels for gold and material, or falls back to level 1 and returns
 * them. Both upgrade calls run through Upgrade, which checks the request against the stored row
 * and the current balance before it takes anything. Only the stored row gets the new level; the
 * caller's model keeps the old one and is refused if it is used again after a rise. KeepEquipment
 * closes each successful change.
 */
namespace Velduran;

/// <summary>The player's single pieces of gear, which rise for gold and the material of their kind.</summary>
static partial class OfflineLogic
{
    public static BaseResponse DoUpgradeEquipment(UpgradeEquipmentRequire require, EquipmentModel model) => Upgrade(require, model, 1, "upgrade_equipment");

    /// <summary>As many levels as the player can pay.</summary>
    public static BaseResponse DoUpgradeMaxEquipment(UpgradeEquipmentRequire require, EquipmentModel model) =>
        Upgrade(require, model, require.maxlevelup, "upgrade_max_equipment");

    /// <summary>Back to level 1, for all that was paid.</summary>
    public static LevelDownResponse DoLevelDown(EquipmentModel model)
    {
        LevelDownEquipmentRequire value = EquipmentUtils.GetLevelDownValue(model);
        // The refund is worked out from the model's level, so the row must still have that level.
        // After the reset to 1 a repeated call with the same model fails here.
        if (!value.can_downgrade || DBHelper.GetDBPlayerEquipmentFromDB(model.m_Uid) is not { } item || item.level != model.m_Level)
            return Refuse<LevelDownResponse>(value.error_code);
        string type = model.GetTypeString();
        DBHelper.IncreaseGold(Record, value.total_gold, "leveldown");
        MyUtils.AddMaterial(Record, type, value.total_material);
        item.level = 1;
        KeepEquipment(item);
        return new() { success = 1, data = new() { gold = value.total_gold, material = value.total_material > 0 ? new() { [type] = value.total_material } : [] } };
    }

    /// <param name="shown">It may be out of date: the stored piece and the balance have the last word.</param>
    static BaseResponse Upgrade(UpgradeEquipmentRequire shown, EquipmentModel model, int levels, string location)
    {
        if (!shown.can_upgrade) return Refusal(shown);
        if (DBHelper.GetDBPlayerEquipmentFromDB(model.m_Uid) is not { } item || item.level != model.m_Level) return Refuse<BaseResponse>();
        // Price and reach are worked out again, since gold or material may have been spent after
        // the caller's check.
        UpgradeEquipmentRequire now = EquipmentUtils.GetUpgradeValue(Record, model, DBHelper.GetEquipmentUpgradeByLevel(item.level));
        // It is all or nothing: if 5 levels were shown and the balance now covers 3, none is
        // bought.
        if (now.maxlevelup < levels) return Refusal(now);

        // The row of a level holds the price of leaving it. From level 4, three levels cost rows
        // 4, 5 and 6 and end at level 7.
        List<DBEquipmentUpgrade> steps = [.. Enumerable.Range(item.level, levels).Select(DBHelper.GetEquipmentUpgradeByLevel)];
        int gold = steps.Sum(step => step.price), material = steps.Sum(step => step.material);
        string type = model.GetTypeString();
        DBHelper.DecreaseGold(Record, gold, location);
        if (material > 0)
        {
            // The tracker gets the balance from before the payment, so this must come ahead of
            // AddMaterial.
            TrackSpent("materials_" + type, location, MyUtils.GetMaterial(Record, type), material);
            MyUtils.AddMaterial(Record, type, -material);
        }
        item.level += levels;
        Deed.RaiseGear.Count(levels);
        KeepEquipment(item);
        return new() { success = 1 };

        static BaseResponse Refusal(UpgradeEquipmentRequire why) => new() { error_code = why.error_code, gold_need = why.gold_need };
    }

    /// <summary>
    /// Call it after balance and row have both changed, since Keep comes last and closes the whole
    /// change.
    /// </summary>
    static void KeepEquipment(DBPlayerEquipmentItem item)
    {
        DBHelper.AddNewItem(item);
        TaskCreator.AddTaskUpdatePlayerEquipmentItem(item);
        Keep();
    }
}
