namespace Velduran;

/// <summary>The mini game with the balls: what a round costs and pays.</summary>
static partial class OfflineLogic
{
    public static BaseResponse PlayDizOzevGameByToken() => PayMiniGame(MiniEventType.DizOzev, MiniGameFare.Token);

    /// <summary>By the level reached; the best reward is for those beyond all goals.</summary>
    public static (BaseRewardResponse answer, OfferData offer) GetMiniEventDizozevReward(int level, int kills)
    {
        List<DBMiniEventReward> rounds = DBHelper.GetListDizozevRewardsForLevel();
        DBMiniEventReward? reached = rounds.FirstOrDefault(row => row.goal > level) ?? rounds.LastOrDefault();
        OfferData offer = ItemRewardDataConfig.ConvertListRewardConfigToOfferData(reached?.rewards);
        Player.mini_event_dizozev_data.total_point += kills;
        SettleStake();
        return (Pay(offer, "dizozev_round_reward"), offer);
    }
}
