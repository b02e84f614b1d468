/*
 * Answers the ranking questions for total power, gold and tokens, for what was collected in a
 * season, and for endless runs. AddRankingRoutes gives each kind its league limits and a way to
 * find the player's amount; Board then picks the league, invents rivals within its limits, and
 * sorts the player among them. Only what the game tells is saved, under the player and the season
 * or time frame, while the boards are made anew for each question. AddEndlessRoutes does without
 * Board, having no rivals.
 */
using System.Globalization;
using static Velduran.Routes;

namespace Velduran;

/// <summary>Boards of power, gold and tokens of the arena. In each league the player meets others who have about as much.</summary>
sealed partial class LocalServer
{
    /// <summary>
    /// A board has 61 places when it shows the player's own league, and 60 otherwise.
    /// </summary>
    const int RivalsInLeague = 60;

    /// <summary>From the weakest to the strongest of the last league, and how far ahead of the player somebody always is.</summary>
    const double LastLeagueSpan = 100, AheadOfPlayer = 3;

    /// <summary>What it takes to be in each league, from bronze 1 to the challengers.</summary>
    static readonly double[]
        powerOfLeagues = [0, 5e3, 5e4, 1e6, 3e7, 2e9, 2e11, 1e13, 1e15, 1e17],
        goldOfLeagues = [0, 5e4, 3e5, 2e6, 1e7, 6e7, 4e8, 2e9, 1e10, 1e11],
        goldOfSeason = [0, 1e4, 5e4, 2e5, 1e6, 5e6, 2e7, 1e8, 5e8, 2e9],
        tokensOfLeagues = [0, 20, 50, 100, 200, 400, 800, 1500, 3000, 6000];

    void AddRankingRoutes()
    {
        ForPlayers(GET, API_GET_RANK_SEASON_INFO, _ => Season.At(clock.Now).Info);
        ForPlayers(GET, API_GET_RANK_TOTAL_POWER, request => Board(request, "power", powerOfLeagues, record => record.total_power));
        ForPlayers(GET, API_GET_RANK_TOTAL_GOLD, request => Board(request, "gold", goldOfLeagues, record => record.total_gold));
        // The total is the sum over all saved seasons of the player, so it rests on what the
        // token_season route below has stored.
        ForPlayers(GET, API_GET_RANK_TOTAL_HARD_TOKEN, request =>
            Board(request, "tokens", tokensOfLeagues, _ => AllSaved<RankingInfo>("token_season", request.Player).Sum(season => season.hard_token)));
        AddSeasonRoutes("gold_season", goldOfSeason, told => told.getTotalGold(),
            API_UPDATE_PLAYER_CURRENT_SEASON_GOLD, API_GET_PLAYER_CURRENT_SEASON_GOLD, API_GET_CURRENT_RANK_GOLD, API_GET_LAST_RANK_GOLD);
        AddSeasonRoutes("token_season", tokensOfLeagues, told => told.hard_token, API_UPDATE_PLAYER_CURRENT_SEASON_HARD_TOKEN,
            API_GET_PLAYER_CURRENT_SEASON_HARD_TOKEN, API_GET_CURRENT_RANK_HARD_TOKEN, API_GET_LAST_RANK_HARD_TOKEN);
        AddEndlessRoutes();
    }

    /// <summary>The game tells how much the player has collected in the running season.</summary>
    void AddSeasonRoutes(string kind, double[] leagues, Func<RankingInfo, double> amount, string tell, string ownPlace, string thisSeason, string lastSeason)
    {
        ForPlayers(POST, tell, request =>
        {
            // The amount told replaces the one saved for this season, so it has to be the total so
            // far and not what was added. Saving comes first, for OwnPlace reads it back.
            Save(kind, Key(request, seasonsAgo: 0), request.Player, Json.Write(request.Read<RankingInfo>()));
            return OwnPlace(request);
        });
        ForPlayers(GET, ownPlace, OwnPlace);
        ForPlayers(GET, thisSeason, request => BoardOf(request, seasonsAgo: 0));
        ForPlayers(GET, lastSeason, request => BoardOf(request, seasonsAgo: 1));

        // Worked out at each request and not when the routes are added, so a new season begins
        // while the program runs.
        int Number(int seasonsAgo) => Season.At(clock.Now).Number - seasonsAgo;
        // In season 12 the player "abc" has the key "abc/12", and last season's board reads
        // "abc/11".
        string Key(Request request, int seasonsAgo) => $"{request.Player}/{Number(seasonsAgo)}";
        // The answer has no data if the request names a league other than the player's own,
        // because Board leaves the player out there.
        GetPlayerSeasonRankResponse OwnPlace(Request request) => new() { success = 1, data = BoardOf(request, 0).data!.playerRanking.SingleOrDefault() };

        // The season number is part of the name that Board gives to the dice. A season for which
        // nothing was told counts as a new, empty RankingInfo.
        GetRankingResponse BoardOf(Request request, int seasonsAgo) =>
            Board(request, $"{kind} {Number(seasonsAgo)}", leagues, _ => amount(Saved<RankingInfo>(kind, Key(request, seasonsAgo)) ?? new()));
    }

