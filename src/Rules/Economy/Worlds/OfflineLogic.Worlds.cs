/*
 * Pays a world's chest once, and only when it is the next in the fixed order; any other claim is
 * refused.
 */
namespace Velduran;

static partial class OfflineLogic
{
    /// <summary>A chest of a world, when it is reached and its turn has come.</summary>
    public static BaseRewardResponse ReceiveAchievement(DBAchievement achievement)
    {
        string id = achievement.achieveId;
        if (WorldUtils.NextChest?.achieveId != id || !WorldUtils.CanReceiveAchievement(achievement)) return Refuse<BaseRewardResponse>();
        // Marked before paying, so the same chest is no longer next and a repeated claim is
        // refused.
        AchievementUtils.SetAchievementComplete(id);
        // Its place among the chests of its type, from 1: two before it give 3.
        int level = DBHelper.GetListAchievementByType(achievement.type).TakeWhile(chest => chest.achieveId != id).Count() + 1;
        QZGameLog.LogEvent(QZGameLogCode.chapter_chest_claim, ("chapter_id", id), ("achieveId", id), ("time", id.Split('-').ElementAtOrDefault(1) ?? ""), ("level", level));
        return Pay(achievement.rewards, "achievement_" + id);
    }
}
