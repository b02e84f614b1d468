namespace Velduran;

/// <summary>Event worlds: their achievements, and more attempts for rubies.</summary>
static partial class OfflineLogic
{
    /// <summary>Everything that was reached and not claimed yet, in one bundle.</summary>
    public static BaseRewardResponse GetEventAchievement(List<DBAchievement> achievements)
    {
        var sum = new OfferData();
        foreach (DBAchievement achievement in achievements)
        {
            if (AchievementUtils.GetAchievementComplete(achievement.achieveId) || GachaManager.GetBPOffer(achievement.gachabox) is not { } prize) continue;
            sum.AddOffer(prize);
            AchievementUtils.SetAchievementComplete(achievement.achieveId);
        }
        return Pay(sum, "event_achivement");
    }

    public static BaseResponse RechargeEvent(DBEvent dbEvent)
    {
        int count = EventUtils.GetRecharge(dbEvent);
        if (count >= dbEvent.max_recharge) return Refuse<BaseResponse>(ErrorCode.EVENT_MAX_RECHARGE);
        if (RefuseWithoutRuby<BaseResponse>(dbEvent.recharge_price, ErrorCode.EVENT_NOT_ENOUGH_RUBY) is { } refusal) return refusal;

        DBHelper.DecreaseRuby(Record, dbEvent.recharge_price, "event_recharge");
        EventUtils.SetRecharge(dbEvent, count + 1);
        EventUtils.SetAttemp(dbEvent, 0);
        QZGameLog.LogEvent(QZGameLogCode.event_recharge, ("event_name", dbEvent.name_code));
        return Done<BaseResponse>();
    }

    /// <summary>Gives back what reviving has cost in a run that the end of its event cut short.</summary>
    public static void RefundEventRun()
    {
        GameDataManager run = GameDataManager.getInstance();
        run.ClearMissionData();
        (int rubies, int revives, _) = run.GetRefundData();
        (run.m_ReviveRuby, run.m_ReviveCount) = (0, 0);
        if (rubies > 0) DBHelper.IncreaseRuby(Record, rubies, "event_refund");
        Record.revive += revives;
        Keep();
    }
}
