namespace Velduran;

/// <summary>What a small game is paid with.</summary>
enum MiniGameFare { Token, Video }

/// <summary>What the small games share: the price of a game, and the chests for its points.</summary>
static partial class OfflineLogic
{
    /// <summary>For a game that takes a while: takes a token, or counts the video that was watched, and saves.</summary>
    public static BaseResponse PayMiniGame(MiniEventType type, MiniGameFare fare)
    {
        BaseResponse paid = TakeFare(type, fare);
        if (paid.success == 0) return paid;
        PutStake(RewardType.mini_event_token, $"{type}");
        Keep();
        return paid;
    }

    public static BaseRewardResponse ClaimMiniEventChest(MiniEventType type, int index)
    {
        if (MiniEventUtils.ChestsOf(type).FirstOrDefault(row => row.index == index) is not { } chest || !MiniEventUtils.CanClaim(type, chest))
            return Refuse<BaseRewardResponse>();
        DBHelper.SetMiniEventRewardChestClaim(type, index, true);
        BaseRewardResponse paid = Pay(chest.rewards, $"mini_event_{type}_reward", new() { ["reward_index"] = index.ToString() });
        ReportChest(type, chest);
        NotificationCenter.PostNotification(null, GameEvent.EVENT_UPDATE_MINI_EVENT);
        return paid;
    }

    /// <summary>Does not save, so that a rule can store fare and result in one piece.</summary>
    static BaseResponse TakeFare(MiniEventType type, MiniGameFare fare)
    {
        if (fare == MiniGameFare.Token && !MiniEventUtils.HasAnyToken(type)) return Refuse<BaseResponse>(ErrorCode.MINI_EVENT_NO_TOKEN);
        if (fare == MiniGameFare.Video && MiniEventUtils.VideosLeft(type) == 0) return Refuse<BaseResponse>(ErrorCode.MINI_EVENT_NO_MORE_ADS);
        if (fare == MiniGameFare.Token) SpendToken(type);
        else MiniEventUtils.StateOf(type)!.mini_event_ad_play++;
        return new() { success = 1 };
    }

    static void SpendToken(MiniEventType type)
    {
        string name_code = MiniEventUtils.GetMiniEventNameCode(type);
        // The wait for a new token begins when the first one is missing.
        if (MiniEventUtils.TokensOf(type) == MiniEventUtils.MaxTokensOf(type)) MiniEventUtils.SaveLastMiniEventReloadTokenTime(type, GameTime.Now);
        DBHelper.DecreaseMiniEventToken(Record, type, 1, name_code);
        MiniEventManager.StartRefillMiniEventTokenIfPossible(type);
        MyLocalNotificationManager.SendNoti_MiniGame(type, DBHelper.GetConfigInt($"last_{name_code}_reload_token_time", 1800) / 60);
    }

    static void ReportChest(MiniEventType type, DBMiniEventReward chest)
    {
        QZGameLog.LogEvent(QZGameLogCode.mini_event_progress_claim_chest, ("event_code", chest.mini_event_name_code), ("chest_id", chest.index.ToString()));
        (string, object)[] claim =
        [
            ("action", "claim"), ("score", -1), ("reward", chest.goal.ToString()),
            ("cumulative_score", DBHelper.GetPlayerMiniEventRewardPoint(type)), ("roll_left", MiniEventUtils.TokensOf(type)),
        ];
        if (type == MiniEventType.Monopoly) QZGameLog.LogEvent(QZGameLogCode.monopoly_event, claim);
        if (type == MiniEventType.WhackAMole) QZGameLog.LogEvent(QZGameLogCode.whack_event, [.. claim, ("nor_boom_gold_hat_rats", "none")]);
    }
}
