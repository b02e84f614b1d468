namespace Velduran.Balance;

/// <summary>The free track of the pass, and its daily tasks.</summary>
sealed class Pass() : Habit(GameFeature.BattlePass, Turn.Take)
{
    public override bool Look(Visit visit) =>
        TryEach(BattlePassUtils.GetListPlayerBpTask(BPTaskType.Daily).Where(BattlePassUtils.CanClaimQuest), OfflineLogic.ClaimBPTask)
        | TryEach(BattlePassUtils.Levels.Where(BattlePassUtils.CanClaimAny), static level => OfflineLogic.ClaimBPReward(level, BPRewardType.Normal));
}
