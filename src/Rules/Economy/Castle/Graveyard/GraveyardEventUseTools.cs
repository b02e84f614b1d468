/*
 * Exchanges points from tool use for prizes, with points and prize index both kept in the player's
 * data. PointsFor values a use, CanClaim tests for points and a row, and GetReward repeats those
 * tests before it deducts, advances and pays.
 */
namespace Velduran;

/// <summary>Every use of a tool earns points, and enough of them the next prize of a round that never ends.</summary>
static class GraveyardEventUseTools
{
    public static string eventName => CastleGraveyardUtils.GetGraveyardEventName(GraveyardEventType.UseTools);

    /// <summary>
    /// At least 1, so a configured zero cannot make a prize due at no points.
    /// </summary>
    public static int goal => Math.Max(1, DBHelper.GetConfigInt("cf_graveyard_event_use_tools_ratio", 60));

    public static int Points => Player.graveyard_total_tools_point;

    public static DBGraveyardReward? NextReward => DBHelper.GetGraveyardRewardByIndex(eventName, Player.graveyard_event_usetools_reward_index);

    static DBUserProperty Player => DBHelper.GetGameData()?.data ?? throw new InvalidOperationException("There is no player.");

    public static int PointsFor(CastleGraveyardItemType tool) => tool switch
    {
        CastleGraveyardItemType.Shovel => GameConfigManager.CF_GRAVEYARD_EVENT_USE_TOOLS_SHOVEL_POINT,
        CastleGraveyardItemType.Sword => GameConfigManager.CF_GRAVEYARD_EVENT_USE_TOOLS_SWORD_POINT,
        CastleGraveyardItemType.TNT => GameConfigManager.CF_GRAVEYARD_EVENT_USE_TOOLS_TNT_POINT,
        _ => 0,
    };

    public static bool CanClaim() => Points >= goal && NextReward != null;

    /// <summary>Points beyond the goal stay for the next prize.</summary>
    public static BaseRewardResponse GetReward()
    {
        int totalRewardCount = DBHelper.GetListGraveyardRewardByCategory(eventName).Count;
        // An empty category gets its own error, apart from an index that matches no row.
        if (totalRewardCount < 1) return new() { error_code = ErrorCode.GRAVEYARD_EVENT_NO_REWARDS };
        if (NextReward is not { } row) return new() { error_code = ErrorCode.GRAVEYARD_EVENT_REWARD_MISSING };
        if (Points < goal) return new() { error_code = ErrorCode.GRAVEYARD_EVENT_NOT_ENOUGH_POINTS };
        // With a goal of 60, 130 points leave 70, enough for another claim.
        Player.graveyard_total_tools_point -= goal;
        // NextReward now looks for another row, while the held one is paid. Of three rows, index 2
        // leads back to 0, so indexes must run from 0 without gaps.
        Player.graveyard_event_usetools_reward_index = (row.index + 1) % totalRewardCount;
        return OfflineLogic.Pay(row.rewards, "graveyard_event_use_tools");
    }
}
