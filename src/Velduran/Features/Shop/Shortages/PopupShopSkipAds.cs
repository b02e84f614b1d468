using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Stands in the way of every few videos and sells tokens that replace them; the video can still be watched. True when it
/// shall begin, and whoever asks always gets an answer: <c>if (await PopupShopSkipAds.ShowAsync(placement)) ShowVideo();</c>
/// </summary>
sealed class PopupShopSkipAds : AskingPopup<PopupShopSkipAds, bool>
{
    readonly IconText tokens = new("icons/currency/skip_ads_token", "", Theme.Title.Sized(26), 44);
    readonly Grid shopToken = new(columns: 3, gap: 9) { Stretch = Stretch.Width };
    readonly Button shop = new("btnGoToShop", Style.Blue, "Home/tab_shop") { Size = new(220, 76) };
    readonly Button watch = new("btnWatch", Style.Green, "Shop/watch", "ui/ad") { Size = new(220, 76) };

    public PopupShopSkipAds()
    {
        watch.OnClick = () => Answer(true);
        shop.OnClick = GoToShop;
    }

    protected override bool WhenClosed => false;

    /// <param name="location">What the video would have been for.</param>
    public static Task<bool> ShowAsync(string location)
    {
        VideoState videos = VideoState.Current;
        (videos.IsOfferingTokens, videos.AD_WATCHED_IN_SESSION) = (true, 0); // the next few videos come without
        PopupShopSkipAds popup = getInstance();
        popup.shop.Active = GameFeaturesUtils.IsUnlockedFeature(GameFeature.Shop);
        QZGameLog.LogEvent("show_shop_skip_ads", ("location", location));
        return popup.Ask();
    }

    public override void Hide()
    {
        if (IsShown) NotificationCenter.PostNotification(this, GameEvent.EVENT_SHOP_CLOSE);
        base.Hide();
        VideoState.Current.IsOfferingTokens = false;
    }

    protected override UiNode Build() => new PopupFrame("Default/SkipAds")
    {
        Gap = 14, Content = [tokens, shopToken, new Row(gap: 16) { Content = [shop, watch] }],
    };

    protected override void Enabled()
    {
        base.Enabled();
        OnUpdateMoney();
        NotificationCenter.AddObserver(this, GameEvent.UPDATE_MONEY, OnUpdateMoney);
    }

    protected override void Disabled()
    {
        base.Disabled();
        NotificationCenter.RemoveObserver(this, GameEvent.UPDATE_MONEY);
    }

    /// <summary>What offers the video stays open under the shop.</summary>
    void GoToShop()
    {
        Hide();
        if (PopupManager.getInstance().IsAnyOpen) PopupShopIngame.CheckShowPopup(ShopPackageCategory.SkipAds);
        else UIShop.Open(ShopPackageCategory.SkipAds);
    }

    void OnUpdateMoney()
    {
        tokens.Text = $"{QZAdUtils.GetSkipAdsToken()}";
        shopToken.Fill(DBHelper.GetListShopItemsByCategory("SkipAds"), static (ShopItem card, DBShopItem item) => card.SetShopItem(item));
    }
}
