/*
 * Spends mastery points on single nodes and sells the points of a whole tree back for rubies. Both
 * paths check first and refuse while nothing has changed, then write to the player's data and end
 * in KeepMastery, which updates the mastery stats before it saves.
 */
namespace Velduran;

static partial class OfflineLogic
{
    public static BaseResponse DoLevelUpMastery(DBMastery node)
    {
        MasteryLevelUpStatus status = MasteryUtils.GetLevelUpStatus(node);
        if (!status.can_levelup) return Refuse<BaseResponse>(status.error_code);
        Player.SetMasteryLevel(node.mastery_id, status.current_level + 1);
        TrackSpent($"mastery_{node.type}_point", "level_up_mastery", status.current_point, node.cost);
        Player.SetMasteryPoint(status.current_point - node.cost, node.type);
        return KeepMastery();
    }

    /// <summary>Rubies buy back all points of a tree. One on which none were spent stays as it is, for nothing.</summary>
    public static BaseResponse DoResetMastery(MasteryType type)
    {
        int refund = MasteryUtils.SpentOn(type), price = MasteryUtils.ResetPrice;
        if (refund == 0) return Refuse<BaseResponse>();
        if (RefuseWithoutRuby<BaseResponse>(price, ErrorCode.NOT_ENOUGH_RUBY) is { } refusal) return refusal;
        DBHelper.DecreaseRuby(Record, price, "mastery_reset");
        // The refund was summed before the tree is reset, and is added to the points in hand: 3 in
        // hand and 12 spent make 15.
        Player.ResetMasteryPoint(MasteryUtils.PointsOf(type) + refund, type.Text());
        return KeepMastery();
    }

    static BaseResponse KeepMastery()
    {
        HeroStats.UpdateMasteryStat();
        return Done<BaseResponse>();
    }
}
