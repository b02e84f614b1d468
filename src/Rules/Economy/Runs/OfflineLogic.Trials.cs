namespace Velduran;

// The prize of a trial, and the fare of a daily event.
static partial class OfflineLogic
{
    public static BaseRewardResponse ClaimTrial(DBChallengeMode trial)
    {
        if (!TrialUtils.CanClaim(trial)) return Refuse<BaseRewardResponse>();
        Player.UpdateChallengeMissions(new() { m_MissionData = DBHelper.GetChallengeMissionModelByIndex(trial.index), m_IsClaimed = 1 });
        return Pay([.. trial.rewards.Take(1)], "claim_challenge_mode_reward");
    }

    /// <summary>Takes one of today's plays and its price.</summary>
    /// <param name="prepareRun">Asked last; when it says no, nothing is taken.</param>
    public static BaseResponse StartDailyEvent(GameMode mode, Func<bool> prepareRun)
    {
        int price = DailyEventUtils.PriceOf(mode);
        if (!DailyEventUtils.CanPlay(mode)) return Refuse<BaseResponse>();
        if (RefuseWithoutRuby<BaseResponse>(price, ErrorCode.NOT_ENOUGH_RUBY) is { } refusal) return refusal;
        if (!prepareRun()) return Refuse<BaseResponse>();

        if (price > 0) DBHelper.DecreaseRuby(Record, price, "play_boss_raid");
        if (mode == GameMode.BossRaid) Player.boss_raid_play_time--;
        else Player.gold_mine_play_time--;
        GameDataManager.getInstance().m_IsDailyRubyRun = price > 0;
        DailyEventUtils.LogTrackStartEvent(mode);
        return Done<BaseResponse>();
    }
}
