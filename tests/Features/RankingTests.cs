/*
 * Tests the ranking popup against a loopback server that answers real requests and keeps a list of
 * the routes asked for. The constructor starts the server, makes the player, connects the two and
 * loads the home scene; tests then open the popup, tap through it and compare the text that is
 * drawn. A test can replace the server's answers through Instead. Answers arrive while the game
 * runs on, so Open and Tap finish with Settle before anything is read.
 */
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>The rankings as a player uses them, with the server behind a real port.</summary>
public sealed class RankingTests : ScreenTest
{
    readonly LoopbackServer server;

    public RankingTests()
    {
        server = new();
        RankingHome.MakePlayer();
        // Both calls must succeed, in this order; if the first fails, the second isn't made.
        Assert.True(ArenaSample.MeetServer().Result() && MyTimeManager.LoadServerTime().Result());
        ApplicationManager.getInstance().OnApplicationFocus(false); // else the report of every minute may meet a server in trouble, and complain
        SceneConfig.LoadScene(new SceneHome());
        Wait(0.1f);
        // Stops the battle, so that power and gold don't change between the drawing of the own row
        // and its comparison.
        InGameManager.getInstance().PauseGame();
    }

    static Popup? Topmost => PopupManager.getInstance().Topmost;

    static string Shown => Words(Topmost!);

    /// <summary>
    /// Empty when the row is hidden, because Words gives no text for an inactive node. The tests
    /// use this to see that the player isn't on a board.
    /// </summary>
    static string OwnRow => Words(Topmost!.Find("myRank")!);

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void Tabs_seasons_and_leagues_take_one_request_each_and_the_own_row_is_up_to_date()
    {
        // Earned before the popup opens, so the own row must include it at once.
        DBHelper.IncreaseGold(DBHelper.GetGameData()!, 5e9, "test");
        Open();
        Assert.Contains(Readable.Short(DBHelper.GetGameData()!.total_power), OwnRow);
        Assert.False(Topmost!.Find("seasonDropDown")!.Active);
        Tap("TabNameItem_Ranking/gold");
        Assert.Contains(Readable.Short(DBHelper.GetGameData()!.data!.gold_this_season), OwnRow);

        Tap("btnNextRank");
        Assert.StartsWith(Written.Of("Arena/rank_challenger"), Shown);
        Tap("btnPrevRank");
        Assert.True(Shown.StartsWith(Written.Of("Arena/rank_gold_3")) && OwnRow == "", Shown);
        Tap("seasonDropDown");
        Tap("seasonDropDown_1");
        Assert.Contains("6.7C", OwnRow);
        Tap("seasonDropDown");
        Tap("seasonDropDown_2");
        Tap("btnPrevRank");
        Assert.StartsWith("Bronze I|", Shown);
        // After the power board the view changes six times, by the tab, two seasons and three
        // arrows, but gold is asked for three times in all. The other views must come from answers
        // already held. Reopening comes after this check, so it can't disturb the counts.
        Assert.Equal((1, 2, 1), (Asked(Routes.API_GET_RANK_TOTAL_POWER), Asked(Routes.API_GET_CURRENT_RANK_GOLD), Asked(Routes.API_GET_LAST_RANK_GOLD)));

        Topmost.Hide();
        Open();
        Assert.Contains(Written.Of("Ranking/about_power"), Shown);
    }

    [Fact]
    public void A_new_name_is_on_the_board_at_once()
    {
        Assert.Equal(1, OfflineLogic.CheckName("Sandwich").success);
        Open();
        Assert.Contains("Sandwich", OwnRow);
    }

    [Theory]
    [InlineData("silent", 1)]
    [InlineData("gone", 0)]
    [InlineData("<html>Welcome to the hotel</html>", 1)]
    [InlineData("""{"success":1,"data":null}""", 1)]
    [InlineData("""{"success":1,"data":{"ranking":[{"name_code":"wood_9"}]}}""", 1)]
    public void A_server_in_trouble_ends_in_one_message_over_the_home_screen(string reply, int requests)
    {
        // Shortens the timeout for the silent server, so the test doesn't wait 15 seconds for it.
        APIService.getInstance().REQUEST_TIME_OUT = reply == "silent" ? 1 : 15;
        server.Instead = _ => reply == "silent" ? null : (200, reply);
        // A server that is gone receives nothing, hence the expected 0 requests in this case.
        if (reply == "gone") server.Vanish();
        RankingHome.Tile.Click();
        Answers.PlayUntil(static () => Topmost is PopupMessage);
        Assert.Contains(Written.Of("ErrorCode/-1"), Shown);
        // Waits for the count instead of reading it once, as the server notes requests on its own
        // side.
        Answers.PlayUntil(() => Asked(Routes.API_GET_RANK_TOTAL_POWER) == requests);
        Topmost!.Hide();
        Settle();
        Assert.False(PopupRanking.Existing?.IsShown ?? false);
    }

    [Fact]
    public void Of_a_long_board_the_first_hundred_are_listed_without_those_that_are_garbled()
    {
        // 250 rows are sent, far above the hundred to be listed. The first four are then spoiled;
        // three of them must vanish, while rank 4 stays under its short name X.
        RankingInfo[] rows = [.. Enumerable.Range(1, 250).Select(static rank => new RankingInfo { ranking = $"{rank}", username = $"Player {rank}", email = "who@home" })];
        (rows[0].ranking, rows[1].total_gold, rows[2].total_power, rows[3].username) = ("first", "-5", "NaN", "X");
        var board = new RankingData { ranking = [new() { name_code = "gold_3" }], serverRanking = [.. rows] };
        Open();
        server.Instead = _ => (200, Json.Write(new GetRankingResponse { success = 1, data = board }));
        Tap("btnNextRank");
        Assert.Contains("?|4|X|0|5|PL|Player 5|", Shown);
        // A hundred rows less three leave 97, so 96 steps bring the last one into view.
        Topmost!.Below<Scroll>()!.Offset = 96 * RankRow.Step;
        Wait(1);
        Assert.True(Shown.Contains("Player 100") && !Shown.Contains("Player 101") && !Shown.Contains("who@"), Shown);
    }

    /// <summary>
    /// Joins the text of the visible labels in tree order, with a bar between them and line breaks
    /// as spaces: labels A and B beside a hidden C give A|B.
    /// </summary>
    static string Words(Node node) => !node.Active ? "" : node is Label label ? label.Drawn.Replace('\n', ' ') : string.Join('|', node.Children.Select(Words).Where(static text => text != ""));

    int Asked(string route)
    {
        // The lock is needed because the server adds to this list while the test runs.
        lock (server.Asked) return server.Asked.Count(path => path == route);
    }

    void Open()
    {
        RankingHome.Tile.Click();
        Answers.PlayUntil(static () => Topmost is PopupRanking);
        Settle();
    }

    void Settle()
    {
        // HasBoard is also true when no ranking popup is shown, so this ends after a failed
        // request too. The half second afterwards lets the screen come to rest.
        Answers.PlayUntil(static () => SingletonObject<PopupLoading>.Existing is not { Active: true } && HasBoard);
        Wait(0.5f);
    }

    /// <summary>While an answer is awaited there is no way to another league.</summary>
    static bool HasBoard => PopupRanking.Existing is not { IsShown: true } board
        || ((string[])["btnPrevRank", "btnNextRank"]).Any(arrow => board.Find(arrow) is ArrowButton { IsOff: false });

    void Tap(string name)
    {
        Assert.True(Tap(Topmost!, name), name);
        Settle();
    }
}
