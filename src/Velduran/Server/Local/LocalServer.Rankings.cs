/*
 * Answers ranking requests with boards made up on the spot: the player's saved rows give one
 * value, and random rivals fill the league around it. Each route hands Board a name, an ascending
 * table of thresholds and a way to get the value; GoldBoard does so with the gold stored for one
 * season. Board finds the league, draws the rivals, adds the player if the league is their own,
 * then sorts and numbers the rows. No board is stored.
 */
using System.Globalization;

namespace Velduran;

/// <summary>Boards of power and gold. In each league the player meets others who have about as much.</summary>
sealed partial class LocalServer
{
    const int RivalsInLeague = 60;

    /// <summary>What it takes to be in each league, from bronze 1 to the challengers.</summary>
    static readonly double[]
        powerOfLeagues = [0, 5e3, 2e4, 8e4, 3e5, 1e6, 5e6, 2e7, 1e8, 1e9],
        goldOfLeagues = [0, 5e4, 3e5, 2e6, 1e7, 6e7, 4e8, 2e9, 1e10, 1e11],
        goldOfSeason = [0, 1e4, 5e4, 2e5, 1e6, 5e6, 2e7, 1e8, 5e8, 2e9];

    /// <summary>
    /// The season is worked out inside the handlers, at each request, so a new one begins without
    /// the routes being added again.
    /// </summary>
    void AddRankingRoutes()
    {
        ForPlayers("GET /v2/get-current-season-ranking-info", _ => Season.At(clock.Now).Info);
        ForPlayers("POST /v2/update-current-player-gold-season", request =>
        {
            // The season number is part of the key, so the gold of the season before stays
            // readable for the route of the last ranking.
            Save("gold_season", $"{request.Player}/{Season.At(clock.Now).Number}", request.Player, request.Body);
            return Done;
        });
        ForPlayers("GET /v2/ranking-total-power", request => Board(request, "power", powerOfLeagues, record => record.total_power));
        ForPlayers("GET /v2/ranking-total-gold", request => Board(request, "gold", goldOfLeagues, record => record.total_gold));
        ForPlayers("GET /v2/get-ranking-gold-by-season", request => GoldBoard(request, Season.At(clock.Now)));
        ForPlayers("GET /v2/get-last-ranking-gold-by-season", request => GoldBoard(request, new(Season.At(clock.Now).Number - 1)));

        // Nobody else plays the endless league, so there are no places in it.
        ForPlayers("GET /v2/endless/get_rank", _ => new GetRankEndlessResponse { success = 1, data = new() { rank = -1 } });
        ForPlayers("POST /v2/endless/record_endless", _ => Done);
    }

    /// <summary>
    /// Without a saved row the gold is 0, which leads to the first league. The game record plays no
    /// part in the value here.
    /// </summary>
    GetRankingResponse GoldBoard(Request request, Season season)
    {
        double gold = Saved<RankingInfo>("gold_season", $"{request.Player}/{season.Number}")?.getTotalGold() ?? 0;
        return Board(request, $"gold of season {season.Number}", goldOfSeason, _ => gold);
    }

    /// <summary>
    /// The thresholds must ascend from 0: as the value is never below 0, a league is then found for
    /// it.
    /// </summary>
    GetRankingResponse Board(Request request, string name, double[] leagues, Func<DBGameData, double> value)
    {
        DBGameData record = Saved<DBGameData>("game_data", request.Player) ?? new();
        double mine = Math.Max(0, value(record));
        // A power of 25,000 reaches 0, 5,000 and 20,000 but not 80,000, which gives index 2.
        int own = Array.FindLastIndex(leagues, least => least <= mine);
        // RankLevelType counts leagues from 1 and the tables from 0. Without a type, or with
        // current, the player's own league is shown.
        int shown = Word.Of<RankLevelType>(request.Query["type"] ?? "") is { } level and not RankLevelType.current ? (int)level - 1 : own;

        // The last league has no next threshold, so it ends at 100 times its least.
        double least = leagues[shown], most = shown + 1 < leagues.Length ? leagues[shown + 1] : least * 100;
        Random dice = Rivals.Dice(name, shown);
        var players = new List<(double value, RankingInfo info)>();
        for (int i = 0; i < RivalsInLeague; i++)
        {
            // The first league begins at 0, which cannot be divided by; its rivals start at a
            // hundredth of its end, for power at 50.
            double lowest = Math.Max(least, most / 100);
            // Spreads rivals evenly by ratio, not by difference: between 50 and 5,000 a draw of
            // 0.5 gives 500.
            players.Add((Math.Floor(lowest * Math.Pow(most / lowest, dice.NextDouble())), new() { playerUid = $"rival-{shown}-{i}", username = Rivals.Name(dice), level = 1 + i }));
        }
        if (shown == own) players.Add((mine, Myself(request.Player, record)));

        players.Sort((a, b) => b.value.CompareTo(a.value));
        for (int i = 0; i < players.Count; i++)
        {
            (double amount, RankingInfo info) = players[i];
            // Places are the positions after sorting, so this must follow the sort.
            info.ranking = (i + 1).ToString();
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
    /// Place and amounts are left open here, since Board fills them in once the order is known.
    /// </summary>
    RankingInfo Myself(string player, DBGameData record)
    {
        DBPlayer? account = Saved<DBPlayer>("player", player);
        return new() { playerUid = player, username = account?.username ?? "", avatar = account?.avatar ?? "", level = record.level };
    }
}
