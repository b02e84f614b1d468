/*
 * Joins the season header, the reward track and the tasks into one page and keeps them in step.
 * Show settles the calendar, draws the season and fills the page; UpdateBPStatus is the common
 * redraw after claims, skips, a purchase or the end of a day. Progress made while the page is open
 * is just flagged by an observer and drawn in EveryFrame. Timers in the header and the quest panel
 * lead to FollowCalendar, which decides between a redraw and a fresh Show.
 */
using Velduran.Engine;

namespace Velduran;

enum BattlePassTabType { RewardPanel, QuestPanel }

/// <summary>The page of the battle pass: its season, the two tracks of rewards, and the tasks that lead along them.</summary>
sealed class PopupBattlePass : SingletonPopup<PopupBattlePass>
{
    /// <summary>
    /// The header starts at 80 and is 304 high, so it ends at 384 and leaves 8 above the tabs.
    /// Change one of these together with the others.
    /// </summary>
    const float HeaderTop = 80, TabsTop = 392;

    readonly PassHeader header;
    readonly BattlePassRewardPanel panelBattlePassReward;
    readonly BattlePassQuestPanel panelBattlePassQuest;
    readonly TabController tabs;
    readonly Button btnPass = new("btnPass", Style.Yellow, "", "icons/features/battle_pass") { Size = new(400, 90), Margin = new(0, 0, 0, 2) };
    readonly UITest testButtons;
    /// <summary>
    /// The season the page was opened for. FollowCalendar compares it with the calendar to tell the
    /// end of a day from the end of the season.
    /// </summary>
    int currentSeason;
    /// <summary>
    /// Set by the quest observer and cleared in EveryFrame, so that many counts within a frame cost
    /// a single redraw.
    /// </summary>
    bool hasCounted;

    public PopupBattlePass() : base(PopupOrder.FullScreen)
    {
        HidesTheRest = true;
        header = new(onTimeUp: FollowCalendar) { Anchor = At.Top, Position = new(0, HeaderTop) };
        panelBattlePassReward = new(onChanged: () => UpdateBPStatus());
        panelBattlePassQuest = new(onChanged: () => UpdateBPStatus(), onTimeUp: FollowCalendar);
        tabs = new("BattlePass/tab_reward", "BattlePass/tab_quest")
        {
            Pages = [panelBattlePassReward, panelBattlePassQuest], PagePadding = new(8, 10, 8, 14), onClickTab = _ => OnChangeTab(),
        };
        btnPass.OnClick = ClickPurchase;
        testButtons = new(() => UpdateBPStatus(), ("+10", () => AddTokens(10)), ("Lv. +1", () => AddLevels(1)), ("Lv. +10", () => AddLevels(10)));
    }

    public override void Show()
    {
        // The reset must come before Running is read, or the page could open with a season that is
        // already over.
        BattlePassUtils.CheckAndResetBattlePass();
        if (BattlePassUtils.Running is not { } season)
        {
            // Show is also called from FollowCalendar on an open page, so a season that ended
            // without a successor has to close it here.
            Hide();
            Toast.showToast("BattlePass/season_gone", 1);
            return;
        }
        base.Show();
        currentSeason = season.Number;
        header.Show(season);
        testButtons.UpdateUI();
        ShowTab(BattlePassTabType.RewardPanel);
        UpdateBPStatus(atOnce: true);
        // The jump needs the rows that UpdateBPStatus has just filled, so it comes after it.
        panelBattlePassReward.ScrollToWhatWaits();
        // The page is up while the connection is checked, and it closes again if the answer is no.
        AskForInternet().Forget();
    }

    public void ShowTab(BattlePassTabType tab) => tabs.ShowTab((int)tab);

    public void ClickPurchase()
    {
        if (BattlePassUtils.IsPurchasedBP()) return;
        PopupPurchaseBP.getInstance().Show();
        QZGameLog.LogEvent(QZGameLogCode.battle_pass_purchase_click, BattlePassUtils.Describe());
    }

    /// <param name="atOnce">Otherwise the bar and the line grow, and locks fall.</param>
    public void UpdateBPStatus(bool atOnce = false)
    {
        header.UpdateProgressBar(atOnce);
        panelBattlePassReward.UpdateItemList(atOnce);
        // The tasks are loaded just while their panel is active; OnChangeTab loads them when the
        // player turns to it, so a skipped load is made up for.
        if (panelBattlePassQuest.Active) panelBattlePassQuest.LoadMissions();
        UpdateButton();
        CheckNoti();
    }

