namespace Velduran;

/// <summary>How often battles are played, what their end pays, and getting up again in the middle of one.</summary>
static partial class OfflineLogic
{
    /// <summary>A battle begins.</summary>
    public static void CountPlay(GameMode mode, int world)
    {
        Player.play_story_mode_count++;
        Player.GetGamePlayCount(mode, world).m_PlayCount++;
    }

    public static BaseRewardResponse FinishWorld(OfferData? reward)
    {
        GameTracking.TrackGameplayCount(Record);
        return Pay(reward, "finish_world_");
    }

    /// <summary>Pays the coins only: the prize of a won trial waits on its card.</summary>
    public static BaseRewardResponse FinishTrial(ChallengeMissionModel trial, bool isWin, OfferData? reward)
    {
        if (isWin) Player.UpdateChallengeMissions(new() { m_MissionData = trial.Clone(), m_IsComplete = 1 });
        return FinishWorld(reward);
    }

    /// <summary>After a video, the gold that a run has paid comes once more.</summary>
    public static void DoubleRunGold(double gold)
    {
        if (gold > 0) DBHelper.IncreaseGold(Record, gold, "x2_gold_clear_map");
        Keep();
    }

    public static BaseRewardResponse FinishGoldRush(bool isWin, OfferData? reward) =>
        FinishDailyEvent(GameMode.GoldRush, isWin, reward, "finish_gold_rush");

    public static BaseRewardResponse FinishBossRaid(bool isWin, OfferData? reward) =>
        FinishDailyEvent(GameMode.BossRaid, isWin, reward, "finish_boss_raid");

    public static UsingReviveResponse UsingRevive()
    {
        Record.revive = Math.Max(Record.revive - 1, 0);
        return Revived();
    }

    /// <param name="revive_count">Which revive of the battle it is.</param>
    public static UsingReviveResponse UsingReviveRuby(int ruby, int revive_count)
    {
        if (RefuseWithoutRuby<UsingReviveResponse>(ruby, ErrorCode.REVIVE_NOT_ENOUGH_RUBY) is { } refusal) return refusal;
        DBHelper.DecreaseRuby(Record, ruby, $"revive_x{revive_count}", new() { ["revive_count"] = revive_count.ToString() });
        return Revived();
    }

    static UsingReviveResponse Revived()
    {
        Keep();
        return new() { success = 1, data = new() { game_data = Record } };
    }

    static BaseRewardResponse FinishDailyEvent(GameMode mode, bool isWin, OfferData? reward, string location)
    {
        GamePlayCountModel count = Player.GetGamePlayCount(mode, GameDataManager.getInstance().m_CurWorld);
        if (isWin)
        {
            count.m_WinCount++;
            GameTracking.TrackWinCount(Record);
        }
        else
        {
            count.m_LoseCount++;
            GameTracking.TrackGameOver(Record);
        }
        GameTracking.TrackGameplayCount(Record);
        DailyEventUtils.LogTrackEndDailyEvent(mode, isWin ? "win" : "lose");
        return Pay(reward, location);
    }
}
