/*
 * Checks the server that the game carries within itself, mostly through the calls the game makes:
 * APIHelper and APIService ask and wait for the reply, while TaskCreator queues updates that
 * Answers.PlayUntilTold lets through. A test must wait for that queue before it looks at what the
 * server knows. The constructor prepares a guest whose power and attack the boards and the arena
 * are measured against. Where time, damage or a full disk matters, a test restarts the session and
 * meanwhile moves its calendar or changes server.db directly.
 */
using System.Net;

namespace Velduran.Tests;

public sealed class LocalServerTests : IDisposable
{
    readonly TemporarySession session = new();

    public LocalServerTests()
    {
        // The numbers matter later: 10,000 power puts the guest into league bronze_2, and the
        // attack of 40 has to lie between that of the first and the last arena opponent.
        DBGameData guest = OfflineMgr.InitData("");
        (guest.total_power, guest.data!.main_upgrade[HeroMainStat.ATK]) = (10_000, 40);
        Answers.PlayUntilTold();
    }

    public void Dispose() => session.Dispose();

    /// <summary>
    /// Sends one update past the queue and waits, so that a test sees the refusal itself. The
    /// result is null when no reply could be had.
    /// </summary>
    static BaseResponse? Push(string route, string text) => APIService.getInstance().V2_BaseUpdate(route, text).Result().reply;

    [Fact]
    public void Nobody_reaches_what_belongs_to_another_player()
    {
        // The part of the token before the bar is the player's id, which is used below to claim a
        // hero for Anna from another account.
        string anna = APIHelper.GetPlayerToken();
        Push("/v2/equipment/add_equipment_item", """{"uid":"annas sword","level":5}""");
        // Makes a second guest, in whose name the next requests go out until Anna's token is set
        // again.
        OfflineMgr.InitData("");
        Answers.PlayUntilTold();

        Assert.Equal(0, Push("/v2/equipment/add_equipment_item", """{"uid":"annas sword","level":1}""")!.success);
        Assert.Equal(0, Push("/v2/hero/update_hero", $$"""{"uid":"new","playerUid":"{{anna.Split('|')[0]}}"}""")!.success);
        // The second entry would match every row if it were pasted into the SQL text. This reply
        // is not checked; the proof is that Anna's sword is still there at the end.
        Push("/v2/equipment/delete_item", """{"item_list":["annas sword","' or 1=1 --"]}""");

        // One more character makes the token wrong although the id in front of the bar is still
        // right, so the id alone must not open an account.
        APIHelper.SetPlayerToken(anna + "0");
        Assert.Equal(ErrorCode.UNKNOWN_PLAYER, Push("/v2/game_data/update_game_data", "{}")!.error_code);
        APIHelper.SetPlayerToken(anna);
        // Single and level 5 together show that the sword was neither deleted nor overwritten with
        // level 1.
        Assert.Equal(5, APIHelper.LoadPlayerData().Result().reply!.data!.equipment_items!.Single().level);
    }

    [Theory]
    [InlineData("/nowhere", "", 0, HttpStatusCode.NotFound)]
    [InlineData("/v2/hero/update_hero", "{", 0, HttpStatusCode.BadRequest)]
    [InlineData("/v2/hero/update_hero", """{"uid":"cut short"}""", 1, HttpStatusCode.BadRequest)]
    [InlineData("/v2/hero/update_hero", "x", 5_000_000, HttpStatusCode.RequestEntityTooLarge)]
    public void Requests_that_make_no_sense_are_turned_away(string route, string text, int more, HttpStatusCode expected)
    {
        using var client = new HttpClient(new LocalServer());
        var request = new HttpRequestMessage(HttpMethod.Post, new Uri(LocalServer.Address, route)) { Content = new StringContent(text + new string(' ', more)) };
        request.Headers.Add("token", APIHelper.GetPlayerToken());
        // The hash covers the text without the added blanks. With one blank more, valid JSON is
        // turned away because the hash no longer fits; with 5,000,000 the size decides.
        request.Headers.Add("hash", MyUtils.Md5Sum(text));
        Assert.Equal(expected, client.SendAsync(request).Result().StatusCode);
    }

