/*
 * Sells the removal of ads, either at once from the home button or later by request.
 * CheckShouldShow only leaves a note of where it was asked for; TryShow, called when the home
 * screen gives it a turn, takes the note and tries to open. Both ways end in Show, which looks up
 * the current sale and keeps the location for the reports of the base class.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Sells every video's reward without the video.</summary>
sealed class PopupPurchaseRemoveAd : SalePopup<PopupPurchaseRemoveAd>
{
    public const string AtUnlock = "game_feature_unlock";

    /// <summary>Where it was asked for, while it waits for a calm moment.</summary>
    public const string Asked = "remove_ads_asked_at";

    readonly Image television = new("icons/currency/remove_ads") { Size = new(170) };
    readonly Label fullPrice = new("", Theme.RowTitle.Sized(24).In(Theme.Tan));
    readonly UiNode usualPrice;
    string m_Location = "";

    public PopupPurchaseRemoveAd() => usualPrice = new()
    {
        Content = [fullPrice, new Area(Theme.Red) { Stretch = Stretch.Width, Height = 3, Anchor = At.Middle, Margin = new(-6, 0), Rotation = 7 }],
    };

    protected override string Location => m_Location;

    protected override string ClickEvent => QZGameLogCode.remove_ads_click_purchase;

    /// <summary>After a watched video, and at the unlock. It never opens at once: the video's reward is shown first.</summary>
    public static void CheckShouldShow(string location)
    {
        // There is one key for the note, so a later request replaces an earlier one that is still
        // waiting.
        if (RemoveAdsUtils.IsDue || location == AtUnlock) UserData.SetDataString(Asked, location);
    }

    /// <summary>True when it was asked for and has opened.</summary>
    public static bool TryShow()
    {
        if (UserData.GetDataString(Asked, "") is not { Length: > 0 } location) return false;
        // The note goes before anything is checked, so a request is used up even if the popup then
        // does not open.
        UserData.ClearKey(Asked);
        if (RemoveAdsUtils.IsDue) RemoveAdsUtils.CountOffer();
        if (RemoveAdsUtils.IsOffered) getInstance().Show(location);
        // Show can return without opening, so the answer is taken from the popup itself. It is
        // false when none exists yet.
        return Existing is { IsShown: true };
    }

    public void Show(string location)
    {
        // Set ahead of the checks, so a popup that is already open reports the newest location.
        m_Location = location;
        if (IsShown || !RemoveAdsUtils.IsOffered || RemoveAdsUtils.GetSale() is not ({ } item, int discount)) return;
        ShowSale(item, location == "Interstitial" ? "Shop/remove_ads_info_2" : "Shop/remove_ads_info");
        // A discount of 30 stamps "-30%" and shows the struck-out full price; with 0 the badge is
        // empty and that price is hidden.
        stage.Show("RemoveAds", "Knight", discount > 0 ? $"-{discount}%" : "", feet: new(170, 384));
        (usualPrice.Active, fullPrice.Text) = (discount > 0, PurchaseStore.GetPriceText(RemoveAdsUtils.FullPrice!));
        television.Begin().Wait(OfferStage.Stamps).Call(television.Shake).InRealTime();
        QZGameLog.LogEvent(QZGameLogCode.remove_ads_show_popup, ("location", location));
    }

    protected override UiNode Build()
    {
        stage.Add(new UiNode { Position = new(328, 150), Content = [television] });
        return Arrange(new Row { Margin = new(0, 2), Content = [usualPrice] }, new Label("Shop/pay_once", Theme.Note));
    }

    protected override void OnPaid()
    {
        NotificationCenter.PostNotification(this, GameEvent.EVENT_BUY_REMOVE_AD);
        Hide();
    }
}
