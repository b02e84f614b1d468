/*
 * Pays out event achievements as one sum and sells further attempts at an event for rubies. Claims
 * are kept as user properties and recharges as a count per event, so both methods can tell on a
 * later call what was already used.
 */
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
            if (AchievementUtils.GetAchievementComplete(achievement.achieveId)) continue;
            sum.AddOffer(GachaManager.GetBPOffer(achievement.gachabox));
            // Marked inside the loop, so an achievement listed twice pays once.
            AchievementUtils.SetAchievementComplete(achievement.achieveId);
        }
        return Pay(sum, "event_achivement");
    }

    public static BaseResponse RechargeEvent(DBEvent dbEvent)
    {
        string recharges = "event_recharge_" + dbEvent.name_code;
        int count = UserData.GetDataInt(recharges, 0);
        // With a max_recharge of 2, counts 0 and 1 pass and 2 is refused.
        if (count >= dbEvent.max_recharge) return Refuse<BaseResponse>(ErrorCode.EVENT_MAX_RECHARGE);
        if (RefuseWithoutRuby<BaseResponse>(dbEvent.recharge_price, ErrorCode.EVENT_NOT_ENOUGH_RUBY) is { } refusal) return refusal;

        DBHelper.DecreaseRuby(Record, dbEvent.recharge_price, "event_recharge");
        UserData.SetDataInt(recharges, count + 1);
        // The attempts start afresh, while the count of recharges stays.
        UserData.ClearKey("event_attempt_" + dbEvent.name_code);
        QZGameLog.LogEvent(QZGameLogCode.event_recharge, ("event_name", dbEvent.name_code));
        Keep();
        return new() { success = 1 };
    }
}