    [Theory]
    [InlineData("current", "bronze_2", true)]
    [InlineData("challenger", "challenger", false)]
    public void A_board_shows_a_league_and_the_player_where_the_player_belongs(string asked, string league, bool isMine)
    {
        // The answer to "current" is the league that fits the player's power; a league asked for
        // by name is shown even if the player is not in it, and then playerRanking is empty.
        RankingData board = APIHelper.GetRanking(RankType.TotalPower, RankSeasonType.AllTime, asked).Result().reply!.data!;

        Assert.Equal(league, board.ranking.Single().name_code);
        // Ranks run 1, 2, 3 without gaps, in the order of the list. Equal power is allowed between
        // neighbours, equal names are not.
        Assert.Equal(Enumerable.Range(1, board.serverRanking!.Count), board.serverRanking.Select(player => player.getRank()));
        Assert.All(board.serverRanking.Zip(board.serverRanking.Skip(1)), pair => Assert.True(pair.First.getTotalPower() >= pair.Second.getTotalPower()));
        Assert.Distinct(board.serverRanking.Select(player => player.username));
        Assert.Equal(isMine, board.playerRanking.SingleOrDefault() is { username: "Guest" } me && me.getTotalPower() == 10_000);
    }

    [Fact]
    public void In_the_last_league_power_leads_ever_closer_to_the_top_and_never_past_all_others()
    {
        // The spread runs the steps one after another, and each waits until the server knows the
        // new power before it asks for the rank.
        int[] ranks = [.. new[] { 1e17, 1e19, 1e22, 1e30 }.Select(static power =>
        {
            DBHelper.GetGameData()!.total_power = power;
            TaskCreator.AddTaskUpdateGameData();
            Answers.PlayUntilTold();
            return APIHelper.GetRanking(RankType.TotalPower, RankSeasonType.AllTime, "current").Result().reply!.data!.playerRanking.Single().getRank();
        })];
        // More power must never give a worse rank, though two powers may share one. Even 1e30
        // stays behind at least one other player, so rank 1 is out of reach.
        Assert.Equal(ranks.OrderDescending(), ranks);
        Assert.InRange(ranks[^1], 2, 10);
    }

    [Theory]
    [InlineData(1, 25), InlineData(3, 0)]
    public void Points_won_in_the_arena_count_for_the_season_and_pay_when_it_ends(int weeksLater, int pointsOfLastSeason)
    {
        List<ArenaCompetitorData> opponents = APIHelper.GetArenaCompetitorAsync().Result()!;
        // The ids follow the strength of the opponents: 1 is the weakest, 5 the strongest.
        Assert.Equal([1, 2, 3, 4, 5], opponents.OrderBy(opponent => opponent.total_power).Select(opponent => opponent.id));
        Assert.True(opponents[0].main_upgrade["ATK"] < 40 && opponents[4].main_upgrade["ATK"] > 40);

        var won = new SaveArenaMatchData { competitor_uid = opponents[4].competitor_uid, is_win = 1, point = 25 };
        Assert.True(APIHelper.SaveArenaMatch(won).Result().ok);
        Assert.False(APIHelper.SaveArenaMatch(won).Result().ok, "the same opponent again");
        // A fought opponent stays in the list with a mark, while the random call brings opponents
        // without one.
        Assert.Equal(1, APIHelper.GetArenaCompetitorAsync().Result()![4].is_fought);
        Assert.All(APIHelper.GetRandomArenaCompetitorAsync().Result()!, opponent => Assert.Equal(0, opponent.is_fought));
        Assert.Equal(25, APIHelper.GetPlayerCurrentArenaRank().Result().reply!.data!.playerRanking.Single().total_point);

        int season = APIHelper.GetCurrentArenaRankingSeasonInfo().Result().reply!.data!.season_number;
        // Instead of moving the clock, the stored season number is set back. With 1 the points
        // belong to the season just before this one and show as 25; with 3 that season is an older
        // one, and the last season shows 0.
        session.Restart(() =>
        {
            using var file = new Database(Path.Combine(session.Folder, "server", "server.db"));
            file.Run("update ServerRow set text = replace(text, ?, ?) where kind = 'arena'", $"\"number\":{season}", $"\"number\":{season - weeksLater}");
        });
        RankingData last = APIHelper.GetArenaRanking(RankSeasonType.LastSeason, "current", 2).Result().reply!.data!;
        Assert.Equal((pointsOfLastSeason, 2, 2, 100), (last.playerRanking.Single().total_point, last.page, last.totalPages, last.totalItems));
        Assert.Empty(APIHelper.GetPlayerCurrentArenaRank().Result().reply!.data!.playerRanking);
        // The reward comes in both cases, so a player who stayed away for several seasons is still
        // paid for the one he played.
        Assert.Contains(APIHelper.GetMail().Result().reply!.data!, mail => mail.title == Written.Of("Arena/season_end") && mail.gift.Exists(item => item.item_type == "arena_token"));
    }

