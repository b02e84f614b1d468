namespace Velduran.Balance;

/// <summary>The presents of the weeks after the first.</summary>
sealed class WeeklyGifts() : Habit(HomePlace.WeeklyGift, Turn.Take)
{
    public override bool Look(Visit visit) => WeeklyGiftUtils.Waiting is { } gift
        && OfflineLogic.ClaimDailyGift(gift, isDouble: visit.Appointment.TakesVideos && WeeklyGiftUtils.CanDouble).success > 0;
}
