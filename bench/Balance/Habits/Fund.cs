namespace Velduran.Balance;

/// <summary>The free track of the growth fund.</summary>
sealed class Fund() : Habit(GameFeature.GrowthFund, Turn.Take)
{
    public override bool Look(Visit visit) =>
        TryEach(DBHelper.GetListDBGrowthFund().Where(GrowthFundUtils.CanClaimAny), static step => OfflineLogic.ClaimGFReward(step, GrowthFundType.Free));
}