    /// <summary>Nobody else plays the endless league, so the player's best run leads it.</summary>
    void AddEndlessRoutes()
    {
        ForPlayers(POST, API_V2_RECORD_ENDLESS, request =>
        {
            var run = request.Read<DBLeaderBoardUser>();
            // The id comes from the request's player, whatever the run itself says.
            run.playerUid = request.Player;
            // Only a higher score replaces the saved run; an equal one leaves the older in place.
            if (Best(request, run.time_frame) is not { } best || best.score < run.score)
                Save("endless", $"{request.Player}/{run.time_frame}", request.Player, Json.Write(run));
            return Done;
        });
        ForPlayers(GET, API_V2_GET_RANK_ENDLESS, request => new GetRankEndlessResponse { success = 1, data = new() { rank = Top(request).my_rank } });
        ForPlayers(GET, API_V2_GET_TOP_ENDLESS, request => new GetTopEndlessResponse { success = 1, data = Top(request) });

        // Each time frame has its own best run. Without one the key ends in the slash, so telling
        // and asking must name the frame alike.
        DBLeaderBoardUser? Best(Request request, string? time_frame) => Saved<DBLeaderBoardUser>("endless", $"{request.Player}/{time_frame}");

        TopEndlessData Top(Request request)
        {
            DBLeaderBoardUser? best = Best(request, request.Query["time_frame"]);
            // The rank counts from 0 here: 0 is the leader, and -1 means there is no run yet. What
            // remains is in seconds until the season ends.
            return new() { top = best == null ? [] : [best], my_rank = best == null ? -1 : 0, remain = (Season.At(clock.Now).To - clock.Now).TotalSeconds };
        }
    }

    /// <summary>
    /// The limits must rise and begin with 0, or the search for the player's league could fail.
    /// </summary>
    GetRankingResponse Board(Request request, string name, double[] leagues, Func<DBGameData, double> value)
    {
        DBGameData record = Saved<DBGameData>("game_data", request.Player) ?? new();
        double mine = Math.Max(0, value(record));
        // With a power of 7e4 this is index 2, as 5e4 is reached and 1e6 is not.
        int own = Array.FindLastIndex(leagues, least => least <= mine);
        // The enum's leagues count from 1 and the array from 0. No type, or "current", means the
        // player's own league.
        int shown = Word.Of<RankLevelType>(request.Query["type"] ?? "") is { } level and not RankLevelType.current ? (int)level - 1 : own;

        // The last league has no upper limit, so one is made: for power at least 1e17 × 100 =
        // 1e19, and 1.5e19 once the player has 5e18.
        double least = leagues[shown], most = shown + 1 < leagues.Length ? leagues[shown + 1] : Math.Max(least * LastLeagueSpan, mine * AheadOfPlayer);
        // The first league begins at 0, which cannot be divided by or multiplied up; for power it
        // starts at 5e3 / 100 = 50 instead.
        double lowest = least > 0 ? least : most / LastLeagueSpan;
        Random dice = Rivals.Dice(name, shown);
        var players = new List<(double value, RankingInfo info)>();
        HashSet<string> names = [];
        for (int i = 0; i < RivalsInLeague; i++)
        {
            // Spreads the rivals evenly over the orders of magnitude, not over the amounts:
            // between 5e3 and 5e4 a throw of 0.5 gives 5e3 × √10, about 15811.
            players.Add((Math.Floor(lowest * Math.Pow(most / lowest, dice.NextDouble())), new() { playerUid = $"rival-{shown}-{i}", username = Rivals.Name(dice, names), level = 1 + i }));
        }
        if (shown == own) players.Add((mine, Myself(request.Player, record)));

        players.Sort((a, b) => b.value.CompareTo(a.value));
        for (int i = 0; i < players.Count; i++)
        {
            (double amount, RankingInfo info) = players[i];
            // The place is known only after sorting. The same amount then goes into the fields for
            // tokens, gold and power, so one method serves all boards.
            info.ranking = (i + 1).ToString();
            info.hard_token = amount;
            info.total_gold = info.total_power = amount.ToString(CultureInfo.InvariantCulture);
        }
        List<RankingInfo> board = [.. players.Select(player => player.info)];
        return new()
        {
            success = 1,
            data = new()
            {
                ranking = [new() { name_code = ((RankLevelType)(shown + 1)).ToString(), min = least, max = most }],
                serverRanking = board,
                playerRanking = board.FindAll(info => info.playerUid == request.Player),
                page = 1,
                totalPages = 1,
                pageSize = board.Count,
                totalItems = board.Count,
            },
        };
    }

    /// <summary>
    /// Without a saved account the name and avatar stay empty. Amounts and rank are left to the
    /// callers, Board and the arena's League.
    /// </summary>
    RankingInfo Myself(string player, DBGameData record)
    {
        DBPlayer? account = Saved<DBPlayer>("player", player);
        return new() { playerUid = player, username = account?.username ?? "", avatar = account?.avatar ?? "", level = record.level };
    }
}
