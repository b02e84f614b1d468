/*
 * Shows a league's standings one page at a time and opens the choice of opponent, the rewards, the
 * shop and the guide. Tabs, league arrows, page arrows and the end of a season all lead to
 * UpdateLeaderBoard, which asks the server, stores a usable answer in showing and lets ShowBoard
 * draw it. The rows read showing as well, to work out their arrows, so it has to be set before the
 * list is filled.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The arena's front door: a league as it stands, page by page, and the ways to the rivals, the rewards and the shop.</summary>
sealed class PopupArenaLeaderboard : SingletonPopup<PopupArenaLeaderboard>
{
    /// <summary>
    /// The retry count runs 0, 1, 2. The failures at 0 and 1 offer another try, the one at 2 only
    /// shows the error, so one click leads to three requests at most.
    /// </summary>
    const int Retries = 2;
    const float FootHeight = 130;

    /// <summary>
    /// Indexed by tab number, so the order must match the two titles given to m_TabController.
    /// </summary>
    static readonly RankSeasonType[] seasonOfTab = [RankSeasonType.ThisSeason, RankSeasonType.LastSeason];

    readonly LeagueHall hall = new("GameFeatures/Arena");
    readonly SeasonSign seasonSign;
    readonly TabController m_TabController = new("Ranking/this_season", "Ranking/last_season") { Margin = new(4, LeagueHall.HallHeight, 4, FootHeight) };
    readonly RecyclingList<ArenaLeaderboardItem, RankingInfo> standings;
    readonly ArenaLeaderboardItem m_MyArenaItem = new() { Name = "myRank", Active = false };
    readonly Label txtEmpty = new("", Theme.Note.Sized(21)) { Stretch = Stretch.Both, Align = At.Middle, Lines = 3, Margin = 40 };
    readonly Label txtShowingPage = new("", Theme.RowTitle) { Width = 90, Align = At.Middle };
    readonly ArrowButton btnPrevPage = new("btnPrevPage", step: -1, size: 44), btnNextPage = new("btnNextPage", step: 1, size: 44);
    readonly Row pagingHolder;
    readonly Button btnChallengeArena = new("btnChallengeArena", Style.Orange, "Arena/challenge", "icons/features/arena")
    {
        Size = new(366, 92), Anchor = At.Right, Letters = Theme.Title,
    };

    /// <summary>What is shown, which changes only with an answer.</summary>
    (RankSeasonType Season, RankLevelType Level, int Page, int Players) showing = (RankSeasonType.ThisSeason, RankLevelType.current, 1, 0);
    /// <summary>
    /// Number of the latest request. UpdateLeaderBoard compares its own copy with it after the
    /// wait.
    /// </summary>
    int questions;

    public PopupArenaLeaderboard()
    {
        HidesTheRest = true;
        seasonSign = new() { OnEnd = () => OnClickTab(m_TabController.current_tab) };
        standings = new(RankRow.Step, (row, player) => row.SetPlayerData(player, player.playerUid == DBHelper.GetPlayerId(), StatusOf(player)));
        pagingHolder = new() { Active = false, Content = [btnPrevPage, txtShowingPage, btnNextPage] };
        (hall.btnPrevRank.OnClick, hall.btnNextRank.OnClick) = (() => StepLeague(-1), () => StepLeague(1));
        (btnPrevPage.OnClick, btnNextPage.OnClick) = (() => TurnPage(-1), () => TurnPage(1));
        m_TabController.onClickTab = OnClickTab;
        btnChallengeArena.OnClick = () => OnClickChallenge().Forget();
    }

    protected internal override bool HasToastsAbove => true;

    public override void Show()
    {
        base.Show();
        m_TabController.Begin();
    }

    public async Task OnClickChallenge()
    {
        RankingSeasonInfo? season = await PopupLoading.While(seasonSign.GetSeason());
        // The popup may have been closed during the wait, so IsShown is checked after it and not
        // before.
        if (IsShown && ArenaHome.IsOpen(season)) PopupArenaSelectOpponent.getInstance().Show();
    }

    protected override void EveryFrame() => btnChallengeArena.ShowNotice(ArenaUtils.ShouldShowArenaNoti());

    protected override UiNode Build() => new LeaguePage(hall, m_TabController, close: Hide, board:
    [
        new UiNode { Stretch = Stretch.Both, Content = [standings, txtEmpty] },
        LeaguePage.NewMadeUpNote(), pagingHolder, m_MyArenaItem,
    ])
    {
        Content = [seasonSign, NewFoot(), new InfoButton("btnGuide") { Position = new(16, 16), OnClick = static () => PopupArenaGuide.getInstance().Show() }],
    };

    UiNode NewFoot() => new()
    {
        Stretch = Stretch.Width, Height = FootHeight, Anchor = At.Bottom, Padding = new(30, 0, 18, 0),
        Content =
        [
            new Row(gap: 26)
            {
                Anchor = At.Left,
                Content =
                [
                    new RoundButton("btnArenaReward", "ui/chest_closed", "Default/rewards", size: 80) { OnClick = static () => PopupArenaRewardInfo.getInstance().Show() },
                    new RoundButton("btnArenaShop", "icons/features/shop", "GameFeatures/Shop", size: 80) { OnClick = static () => PopupArenaShop.getInstance().Show() },
                ],
            },
            btnChallengeArena,
        ],
    };

    /// <summary>
    /// Judged by the league's totalItems as last answered, not by the number of rows on the page.
    /// </summary>
    ArenaRankStatus StatusOf(RankingInfo player) => ArenaLeague.StatusOf(player, showing.Players, showing.Level);

    void OnClickTab(int tab) => UpdateLeaderBoard(seasonOfTab[tab], RankLevelType.current, page: 1).Forget();

    /// <summary>
    /// Beside gives null past the first or last league; the league on show is then asked for again.
    /// </summary>
    void StepLeague(int step) => UpdateLeaderBoard(showing.Season, ArenaLeague.Beside(showing.Level, step) ?? showing.Level, page: 1).Forget();

    /// <summary>
    /// Counts from the last page answered, so two steps from page 3 before an answer both ask for
    /// 4. There is no range check here: ShowBoard switches the arrows off at both ends.
    /// </summary>
    void TurnPage(int step) => UpdateLeaderBoard(showing.Season, showing.Level, showing.Page + step).Forget();

    /// <summary>Only the answer to the last question is shown.</summary>
    async Task UpdateLeaderBoard(RankSeasonType season, RankLevelType level, int page, int retry = 0)
    {
        // Taken before the wait. If question 5 is asked while 4 is still out, the answer to 4
        // finds questions at 5 and is dropped without drawing or reporting an error.
        int question = ++questions;
        if (season != showing.Season) ShowNothingOf(season);
        Answer<GetRankingResponse> answer = await PopupLoading.While(APIHelper.GetArenaRanking(season, level.ToString(), page));
        if (question != questions || !IsShown) return;
        // Needs a league in the answer whose name_code is known. The level is stored from the
        // answer and not from the request, because the request may only say current, and the
        // arrows need a named league to step from.
        if (answer is { ok: true, reply.data: { ranking: [var league, ..] } board } && RankingUtils.LevelOf(league.name_code) is { } named)
        {
            showing = (season, named, page, board.totalItems);
            ShowBoard(board);
            return;
        }
        // A failed page turn leaves the board on show as it was; the text appears only when no
        // players are shown.
        if (showing.Players == 0) txtEmpty.Text = "Arena/no_board";
        // A failed call that still brought a reply is reported at once, without another try. No
        // reply, or an ok answer that can't be used, leaves this null and so allows a retry.
        BaseResponse? refusal = answer.ok ? null : answer.reply;
        if (refusal != null || retry >= Retries) ErrorMgr.ShowError(refusal);
        else ErrorMgr.ShowWithRetry(null, () => UpdateLeaderBoard(season, level, page, retry + 1).Forget(), okCallBack: null);
    }

    /// <summary>One season's places never stand under the other's tab.</summary>
    void ShowNothingOf(RankSeasonType season)
    {
        (showing.Season, showing.Players) = (season, 0);
        standings.SetItems([]);
        (txtEmpty.Text, pagingHolder.Active, m_MyArenaItem.Active) = ("", false, false);
        btnChallengeArena.Active = season == RankSeasonType.ThisSeason;
        // Reached only when the season changes. The first opening passes it by, and SeasonSign
        // starts out on this season by itself.
        seasonSign.Show(season);
    }

    /// <summary>
    /// Takes the league and page from showing, so the caller has to store the answer there first.
    /// </summary>
    void ShowBoard(RankingData board)
    {
        hall.Show(showing.Level);
        (hall.btnPrevRank.IsOff, hall.btnNextRank.IsOff) = (ArenaLeague.Beside(showing.Level, -1) == null, ArenaLeague.Beside(showing.Level, 1) == null);
        standings.SetItems(board.serverRanking ?? []);
        txtEmpty.Text = board.serverRanking is [_, ..] ? "" : "Ranking/empty";
        pagingHolder.Active = board.totalPages > 1;
        txtShowingPage.Write($"{showing.Page}");
        (btnPrevPage.IsOff, btnNextPage.IsOff) = (showing.Page <= 1, showing.Page >= board.totalPages);
        m_MyArenaItem.Active = board.playerRanking.Count > 0;
        if (board.playerRanking is [var me, ..]) m_MyArenaItem.SetPlayerData(me, isMine: true, StatusOf(me));
    }
}

/// <summary>The rules of the arena in four pictures.</summary>
sealed class PopupArenaGuide() : PopupGuide<PopupArenaGuide>("Arena/guide_title", [.. Enumerable.Range(1, 4).Select(static page => ($"banners/arena_guide_{page}", $"Arena/guide_{page}"))]);
