namespace Velduran;

/// <summary>The small games: their rows, points and chests, and what a new day does to them.</summary>
static partial class DBHelper
{
    static readonly RowsBy<DBMiniEventReward, string> rewardsOfMiniEvent = new(row => row.mini_event_name_code);

    public static IReadOnlyList<DBMiniEventReward> GetListMiniEventRewards(string eventName) => rewardsOfMiniEvent.All(eventName);

    public static List<DBMiniEventMonopolySpin> GetListMonopolySpins() => GetList<DBMiniEventMonopolySpin>();

    public static List<DBMiniEventWhackAMoleHole> GetListMoleHoles() => GetList<DBMiniEventWhackAMoleHole>();

    public static List<DBMiniEventReward> GetListWhackAMoleSmashRewards() =>
        [.. GetListMiniEventRewards(MiniEventUtils.GetMiniEventNameCode(MiniEventType.WhackAMole)).Where(static row => row.category == nameof(MiniEventRewardCategory.WhackAMoleSmashPoint))];

    /// <summary>What fills its bar of chests.</summary>
    public static int GetPlayerMiniEventRewardPoint(MiniEventType type) =>
        !MiniEventUtils.IsMiniEventUnlock(type) || GetGameData()?.data is not { } player ? 0 : type switch
        {
            MiniEventType.Monopoly => player.mini_event_monopoly_data.total_dice_point,
            MiniEventType.WhackAMole => player.mini_event_whackamole_data.total_point,
            MiniEventType.DizOzev => player.mini_event_dizozev_data.total_point,
            _ => 0,
        };

    public static bool IsMiniEventRewardChestClaim(MiniEventType type, int chestID) =>
        MiniEventUtils.StateOf(type)?.reward_progress_claim.GetValueOrDefault(ProgressChestKey(chestID)) ?? false;

    public static void SetMiniEventRewardChestClaim(MiniEventType type, int chestID, bool isClaim) =>
        MiniEventUtils.StateOf(type)?.reward_progress_claim[ProgressChestKey(chestID)] = isClaim;

    /// <summary>True when a new day has begun for any of them.</summary>
    public static bool CheckNewDayAllMiniEvent() => MiniEventUtils.Games.Count(CheckNewDayMiniEvent) > 0;

    /// <summary>The chests of the ball game are a track for life, so there a day brings only new refills and videos.</summary>
    public static bool CheckNewDayMiniEvent(MiniEventType type)
    {
        if (!MiniEventUtils.IsMiniEventUnlock(type) || MiniEventManager.IsOpen(type) || !new DayStamp(ActiveDayKey(type)).Renew()) return false;
        if (type == MiniEventType.DizOzev && MiniEventUtils.StateOf(type) is { } state) (state.mini_event_daily_fill, state.mini_event_ad_play) = (0, 0);
        else ResetMiniEvent(type);
        return true;
    }

    /// <summary>No points and all chests closed. The wallet is filled up; what was bought or won beyond that stays.</summary>
    public static void ResetMiniEvent(MiniEventType type)
    {
        if (!MiniEventUtils.IsMiniEventUnlock(type) || GetGameData()?.data is not { } player) return;
        if (type == MiniEventType.Monopoly) player.mini_event_monopoly_data = new();
        if (type == MiniEventType.WhackAMole) player.mini_event_whackamole_data = new();
        int tokens = Math.Max(MiniEventUtils.TokensOf(type), MiniEventUtils.MaxTokensOf(type));
        player.mini_event_data[MiniEventUtils.GetMiniEventNameCode(type)] = new() { mini_event_token = tokens };
        MiniEventUtils.SaveLastMiniEventReloadTokenTime(type, GameTime.Now);
    }

    static string ProgressChestKey(int chestID) => $"RewardProgressChest-{chestID}";
}
