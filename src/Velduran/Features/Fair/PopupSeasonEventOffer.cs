/*
 * Sells the fair's limited offers in a scrolling list. ShowSeasonEventOffer is the way in that
 * first checks that the fair is running; Show then sizes the shelf and fills the rows. After that
 * UPDATE_MONEY brings the rows up to date through UpdateUI. Each row logs its click and leaves the
 * purchase to ShopHelper.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The fair's stalls: offers that can be had a few times in each fair.</summary>
sealed class PopupSeasonEventOffer : SingletonPopup<PopupSeasonEventOffer>
{
    const float RowHeight = 158, RowsInSight = 5;

    readonly Column offers = new(Theme.Gap) { Stretch = Stretch.Width, Padding = new(6, 6) };
    readonly Label soldOut = new("SeasonEvent/stalls_empty", Theme.RowTitle) { Stretch = Stretch.Both, Lines = 2, Align = At.Middle };
    readonly UiNode shelf = new() { Stretch = Stretch.Width, Margin = new(-6, 0) };

    public static void ShowSeasonEventOffer()
    {
        if (SeasonEventManager.CheckSeasonEventAvailable()) getInstance().Show();
        else Toast.showToast("SeasonEvent/season_event_ended");
    }

    public override void Show()
    {
        base.Show();
        // Done before the offers are counted and drawn, so that both use the state it leaves
        // behind.
        DBHelper.CheckDailyLoginSeasonEvent();
        // No offers still leave the height of one row, which the sold-out text needs. Three offers
        // give three rows, and eight give five with the rest to scroll.
        shelf.Height = Math.Clamp(SeasonEventUtils.OffersLeft.Count(), 1, RowsInSight) * (RowHeight + Theme.Gap) + 4;
        UpdateUI();
        // The rows come in one after another, the third after 2 × 0.05 = 0.1 s. This is kept out
        // of UpdateUI, so a refresh does not repeat the entrance.
        foreach ((int place, SeasonEventOfferItem row) in offers.Children.OfType<SeasonEventOfferItem>().Index()) row.PopIn(place * 0.05f);
    }

    protected override UiNode Build()
    {
        NotificationCenter.AddObserver(this, GameEvent.UPDATE_MONEY, UpdateUI);
        shelf.Add(new Scroll { Stretch = Stretch.Both, Content = [offers] });
        shelf.Add(soldOut);
        return new PopupFrame("SeasonEvent/season_event_offer_title")
        {
            RibbonStyle = Style.Purple,
            Content = [new Image("fair/awning") { Width = 544, Margin = new(-6, -10, -6, 0) }, new FairClock("season_event_offer_ended_in", Theme.Body), shelf],
        };
    }

    void UpdateUI()
    {
        // The observer is added in Build and stays while the popup is hidden, so a money change
        // can arrive when there is nothing to redraw.
        if (!IsShown) return;
        offers.Fill(SeasonEventUtils.OffersLeft, static (SeasonEventOfferItem row, DBShopItem offer) => row.SetOffer(offer));
        soldOut.Active = !SeasonEventManager.CheckSeasonOfferAvailable();
    }

    sealed class SeasonEventOfferItem : Showcase
    {
        readonly Label title = new("", Theme.Button.Sized(24)) { Position = new(22, 14), Size = new(300, 34) };
        readonly Label left = new("", Theme.Warm.Sized(17)) { Anchor = At.UpperRight, Position = new(-20, 20), Size = new(190, 28), Align = At.Middle };
        readonly GachaBoxItem box = new(columns: 3, cellSize: 86) { Position = new(22, 54) };
        readonly PriceButton buy = new("btnBuy", letters: 24) { Size = new(190, 76), Anchor = At.LowerRight, Position = new(-20, -22) };
        DBShopItem? item;

        public SeasonEventOfferItem()
        {
            (Stretch, Height, RaysAt, RaysColor) = (Stretch.Width, RowHeight, new(0.12f, 0.6f), FairHome.Glow);
            buy.OnClick = OnClickBuy;
            Compose(title, left, box, buy);
        }

        /// <summary>
        /// Called again for the same row at each fill, so it has to set everything that can differ
        /// between offers.
        /// </summary>
        public void SetOffer(DBShopItem offer)
        {
            // Compared before item is overwritten on the next line; the other way round the box
            // would never be drawn. An unchanged offer keeps its box as it stands.
            if (offer != item) box.ShowGachaBox(offer.box);
            (item, Name, title.Text) = (offer, offer.name_code, "Shop/" + offer.name_code);
            left.Text = FairHome.Words("times_left", SeasonEventUtils.TimesLeft(offer), offer.data.max_buy);
            // Any price unit but these two hides the button.
            buy.Active = offer.data.price_unit is "ad" or "usd";
            buy.ShowPrice(offer, offer.data.price_unit, offer.data.price);
        }

        void OnClickBuy()
        {
            // The item is set by SetOffer, which must have run before the row can be clicked.
            QZGameLog.LogEvent(QZGameLogCode.season_event_purchase_click, SeasonEventUtils.EventCode, ("shop_item", item!.name_code), SeasonEventUtils.CurrentDay);
            ShopHelper.ClickBuy(item);
        }
    }
}