    protected override UiNode Build()
    {
        IngameNotificationCenter.AddObserver(this, GameEvent.EVENT_UPDATE_BATTLE_PASS_QUEST, () => hasCounted = true);
        IngameNotificationCenter.AddObserver(this, GameEvent.EVENT_UPDATE_BATTLE_PASS_REWARD, OnPassBought);
        var page = new Column(gap: 10) { Stretch = Stretch.Both, Align = At.Top, Margin = new(4, TabsTop, 4, 6), Content = [tabs, btnPass, testButtons] };
        return new Area(Theme.DeepBlue)
        {
            Stretch = Stretch.Both, Blocks = true,
            Content =
            [
                new UiNode
                {
                    // The background covers the whole screen, while the content keeps the
                    // reference width in the middle of it.
                    Width = Reference.X, Stretch = Stretch.Height, Anchor = At.Top,
                    Content = [header, page, new CloseButton { Anchor = At.UpperRight, Position = new(-8, HeaderTop + 16), OnClick = Hide }],
                },
            ],
        };
    }

    /// <summary>The battle goes on behind the page. However much it has counted, that is drawn once a frame.</summary>
    protected override void EveryFrame()
    {
        // With no season running the flag stays set, and the counting is drawn once there is one
        // again.
        if (!hasCounted || BattlePassUtils.Running == null) return;
        hasCounted = false;
        if (panelBattlePassQuest.Active) panelBattlePassQuest.Reorder();
        tabs.ShowNotice((int)BattlePassTabType.QuestPanel, BattlePassUtils.HasUnclaimQuest());
    }

    async Task AskForInternet()
    {
        if (!await InternetHelper.CheckInternet(MyFirebase.GetRemoteConfigInt(MyFirebase.BP_REQUIRE_INTERNET, 1))) Hide();
    }

    /// <summary>A day or the whole season has ended before the player's eyes.</summary>
    void FollowCalendar()
    {
        // The countdowns can run out while the page is hidden, and Show would then bring it up
        // unasked.
        if (!IsShown) return;
        BattlePassUtils.CheckAndResetBattlePass();
        // When a day ends in mid-season the number still matches and a redraw is enough. When the
        // season is over, Show takes up the new one or closes the page, but not before the time is
        // synced with the server.
        if (BattlePassUtils.IsSeasonRunning(currentSeason)) UpdateBPStatus();
        else if (MyTimeManager.m_IsSyncTimeWithServer) Show();
    }

    void OnChangeTab()
    {
        UpdateButton();
        if (tabs.current_tab == (int)BattlePassTabType.QuestPanel) panelBattlePassQuest.LoadMissions();
        else panelBattlePassReward.ScrollToWhatWaits();
    }

    void OnPassBought()
    {
        // The purchase notice reaches this page even when it is hidden; Show redraws everything on
        // the next opening, so nothing is lost by skipping it.
        if (IsShown) UpdateBPStatus();
    }

    void UpdateButton()
    {
        bool isBought = BattlePassUtils.IsPurchasedBP();
        // The tab and the purchase both decide the button's look, so OnChangeTab and
        // UpdateBPStatus each come through here.
        btnPass.Active = tabs.current_tab == (int)BattlePassTabType.RewardPanel;
        (btnPass.Style, btnPass.Text, btnPass.IsTouchable) = isBought ? (Style.Purple, "BattlePass/activated", false) : (Style.Yellow, "BattlePass/open_premium", true);
        btnPass.Letters = isBought ? Theme.Button.Sized(27).In(Theme.Lime) : Theme.Button.Sized(29);
    }

    void CheckNoti()
    {
        tabs.ShowNotice((int)BattlePassTabType.RewardPanel, BattlePassUtils.HasUnclaimReward());
        tabs.ShowNotice((int)BattlePassTabType.QuestPanel, BattlePassUtils.HasUnclaimQuest());
    }

    static void AddTokens(int count) => DBHelper.IncreaseBPToken(DBHelper.GetGameData(), count, "bp_test");

    static void AddLevels(int count) =>
        AddTokens(Math.Max(0, (BattlePassUtils.GetCurrentReward()?.token ?? 0) + BattlePassUtils.GetTokensOfNextLevels(count) - BattlePassUtils.Tokens));
}
