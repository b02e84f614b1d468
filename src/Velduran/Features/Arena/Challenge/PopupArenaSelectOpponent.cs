/*
 * Keeps the last list of rivals that arrived and fills one row for each. Show draws that list at
 * once, starts WatchTheClock and asks for a list through LoadOpponent. Requests from opening,
 * retry, a new day, the refresh buttons and RefreshOpponentAfterDefeatAll all meet in Load, where
 * isAsking lets one run at a time. A tap on a row runs OnClickChallengeOpponent, which goes on to
 * PopupArenaOpponentReview if the rival is unbeaten, a ticket is there and the season is open.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The rivals of the moment, each to be fought once. When all are done, and with every new day, others come for nothing.</summary>
sealed class PopupArenaSelectOpponent : SingletonPopup<PopupArenaSelectOpponent>
{
    /// <summary>
    /// OthersComeAfter is both the life of the toast and the wait before the new list, so the
    /// message goes as the rivals come.
    /// </summary>
    const float LooksEvery = 0.5f, OthersComeAfter = 3;

    readonly ArenaTeamBanner banner = new();
    readonly IconText txtPower = new(ArenaIcons.Power, "", Theme.Title.Sized(26).In(Theme.Gold), iconSize: 38) { Anchor = At.Left };
    readonly Column m_OpponentItemHolder = new(gap: 6) { Stretch = Stretch.Width };
    readonly Column noList = new(gap: 20) { Stretch = Stretch.Both, Align = At.Middle, Active = false };
    readonly ArenaRefreshButtons refresh;
    List<ArenaPlayerData> m_ListPlayerData = [];
    /// <summary>
    /// The running wait for new rivals, held so that Load can stop it when another request comes
    /// first.
    /// </summary>
    Routine? othersComing;
    bool isAsking;

    public PopupArenaSelectOpponent() => refresh = new(() => Load(ArenaUtils.GetListRandomCompetitor));

    protected internal override bool HasToastsAbove => true;

    /// <summary>
    /// Looked up at each use; it needs the game data to be loaded and fails on null.
    /// </summary>
    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    public override void Show()
    {
        base.Show();
        // Ends the clock watch of an earlier showing; without this a second Show would leave two
        // of them asking.
        StopRoutines();
        LoadReformationHero();
        ShowOpponent();
        UpdateUI();
        Start(WatchTheClock());
        LoadOpponent().Forget();
    }

    public void LoadReformationHero() => banner.ShowTeam(ArenaUtils.GetTeam());

    protected override UiNode Build()
    {
        noList.Add(new Label("Arena/no_rivals", Theme.Note.Sized(21)) { Width = 440, Lines = 3, Align = At.Middle });
        noList.Add(new Button("btnRetry", Style.Blue, "Default/retry") { Size = new(240, 76), OnClick = () => LoadOpponent().Forget() });
        var btnReformation = new Button("btnReformation", Style.Blue, "Arena/formation")
        {
            Size = new(180, 60), Anchor = At.Right, Letters = Theme.ButtonSmall, OnClick = static () => PopupArenaReformation.getInstance().Show(onSave: null),
        };
        return new PopupFrame("GameFeatures/Arena")
        {
            FrameHeight = 1164,
            Content =
            [
                banner,
                new Panel("ui/panel_dark") { Stretch = Stretch.Width, Height = 76, Padding = new(22, 0, 9, 0), Content = [txtPower, btnReformation] },
                new UiNode { Stretch = Stretch.Both, Content = [new Scroll { Stretch = Stretch.Both, Content = [m_OpponentItemHolder] }, noList] },
                refresh,
            ],
        };
    }

    /// <summary>A new day's rivals wait while one of the old is looked at: the server would no longer count that fight.</summary>
    IEnumerator<Wait> WatchTheClock()
    {
        // The day the list on the page was asked for. It moves on only when a new request is made,
        // so a midnight passed under another popup is not lost: each look is skipped until this
        // page is topmost again, and then the days still differ.
        DateTime day = GameTime.Today;
        while (true)
        {
            yield return Wait.RealSeconds(LooksEvery);
            UpdateUI();
            if (day == GameTime.Today || isAsking || PopupManager.getInstance().Topmost != this) continue;
            day = GameTime.Today;
            LoadOpponent().Forget();
        }
    }

    void UpdateUI()
    {
        ArenaUtils.CheckArenaTicket();
        banner.ShowPurse();
        txtPower.Text = Readable.Short(ArenaUtils.Power);
        refresh.UpdateButton();
    }

    async Task LoadOpponent()
    {
        // Load writes arena_last_access only when a list has come. After a failed request on a new
        // day the date is still old, so a retry asks for new rivals again.
        bool isNewDay = Player.arena_last_access.Date < GameTime.Today;
        if (!await Load(isNewDay ? ArenaUtils.GetListRandomCompetitor : ArenaUtils.GetListCompetitor)) return;
        // The popup may have been closed during the wait, hence IsShown. TrueForAll also holds for
        // an empty list, which therefore leads to new rivals too.
        if (IsShown && m_ListPlayerData.TrueForAll(static opponent => opponent.is_fought)) othersComing = Start(RefreshOpponentAfterDefeatAll());
    }

    IEnumerator<Wait> RefreshOpponentAfterDefeatAll()
    {
        Toast.showToast("Arena/defeated_all", OthersComeAfter);
        yield return Wait.RealSeconds(OthersComeAfter);
        // Cleared before Load, which would otherwise stop the very routine that is calling it.
        othersComing = null;
        Load(ArenaUtils.GetListRandomCompetitor).Forget();
    }

    /// <summary>False when no list came: the old one stays, and the player is told.</summary>
    async Task<bool> Load(Func<Task<List<ArenaPlayerData>?>> ask)
    {
        if (isAsking) return false;
        isAsking = true;
        othersComing?.Stop();
        List<ArenaPlayerData>? rivals;
        // The flag is released even if the request throws; left set, it would turn away all later
        // requests.
        try { rivals = await PopupLoading.While(ask()); }
        finally { isAsking = false; }

        // The page with the retry button is for when there is nothing to show. If an old list is
        // held, it stays and a toast tells of the failure.
        noList.Active = rivals == null && m_ListPlayerData.Count == 0;
        if (rivals == null)
        {
            if (!noList.Active) Toast.showToast("Arena/list_failed", duration: 3);
            return false;
        }
        // Must be worked out before the old list is replaced. The same rivals in the same order
        // count as not new, even if one has been fought since, and their rows do not slide in
        // again.
        bool areNew = !rivals.Select(static rival => rival.m_CompetitorUid).SequenceEqual(m_ListPlayerData.Select(static rival => rival.m_CompetitorUid));
        (m_ListPlayerData, Player.arena_last_access) = (rivals, GameTime.Today);
        DBHelper.SaveGameData(DBHelper.GetGameData(), false);
        ShowOpponent(areNew);
        return true;
    }

    void ShowOpponent(bool areNew = false) => m_OpponentItemHolder.Fill(m_ListPlayerData.Index(), (ArenaOpponentItem row, (int Index, ArenaPlayerData Side) rival) =>
    {
        row.SetOpponent(rival.Index, rival.Side, () => OnClickChallengeOpponent(rival.Side).Forget());
        if (areNew) row.SlideIn(rival.Index);
    });

    /// <summary>
    /// UpdateUI comes first because it runs CheckArenaTicket before the tickets are counted. The
    /// season is asked last, as it needs a wait, and IsShown is tested after it in case the popup
    /// was closed meanwhile.
    /// </summary>
    async Task OnClickChallengeOpponent(ArenaPlayerData opponent)
    {
        UpdateUI();
        if (opponent.is_fought) Toast.showToast("Arena/already_defeated");
        else if (Player.arena_ticket < 1) ShowArenaTicketPurchase();
        else if (ArenaHome.IsOpen(await PopupLoading.While(ArenaUtils.GetSeason())) && IsShown)
            PopupArenaOpponentReview.getInstance().Show(ArenaPlayerData.OfPlayer(ArenaUtils.GetTeam()), opponent);
    }

    void ShowArenaTicketPurchase()
    {
        var request = new DailyResourceData
        {
            resourceType = RewardType.arena_ticket,
            purchaseRewardCount = GameConfigManager.NOT_ENOUGH_RESOURCE_ARENA_TICKET,
            watchAdRewardCount = GameConfigManager.NOT_ENOUGH_RESOURCE_ARENA_TICKET_AD,
        };
        // UpdateUI as the callback brings the purse on the banner up to date once the tickets are
        // received.
        PopupNotEnoughResource2.getInstance().ShowNotEnoughResource(request, onFinishReceiveReward: UpdateUI);
        Toast.showToast("Arena/not_enough_arena_ticket");
    }
}
