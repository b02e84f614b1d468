/*
 * ShowNotEnoughResource stores the request and both callbacks, opens the popup through the base
 * class and lets ShowWays decide which of the three rows are visible. A tap on a row ends in
 * OnClickGotoGameFeature, WatchAd or PurchaseIAP. All of them work from the stored request, so it
 * must be set before anything is shown, and the two that wait take it into a local first.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Something is missing; here is how to get it: go where it is earned, watch a video for a little, or buy a pack. Ways that
/// are closed now are not shown.
/// </summary>
sealed class PopupNotEnoughResource2 : MissingPopup<PopupNotEnoughResource2>
{
    readonly WayToGet goTo, video, purchase;
    DailyResourceData request = new();
    /// <summary>
    /// Never null: with nothing on sale it is an empty item, and ShowWays hides the purchase row.
    /// </summary>
    DBShopItem pack = new();
    Action? onFinishGoto, onFinishReceiveReward;

    public PopupNotEnoughResource2() : base(width: 604)
    {
        goTo = new("btnGoTo", OnClickGotoGameFeature);
        video = new("btnWatchAd", () => WatchAd().Forget());
        purchase = new("btnPurchase", () => PurchaseIAP().Forget());
    }

    /// <param name="onFinishGoto">The player has left for the place where it is earned.</param>
    /// <param name="onFinishReceiveReward">The player has more of it now, or has left a video early.</param>
    public void ShowNotEnoughResource(DailyResourceData data, Action? onFinishGoto = null, Action? onFinishReceiveReward = null)
    {
        (request, this.onFinishGoto, this.onFinishReceiveReward) = (data, onFinishGoto, onFinishReceiveReward);
        // The count is 0 because this reward only tells which resource is short; the amounts on
        // offer are put on the rows by ShowWays.
        Show(Reward(0), data.resourceType switch
        {
            RewardType.graveyard_shovel or RewardType.graveyard_sword or RewardType.graveyard_TNT or RewardType.arena_ticket => "GameFeatures/auto_charge",
            RewardType.key => "GameFeatures/auto_charge_every_day",
            RewardType.mini_event_token => "GameFeatures/auto_charge_every_30_minutes",
            _ => "",
        });
        ShowWays();
    }

    protected override IEnumerable<UiNode> Ways => [goTo, video, purchase];

    /// <summary>The player may have bought tokens that replace the video.</summary>
    protected override void Created() => NotificationCenter.AddObserver(this, GameEvent.EVENT_SHOP_CLOSE, () =>
    {
        // The observer is added in Created, not at each showing, so the event can also arrive
        // while the popup is hidden.
        if (IsShown) ShowWays();
    });

    /// <summary>
    /// Null hides the go-to row and makes its tap do nothing.
    /// </summary>
    GameFeature? Target => Word.Of<GameFeature>(request.targetGameFeature);

    /// <summary>
    /// An empty name code falls back to the name of the type: for RewardType.key it becomes "key".
    /// </summary>
    ItemRewardData Reward(double count) => new()
    {
        type = request.resourceType, count = count, e_name_code = request.resourceNameCode == "" ? request.resourceType.ToString() : request.resourceNameCode,
    };

    void ShowWays()
    {
        // A pack is on sale only if the shop has an item under this composed name; without one the
        // purchase row stays hidden whatever purchaseRewardCount says.
        DBShopItem? sold = DBHelper.GetShopItemByNameCode("NotEnoughResource_" + DailyResourceUtils.NormalizeResourceKey(request));
        pack = sold ?? new();
        goTo.Active = Target != null;
        video.Active = request.watchAdRewardCount > 0 && DailyResourceUtils.IsDailyAdAvailable(request);
        purchase.Active = request.purchaseRewardCount > 0 && sold != null && DailyResourceUtils.IsDailyPurchaseAvailable(request);
        if (Target is { } feature) goTo.ShowPlace(feature);
        video.ShowAmount(Reward(request.watchAdRewardCount), pack, "ad");
        purchase.ShowAmount(Reward(request.purchaseRewardCount), pack, "usd");
    }

    void OnClickGotoGameFeature()
    {
        // When GoToFeature answers false the popup stays open and onFinishGoto is not called.
        if (Target is not { } feature || !GameFeaturesUtils.GoToFeature(feature)) return;
        Hide();
        onFinishGoto?.Invoke();
    }

    async Task WatchAd()
    {
        // The claim after the wait must be for the request whose video was started, even if the
        // field has been replaced meanwhile.
        DailyResourceData asked = request;
        (string, object)[] lacking = [("resource_type", asked.resourceType.ToString()), ("resource_name_code", asked.resourceNameCode)];
        if (await QZAdUtils.ShowAdsAsync("not_enough_resource_ad", customLogData: lacking))
        {
            BaseRewardResponse paid = OfflineLogic.ClaimDailyResourceRewardByWatchAd(asked);
            ShopHelper.UpdateMoney();
            await Reveal(paid);
        }
        // Stands outside the condition, so a caller must read the amount again and not take this
        // call as proof of a reward.
        onFinishReceiveReward?.Invoke();
    }

    async Task PurchaseIAP()
    {
        (DailyResourceData asked, DBShopItem item) = (request, pack);
        // Unlike after a video, the callback runs only when BuyForMoney answers true. The claim is
        // handed over as a function and uses the locals, which a later request does not change.
        if (await ShopHelper.BuyForMoney(item, purchase => OfflineLogic.Deliver(purchase, item, () => OfflineLogic.ClaimDailyResourceReward(asked)), onPaid: Hide))
            onFinishReceiveReward?.Invoke();
    }
}
