namespace Velduran.Balance;

/// <summary>The gifts of the first seven days.</summary>
sealed class LoginGifts() : Habit(GameFeature.Login7Day, Turn.Take)
{
    public override bool Look(Visit visit)
    {
        int today = DBHelper.GetCurrentLogin7DaysRewardDay();
        OfflineLogic.ClaimLogin7DaysReward(today);
        return DBHelper.IsLogin7DaysRewardClaimed(today); // mostly its popup was quicker
    }
}
