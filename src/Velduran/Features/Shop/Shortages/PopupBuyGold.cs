/*
 * Offers a way to get missing gold. Show stores the need, its ruby price and the callback, then
 * decides which buttons are active. The video and ruby buttons lead to Pay, which reveals the gold
 * and reports back; the shop button closes the popup and goes to the gold packages.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>How the player left it.</summary>
enum BuyGoldResult { Ruby, Ads, Shop }

/// <summary>Gold for a video, for rubies, or from the shop; the configuration decides what is offered.</summary>
sealed class PopupBuyGold : MissingPopup<PopupBuyGold>
{
    const int GoldForRuby = 25, LeastRuby = 5;

    /// <summary>
    /// With the formula given here, a player of level 10 can get up to 200 gold for a video.
    /// </summary>
    static readonly ConfigFormula mostGoldForVideo = new("max_gold_ads", "player_level*20", "player_level");

    readonly ButtonRewardedVideo btnAds;
    readonly Button btnRuby, btnShop;
    int gold_need, ruby_need;
    Action<BuyGoldResult>? callback;

    /// <summary>
    /// The buttons are made once, but their handlers read the fields when pressed and so use the
    /// amounts of the latest Show.
    /// </summary>
    public PopupBuyGold()
    {
        btnAds = new("btnAds", "more_gold", "Common/free")
        {
            Size = new(300, 80), OnAsked = static () => QZGameLog.LogEvent(QZGameLogCode.click_ads_buy_gold),
            OnReward = () => Pay(OfflineLogic.BuyGoldAdPopup(gold_need), BuyGoldResult.Ads).Forget(),
        };
        btnRuby = new("btnRuby", Style.Yellow, icon: "icons/currency/ruby")
        {
            Size = new(300, 80), OnClick = () => Pay(OfflineLogic.BuyGoldRubyPopup(ruby_need, gold_need), BuyGoldResult.Ruby).Forget(),
        };
        btnShop = ShopButton("btnShop", ClickShop);
    }

    protected override IEnumerable<UiNode> Ways => [btnAds, btnRuby, btnShop];

    public void Show(int goldNeed, Action<BuyGoldResult>? callback = null)
    {
        (gold_need, ruby_need, this.callback) = (goldNeed, RubyFor(goldNeed), callback);
        bool isSold = MyFirebase.GetRemoteConfigInt(MyFirebase.POPUP_BUY_GOLD_STATUS, 0) >= 1;
        DBGameData? player = DBHelper.GetGameData();
        btnAds.Active = isSold && mostGoldForVideo.Evaluate(player?.level ?? 1) >= goldNeed;
        // Rubies are offered only when the video is not and the player can pay; without a player
        // the comparison is false. At level 10 by the formula above, a need of 150 shows video and
        // shop, a need of 500 shows rubies alone if the player has 20, otherwise the shop alone.
        btnRuby.Active = isSold && !btnAds.Active && player?.ruby >= ruby_need;
        btnShop.Active = !btnRuby.Active;
        btnRuby.Text = Readable.Number(ruby_need);
        Show(RewardType.gold, goldNeed, btnAds.Active ? "do_you_want_watch_ad" : btnRuby.Active ? "do_you_want_buy" : "go_to_shop");
        QZGameLog.LogEvent(QZGameLogCode.show_buy_gold);
    }

    /// <summary>
    /// Whole-number division drops the rest: 1000 gold cost 40 rubies, 149 cost 5, and 50 would
    /// come to 2 but are raised to 5.
    /// </summary>
    internal static int RubyFor(int gold) => Math.Max(LeastRuby, gold / GoldForRuby);

    async Task Pay(BuyGoldPopupResponse response, BuyGoldResult way)
    {
        // On failure the popup stays open and the callback is not called.
        if (response.success != 1)
        {
            ErrorMgr.ShowError(response);
            return;
        }
        if (way == BuyGoldResult.Ads) QZGameLog.LogEvent(QZGameLogCode.click_ads_buy_gold, ("gold_need", gold_need));
        else QZGameLog.LogEvent(QZGameLogCode.click_ruby_buy_gold, ("ruby_need", ruby_need), ("gold_need", gold_need));
        // The reward is shown to its end first, so observers and the callback run after the popup
        // has closed.
        await Reveal(response);
        NotificationCenter.PostNotification(this, GameEvent.EVENT_BUY_MORE_GOLD);
        callback?.Invoke(way);
    }

    void ClickShop()
    {
        Hide();
        callback?.Invoke(BuyGoldResult.Shop);
        NotificationCenter.PostNotification(null, GameEvent.EVENT_CLICK_SHOP_MORE_GOLD);
        UIShop.Open(ShopPackageCategory.Gold);
    }
}
