/*
 * Plays the arena through its popups and buttons, against a LoopbackServer that can be told to
 * answer wrongly, late or not at all. The constructor starts the server, makes a player, loads the
 * home scene and pauses the game there; a test that fights has to resume it. Tests then tap
 * buttons by name, play on until a condition holds, and compare the texts on screen with the saved
 * player data and the server's own list. Tap waits for the loading popup to go, so most checks can
 * follow it directly.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>The arena as a player uses it, with the server behind a real port.</summary>
public sealed class ArenaScreenTests : ScreenTest
{
    /// <summary>
    /// Opens the answer's outer object and leaves it open: whatever is appended has to give the
    /// data and the closing brace, as "null}" does.
    /// </summary>
    const string Success = "{\"success\":1,\"data\":";

    /// <summary>
    /// Each entry gives the status and body to send instead of the usual answer. Null sends
    /// nothing, so the request runs into its time-out.
    /// </summary>
    static readonly Dictionary<string, Func<string, (int, string)?>> troubles = new()
    {
        ["silent"] = _ => null,
        ["broken"] = _ => (500, ""),
        ["no JSON"] = _ => (200, "<html>Welcome to the hotel's network</html>"),
        ["no data"] = _ => (200, Success + "null}"),
        ["strange rows"] = _ => (200, Success + """[null, 7, {"username": "X", "hero_name_codes": [{"hero_code": "Nobody"}]}]}"""),
        ["strange league"] = _ => (200, Success + """{"ranking": [{"name_code": "wood_9"}], "playerRanking": [{"ranking": "first"}], "to": "never"}}"""),
    };

    readonly LoopbackServer server;

    /// <summary>
    /// The order counts: the server must listen before the player meets it and the time is loaded
    /// from it, and both must succeed before the home scene opens.
    /// </summary>
    public ArenaScreenTests()
    {
        server = new();
        ArenaSample.MakePlayer();
        Assert.True(ArenaSample.MeetServer().Result() && MyTimeManager.LoadServerTime().Result());
        SceneConfig.LoadScene(new SceneHome());
        Wait(0.1f);
        InGameManager.getInstance().PauseGame(); // the hero at home has no gear, and a defeat would lie over everything
    }

    /// <summary>
    /// "gone" has no entry in the table because it is no answer at all: Trouble makes the whole
    /// server vanish for it.
    /// </summary>
    public static TheoryData<string> Troubles => [.. troubles.Keys, "gone"];

    /// <summary>
    /// Reads the game data anew at each use, so after a restart of the session it gives the loaded
    /// player and not the one from before.
    /// </summary>
    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    static double Rubies => DBHelper.GetGameData()!.ruby;

    static Popup? Topmost => PopupManager.getInstance().Topmost;

    /// <summary>
    /// Holds all visible texts of the list, marks such as "Fought" included, so a change of any of
    /// them makes two snapshots differ.
    /// </summary>
    static string[] Rivals => [.. Texts(PopupArenaSelectOpponent.getInstance().Below<Scroll>()!)];

    /// <summary>
    /// Walks down the tree and leaves out whatever lies below an inactive node. A label gives its
    /// drawn text and its children are not visited.
    /// </summary>
    static IEnumerable<string> Texts(Node node) => !node.Active ? [] : node is Label label ? [label.Drawn] : node.Children.SelectMany(Texts);

    /// <summary>
    /// Turns line breaks into spaces, since a wrapped label would otherwise hide the words. They
    /// must stand within a single label; a missing screen says nothing.
    /// </summary>
    static bool Says(Node? screen, string words) => screen != null && Texts(screen).Any(text => text.Replace('\n', ' ').Contains(words));

    /// <summary>
    /// A loading popup that was never made counts as settled, just as an inactive one does.
    /// </summary>
    static void Settle() => Answers.PlayUntil(() => SingletonObject<PopupLoading>.Existing is not { Active: true });

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Fails if the button on the topmost popup cannot be tapped. The overload that takes a node
    /// neither waits nor settles and returns the outcome, which suits taps in quick succession or
    /// outside the topmost popup.
    /// </summary>
    void Tap(string name)
    {
        Wait(0.5f);
        Assert.True(Tap(Topmost!, name), $"{name} on {Topmost}");
        Wait(0.1f);
        Settle();
    }

    /// <summary>The player sees what was in it.</summary>
    void Buy(int slot)
    {
        Tap($"BtnArenaShopItem{slot}");
        Assert.IsType<PopupChestOpen2>(Topmost);
        while (Topmost is PopupChestOpen2) Tap("page");
    }

    void GoToRivals()
    {
        GameFeaturesUtils.GoToFeature(GameFeature.Arena);
        Answers.PlayUntil(() => Topmost is PopupArenaSelectOpponent && Rivals.Length > 0);
        Settle();
    }

    void Trouble(string kind)
    {
        // A silent server is noticed only by the time-out, so one second keeps that case short,
        // while the others get the full 15.
        APIService.getInstance().REQUEST_TIME_OUT = kind == "silent" ? 1 : 15;
        if (kind == "gone") server.Vanish();
        else server.Instead = troubles[kind];
    }

    /// <summary>
    /// Follows one fight from start to end. The player begins with two tickets and challenges rival
    /// 2, so one ticket, 200 more rubies and a fought mark at index 2 are expected.
    /// </summary>
    [Fact]
    public void A_fight_with_a_changed_team_costs_a_ticket_and_leads_back_to_the_marked_rival_and_the_points()
    {
        GoToRivals();
        Tap("btnChallenge2");
        Tap("btnReformation");
        for (int slot = 0; slot < DBHelper.ArenaTeamSize; slot++) Tap($"slot{slot}");
        Tap("btnSave");
        // Saving with all slots emptied is refused: the popup stays open and the stored team still
        // has its six members.
        Assert.Equal((true, 6), (Topmost is PopupArenaReformation, Player.arena_formation.Count));
        Tap("rosterWitch");
        Tap("btnSave");
        double before = Rubies;

        Wait(0.5f);
        Assert.True(Tap(Topmost!, "btnFight"));
        // A second tap straight after the first, whose outcome does not matter. The ticket count
        // of 1 further down shows that both together cost one ticket.
        Tap(stage.Root, "btnFight");
        InGameManager.getInstance().ResumeGame();
        Answers.PlayUntil(() => Topmost is PopupArenaResult);
        Assert.Equal((1, before + 200), (Player.arena_ticket, Rubies));
        // The result popup may come before the report has reached the server, so the test waits
        // until the server's own list has the mark.
        Answers.PlayUntil(() => APIHelper.GetArenaCompetitorAsync().Result()![2].is_fought == 1);
        Wait(2);
        stage.Interface.GoBack();
        Answers.PlayUntil(() => Topmost is PopupArenaSelectOpponent);
        Settle();

        Tap("btnChallenge2");
        Assert.True(Topmost is PopupArenaSelectOpponent && Says(stage.Root, Written.Of("Arena/already_defeated")));
        Assert.Contains("5", Texts(stage.Root.Find("myRank")!));
        // Loads the player again, which shows that ticket and team were saved and not just held in
        // memory.
        session.Restart();
        Assert.Equal((1, "Witch"), (Player.arena_ticket, Player.arena_formation.Single().Value));
    }

    /// <summary>
    /// Of two tickets the fight takes one. Leaving or closing the window counts as a defeat, so the
    /// ticket stays spent and the rival is marked. A kill runs no closing code; the stake is still
    /// open at the next start, and ReturnStake brings the count back to 2.
    /// </summary>
    [Theory]
    [InlineData("is left", 1, 1), InlineData("ends with its window", 1, 1), InlineData("is killed", 2, 0)]
    public void A_fight_that_is_left_is_lost_and_only_one_that_was_cut_off_gives_the_ticket_back(string how, int tickets, int isFought)
    {
        GoToRivals();
        Tap("btnChallenge2");
        Tap("btnFight");
        InGameManager.getInstance().ResumeGame();
        Answers.PlayUntil(() => SceneArena.instance != null);
        Wait(1);
        if (how == "is left")
        {
            Assert.True(Tap(stage.Scene, "btnHome"));
            Wait(0.5f);
            Assert.True(Tap(PopupMessage.getInstance(), "btnRight"));
            Answers.PlayUntil(() => SceneHome.instance != null);
        }
        else if (how == "ends with its window") NotificationCenter.PostNotification(null, GameEvent.APPLICATION_QUIT);
        Assert.Equal(tickets, AfterKill.See(session, static () =>
        {
            OfflineLogic.ReturnStake();
            return Player.arena_ticket;
        }));
        Assert.Equal(isFought, APIHelper.GetArenaCompetitorAsync().Result()![2].is_fought);
    }

    [Theory]
    [InlineData("slow"), InlineData("silent"), InlineData("broken"), InlineData("gone")]
    public void A_fight_is_paid_whatever_becomes_of_its_report_and_the_player_hears_when_that_is_lost(string trouble)
    {
        GoToRivals();
        Tap("btnChallenge2");
        var mayAnswer = new TaskCompletionSource();
        // Confines the trouble to the report of the fight, so that the other requests still get
        // their normal answers.
        server.OnlyAt = Routes.API_ARENA_SAVE_ARENA_MATCH;
        if (trouble == "slow") server.Hesitates = mayAnswer.Task;
        else Trouble(trouble);
        Tap("btnFight");
        InGameManager.getInstance().ResumeGame();
        Answers.PlayUntil(() => Topmost is PopupArenaResult);
        // The silent case had shortened this to one second, which would also press on the requests
        // that follow.
        APIService.getInstance().REQUEST_TIME_OUT = 15;
        Wait(2);
        PopupManager.getInstance().HideAll();
        Answers.PlayUntil(() => SceneHome.instance != null);
        Wait(1);
        // Releases the slow answer only now, when the player is already back home. In the other
        // cases nobody waits for this task.
        mayAnswer.SetResult();

        Answers.PlayUntil(() => Topmost is PopupArenaSelectOpponent or PopupMessage);
        Assert.Equal(trouble != "slow", Says(Topmost, "not confirmed"));
        Assert.True(Rubies >= 1200 && Player.arena_ticket == 1);
        // With the server gone there is no list of rivals to come back to, so the rest cannot be
        // checked.
        if (trouble == "gone") return;
        if (Topmost is PopupMessage) Topmost.Hide();
        Answers.PlayUntil(() => Topmost is PopupArenaSelectOpponent);
        Settle();
        Assert.Equal(trouble == "slow", Rivals.Contains("Fought"));
        // Exactly one report may have been sent, even after a failure. The lock is needed because
        // the server may add to the list from another thread.
        lock (server.Asked) Assert.Single(server.Asked, Routes.API_ARENA_SAVE_ARENA_MATCH);
    }

    [Fact]
    public void Midnight_brings_tickets_and_other_rivals_but_not_while_one_is_looked_at()
    {
        GoToRivals();
        // Paying once raises the price of the next list, so the 100 at the end proves that
        // midnight has reset it.
        Tap("btnRefresh");
        string[] rivals = Rivals;
        Tap("btnChallenge0");
        GameSession.Current.Calendar.Skip(TimeSpan.FromDays(1));
        Wait(6);
        Settle();
        // The popup about rival 0 is still open, so the list beneath it must stay as it was; it
        // may change only once that popup is hidden.
        Assert.Equal(rivals, Rivals);

        Topmost!.Hide();
        Answers.PlayUntil(() => !Rivals.SequenceEqual(rivals));
        Assert.Equal((3, 100), (Player.arena_ticket, OfflineLogic.ArenaRefreshPrice));
    }

    /// <summary>
    /// The 25 points tell the seasons apart: they stand beside the old number and must be gone
    /// beside the new one. Setting the calendar five seconds past the end lets the open board
    /// change without a tap.
    /// </summary>
    [Fact]
    public void A_season_that_ends_under_the_open_board_is_followed_by_the_next()
    {
        APIHelper.SaveArenaMatch(new() { competitor_uid = APIHelper.GetArenaCompetitorAsync().Result()![0].competitor_uid, point = 25 }).Result();
        var season = Season.At(GameTime.UtcNow);
        ArenaHome.Tile.Click();
        Answers.PlayUntil(() => Says(Topmost, $"Season {season.Number}") && Texts(stage.Root.Find("myRank")!).Contains("25"));
        Wait(1);
        GameSession.Current.Calendar.Set(season.To.AddSeconds(5));
        Answers.PlayUntil(() => Says(Topmost, $"Season {season.Number + 1}") && !Texts(stage.Root.Find("myRank")!).Contains("25"));
        Settle();
        Tap("btnChallengeArena");
        Assert.IsType<PopupArenaSelectOpponent>(Topmost);
    }

    [Fact]
    public void Midnight_fills_the_open_shop_anew_and_leaves_the_item_of_the_week()
    {
        PopupArenaShop.getInstance().Show();
        (Player.arena_token, Player.last_arena_special_shop_time) = (10_000, GameTime.Now);
        // Slot 0 is the item of the week. The line above dates its last renewal to now, so one day
        // later it is still sold, while slot 1 can be bought again.
        Buy(0);
        Buy(1);
        GameSession.Current.Calendar.Skip(TimeSpan.FromDays(1));
        Wait(3);
        Assert.Equal([0], Player.arena_daily_shop.Where(offer => offer.is_sold).Select(offer => offer.slot));
        Buy(1);
        Assert.True(Player.arena_daily_shop[1].is_sold);
    }

    /// <summary>
    /// Two fights fail to begin: one against an opponent without data, one while a scene is
    /// loading. Both tickets must come back, which leaves the two from the start.
    /// </summary>
    [Fact]
    public void A_fight_that_cannot_begin_gives_the_ticket_back_and_without_one_a_video_helps()
    {
        ArenaPlayerData player = ArenaPlayerData.OfPlayer(ArenaUtils.GetTeam());
        ArenaHome.Fight(player, opponent: new()).Forget();
        SceneConfig.LoadSceneAsync(SceneConfig.SCENE_HOME, progress: null, finish: () => { });
        ArenaHome.Fight(player, player).Forget();
        Assert.True(Player.arena_ticket == 2 && Says(stage.Root, Written.Of("Arena/not_started")));
        Answers.PlayUntil(() => !SceneConfig.IsLoading);
        Wait(0.1f);
        InGameManager.getInstance().PauseGame();

        (Player.arena_ticket, Player.skip_ads_token) = (0, 1);
        GoToRivals();
        Tap("btnChallenge0");
        Tap("btnWatchAd");
        // The video brings the count from 0 to 1, so the ticket is there to be used and not yet
        // spent.
        Assert.Equal(1, Player.arena_ticket);
    }

    /// <summary>The test of all samples looks before the server has answered.</summary>
    [Theory]
    [InlineData("en"), InlineData("pt")]
    public void What_the_server_sends_can_be_read_and_tapped(string language)
    {
        // Must come before the screens are opened, so that they are built with the texts of this
        // language.
        GamePlayerPrefs.SaveLocalize(language);
        GoToRivals();
        Proofread();
        Topmost!.Hide();
        Proofread();
        // Gives the player points, so that the rewards have a rank with "#" to show and to
        // proofread.
        APIHelper.SaveArenaMatch(new() { competitor_uid = APIHelper.GetArenaCompetitorAsync().Result()![0].competitor_uid, point = 5 }).Result();
        Tap("btnArenaReward");
        Answers.PlayUntil(() => Says(Topmost, "#"));
        Proofread();

        void Proofread()
        {
            Wait(1);
            Assert.Empty(new Proofreader(stage.Interface).FindLastingFlaws(() => Wait(0.4f)));
        }
    }

    [Fact]
    public void Others_come_for_ever_more_rubies_and_for_nothing_once_all_are_fought()
    {
        GoToRivals();
        (double before, string[] first) = (Rubies, Rivals);
        Tap("btnRefresh");
        Tap("btnRefresh");
        // The first list costs 100 rubies and the second 200.
        Assert.Equal(before - 300, Rubies);
        Assert.NotEqual(first, Rivals);

        foreach (ArenaCompetitorData rival in APIHelper.GetArenaCompetitorAsync().Result()!) APIHelper.SaveArenaMatch(new() { competitor_uid = rival.competitor_uid }).Result();
        PopupArenaSelectOpponent.getInstance().Show();
        // All five marks must be seen first. Otherwise the next wait could be met by the old list,
        // before the fought rivals were loaded at all.
        Answers.PlayUntil(() => Rivals.Count(text => text == "Fought") == 5);
        Answers.PlayUntil(() => !Rivals.Contains("Fought"));
        Assert.Equal(before - 300, Rubies);
    }

    [Fact]
    public void Impatient_taps_pay_for_others_once()
    {
        GoToRivals();
        Wait(1);
        double before = Rubies;
        Vector2 refresh = ((UiNode)Topmost!.Find("btnRefresh")!).PointIn(Topmost, At.Middle);
        // Taps until the first payment and then for two seconds more at the same spot. Only 100
        // rubies may be gone, although further taps arrive while the new list is on its way.
        KeepTapping(refresh, seconds: 600, every: 0.2f, until: () => Rubies < before);
        KeepTapping(refresh, seconds: 2, every: 0.2f);
        Settle();
        Assert.Equal(before - 100, Rubies);
    }

    /// <summary>
    /// Goes round the Tap helper, whose half second of waiting would hide a button that reacts too
    /// late. Here the fight button must work 0.3 s after the rival's popup appears.
    /// </summary>
    [Fact]
    public void Whoever_knows_the_way_fights_as_soon_as_the_rival_is_seen()
    {
        GoToRivals();
        Wait(1);
        KeepTapping(MiddleOf("btnChallenge2"), 0.05f);
        Answers.PlayUntil(() => Topmost is PopupArenaOpponentReview);
        Wait(0.3f);
        KeepTapping(MiddleOf("btnFight"), 0.05f);
        Assert.Equal(1, Player.arena_ticket);

        Vector2 MiddleOf(string name) => ((UiNode)Topmost!.Find(name)!).PointIn(Topmost, At.Middle);
    }

    [Theory, MemberData(nameof(Troubles))]
    public void A_server_in_trouble_leaves_the_rivals_and_costs_nothing(string trouble)
    {
        GoToRivals();
        (double rubies, string[] rivals) = (Rubies, Rivals);
        // Trouble starts after a good list has arrived. That list must outlast a failed refresh, a
        // failed challenge and a reopened popup, with no ruby, ticket or refresh counted.
        Trouble(trouble);

        Tap("btnRefresh");
        Assert.True(Says(stage.Root, Written.Of("Arena/list_failed")));
        Tap("btnChallenge0");
        Assert.IsType<PopupArenaSelectOpponent>(Topmost);
        PopupArenaSelectOpponent.getInstance().Show();
        Settle();
        Assert.Equal(rivals, Rivals);
        Assert.Equal((rubies, 2, 0), (Rubies, Player.arena_ticket, Player.arena_refresh_count));
    }

    /// <summary>
    /// Here the trouble is there before the board first opens, so there is no older state to fall
    /// back on: the message, the board and the rewards each have to say so in their own words.
    /// </summary>
    [Theory, MemberData(nameof(Troubles))]
    public void A_server_in_trouble_is_told_on_the_board_and_in_the_rewards(string trouble)
    {
        Trouble(trouble);
        ArenaHome.Tile.Click();
        Answers.PlayUntil(() => Topmost is PopupMessage);
        Assert.True(Says(Topmost, Written.Of("ErrorCode/-1")) && Says(PopupArenaLeaderboard.Existing, Written.Of("Arena/no_board")));
        Topmost!.Hide();
        Settle();

        Tap("btnArenaReward");
        Answers.PlayUntil(() => Says(Topmost, Written.Of("Arena/no_rank")));
    }

    /// <summary>
    /// The token stands in for the video and is used up although the list fails. The debt is paid
    /// through btnRefreshPaid once the server answers normally, and the two together count as one
    /// refresh.
    /// </summary>
    [Fact]
    public void A_list_that_was_paid_for_with_a_video_is_owed_until_it_comes()
    {
        GoToRivals();
        string[] rivals = Rivals;
        Player.skip_ads_token = 1;
        Trouble("broken");
        Tap("btnRefreshAds");
        Assert.Equal(rivals, Rivals);

        server.Instead = null;
        Tap("btnRefreshPaid");
        Assert.NotEqual(rivals, Rivals);
        Assert.Equal((1, false), (Player.arena_refresh_ads_count, OfflineLogic.IsArenaRefreshOwed));
    }

    [Fact]
    public void The_board_turns_its_pages_and_leagues_and_the_reward_is_that_of_the_own_league()
    {
        ArenaHome.Tile.Click();
        Settle();
        Tap("btnNextPage");
        // Rank 51 appears after one turn of the page.
        Assert.Contains("51", Texts(Topmost!));
        Tap("btnNextRank");
        // The own row is hidden because the player does not belong to the league now shown.
        Assert.True(Says(Topmost, Written.Of("Arena/rank_silver_1")) && !Topmost!.Find("myRank")!.Active);
        Tap("TabNameItem_Ranking/last_season");
        Assert.True(Says(Topmost, Written.Of("Arena/rank_bronze_1")) && Says(Topmost, Written.Of("Arena/season_end")) && !Says(Topmost, Written.Of("Arena/challenge")));

        Tap("btnArenaReward");
        Answers.PlayUntil(() => Says(Topmost, Written.Of("Arena/no_reward")));
        Topmost!.Hide();
        // The server now reports the player at place 37 in gold_1. The rewards must pick that
        // league and the bracket #11-#50, whose 1,600 is expected twice.
        server.Instead = _ => (200, Success + """{"ranking": [{"name_code": "gold_1"}], "playerRanking": [{"ranking": "37"}]}}""");
        Tap("btnArenaReward");
        Answers.PlayUntil(() => Says(Topmost, "#11-#50"));
        Assert.Equal(2, Texts(Topmost!).Count(text => text.Contains("1,600")));
    }

    [Fact]
    public void The_shop_takes_exactly_the_price_and_says_when_it_is_too_dear()
    {
        PopupArenaShop.getInstance().Show();
        ArenaShopModel offer = Player.arena_daily_shop[2];
        // One token short is refused without a sale. One more makes it exactly the price, so the
        // purchase succeeds and leaves 0.
        Player.arena_token = offer.price - 1;
        Tap("BtnArenaShopItem2");
        Assert.True(!offer.is_sold && Says(stage.Root, Written.Of("Common/not_enough")));
        Player.arena_token++;
        Tap("BtnArenaShopItem2");
        Assert.Equal((true, 0), (offer.is_sold, Player.arena_token));
    }
}
