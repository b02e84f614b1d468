namespace Velduran;

/// <summary>Gold and rubies in exchange for each other or for a video. The video has been watched when these are asked.</summary>
static partial class OfflineLogic
{
    public static BuyGoldPopupResponse BuyGoldRubyPopup(int ruby, double gold)
    {
        if (RefuseWithoutRuby<BuyGoldPopupResponse>(ruby, ErrorCode.NOT_ENOUGH_RUBY) is { } refusal) return refusal;
        if (ruby > 0) DBHelper.DecreaseRuby(Record, ruby, "popup_buy_gold");
        return Pay<BuyGoldPopupResponse>(new() { gold = gold }, "popup_buy_gold");
    }

    public static BuyGoldPopupResponse BuyGoldAdPopup(double gold) => Pay<BuyGoldPopupResponse>(new() { gold = gold }, "popup_buy_gold");

    public static WatchAdsRubyResponse WatchAdsRuby(int ruby) => Pay<WatchAdsRubyResponse>(new() { ruby = ruby }, "home_ad_ruby");

    /// <summary>For putting up with an advertisement between two screens.</summary>
    public static BaseRewardResponse ReceiveInterReward(OfferData? offer, string location)
    {
        QZGameLog.LogEvent(QZGameLogCode.receive_inter_reward, ("location", location));
        return Pay(offer, "inter_reward");
    }

    public static WatchAdRewardResponse WatchAdReward(string location, OfferData? offer)
    {
        var paid = Pay(offer, "watch_ad_reward", new() { ["location"] = location });
        return new() { success = 1, data = Copy<WatchAdRewardData>(paid.data) };
    }

    static T? Copy<T>(BaseRewardData? reward) where T : BaseRewardData, new()
    {
        if (reward == null) return null;
        var copy = new T();
        copy.ImportFrom(reward);
        return copy;
    }
}
