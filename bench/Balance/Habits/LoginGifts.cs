namespace Velduran.Balance;

/// <summary>The gifts of the first seven days, and the presents of the weeks after them.</summary>
sealed class LoginGifts() : Habit(GameFeature.Login7Day, Turn.Take)
{
    public override bool Look(Visit visit)
    {
        if (WeeklyGiftUtils.Waiting is { } gift) return OfflineLogic.ClaimDailyGift(gift, isDouble: visit.Appointment.TakesVideos && WeeklyGiftUtils.CanDouble).success > 0;
        int today = DBHelper.GetCurrentLogin7DaysRewardDay();
        OfflineLogic.ClaimLogin7DaysReward(today);
        return DBHelper.IsLogin7DaysRewardClaimed(today); // mostly its popup was quicker
    }
}
