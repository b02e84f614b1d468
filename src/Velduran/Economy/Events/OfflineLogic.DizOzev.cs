using System.Globalization;

namespace Velduran;

/// <summary>The mini game with the balls: what a round costs and pays.</summary>
static partial class OfflineLogic
{
    const int MinutesToNextRound = 30;

    static readonly RowsBy<DBMiniEventReward, string> miniEventRewards = new(row => row.category);

    public static BaseResponse PlayDizOzevGameByToken()
    {
        const string Event = "mini_event_dizozev";
        int tokens = Player.mini_event_data.GetValueOrDefault(Event)?.mini_event_token ?? 0;
        if (tokens < 1) return Refuse<BaseResponse>(ErrorCode.MINI_EVENT_NO_TOKEN);
        DBHelper.DecreaseMiniEventToken(Record, MiniEventType.DizOzev, 1, Event);

        // New tokens come from the moment on at which the first one is missing.
        if (tokens == DBHelper.GetConfigInt($"max_{Event}_token", 2))
            UserData.SetDataString($"last_mini_event_{MiniEventType.DizOzev}_reload_token_time", GameTime.Now.ToString(CultureInfo.InvariantCulture));
        Keep();
        MyLocalNotificationManager.SendNoti_MiniGame(MiniEventType.DizOzev, MinutesToNextRound);
        return new() { success = 1 };
    }

    /// <summary>Whether a video still buys a round today. The game counts the rounds.</summary>
    public static BaseResponse PlayDizOzevGameByWatchAd() =>
        Player.mini_event_data.GetValueOrDefault("mini_event_dizozev")?.mini_event_ad_play >= DBHelper.GetConfigInt("cf_mini_event_daily_play_ads", 5)
            ? Refuse<BaseResponse>(ErrorCode.MINI_EVENT_NO_MORE_ADS)
            : new() { success = 1 };

    /// <summary>By the level reached; the best reward is for those beyond all goals.</summary>
    public static (BaseRewardResponse answer, OfferData offer) GetMiniEventDizozevReward(int level, int kills)
    {
        IReadOnlyList<DBMiniEventReward> rounds = miniEventRewards.All("DizozevRoundPoint");
        DBMiniEventReward? reached = rounds.FirstOrDefault(row => row.goal > level) ?? rounds.LastOrDefault();
        OfferData offer = ItemRewardDataConfig.ConvertListRewardConfigToOfferData(reached?.rewards);
        Player.mini_event_dizozev_data.total_point += kills;
        return (Pay(offer, "dizozev_round_reward"), offer);
    }
}
