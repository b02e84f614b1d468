/*
 * Shows one ranking board at a time, chosen by type, season and league. Tab clicks, the season
 * field and the two arrows lead to RefreshRankingBoard, which numbers the question, clears the old
 * board, waits for the tasks in own and then asks the server. A usable answer goes to ShowLeague
 * and then ShowPlayers; anything else hides the popup and shows an error. The field showing holds
 * the last question and is read by the drawing methods and the row callback, so it has to be set
 * before anything is drawn.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Where the player stands by power or by gold, a league at a time.</summary>
sealed class PopupRanking : SingletonPopup<PopupRanking>
{
    const int MostRows = 100;
    const float Patience = 0.5f;

    /// <summary>
    /// The index is the tab's number, so the order has to follow the names given to tabController:
    /// 0 is power, 1 is gold.
    /// </summary>
    static readonly RankType[] typeOfTab = [RankType.TotalPower, RankType.Gold];

    readonly LeagueHall hall = new("Ranking/title");
    readonly IconText txtRankRange = new(RankingBoardItem.IconOf(RankType.TotalPower), "", Theme.Amount, iconSize: 30);
    readonly Panel powerRangeHolder;
    readonly Label txtAbout = new("", Theme.Note.Sized(19)) { Stretch = Stretch.Both, Align = At.Left, Lines = 2, Margin = new(10, 0) };
    readonly DropField seasonDropDown = new("seasonDropDown", "Ranking/this_season", "Ranking/all_time", "Ranking/last_season") { Width = 290, Height = 60 };
    readonly RecyclingList<RankingBoardItem, RankingInfo> rankingListAdapter;
    readonly RankingBoardItem myRankBoardItem = new() { Name = "myRank" };
    readonly Label txtEmpty = new("Ranking/empty", Theme.Note.Sized(21)) { Stretch = Stretch.Both, Align = At.Middle, Lines = 3, Margin = 40 };

    readonly WaitPlate wait = new() { Text = "Common/loading", Active = false };

    /// <summary>Until these are told, the player's own row shows what was.</summary>
    (Task Totals, Task Season) own = (Task.CompletedTask, Task.CompletedTask);

    /// <summary>What was asked for last; its league is named once the answer has come.</summary>
    (RankType Type, RankSeasonType Season, RankLevelType Level) showing;
    /// <summary>
    /// Goes up by one with each question. A waiting call keeps the number it got, and a difference
    /// tells it that a newer question has taken over.
    /// </summary>
    int questions;

    public PopupRanking()
    {
        HidesTheRest = true;
        powerRangeHolder = new("ui/panel_tooltip") { Height = 46, Anchor = At.Bottom, Position = new(0, -6), Padding = new(24, 0, 28, 3), Align = At.Middle, Content = [txtRankRange] };
        hall.Add(powerRangeHolder);
        // The callback reads showing.Type when a row is filled, not when the popup is built, so
        // one list serves both boards.
        rankingListAdapter = new(RankRow.Step, (row, player) => row.SetData(showing.Type, player, player.playerUid == DBHelper.GetPlayerId()));
        (hall.btnPrevRank.OnClick, hall.btnNextRank.OnClick) = (() => StepLeague(-1), () => StepLeague(1));
        tabController.onClickTab = OnClickTab;
        // The chosen index is cast straight to RankSeasonType, so the options of seasonDropDown
        // must stand in the order of that enum's values. A new season starts again from the league
        // current, not from the one on screen.
        seasonDropDown.OnChoose = season => RefreshRankingBoard(showing.Type, (RankSeasonType)season, RankLevelType.current).Forget();
    }

    public TabController tabController { get; } = new("Ranking/power", "Ranking/gold") { Margin = new(4, LeagueHall.HallHeight, 4, 8) };

    public override void Show()
    {
        base.Show();
        // Both tasks are started without waiting and stored before the tabs begin, so that a
        // refresh started from there awaits this opening's tasks and not those of an earlier one.
        own = (RankingUtils.UpdateOwnTotals(), RankingUtils.UpdateOwnSeason());
        tabController.Begin();
    }

    /// <summary>Only the answer to the last question is shown. However long it takes, the player may ask for another, or leave.</summary>
    public async Task RefreshRankingBoard(RankType type, RankSeasonType season, RankLevelType level)
    {
        int question = ++questions;
        // Power is asked for over all time only: the ThisSeason that OnClickTab passes is replaced
        // here, before showing and the season field take it over.
        if (type == RankType.TotalPower) season = RankSeasonType.AllTime;
        showing = (type, season, level);
        ShowQuestion();
        // The plate comes up only when the answer takes longer than half a second. A question that
        // leaves early does not cancel its timer; the timer compares the numbers itself and so
        // cannot bring up the plate for an old question.
        DelayedCall patience = CallFuncDelay.CallFunc(Patience, realtime: true, () => wait.Active = question == questions);
        await (type == RankType.TotalPower ? own.Totals : Task.WhenAll(own.Totals, own.Season));
        if (question != questions || !IsShown) return;
        Answer<GetRankingResponse> answer = await APIHelper.GetRanking(type, season, level.ToString());
        CallFuncDelay.Cancel(patience);
        if (question != questions || !IsShown) return;
        wait.Active = false;
        // A usable answer needs a first league that is not null and whose name_code LevelOf knows.
        // An empty ranking list or an unknown code falls through to the error below.
        if (answer is { ok: true, reply.data: { ranking: [{ } league, ..] } board } && RankingUtils.LevelOf(league.name_code) is { } named)
        {
            // The question may have said current, so the league named by the answer replaces it.
            // StepLeague adds its step to this value and needs a real league there.
            ShowLeague(showing.Level = named, league);
            ShowPlayers(board);
            return;
        }
        Hide();
        // An answer that arrived but held no usable league is told as NO_REPLY; a failed one
        // brings its own code.
        ErrorMgr.ShowErrorCode(answer.ok ? ErrorCode.NO_REPLY : answer.error_code);
    }

    protected override UiNode Build() => new LeaguePage(hall, tabController, close: Hide, board:
    [
        new Row { Stretch = Stretch.Width, Height = 60, Margin = new(0, 0, 0, 4), Content = [txtAbout, seasonDropDown] },
        new UiNode { Stretch = Stretch.Both, Content = [rankingListAdapter, txtEmpty, wait] },
        LeaguePage.NewMadeUpNote(), myRankBoardItem,
    ]);

    void OnClickTab(int tab) => RefreshRankingBoard(typeOfTab[tab], RankSeasonType.ThisSeason, RankLevelType.current).Forget();

    /// <summary>
    /// The arrows keep the step within the leagues: ShowLeague turns one off at bronze_1 and the
    /// other at challenger.
    /// </summary>
    void StepLeague(int step) => RefreshRankingBoard(showing.Type, showing.Season, showing.Level + step).Forget();

    /// <summary>One board's places never stand under another's name.</summary>
    void ShowQuestion()
    {
        (seasonDropDown.Active, seasonDropDown.Chosen) = (showing.Type == RankType.Gold, (int)showing.Season);
        txtAbout.Text = showing.Type == RankType.Gold ? "Ranking/about_gold" : "Ranking/about_power";
        // Both arrows stay off until an answer has named the league, since showing.Level may still
        // be current.
        hall.btnPrevRank.IsOff = hall.btnNextRank.IsOff = true;
        myRankBoardItem.Active = txtEmpty.Active = powerRangeHolder.Active = wait.Active = false;
        rankingListAdapter.SetItems([]);
    }

    void ShowLeague(RankLevelType level, BoardRanking range)
    {
        hall.Show(level);
        (hall.btnPrevRank.IsOff, hall.btnNextRank.IsOff) = (level == RankLevelType.bronze_1, level == RankLevelType.challenger);
        txtRankRange.Icon = RankingBoardItem.IconOf(showing.Type);
        txtRankRange.Text = string.Format(LanguageUtils.GetLocalizeShort("range", LanguageCategory.Ranking), Readable.Short(range.min), Readable.Short(range.max));
        powerRangeHolder.Active = true;
    }

    void ShowPlayers(RankingData board)
    {
        if (board.serverRanking == null) SimpleLog.Log("Total gold rank: serverRanking is null");
        // Take comes before Where, so a garbled row among the first hundred is dropped and not
        // replaced: 100 rows with 3 garbled ones give 97. A missing list counts as an empty one.
        RankingInfo[] players = [.. (board.serverRanking ?? []).Take(MostRows).Where(RankingBoardItem.IsValid)];
        rankingListAdapter.SetItems(players);
        txtEmpty.Active = players.Length == 0;
        // Without a valid row of the player's own, myRankBoardItem stays hidden, as ShowQuestion
        // left it.
        if (board.playerRanking is not [var me, ..] || !RankingBoardItem.IsValid(me)) return;
        myRankBoardItem.Active = true;
        myRankBoardItem.SetData(showing.Type, me, isMyInfo: true);
    }
}
