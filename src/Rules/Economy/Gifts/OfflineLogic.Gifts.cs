namespace Velduran;

/// <summary>Gifts for coming back. Each is marked in the same step in which it is paid, and paid once.</summary>
static partial class OfflineLogic
{
    /// <summary>The gift of a day of the calendar's present week; <paramref name="day"/> counts on over the weeks.</summary>
    public static ClaimDailyRewardResponse ClaimDailyReward(int day)
    {
        if (!DBHelper.CanClaimDailyReward(day)) return Refuse<ClaimDailyRewardResponse>();
        Player.SetDailyReward(DBHelper.GetDailyRewardDayInWeek(day), true);
        return PayGift<ClaimDailyRewardResponse>(DBHelper.GetDBDailyRewardByDay(day)!, "daily_reward_claim_daily", day);
    }

    /// <summary>Every second day of ten there is a chest.</summary>
    public static ClaimDailyRewardChestResponse ClaimDailyRewardChest(int day)
    {
        if (!DBHelper.CanClaimDailyRewardChest(day)) return Refuse<ClaimDailyRewardChestResponse>();
        Player.SetDailyRewardChest(day, true);
        return PayGift<ClaimDailyRewardChestResponse>(DBHelper.GetDBDailyRewardChestByDay(day)!, "daily_reward_claim_chest", day);
    }

    public static ClaimLogin7DaysRewardResponse ClaimLogin7DaysReward(int day)
    {
        if (!DBHelper.CanClaimLogin7DaysReward(day)) return Refuse<ClaimLogin7DaysRewardResponse>();
        Player.SetLogin7DaysReward(day, true);
        return PayGift<ClaimLogin7DaysRewardResponse>(DBHelper.GetDBLogin7DaysRewardByDay(day)!, "login_7_day_reward_claim", day);
    }

    /// <summary>The gift of the week.</summary>
    /// <param name="isDouble">A video was watched for it.</param>
    public static ClaimDailyGiftResponse ClaimDailyGift(DBDailyGift gift, bool isDouble)
    {
        if (WeeklyGiftUtils.Waiting?.day != gift.day) return Refuse<ClaimDailyGiftResponse>();
        DailyGiftData taken = DBHelper.GetPlayerDailyGift();
        OfferData offer = ItemRewardDataConfig.ConvertListRewardConfigToOfferData(gift.rewards);
        if (isDouble) offer.AddOffer(offer.Clone());
        taken.check[gift.day] = 1;
        taken.last_day = GameTime.Today;
        return Pay<ClaimDailyGiftResponse>(offer, "weekly_gift", DayOf(gift.day));
    }

    static T PayGift<T>(DBDailyGift gift, string location, int day) where T : Response<BaseRewardData>, new() =>
        Pay<T>(ItemRewardDataConfig.ConvertListRewardConfigToOfferData(gift.rewards), location, DayOf(day));

    static Dictionary<string, string> DayOf(int day) => new() { ["day"] = day.ToString() };
}
