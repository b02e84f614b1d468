/*
 * Lays out the day's offers on shelves of three columns, with a countdown to the next goods and a
 * refresh button below. UpdateUI compares the player's offer list with the one it last drew, and
 * turns the items over when a different list has taken its place. A purchase goes from an item's
 * press through OnClickBuy to OfflineLogic, then through the workshop's update, and ends with the
 * reward.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The alchemist's stall: today's offers, and others for a video or money.</summary>
sealed class PanelAlchemyItem : AlchemyPanel
{
    readonly Grid shelves = new(columns: 3, gapX: 24, gapY: 48) { Anchor = At.Top, Position = new(0, 360) };
    readonly SlotShopRefresh refresh;
    List<AlchemyShopModel>? shown;

    public PanelAlchemyItem()
    {
        refresh = new("Alchemy_Refresh_Offer", "refresh_alchemy", DBHelper.CanRefreshAlchemyShopByAd, OfflineLogic.RefreshAlchemyShop, width: 290)
        {
            OnChange = () => Workshop.UpdateUI(), WhyNot = static () => DBHelper.CanBuyAlchemyToday() ? 0 : ErrorCode.ALCHEMY_NOT_ENOUGH_LUMINOUS,
        };
        var midnight = new IconText("ui/clock", "", Theme.Note.Sized(18), iconSize: 30);
        midnight.Label.Add(new Countdown(DBHelper.GetNextDayTimeRemainInSeconds) { Text = "Alchemy/new_goods_in" });
        Compose(
            NewRoom(new Image("alchemy/stall") { Position = new(8, 208) }, shelves),
            NewFoot(NewDescription(AlchemyTab.Item), midnight, refresh));
    }

    /// <summary>
    /// Null marks the next fill as the first since opening, so offers that changed while the tab
    /// was closed appear without turning over.
    /// </summary>
    public override void Open() => shown = null;

    /// <summary>Offers that come while the player looks are turned over one by one.</summary>
    public override void UpdateUI()
    {
        List<AlchemyShopModel> offers = Player.alchemy_daily_shop;
        // Compares references, not contents: a change to an offer within the same list turns
        // nothing over.
        bool areNew = shown != null && shown != offers;
        shown = offers;
        shelves.Fill(offers, (AlchemyShopItem item, AlchemyShopModel offer) =>
        {
            item.SetReward(offer, Player.luminous, () => OnClickBuy(offer));
            if (areNew) item.TurnOver(offer.slot);
        });
        if (areNew) SoundConfig.getInstance().PlaySoundBuy();
        refresh.UpdateUI();
    }

    void OnClickBuy(AlchemyShopModel offer)
    {
        // Midnight may have passed since the shelves were filled.
        BaseRewardResponse? answer = Player.alchemy_daily_shop.Contains(offer) ? OfflineLogic.BuyAlchemyShopItem(offer) : null;
        // Runs after a refusal or a vanished offer too, so that the shelves show the current
        // goods.
        Workshop.UpdateUI();
        if (answer != null && !IsRefused(answer)) RewardShower.ShowReward(answer.data).Forget();
    }

    sealed class AlchemyShopItem() : SlotShopItem("Alchemy", "icons/currency/luminous");
}
