namespace Velduran.Balance;

/// <summary>The gift of the day, and the chests above it.</summary>
sealed class Calendar() : Habit(GameFeature.DailyReward, Turn.Take)
{
    public override bool Look(Visit visit) =>
        TryEach(DBHelper.GetDailyRewardDays(), OfflineLogic.ClaimDailyReward) | TryEach(DBHelper.GetDailyRewardChestDays(), OfflineLogic.ClaimDailyRewardChest);
}
