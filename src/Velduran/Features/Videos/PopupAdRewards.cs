/*
 * Puts the big prize and the ladder into one popup and sends the claims of both through Pay. Show
 * checks for a new day, fetches steps and prizes, draws them and places the hero without motion.
 * After that shownLevel holds the level last drawn, and EveryFrame redraws and lets the hero climb
 * when the current level differs from it.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The Popcorn Ladder: a prize for each step, anew every day, and above it the big prizes.</summary>
sealed class PopupAdRewards : SingletonPopup<PopupAdRewards>
{
    static readonly (string, object) location = ("location", "refresh_ad_rewards");

    readonly Button btnRefresh = new("btnRefresh", Style.Purple, "AdRewards/refresh") { Size = new(200, 78), Letters = Theme.ButtonSmall };
    readonly Label price = new("", Theme.Amount);
    readonly BigAdRewards bigRewards;
    readonly AdLadder ladder;
    List<DBAdRewards> steps = [];
    List<DBAdRewardsBig> prizes = [];
    int shownLevel;

    /// <summary>
    /// The claim is Pay's argument, so it has been carried out before Pay begins to redraw.
    /// </summary>
    public PopupAdRewards() => (bigRewards, ladder) = (new(prize => Pay(OfflineLogic.ClaimBigAdRewards(prize)).Forget()), new(step => Pay(OfflineLogic.ClaimAdRewards(step)).Forget()));

    static DBShopItem? RefreshItem => DBHelper.GetShopItemByNameCode(AdRewardsManager.RefreshItem);

    public override void Show()
    {
        base.Show();
        TutorialMgr.SetTutorialOpened(nameof(GameFeature.AdRewards));
        // Comes before the lists are fetched and drawn, so that an opening after midnight does not
        // start from yesterday's progress.
        AdRewardsManager.CheckNewDay();
        (steps, prizes) = (AdRewardsManager.GetDBAdRewards(), AdRewardsManager.GetDBAdRewardsBig());
        UpdateUI();
        ladder.PlaceClimber();
    }

    protected override UiNode Build()
    {
        btnRefresh.Add(price);
        btnRefresh.OnClick = OnClickRefreshIAP;
        var time = new IconText("ui/clock", "", Theme.Note.Sized(19), iconSize: 30);
        // Nothing is redrawn from here; if the check changes the level, EveryFrame sees it.
        time.Label.Add(new Countdown(GameUtils.GetTimeRemainToNextDay) { Text = "AdRewards/reset_in", OnEnd = static () => AdRewardsManager.CheckNewDay() });
        return new PopupFrame("AdRewards/ad_reward_title")
        {
            FrameHeight = 1090,
            Content =
            [
                bigRewards,
                new Label("AdRewards/ad_reward_time_desc", Theme.Body) { Stretch = Stretch.Width, Align = At.Middle },
                ladder,
                new Row(gap: 16) { Content = [time, btnRefresh] },
            ],
        };
    }

    /// <summary>Whoever notices midnight first resets the ladder.</summary>
    protected override void EveryFrame()
    {
        if (!IsShown || AdRewardsManager.Progress.current_level == shownLevel) return;
        UpdateUI();
        ladder.Climb();
    }

    void UpdateUI()
    {
        shownLevel = AdRewardsManager.Progress.current_level;
        ladder.Show(steps);
        bigRewards.Show(prizes);
        // The button needs both the right to refresh and an item in the shop to buy.
        btnRefresh.Active = AdRewardsManager.CanRefresh && RefreshItem != null;
        if (RefreshItem is { } item) price.Set(PurchaseStore.GetPriceText(item));
    }

    /// <summary>The hero climbs once the player can see it.</summary>
    async Task Pay(BaseRewardResponse response)
    {
        BaseRewardResponse? paid = Claiming.Tell(response);
        // This also brings shownLevel up to date. Otherwise EveryFrame would notice the new level
        // and start the climb while the reward still covers the ladder.
        UpdateUI();
        await RewardShower.ShowReward(paid?.data);
        ladder.Climb();
    }

    void OnClickRefreshIAP()
    {
        // Without the item there is nothing to buy, so the click is not logged either.
        if (RefreshItem is not { } item) return;
        QZGameLog.LogEvent(QZGameLogCode.ad_rewards_refresh_iap_click, location);
        ShopHelper.BuyForMoney(item, purchase => OfflineLogic.PurchaseShopItem(purchase, item),
            onPaid: static () => QZGameLog.LogEvent(QZGameLogCode.ad_rewards_refresh_iap_success, location)).Forget();
    }
}
