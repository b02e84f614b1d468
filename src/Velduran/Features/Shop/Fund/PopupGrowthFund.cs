/*
 * Shows the growth fund as a full page and carries out its claims and purchases. Build lays out
 * the page and listens for UPDATE_GROWTH_FUND. UpdateStatus brings rows, level and heads up to
 * date, and is called on opening, on that event and when the player's level changes. ClickClaim
 * and ClickPurchase do not redraw rows themselves: they have OfflineLogic do the deal, then post
 * the event.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The page of the growth fund: a garden with a plant for each track, and under each what it bears from level to level.</summary>
sealed class PopupGrowthFund : SingletonPopup<PopupGrowthFund>
{
    const float GardenTop = 80, GardenHeight = 300, PanelTop = 388, HeadsHeight = 152;

    /// <summary>
    /// ClickPurchase finds a head by (int)track, so GrowthFundUtils.Tracks has to list the tracks
    /// in the order of their values.
    /// </summary>
    readonly FundHead[] heads;
    readonly Track<GrowthFundRewardItem, DBGrowthFund> steps = new(GrowthFundRewardItem.Step, lineAt: GrowthFundRewardItem.BadgeMiddle);
    readonly Label level = new("", Theme.RowTitle.Sized(24)) { Size = new(76, 32), Align = At.Middle };
    /// <summary>
    /// The level last written to the label. EveryFrame compares it with the player's, so a new
    /// level leads to one refresh and not to one per frame.
    /// </summary>
    int shownLevel;

    public PopupGrowthFund() : base(PopupOrder.FullScreen)
    {
        HidesTheRest = true;
        heads = [.. GrowthFundUtils.Tracks.Select(track => new FundHead(track, chosen => ClickPurchase(chosen).Forget()))];
    }

    static int PlayerLevel => DBHelper.GetGameData()?.level ?? 0;

    public static void ShowPopupGrowth() => getInstance().Show();

    public override void Show()
    {
        base.Show();
        UpdateStatus(atOnce: true);
        // Opens at the first step with something to claim. FindIndex answers -1 when there is
        // none, and then the last step reached is used: with 5 reached, that is row 4.
        int waiting = DBHelper.GetListDBGrowthFund().FindIndex(GrowthFundUtils.CanClaimAny);
        steps.JumpTo(waiting >= 0 ? waiting : DBHelper.GetCurrentGrowthLevel() - 1);
    }

    protected override UiNode Build()
    {
        // While the page is hidden, a change is shown at once, without the animation.
        NotificationCenter.AddObserver(this, GameEvent.UPDATE_GROWTH_FUND, () => UpdateStatus(atOnce: !IsShown));
        var yourLevel = new Column { Position = new(0, 62), Content = [new Label("GrowthFund/your_level", Theme.Note.Sized(16)) { Size = new(72, 42), Lines = 2, Align = At.Middle }, level] };
        var panel = new Panel("ui/panel")
        {
            Stretch = Stretch.Both, Margin = new(4, PanelTop, 4, 8), Padding = new(10, 0, 10, 16),
            Content = [yourLevel, new UiNode { Stretch = Stretch.Both, Margin = new(0, HeadsHeight, 0, 0), Content = [steps] }],
        };
        // The heads start 14 from the left, the panel's margin of 4 plus its padding of 10, so
        // that ColumnOf means the same place for a head and for the cards under it. Their top is
        // 80 + 300 - 22 - 200 = 158, which puts the plants' ground at 358, within the garden that
        // ends at 380.
        var page = new UiNode
        {
            Width = Reference.X, Stretch = Stretch.Height, Anchor = At.Top,
            Content =
            [
                new Area(Theme.Plum) { Size = new(648, GardenHeight + 4), Position = new(-4, GardenTop) },
                new Image("banners/offer_Fund") { Size = new(640, GardenHeight), Position = new(0, GardenTop) },
                new MeltingEdges(Theme.DeepBlue) { Size = new(648, GardenHeight + 4), Position = new(-4, GardenTop) },
                panel,
                new UiNode { Position = new(14, GardenTop + GardenHeight - 22 - FundHead.Ground), Content = heads },
                new Label("GrowthFund/title", Theme.Title.Sized(38)) { Size = new(380, 52), Position = new(20, GardenTop + 40) },
                new Label("GrowthFund/desc", Theme.ButtonSmall.Sized(19).In(Theme.Gold)) { Size = new(390, 28), Position = new(22, GardenTop + 90) },
                new CloseButton { Anchor = At.UpperRight, Position = new(-8, GardenTop + 16), OnClick = Hide },
            ],
        };
        return new Area(Theme.DeepBlue) { Stretch = Stretch.Both, Blocks = true, Content = [page] };
    }

    /// <summary>The battle goes on behind the page.</summary>
    protected override void EveryFrame()
    {
        if (IsShown && PlayerLevel != shownLevel) UpdateStatus(atOnce: false);
    }

    /// <param name="atOnce">Otherwise the line grows, and locks fall.</param>
    void UpdateStatus(bool atOnce)
    {
        // The inner step comes from the row when it is tapped and hides the outer one, which is
        // the step being drawn.
        steps.Show(DBHelper.GetListDBGrowthFund(), reached: DBHelper.GetCurrentGrowthLevel(), atOnce, (row, step, delay) =>
        {
            row.ClaimRewardAction = (step, track) => ClickClaim(step, track).Forget();
            row.SetGF(step, delay);
        });
        // The assignment within the text is needed: without it EveryFrame would see a difference
        // on every frame.
        level.Write($"{shownLevel = PlayerLevel}");
        foreach (FundHead head in heads) head.UpdateUI();
    }

    async Task ClickClaim(DBGrowthFund step, GrowthFundType track)
    {
        // No answer ends the claim here, without report or refresh. Otherwise the event goes out
        // before the shower is awaited, so the row changes without waiting for it.
        if (Claiming.Tell(OfflineLogic.ClaimGFReward(step, track)) is not { } paid) return;
        QZGameLog.LogEvent(QZGameLogCode.growth_fund_claim, ("level", step.level), ("claim_type", track.ToString()));
        NotificationCenter.PostNotification(this, GameEvent.UPDATE_GROWTH_FUND);
        await RewardShower.ShowReward(paid.data);
    }

    async Task ClickPurchase(GrowthFundType track)
    {
        if (GrowthFundUtils.IsPurchasedGF(track)) return;
        (string, object)[] report = [("level", PlayerLevel), ("iap_id", GrowthFundUtils.GetGrowthFundIapId(track))];
        // The report was put together before the payment, so both events carry the level at the
        // click, even if the battle raises it meanwhile.
        QZGameLog.LogEvent(QZGameLogCode.growth_fund_click_purchase, report);
        if (!await ShopHelper.BuyForMoney(GrowthFundUtils.ArticleOf(track), OfflineLogic.PurchaseGFFund)) return;
        QZGameLog.LogEvent(QZGameLogCode.growth_fund_purchase_success, report);
        // The order counts: the list goes to its start before the refresh plays there, and the
        // plant pops in last, when its head has already been updated.
        steps.JumpTo(0);
        NotificationCenter.PostNotification(this, GameEvent.UPDATE_GROWTH_FUND);
        heads[(int)track].Grow();
    }
}