    [Fact]
    public void A_season_that_could_not_be_closed_pays_no_second_time()
    {
        string server = Path.Combine(session.Folder, "server", "server.db");
        APIHelper.SaveArenaMatch(new() { competitor_uid = APIHelper.GetArenaCompetitorAsync().Result()![0].competitor_uid, point = 25 }).Result();
        int season = APIHelper.GetCurrentArenaRankingSeasonInfo().Result().reply!.data!.season_number;
        session.Restart(() =>
        {
            using var file = new Database(server);
            file.Run("update ServerRow set text = replace(text, ?, ?) where kind = 'arena'", $"\"number\":{season}", $"\"number\":{season - 1}");
            // Lets any insert into ServerRow fail, so that closing the season breaks off midway.
            // The season number is set back before, as the season must be over for the server to
            // try.
            file.Run("create trigger full before insert on ServerRow begin select raise(abort, 'the disk is full'); end");
        });
        Assert.False(APIHelper.GetMail().Result().ok);
        // With the trigger gone the next request closes the season. A letter left over from the
        // failed try would make two here, and Single would fail.
        using (var file = new Database(server)) file.Run("drop trigger full");
        Assert.Single(APIHelper.GetMail().Result().reply!.data!, mail => mail.title == Written.Of("Arena/season_end"));
    }

    [Fact]
    public void Letters_arrive_in_their_time_and_remember_what_was_done_with_them()
    {
        TaskCreator.AddTaskUpdatePurchaseReward(new() { rewards = new() { ruby = 100, equipments = [new() { rarity = ItemRarity.Epic }] } });
        // Both carry the uid "once", by which the server has to recognise the repetition. The
        // delay keeps this letter out of the first list, which therefore has two letters and not
        // three.
        for (int sent = 0; sent < 2; sent++) // as after an end before the answer
            TaskCreator.AddTaskUpdatePurchaseReward(new() { rewards = new() { ruby = 300 }, delay = 1440, uid = "once" });
        Answers.PlayUntilTold();

        DBMail[] mails = [.. APIHelper.GetMail().Result().reply!.data!];
        Assert.Equal([Written.Of("Mail/welcome_title"), Written.Of("Mail/thanks_title")], mails.Select(mail => mail.title));
        Assert.Equal([("ruby", 100, ItemRarity.Common), ("equipment", 1, ItemRarity.Epic)], mails[1].gift.Select(item => (item.item_type, item.amount, item.rarity)));
        Assert.Equal(2, DBHelper.GetMail().Count);

        Assert.True(APIHelper.ClaimMail(mails[0].id).Result().ok);
        Assert.True(APIHelper.DeleteMail([mails[1].id]).Result().ok);
        DBMail left = Assert.Single(APIHelper.GetMail().Result().reply!.data!);
        // Claiming leaves the letter in place and does not mark it as read; deleting removes it.
        Assert.Equal((mails[0].id, 1, 0), (left.id, left.is_claimed, left.is_read));

        // A gift waits for whoever is away, and runs out only when it was taken.
        session.Restart(() => session.Calendar.Skip(TimeSpan.FromDays(60)));
        // After 60 days the claimed welcome letter has run out and the delayed one has come. That
        // it is a single one shows that sending it twice made one letter.
        left = Assert.Single(APIHelper.GetMail().Result().reply!.data!);
        Assert.Equal(1, MailUtils.Claim(left).success);
        Assert.True(APIHelper.ClaimMail(left.id).Result().ok);
        // Its time was over already, so it goes as soon as it is claimed.
        Assert.Empty(APIHelper.GetMail().Result().reply!.data!);
    }

    [Fact]
    public void A_letter_whose_time_is_over_stays_neither_on_the_device_nor_on_the_server()
    {
        Thank();
        Assert.True(MailUtils.LoadMail().Result());
        DBMail[] mails = [.. DBHelper.GetMail()];
        // Of the two letters just the first is claimed, so that after 60 days it alone may vanish.
        Assert.True(APIHelper.ClaimMail(mails[0].id).Result().ok);

        session.Restart(() => session.Calendar.Skip(TimeSpan.FromDays(60)));
        Thank();
        Assert.True(MailUtils.LoadMail().Result());
        // Restarting once more makes the device read its letters from what was saved. Two are
        // expected on both sides: the unclaimed old one and the new one.
        session.Restart();
        Assert.Equal((2, mails[1].id), (DBHelper.GetMail().Count, DBHelper.GetMail()[0].id));
        using var file = new Database(Path.Combine(session.Folder, "server", "server.db"), forReading: true);
        Assert.Equal(2, file.Number("select count(*) from ServerLetter"));

        static void Thank()
        {
            TaskCreator.AddTaskUpdatePurchaseReward(new() { rewards = new() { ruby = 100 } });
            Answers.PlayUntilTold();
        }
    }

