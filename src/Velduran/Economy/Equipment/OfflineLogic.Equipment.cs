/*
 * Raises a piece of gear by one or several levels against gold and material, and sets it back to
 * level 1 for a refund. The caller brings a require object that has already settled whether and
 * how far the player can pay; a refusal passes its error code on and changes nothing. Both
 * upgrades run through Upgrade, and the changes of level end in KeepEquipment, which stores the
 * piece, queues its update and calls Keep.
 */
namespace Velduran;

/// <summary>The player's single pieces of gear, which rise for gold and the material of their kind.</summary>
static partial class OfflineLogic
{
    public static BaseResponse DoUpgradeEquipment(UpgradeEquipmentRequire require, EquipmentModel model)
    {
        if (!require.can_upgrade) return new() { error_code = require.error_code, gold_need = require.gold_need };
        BaseResponse answer = Upgrade(model, 1, DBHelper.GetEquipmentUpgradeByLevel(model.m_Level).price, require.need_material, "upgrade_equipment");
        // The level reached is the model's plus one, because Upgrade writes to the stored item and
        // not to the model.
        if (answer.success > 0) GameAchievementUltis.RecordLevelEquipment(model.m_Level + 1);
        return answer;
    }

    /// <summary>As many levels as the player can pay.</summary>
    public static BaseResponse DoUpgradeMaxEquipment(UpgradeEquipmentRequire require, EquipmentModel model)
    {
        if (!require.can_upgrade) return new() { error_code = require.error_code, gold_need = require.gold_need };
        return Upgrade(model, require.maxlevelup, require.max_need_gold, require.max_need_material, "upgrade_max_equipment");
    }

    /// <summary>Back to level 1, for all that was paid.</summary>
    public static LevelDownResponse DoLevelDown(EquipmentModel model)
    {
        LevelDownEquipmentRequire value = EquipmentUtils.GetLevelDownValue(model);
        // The refund is worked out from the model, so the stored piece must still be at the
        // model's level; otherwise nothing is paid.
        if (!value.can_downgrade || DBHelper.GetDBPlayerEquipmentFromDB(model.m_Uid) is not { } item || item.level != model.m_Level)
            return Refuse<LevelDownResponse>(value.error_code);
        string type = model.GetTypeString();
        DBHelper.IncreaseGold(Record, value.total_gold, "leveldown");
        MyUtils.AddMaterial(Record, type, value.total_material);
        item.level = 1;
        KeepEquipment(item);
        return new() { success = 1, data = new() { gold = value.total_gold, material = value.total_material > 0 ? new() { [type] = value.total_material } : [] } };
    }

    static BaseResponse Upgrade(EquipmentModel model, int levels, int gold, int material, string location)
    {
        // Looked up before anything is taken, so a missing piece costs nothing.
        if (DBHelper.GetDBPlayerEquipmentFromDB(model.m_Uid) is not { } item) return Refuse<BaseResponse>();
        string type = model.GetTypeString();
        DBHelper.DecreaseGold(Record, gold, location);
        if (material > 0)
        {
            // Tracked first, because it reports the stock from before the deduction.
            TrackSpent("materials_" + type, location, MyUtils.GetMaterial(Record, type), material);
            MyUtils.AddMaterial(Record, type, -material);
        }
        item.level += levels;
        KeepEquipment(item);
        return new() { success = 1 };
    }

    static void KeepEquipment(DBPlayerEquipmentItem item)
    {
        DBHelper.AddNewItem(item);
        TaskCreator.AddTaskUpdatePlayerEquipmentItem(item);
        Keep();
    }
}
