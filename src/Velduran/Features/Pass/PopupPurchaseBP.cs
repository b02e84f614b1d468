/*
 * Offers the packs that open the premium track and takes the payment. Show builds the offers anew
 * from BPPurchaseType, and Offer lays out one pack with its wares, levels and price button. That
 * button leads to ClickPurchase, which hands the sale to ShopHelper.BuyForMoney; when it succeeds,
 * a notification makes PopupBattlePass redraw.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The two packs that open the premium track for a season.</summary>
sealed class PopupPurchaseBP : SingletonPopup<PopupPurchaseBP>
{
    readonly Column offers = new(Theme.Gap) { Stretch = Stretch.Width };

    public override void Show()
    {
        base.Show();
        // The popup is one instance shown again and again, so the offers of the last opening are
        // removed before new ones are added.
        offers.DestroyChildren();
        // A type for which PackOfPass gives null gets no offer, and the remaining ones close up.
        foreach (BPPurchaseType type in Enum.GetValues<BPPurchaseType>())
            if (OfflineLogic.PackOfPass(type) is { } pack) offers.Add(Offer(type, pack));
        QZGameLog.LogOpenPopupPurchaseBP();
    }

    protected override UiNode Build()
    {
        var lasts = new Label("", Theme.RowTitle.Sized(20)) { Stretch = Stretch.Width, Height = 40, Align = At.Middle };
        lasts.Add(new Countdown(BattlePassUtils.GetSecondsToSeasonEnd) { Text = "BattlePass/lasts_the_season" });
        return new PopupFrame("BattlePass/choose_pass") { lasts, offers };
    }

    Panel Offer(BPPurchaseType type, DBShopItem pack)
    {
        // Plus changes the look alone: rays, picture size, button and frame. Wares, levels and
        // price are looked up by type and pack.
        bool isPlus = type == BPPurchaseType.Plus;
        var wares = new GachaBoxItem(columns: 4, cellSize: 76) { Stretch = Stretch.Width };
        wares.ShowOfferData(OfflineLogic.WaresOfPass(type));
        // A pack that brings no levels has 0 here; its line about levels is still built but kept
        // inactive.
        int levels = OfflineLogic.LevelsOfPass(type);
        string rise = string.Format(LanguageUtils.GetLocalizeShort("more_levels", LanguageCategory.BattlePass), levels);
        var stage = new Showcase
        {
            Width = 156, Stretch = Stretch.Height, Align = At.Middle, RaysColor = isPlus ? MyUtils.ParseColor("d06bff") : Theme.SkyBlue,
            Content = [new Column(gap: 6) { Content = [new Image("icons/features/battle_pass") { Size = new(isPlus ? 132 : 108) }, new Label(rise, Theme.Button.Sized(22).In(Theme.Gold)) { Active = levels > 0 }] }],
        };
        var about = new Column(Theme.Gap)
        {
            Stretch = Stretch.Width,
            Content =
            [
                new Label("Shop/" + pack.name_code, Theme.RowTitle.Sized(25)) { Stretch = Stretch.Width, Height = 34 },
                new Label($"Shop/{pack.name_code}_desc", Theme.Body) { Size = new(336, 50), Lines = 2 },
                wares,
                new Button("btnBuy" + type, isPlus ? Style.Yellow : Style.Blue, PurchaseStore.GetPriceText(pack))
                {
                    Stretch = Stretch.Width, Height = 76, Margin = new(0, 12, 0, 0), OnClick = () => ClickPurchase(type, pack).Forget(),
                },
            ],
        };
        return new(isPlus ? "ui/panel_row_gold" : "ui/panel_row")
        {
            Stretch = Stretch.Width, Padding = new(12, 14, 14, 20), Content = [new Row(Theme.IconGap) { Stretch = Stretch.Width, Content = [stage, about] }],
        };
    }

    async Task ClickPurchase(BPPurchaseType type, DBShopItem pack)
    {
        // The payout for this type is passed in as a callback, as is OnPaid. The notification goes
        // out just when BuyForMoney returns true, so a purchase that comes to nothing leaves the
        // pass page as it is.
        if (await ShopHelper.BuyForMoney(pack, purchase => OfflineLogic.PurchaseBPPremium(type, purchase), OnPaid))
            IngameNotificationCenter.PostNotification(GameEvent.EVENT_UPDATE_BATTLE_PASS_REWARD);
    }

    /// <summary>
    /// Closes the offers and logs the sale; the redraw of the pass page is left to the notification
    /// in ClickPurchase.
    /// </summary>
    void OnPaid()
    {
        Hide();
        QZGameLog.LogPurchaseBP();
        QZGameLog.LogEvent(QZGameLogCode.battle_pass_purchase_success, BattlePassUtils.Describe());
    }
}