    [Fact]
    public void A_letter_that_was_sent_while_the_clock_ran_ahead_comes_at_once()
    {
        // The letter gets a date about 400 days in the future once the clock is set back. Without
        // special care the player would wait that long for it.
        TimeSpan ahead = TimeSpan.FromDays(400);
        session.Restart(() => session.Calendar.Skip(ahead));
        TaskCreator.AddTaskUpdatePurchaseReward(new() { rewards = new() { ruby = 300 }, delay = 1440 });
        Answers.PlayUntilTold();
        session.Restart(() => session.Calendar.Skip(-ahead));
        Assert.Contains(APIHelper.GetMail().Result().reply!.data!, mail => mail.title == Written.Of("Mail/thanks_title"));
    }

    [Fact]
    public void What_the_server_was_told_is_there_after_a_kill()
    {
        session.Restart();
        APIHelper.LoginDevice().Result(); // asks for something before anything is written
        TaskCreator.AddTaskUpdatePurchaseReward(new() { rewards = new() { ruby = 100 } });
        Answers.PlayUntilTold();
        string killed = Path.Combine(session.Folder, "killed.db");
        // SQLite keeps recent commits in the "-wal" file until they are moved into the main one,
        // so both are copied while the server still has them open. This is what a killed process
        // would leave behind.
        foreach (string part in (string[])["", "-wal"]) File.Copy(Path.Combine(session.Folder, "server", "server.db" + part), killed + part);

        using var found = new ServerFile(killed);
        Assert.Single(found.All<ServerLetter>("title = ?", "Mail/thanks_title"));
    }

    [Fact]
    public void Of_all_purchases_only_payments_outlast_the_next_start()
    {
        DBShopItem chest = DBHelper.GetShopItemByNameCode("Chest1")!;
        // The free chest is noted on the device alone, the paid one on the server too: hence 2 and
        // 1.
        OfflineLogic.BuyShopItem(chest, new() { price_unit = "free" }, watchAds: false);
        OfflineLogic.PurchaseShopItem(new() { transactionId = "one" }, chest);
        Answers.PlayUntilTold();
        Assert.Equal((2, 1), (DBHelper.GetList<DBPlayerShopItem>().Count, OnServer()));

        session.Restart();
        OfflineLogic.ForgetOldPurchases();
        // The receipt is the transactionId of the payment, which tells that the free purchase was
        // the one forgotten.
        Assert.Equal(("one", 1), (Assert.Single(DBHelper.GetList<DBPlayerShopItem>()).receipt, OnServer()));

        long OnServer()
        {
            using var file = new Database(Path.Combine(session.Folder, "server", "server.db"), forReading: true);
            return file.Number("select count(*) from ServerRow where kind = 'purchase'");
        }
    }

    [Fact]
    public void A_letter_that_cannot_be_read_costs_no_other()
    {
        string player = DBHelper.GetPlayerId();
        session.Restart(() =>
        {
            using var file = new Database(Path.Combine(session.Folder, "server", "server.db"));
            // The row has no title or content and an arrival beyond any real date. The list must
            // leave it out and still bring the welcome letter.
            file.Run("insert into ServerLetter (id, owner, arrives) values (99, ?, ?)", player, long.MaxValue);
        });
        Assert.Equal(Written.Of("Mail/welcome_title"), Assert.Single(APIHelper.GetMail().Result().reply!.data!).title);
    }

    [Fact]
    public void A_gift_code_pays_once()
    {
        File.WriteAllText(Path.Combine(session.Folder, "server", "gift_codes.json"), """{"HELLO":{"ruby":50}}""");

        Assert.Equal(50, APIHelper.V2_GetGiftCode("HELLO").Result().reply!.data!.reward!.ruby);
        // Upper and lower case count. This is asked while the code is still unused, so the refusal
        // can come from the spelling alone.
        Assert.False(APIHelper.V2_GetGiftCode("hello").Result().ok);
        // Asking for a code does not use it up; that happens when the game reports it as received.
        // From then on the server answers with error 1401.
        TaskCreator.AddUpdatePlayerGiftCode(new() { uid = "1", playerUid = DBHelper.GetPlayerId(), name_code = "HELLO", is_receive = true });
        Answers.PlayUntilTold();
        Assert.Equal(1401, APIHelper.V2_GetGiftCode("HELLO").Result().error_code);
    }

