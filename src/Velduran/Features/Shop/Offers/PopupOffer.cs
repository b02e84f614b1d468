/*
 * Shows one shop item as an offer, with its limit, the time left and a word on ads. Show has the
 * base class fill in the wares and price, then adds the stage and the countdown. After payment
 * OnPaid has the next home offer chosen before the popup hides.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>An offer of the home screen.</summary>
sealed class PopupOffer : SalePopup<PopupOffer>
{
    static readonly TextStyle urgent = Theme.RowTitle.Sized(20).In(MyUtils.ParseColor("d42a36"));

    readonly IconText limit = new("ui/clock", "", urgent, iconSize: 28);
    readonly Label timeLeft = new("", Theme.RowTitle.Sized(20));
    readonly IconText removesAds = new("icons/currency/remove_ads", "Shop/also_removes_ads", Theme.Note, iconSize: 28);
    readonly Countdown countdown;
    DateTime end;

    /// <summary>
    /// The function reads the field end each time, so one countdown serves every item shown.
    /// Running out hides only the time, not the popup.
    /// </summary>
    public PopupOffer() => timeLeft.Add(countdown = new(() => GameTime.SecondsTo(end)) { OnEnd = () => timeLeft.Active = false });

    protected override string Location => "popup_offer";

    protected override string ClickEvent => QZGameLogCode.popup_offer_click_purchase;

    public void Show(DBShopItem item)
    {
        ShowSale(item, $"Shop/{item.name_code}_desc");
        // A multiple below 2 is stamped as hot; one of 5 puts the 5 into the "worth" text.
        stage.Show(item.name_code, item.data.menu_icon, item.data.multiple < 2 ? "Shop/hot" : string.Format(LanguageUtils.GetLocalizeShort("worth", LanguageCategory.Shop), item.data.multiple));
        (limit.Text, removesAds.Active) = ($"Shop/{item.name_code}_desc_2", !QZAdUtils.CheckRemoveAds());
        (timeLeft.Active, _, end) = ShopUtils.GetTimeOffer(item);
        if (timeLeft.Active) countdown.Restart();
        frame.Stay();
        QZGameLog.LogOfferShow(item.name_code);
    }

    protected override UiNode Build() => Arrange(new Row(Theme.IconGap) { Height = 36, Align = At.Middle, Content = [limit, timeLeft] }, removesAds);

    protected override void OnPaid()
    {
        OfferMgr.UpdateOfferList();
        Hide();
    }
}
