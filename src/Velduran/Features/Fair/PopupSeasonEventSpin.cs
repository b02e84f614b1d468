/*
 * Runs the fair's main screen with two tabs, the wheel with its chest and the tasks. Show brings
 * the day's state up to date, loads the prizes and opens the wheel tab. A spin is settled by
 * OfflineLogic first; the wheel then only plays the known result, while UntoldPrize holds the
 * prize until the wheel has stopped. For that time wheel.IsSpinning blocks closing, leaving the
 * tab, a second spin, the chest and the two shops. UpdateUI refreshes the counts and the open tab,
 * UpdateCounts the counts alone.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The fair by night: its wheel, the way to the big chest, and the tasks that pay its coins.</summary>
sealed class PopupSeasonEventSpin : SingletonPopup<PopupSeasonEventSpin>
{
    static readonly Color sky = new(0x1d, 0x16, 0x50), ground = new(0x23, 0x16, 0x3a);

    readonly Ribbon ribbon = new("") { Style = Style.Purple, Anchor = At.Top, Position = new(0, 106), Margin = new(84, 0) };
    readonly SeasonCoins coins = new();
    readonly Label spinsLeft = new("", Theme.Amount.Sized(19)) { Stretch = Stretch.Width };
    readonly RoundButton btnStalls = new("btnStalls", "icons/features/season_offer", "SeasonEvent/stalls") { Face = "ui/btn_round_gold", Position = new(552, 306) };
    readonly TabBar tabs = new();
    readonly ButtonBottomHome tabSpin, tabMissions;
    readonly LanternWheel wheel;
    readonly FairChest chest;
    readonly FairTasks panelMissions;
    readonly UiNode panelSpin = new() { Stretch = Stretch.Both };
    readonly Row plates = new(gap: 10) { Size = new(608, 64), Anchor = At.Top };
    readonly UITest testButtons;

    public PopupSeasonEventSpin() : base(PopupOrder.FullScreen)
    {
        HidesTheRest = true;
        wheel = new(OnClickSpin) { Position = new(60, 318) };
        chest = new(beside => OnClickClaimChest(beside).Forget()) { Position = new(16, 1010) };
        // A claim refreshes only the counts; the full UpdateUI would also redraw the task list
        // that is reporting the change.
        panelMissions = new(onChanged: UpdateCounts) { Size = new(640, 772), Position = new(0, 300) };
        tabSpin = tabs.AddEntry("tabSpin", "icons/features/season_event", "SeasonEvent/tab_spin", ShowPanelSpin);
        tabMissions = tabs.AddEntry("tabMissions", "icons/features/quest", "SeasonEvent/tab_missions", ShowPanelMissions);
        // Wrapped in AtRest, as are the stalls below, so no shop opens over a turning wheel.
        coins.OnClick = AtRest(static () => PopupSeasonEventSpinBuyToken.getInstance().Show());
        btnStalls.OnClick = AtRest(FairHome.OnClickSeasonEventOffer);
        testButtons = new(UpdateUI, ("+100", TestAddEvenToken));
    }

    protected internal override bool HasToastsAbove => true;

    public override void Show()
    {
        // Comes before anything is drawn, so the spins left and the tasks are those of the current
        // day.
        DBHelper.CheckDailyLoginSeasonEvent();
        base.Show();
        // Has to be done before the first spin, as the wheel has no disc until its prizes are
        // loaded.
        wheel.LoadSpinReward(DBHelper.GetDBSeasonEventItem());
        testButtons.UpdateUI();
        ShowPanelSpin();
    }

    /// <summary>Whoever has turned the wheel sees where it stops.</summary>
    public override void Hide()
    {
        // A refused call leaves the popup shown and is not remembered. FairClock asks again a
        // second later if the fair has ended; a player has to press again.
        if (!wheel.IsSpinning) base.Hide();
    }

    public void ShowPanelSpin() => ShowTab(isWheel: true);

    /// <summary>
    /// During a spin this chooses the wheel tab instead, so the turning wheel stays in sight. At
    /// rest IsSpinning is false and the tasks open.
    /// </summary>
    public void ShowPanelMissions() => ShowTab(isWheel: wheel.IsSpinning);

    public void OnClickSpin()
    {
        if (wheel.IsSpinning) return;
        wheel.Press();
        // Coins are checked before the daily limit: with no coin and no spins left, the coin popup
        // opens and the limit is not mentioned.
        if (DBHelper.GetUserEventToken() < 1) PopupSeasonEventSpinBuyToken.getInstance().Show();
        else if (SeasonEventUtils.SpinsLeftToday < 1) Toast.showToast("SeasonEvent/max_spin_today");
        else Spin();
    }

    protected override UiNode Build()
    {
        // Both observers stay when the popup is hidden, which is why their handlers ask for
        // IsShown first.
        NotificationCenter.AddObserver(this, GameEvent.UPDATE_MONEY, OnUpdateMoney);
        NotificationCenter.AddObserver(this, GameEvent.EVENT_LOCALIZE_CHANGE, OnChangeLanguage);
        panelSpin.Add(wheel);
        panelSpin.Add(Onlooker("Prefabs/UI/Pet/fox", x: 66, looksLeft: false));
        panelSpin.Add(Onlooker("Prefabs/UI/Character/Heroes/Jester", x: 566, looksLeft: true));
        panelSpin.Add(chest);
        plates.Add(coins);
        plates.Add(SpinsLeftPlate());
        var clock = new Panel("ui/currency_pill") { Height = 36, Padding = new(2, 0, 16, 0), Anchor = At.Top, Position = new(0, 196), Content = [new FairClock("season_event_ended_in", Theme.Warm) { Anchor = At.Left }] };
        var scene = new UiNode
        {
            Size = Reference, Anchor = At.Middle,
            Content =
            [
                Night(-1), Night(1), Night(0), ribbon, clock, panelSpin, panelMissions, plates, btnStalls,
                new UiNode { Width = 100, Position = new(12, 310), Content = [testButtons] },
                new CloseButton { Anchor = At.UpperRight, Position = new(-8, 96), OnClick = Hide },
            ],
        };
        // The scene has the fixed Reference size, so the two colours fill what a larger window
        // leaves free, with sky above and ground below.
        return new Area(ground) { Stretch = Stretch.Both, Blocks = true, Content = [new Area(sky) { Stretch = Stretch.Both, Margin = new(0, 0, 0, Reference.Y / 2) }, scene, tabs] };
    }

    /// <summary>In a wide window the picture goes on at both sides, mirrored.</summary>
    static Image Night(int side) => new("rewards/fair_night") { Anchor = At.Top, Position = new(side * (Reference.X - 2), 70), Scale = new(side == 0 ? 1 : -1, 1) };

    static LogoAnim Onlooker(string name, float x, bool looksLeft)
    {
        // The given x is the figure's middle: at a width of 120, x = 66 puts its left edge at 6. A
        // scale of -1 mirrors it to look left.
        var figure = new LogoAnim(name, pointsPerUnit: looksLeft ? 84 : 110) { Size = new(120), Position = new(x - 60, 802), Scale = new(looksLeft ? -1 : 1, 1) };
        figure.SetRepeatAnim("idle");
        return figure;
    }

    Panel SpinsLeftPlate()
    {
        var reset = new Label("", Theme.Warm.Sized(16)) { Stretch = Stretch.Width };
        // When the time runs out, CheckChancesReset renews the day's state in the open popup, so
        // the player need not close it to get new spins.
        reset.Add(new Countdown(DBHelper.GetSeasonEventSpinTimeRemainInSeconds) { Text = "SeasonEvent/new_spins_in", OnEnd = CheckChancesReset });
        return new("ui/panel_tooltip") { Stretch = Stretch.Both, Content = [new Column(gap: -2) { Stretch = Stretch.Both, Align = At.Left, Padding = new(20, 0), Content = [spinsLeft, reset] }] };
    }

    /// <summary>
    /// The wheel is asked at the moment of the click, not when the action is wrapped.
    /// </summary>
    Action AtRest(Action action) => () =>
    {
        if (!wheel.IsSpinning) action();
    };

    /// <summary>
    /// The panels are switched before UpdateUI, which looks at panelSpin.Active to know which one
    /// to refresh. The tab numbers follow the order of AddEntry: 0 is the wheel, 1 the tasks.
    /// </summary>
    void ShowTab(bool isWheel)
    {
        (panelSpin.Active, panelMissions.Active, tabs.Chosen) = (isWheel, !isWheel, isWheel ? 0 : 1);
        ribbon.Text = isWheel ? "SeasonEvent/season_event_spin_title" : "SeasonEvent/tasks_title";
        plates.Position = new(0, isWheel ? 934 : 1082);
        UpdateUI();
    }

    void UpdateUI()
    {
        UpdateCounts();
        // The hidden panel is left as it was, and ShowTab brings it up to date when it is opened.
        if (panelSpin.Active) chest.UpdateUI();
        else panelMissions.UpdateUIMissions();
    }

    void UpdateCounts()
    {
        coins.UpdateUI();
        spinsLeft.Text = FairHome.Words("spins_left", SeasonEventUtils.SpinsLeftToday);
        btnStalls.Active = SeasonEventManager.CheckSeasonOfferAvailable();
        tabSpin.Icon.ShowNotice(FairHome.HasNewsAtWheel());
        tabMissions.Icon.ShowNotice(DBHelper.HasUnclaimedSeasonEventQuest());
    }

    void OnUpdateMoney()
    {
        // A money change touches the counts but not the chest or the task list.
        if (IsShown) UpdateCounts();
    }

    void OnChangeLanguage()
    {
        if (IsShown) UpdateUI();
    }

    void CheckChancesReset()
    {
        // The check goes first, so the refresh reads the spins it may have renewed.
        DBHelper.CheckDailyLoginSeasonEvent();
        UpdateUI();
    }

    /// <summary>The prize is paid before the wheel moves.</summary>
    void Spin()
    {
        SeasonEventSpinResponse turn = OfflineLogic.SpinSeasonEvent();
        // A refused spin ends here, before a prize is held or the wheel moves, so nothing is left
        // waiting for a reveal.
        if (turn.success == 0)
        {
            ErrorMgr.ShowError(turn);
            return;
        }
        int field = wheel.FieldOf(turn.reward_id);
        // Held before the animation starts, since Reveal is called from its end and needs
        // something to show.
        UntoldPrize.Hold(turn.data);
        wheel.RunAnimSpin(field, onSpinEnd: UntoldPrize.Reveal);
        // Runs while the wheel is turning, so the coin and spin counts already show the settled
        // spin.
        UpdateUI();
        QZGameLog.LogEvent(QZGameLogCode.season_event_spin, ("reward_id", field.ToString()));
    }

    async Task OnClickClaimChest(UiNode beside)
    {
        if (wheel.IsSpinning) return;
        // A chest that is not ready, or already claimed, shows what it can hold beside the button
        // instead of claiming.
        if (!SeasonEventUtils.CanClaimChest())
        {
            PopupTooltipItemReward.ShowInfo(OfferData.GetListItemRewardData(GachaManager.OpenGachaBox(SeasonEventUtils.ChestBox)), beside);
            return;
        }
        BaseRewardResponse? paid = Claiming.Tell(OfflineLogic.ClaimSeasonEventChest());
        // Redrawn before the reward is awaited, so the chest and its notice are up to date behind
        // the reward. If Tell returns null, the reward call gets null data.
        UpdateUI();
        await RewardShower.ShowReward(paid?.data, FairChest.Kind);
    }

    static void TestAddEvenToken() => SeasonEventUtils.Enter().season_event_token += 100;
}