    [Fact]
    public void Every_route_is_answered()
    {
        using var client = new HttpClient(new LocalServer());
        // The requests carry neither token nor hash, so a known route may well refuse them; any
        // status but NotFound counts as known.
        bool IsKnown(HttpMethod method, string route) => client.SendAsync(new(method, new Uri(LocalServer.Address, route))).Result().StatusCode != HttpStatusCode.NotFound;

        // The two results must differ: a route has to answer to GET or to POST, but not to both.
        Assert.All(typeof(Routes).GetFields().Select(route => (string)route.GetValue(null)!),
            route => Assert.True(IsKnown(HttpMethod.Get, route) != IsKnown(HttpMethod.Post, route), route));
    }

    [Fact]
    public void What_was_collected_counts_on_the_boards_of_this_season_only()
    {
        static RankingInfo Mine(Task<Answer<GetRankingResponse>> board) => board.Result().reply!.data!.playerRanking.Single();
        Assert.True(APIHelper.UpdatePlayerCurrentSeasonGold(1.5e20).Result().ok);
        Assert.True(APIHelper.UpdatePlayerCurrentSeasonHardToken(70).Result().ok);

        Assert.Equal(1.5e20, APIHelper.GetPlayerCurrentSeasonGold().Result().reply!.data!.getTotalGold());
        Assert.Equal(70, APIHelper.GetPlayerCurrentSeasonHardToken().Result().reply!.data!.hard_token);
        Assert.Equal(1.5e20, Mine(APIHelper.GetRanking(RankType.Gold, RankSeasonType.ThisSeason, "current")).getTotalGold());
        // The player is on the board of the last season as well, with 0, since Mine needs exactly
        // one entry.
        Assert.Equal(0, Mine(APIHelper.GetRanking(RankType.Gold, RankSeasonType.LastSeason, "current")).getTotalGold());
        Assert.Equal([70, 0, 70], new[] { APIHelper.GetThisSeasonHardTokenRank, APIHelper.GetLastSeasonHardTokenRank, APIHelper.GetTotalHardTokenRank }
            .Select(board => Mine(board("current")).hard_token));
        // Total power is not counted by season, so this pairing gets no reply instead of an empty
        // board.
        Assert.Equal(ErrorCode.NO_REPLY, APIHelper.GetRanking(RankType.TotalPower, RankSeasonType.ThisSeason, "current").Result().error_code);
    }

    [Fact]
    public void The_endless_league_keeps_the_best_run_of_each_time()
    {
        // The best score is in the middle, so keeping the first or the last one would both be
        // noticed.
        foreach (int score in (int[])[30, 80, 50]) TaskCreator.AddTaskUpdateEndlessScore(new() { time_frame = "week 1", score = score });
        Answers.PlayUntilTold();

        Assert.Equal(80, APIHelper.GetTopEndless("week 1").Result().reply!.data!.top.Single().score);
        // Ranks count from 0 here, and -1 means that the player has no run in that time.
        Assert.Equal((0, -1), (APIHelper.GetEndlessRank("week 1").Result().reply!.data!.rank, APIHelper.GetEndlessRank("week 2").Result().reply!.data!.rank));
    }

    [Fact]
    public void Names_change_and_the_id_never_does()
    {
        APIService server = APIService.getInstance();
        // The ampersand and the accented letter would be damaged if a name were not encoded
        // properly on its way.
        Assert.Equal("Anna & Bert", server.ChangeName("Anna & Bert").Result().reply!.data!.player!.username);
        Assert.Equal("Zoë", server.V2_ChangeName("Zoë").Result().reply!.data!.name);
        Assert.False(server.V2_ChangeName("").Result().ok);

        string uid = DBHelper.GetPlayerId();
        // The request succeeds as a whole: avatar is taken over, while uid is passed over without
        // an error.
        Assert.True(APIHelper.UpdatePlayerData(new() { ["avatar"] = "fox", ["uid"] = "another" }).Result().ok);
        Assert.Equal((uid, "Zoë", "fox"), (DBHelper.GetPlayer()!.uid, DBHelper.GetPlayer()!.username, DBHelper.GetPlayer()!.avatar));
    }

    [Fact]
    public void It_tells_the_versions_of_its_tables()
    {
        File.WriteAllText(Path.Combine(session.Folder, "server", "configuration.json"), """{"hero": {"version": 7, "rows": []}}""");
        // Just the tables named in the file are told, and an empty one is told too; whether to
        // take it is decided by the game.
        Assert.Equal([("hero", 7)], APIHelper.RequestVersion().Result().reply!.data!.Select(table => (table.name, table.version)));
    }
}
