/*
 * Changes the player's part in the season event and pays for it. The spin and both claims take the
 * stored state from SeasonEventUtils.Enter, which first closes an event that another has replaced;
 * they then check their conditions, write the counters and only after that call Pay. A purchase
 * checks its limit and the rubies before taking them. Refusals return before a token, goal or ruby
 * is taken.
 */
namespace Velduran;

/// <summary>The season event: a wheel that takes tokens, quests, and a chest for whoever turned it often.</summary>
static partial class OfflineLogic
{
    /// <summary>One turn of the wheel. The answer tells where it stops.</summary>
    public static SeasonEventSpinResponse SpinSeasonEvent()
    {
        // Must come before the checks: the first call of a new day records the login, and the
        // spins left are then counted from today_spin.
        DBHelper.CheckDailyLoginSeasonEvent();
        SeasonEventData state = SeasonEventUtils.Enter();
        if (!SeasonEventManager.CheckSeasonEventAvailable() || !DBHelper.HasSeasonEventSpinToken()) return Refuse<SeasonEventSpinResponse>();
        if (GetRandomSeasonEventSpinReward() is not { } prize) return Refuse<SeasonEventSpinResponse>();
        OfferData offer = ItemRewardDataConfig.ConvertListRewardConfigToOfferData(prize.item_data);
        // Reported before the decrement, so the log holds the balance before this turn.
        TrackSpent("season_event_token", "season_event_spin", state.season_event_token, 1);
        state.season_event_token--;
        state.total_spin_time++;
        state.today_spin++;
        QZGameLog.LogEvent("get_season_event_spin_reward", ("location", "season_event_spin"));
        var answer = Pay<SeasonEventSpinResponse>(offer, "season_event_spin");
        answer.reward_id = prize.item_id;
        return answer;
    }

    public static DBSeasonEventItem? GetRandomSeasonEventSpinReward()
    {
        // An empty wheel gives null, so the spin is refused before it costs a token.
        List<DBSeasonEventItem> wheel = DBHelper.GetDBSeasonEventItem();
        return wheel.Count == 0 ? null : wheel[Dice.Weighted([.. wheel.Select(item => item.data.spin_rate)])];
    }

    /// <param name="point">The goal that is claimed; the next one is higher.</param>
    public static BaseRewardResponse ClaimSeasonEventQuest(SeasonEventQuestType type, int point)
    {
        SeasonEventData state = SeasonEventUtils.Enter();
        // Only a planned event is needed, so goals can still be claimed after its end. With
        // quest.value 10 and 20 already claimed, the next goal is 10 * (20 / 10 + 1) = 30; any
        // other point is refused, as is 30 again once it is stored.
        if (DBHelper.GetSeasonEventInfo() == null || DBHelper.GetDBSeasonEventQuestByType(type) is not { } quest
            || !SeasonEventUtils.CanClaim(quest) || point != SeasonEventUtils.NextGoal(quest))
            return Refuse<BaseRewardResponse>();
        OfferData offer = ItemRewardDataConfig.ConvertListRewardConfigToOfferData(quest.rewards);
        state.UpdateQuestClaim(type, point);
        QZGameLog.LogEvent(QZGameLogCode.season_event_claim_quest,
            ("event_code", state.event_code), ("quest_type", quest.variable), ("quest_goal", quest.value), SeasonEventUtils.CurrentDay);
        return Pay(offer, "claim_season_event_quest",
            new() { ["event_code"] = state.event_code, ["quest_type"] = quest.variable, ["quest_goal"] = quest.value.ToString() });
    }

    public static BaseRewardResponse ClaimSeasonEventChest()
    {
        SeasonEventData state = SeasonEventUtils.Enter();
        // The conditions are tested first, so no box is opened for a player who may not have it.
        if (!SeasonEventUtils.CanClaimChest() || GachaManager.OpenGachaBox(SeasonEventUtils.ChestBox) is not { } chest) return Refuse<BaseRewardResponse>();
        state.get_event_chest++;
        QZGameLog.LogEvent(QZGameLogCode.season_event_claim_chest, ("event_code", state.event_code), SeasonEventUtils.CurrentDay);
        return Pay(chest, "claim_season_event_chest");
    }

    public static BaseRewardResponse BuySeasonEventToken(int count, int price)
    {
        // Multiplied as long because 50000 * 50000 would overflow an int; the limit below then
        // makes the cast back to int exact.
        long total = (long)count * price;
        if (count < 1 || count > SeasonEventUtils.CoinsOfUse || total is < 0 or > int.MaxValue || !SeasonEventManager.CheckSeasonEventAvailable()) return Refuse<BaseRewardResponse>();
        if (RefuseWithoutRuby<BaseRewardResponse>(total, ErrorCode.EVENT_NOT_ENOUGH_RUBY) is { } refusal) return refusal;
        DBHelper.DecreaseRuby(Record, (int)total, "buy_season_event_token");
        QZGameLog.LogEvent(QZGameLogCode.buy_season_event_token, SeasonEventUtils.EventCode, SeasonEventUtils.CurrentDay, ("buy_count", count), ("token_price", price));
        return Pay(new() { season_event_token = count }, "buy_season_event_token");
    }

    public static ClaimSeasonEventGift ClaimSeasonEventGift(OfferData? offer, string location)
    {
        QZGameLog.LogEvent("Recieve_event_gift", ("location", location));
        return Pay<ClaimSeasonEventGift>(offer, "season_gift_" + location);
    }
}
