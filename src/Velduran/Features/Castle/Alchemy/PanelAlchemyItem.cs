using Velduran.Engine;

namespace Velduran;

/// <summary>The alchemist's stall: today's offers, and others for a video or money.</summary>
sealed class PanelAlchemyItem : AlchemyPanel
{
    const float TurnsEvery = 0.05f;

    readonly Grid shelves = new(columns: 3, gapX: 24, gapY: 48) { Anchor = At.Top, Position = new(0, 360) };
    readonly Button forVideo = new("btnRefreshAd", Style.Green, "Alchemy/refresh") { Size = new(290, 80) };
    readonly Button forMoney = new("btnRefreshIAP", Style.Purple) { Size = new(290, 80) };
    List<AlchemyShopModel>? shown;

    public PanelAlchemyItem()
    {
        (forVideo.OnClick, forMoney.OnClick) = (() => OnClickRefreshShopAd().Forget(), () => OnClickRefreshShopIAP().Forget());
        var midnight = new IconText("ui/clock", "", Theme.Note.Sized(18), iconSize: 30);
        midnight.Label.Add(new Countdown(DBHelper.GetNextDayTimeRemainInSeconds) { Text = "Alchemy/new_goods_in" });
        Compose(
            NewRoom(new Image("alchemy/stall") { Position = new(8, 208) }, shelves),
            NewFoot(NewDescription(AlchemyTab.Item), midnight, new Row(Theme.Gap) { forVideo, forMoney }));
    }

    static DBShopItem? RefreshOffer => DBHelper.GetShopItemByNameCode("Alchemy_Refresh_Offer");

    public override void Open() => shown = null;

    /// <summary>Offers that come while the player looks are turned over one by one.</summary>
    public override void UpdateUI()
    {
        List<AlchemyShopModel> offers = DBHelper.GetAlchemyDailyShop();
        bool areNew = shown != null && shown != offers;
        shown = offers;
        shelves.Fill(offers.Index(), (AlchemyShopItem item, (int Index, AlchemyShopModel Model) offer) =>
        {
            item.onClickBuy = OnClickBuy;
            item.SetReward(offer.Index, offer.Model);
            if (areNew) item.TurnOver(delay: offer.Index * TurnsEvery);
        });
        if (areNew) SoundConfig.getInstance().PlaySoundBuy();
        forVideo.Active = DBHelper.CanRefreshAlchemyShopByAd();
        forVideo.Icon = QZAdUtils.CheckCanUseSkipAdsToken() ? "icons/currency/skip_ads_token" : "ui/ad";
        forMoney.Active = RefreshOffer != null;
        if (RefreshOffer is { } item) forMoney.Text = $"{Text("refresh")}  {PurchaseStore.GetPriceText(item)}";
    }

    void OnClickBuy(AlchemyShopModel offer)
    {
        // Midnight may have passed since the shelves were filled.
        BaseRewardResponse? answer = DBHelper.GetAlchemyDailyShop().Contains(offer) ? OfflineLogic.BuyAlchemyShopItem(offer) : null;
        Workshop.UpdateUI();
        if (answer != null && !IsRefused(answer)) RewardShower.ShowReward(answer.data).Forget();
    }

    async Task OnClickRefreshShopAd()
    {
        if (await QZAdUtils.ShowAdsAsync("refresh_alchemy") && DBHelper.CanRefreshAlchemyShopByAd()) OfflineLogic.RefreshAlchemyShop();
        Workshop.UpdateUI();
    }

    async Task OnClickRefreshShopIAP()
    {
        if (RefreshOffer is { } item) await ShopHelper.BuyForMoney(item, purchase => OfflineLogic.Deliver(purchase, item, OfflineLogic.RefreshAlchemyShop));
        Workshop.UpdateUI();
    }
}
