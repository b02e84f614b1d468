namespace Velduran;

/// <summary>Chests, treasures, heroes and the ladder for videos. The video has been watched when these are asked.</summary>
static partial class OfflineLogic
{
    public const string LadderPlace = "claim_ad_reward", AuditionPlace = "watch_ad_claim_offer";

    public static BaseRewardResponse GetRewardGacha(string box, string location)
    {
        QZGameLog.LogEvent(QZGameLogCode.receive_start_chest);
        return Pay(GachaManager.OpenGachaBox(box), location);
    }

    /// <param name="box">The name of a box, or a reward written as a short text.</param>
    public static BaseRewardResponse GetEndlessRewardString(string box, string location)
    {
        QZGameLog.LogEvent(QZGameLogCode.receive_endess_reward);
        return Pay(DBHelper.GetListGachaBox(box).Count > 0 ? GachaManager.OpenGachaBox(box) : GachaManager.GetBPOffer(box), location);
    }

    public static BaseRewardResponse ClaimStartChest(string box)
    {
        MediationUtils.SetMediationDone(MediationUtils.StartChest);
        Deed.OpenChest.Count();
        return GetRewardGacha(box, "HomeChest");
    }

    /// <param name="found">What it held, for the reel to stop at.</param>
    public static BaseRewardResponse ClaimTreasure(out OfferData? found)
    {
        if ((found = TreasureUtils.Take()) == null) return Refuse<BaseRewardResponse>();
        QZGameLog.LogSpinTreasure();
        return Pay(found, "hidden_treasure");
    }

    /// <summary>Counts videos for the hero who auditions. Only the last one brings anything.</summary>
    public static BaseRewardResponse CountOfferAdVideos(DBOfferAd offer, int videos)
    {
        if (OfferAdUtils.GetCurrentAdOffer()?.name_code != offer.name_code) return Refuse<BaseRewardResponse>();
        Player.offer_ad_hero_data.current_hero_offer_ad_watched += videos;
        if (OfferAdUtils.VideosLeft > 0)
        {
            return Done<BaseRewardResponse>();
        }
        OfferAdUtils.RemoveOfferAd();
        return Pay(GachaManager.OpenGachaBox(offer.box), AuditionPlace, new() { ["item_id"] = offer.name_code });
    }

    /// <summary>The next step of the ladder: for its rubies if it has a price, else for a video.</summary>
    public static BaseRewardResponse ClaimAdRewards(DBAdRewards step)
    {
        if (step.goal != Player.GetAdRewards().current_level || !Pays(step.rewards, $"video {step.goal}")) return Refuse<BaseRewardResponse>();
        int price = Math.Max(0, step.data.price_ruby);
        if (RefuseWithoutRuby<BaseRewardResponse>(price, ErrorCode.NOT_ENOUGH_RUBY) is { } refusal) return refusal;

        Dictionary<string, string> details = price > 0
            ? new() { ["item_id"] = $"{step.reward_id}", ["item_level"] = $"{step.goal}", ["price_ruby"] = $"{price}" }
            : new() { ["reward_id"] = $"{step.reward_id}", ["reward_goal"] = $"{step.goal}", ["price_ruby"] = "0" };
        if (price > 0) DBHelper.DecreaseRuby(Record, price, LadderPlace, details);
        Player.GetAdRewards().current_level++;
        QZGameLog.LogEvent(QZGameLogCode.ad_rewards_click_home, ("reward_id", step.reward_id));
        return Pay(step.rewards, LadderPlace, details);
    }

    public static BaseRewardResponse ClaimBigAdRewards(DBAdRewardsBig prize)
    {
        if (!AdRewardsManager.IsReady(prize)) return Refuse<BaseRewardResponse>();
        Player.GetAdRewards().current_level_big_reward = prize.reward_id + 1;
        return Pay(prize.rewards, "claim_ad_reward_big", new() { ["reward_id"] = $"{prize.reward_id}", ["reward_goal"] = $"{prize.goal}" });
    }
}
