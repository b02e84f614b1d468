/*
 * Runs the popup of the seven-day challenge: day tabs, the quests of the chosen day, the token
 * banner and the bar of milestones. UpdateUI redraws it all on opening, ShowDay changes the day,
 * and ShowWhatWaits refreshes the tabs and the claim button. Progress made while it is open only
 * sets hasCounted, and EveryFrame does the redraw. Claims end in ShowEarned, which also moves the
 * banner and the bar.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A new player's seven days of quests. Their tokens fill a bar of prizes.</summary>
sealed class PopupChallenge7Days : SingletonPopup<PopupChallenge7Days>
{
    const int Days = 7;

    readonly RookieBanner banner;
    readonly ChestBar<GoalPrize> milestones;
    readonly ChallengeDayTab[] listDayTabs = [.. Enumerable.Range(1, Days).Select(static day => new ChallengeDayTab(day))];
    readonly ClaimList<MarkedClaimRow> quests;
    readonly Button btnReceiveAll;
    readonly UITest testButtons;
    /// <summary>
    /// The quest list reads this through its callback, so it has to be set before the list is shown
    /// again.
    /// </summary>
    int current_day_tab = 1;
    bool hasCounted;

    public PopupChallenge7Days()
    {
        banner = new(onEnd: Hide);
        milestones = new(494, RookieTasks.Milestones) { Anchor = At.Bottom, Position = new(0, -10) };
        quests = new(() => RookieTasks.OfDay(current_day_tab)) { OnChanged = ShowEarned };
        btnReceiveAll = new("btnReceiveAll", Style.Green, "Common/claim_all")
        {
            Size = new(280, 82), Margin = new(0, 2, 0, -14), OnClick = () => ReceiveAll().Forget(), OnRefused = static () => Toast.showToast("BeginnerChallenge/nothing_to_claim"),
        };
        foreach (ChallengeDayTab tab in listDayTabs) tab.OnClick = () => ShowDay(tab.day);
        testButtons = new(UpdateUI, [.. listDayTabs.Select(static tab => ($"{tab.day}", (Action)(() => SetLoginDay(tab.day)))), ("+10", AddChallengePoint)]);
    }

    public override void Show()
    {
        base.Show();
        testButtons.UpdateUI();
        UpdateUI();
    }

    protected override UiNode Build() => new PopupFrame("BeginnerChallenge/title")
    {
        FrameHeight = 1090, Gap = 6, RibbonStyle = Style.Green,
        Content =
        [
            banner,
            new Panel("ui/panel_dark") { Size = new(532, 144), Content = [milestones] },
            new Row(gap: 3.5f) { Margin = new(0, 4, 0, 0), Content = listDayTabs },
            quests.InScroll(sticksOut: true),
            testButtons,
            btnReceiveAll,
        ],
    };

    /// <summary>
    /// The event only raises a flag, so many events within one frame cost a single redraw.
    /// </summary>
    protected override void Created() => IngameNotificationCenter.AddObserver(this, GameEvent.EVENT_UPDATE_BEGINNER_CHALLENGE, () => hasCounted = true);

    /// <summary>The battle goes on behind it, and so does the clock.</summary>
    protected override void EveryFrame()
    {
        if (!hasCounted) return;
        hasCounted = false;
        quests.Reorder();
        ShowWhatWaits();
    }

    void UpdateUI()
    {
        // Comes first, so that the tabs, the quests and the bar below are drawn with what it has
        // recorded.
        Challenge7DaysUtils.RecordReached();
        // After the last day the seventh tab is opened: day 20 gives Math.Min(7, 20) = 7.
        ShowDay(Math.Min(Days, DBHelper.GetCurrentDayChallenge()));
        banner.UpdateUI();
        milestones.UpdateUI();
        // Everything has just been drawn, so an event raised up to here needs no second redraw in
        // the next frame.
        hasCounted = false;
    }

    void ShowDay(int day)
    {
        current_day_tab = day;
        quests.ShowFromTop();
        ShowWhatWaits();
    }

    void ShowWhatWaits()
    {
        foreach (ChallengeDayTab tab in listDayTabs) tab.Show(isChosen: tab.day == current_day_tab);
        btnReceiveAll.IsOff = !RookieTasks.RowsOf(current_day_tab).Any(Challenge7DaysUtils.CanClaim);
        btnReceiveAll.ShowNotice(!btnReceiveAll.IsOff);
    }

    /// <summary>
    /// Serves as the list's OnChanged and as the end of ReceiveAll, so a single claim and a claim
    /// of all finish alike.
    /// </summary>
    void ShowEarned()
    {
        banner.UpdateUI();
        banner.Strike();
        milestones.UpdateUI(grows: true);
        ShowWhatWaits();
    }

    async Task ReceiveAll()
    {
        // Read before the claim, so that the difference afterwards is the number of tokens to
        // count up: 30 before and 50 after give 20.
        int before = DBHelper.GetChallengeToken();
        BaseRewardResponse? paid = Claiming.Tell(OfflineLogic.ClaimChallengeQuests(RookieTasks.RowsOf(current_day_tab)));
        // The claim is already made at this point, so the list and the button are redrawn before
        // the wait for the reward display; otherwise they would still offer what has been taken.
        quests.Reorder();
        ShowWhatWaits();
        await RewardShower.ShowReward(paid?.data);
        // The display may outlast the popup, and a claim that paid nothing has no tokens to count.
        if (paid == null || !IsShown) return;
        CountFXManager.getInstance().StartCountFX(btnReceiveAll, CountType.ChallengeToken, DBHelper.GetChallengeToken() - before);
        ShowEarned();
    }

    static void SetLoginDay(int day)
    {
        DBHelper.SetCurrentDayChallenge(day);
        Challenge7DaysUtils.RecordLoginChallenge(day);
    }

    /// <summary>
    /// When no challenge is running, the assignment is skipped.
    /// </summary>
    static void AddChallengePoint() => Challenge7DaysUtils.Running?.challenge_token += 10;
}
