/*
 * Asks the game server for ranking boards, for the player's own standing, and for the opponents
 * and results of the arena. GetRanking and GetArenaRanking turn a choice of board and season into
 * one of the board methods, which all meet in GetBoard. That one first runs the account changes
 * that still wait in TaskCreator, so one call may cause several requests, in that order. The other
 * methods go straight to the server. Nothing is stored here: callers get the answer and have to
 * check whether it is ok.
 */
using System.Globalization;
using static Velduran.Routes;

namespace Velduran;

/// <summary>
/// Together with the three seasons this makes six pairs, of which GetRanking knows four: Gold with
/// each season, TotalPower with AllTime. The other two end in NoBoard.
/// </summary>
enum RankType { Gold, TotalPower }

/// <summary>
/// Shared by GetRanking and GetArenaRanking, which do not cover the same seasons: Gold has a board
/// for AllTime, the arena has none.
/// </summary>
enum RankSeasonType { ThisSeason, AllTime, LastSeason }

/// <summary>The leagues, whose names travel; the first stands for the one that the player is in.</summary>
enum RankLevelType { current, bronze_1, bronze_2, bronze_3, silver_1, silver_2, silver_3, gold_1, gold_2, gold_3, challenger }

/// <summary>The other players.</summary>
static partial class APIHelper
{
    /// <summary>Power is ranked for all time only.</summary>
    public static Task<Answer<GetRankingResponse>> GetRanking(RankType rankType, RankSeasonType rankSeasonType, string rankLevelType) =>
        (rankType, rankSeasonType) switch
        {
            (RankType.TotalPower, RankSeasonType.AllTime) => GetTotalPowerRank(rankLevelType),
            (RankType.Gold, RankSeasonType.AllTime) => GetTotalGoldRank(rankLevelType),
            (RankType.Gold, RankSeasonType.ThisSeason) => GetThisSeasonGoldRank(rankLevelType),
            (RankType.Gold, RankSeasonType.LastSeason) => GetLastSeasonGoldRank(rankLevelType),
            _ => NoBoard,
        };

    /// <summary>
    /// The type is passed on unchecked as the "type" of the question, here and in the boards below.
    /// </summary>
    public static Task<Answer<GetRankingResponse>> GetTotalPowerRank(string type) => GetBoard(API_GET_RANK_TOTAL_POWER, type);
    public static Task<Answer<GetRankingResponse>> GetTotalGoldRank(string type) => GetBoard(API_GET_RANK_TOTAL_GOLD, type);
    public static Task<Answer<GetRankingResponse>> GetThisSeasonGoldRank(string type) => GetBoard(API_GET_CURRENT_RANK_GOLD, type);
    public static Task<Answer<GetRankingResponse>> GetLastSeasonGoldRank(string type) => GetBoard(API_GET_LAST_RANK_GOLD, type);
    /// <summary>
    /// No RankType stands for hard tokens, so GetRanking never leads to these three boards; they
    /// have to be called by name.
    /// </summary>
    public static Task<Answer<GetRankingResponse>> GetTotalHardTokenRank(string type) => GetBoard(API_GET_RANK_TOTAL_HARD_TOKEN, type);
    public static Task<Answer<GetRankingResponse>> GetThisSeasonHardTokenRank(string type) => GetBoard(API_GET_CURRENT_RANK_HARD_TOKEN, type);
    public static Task<Answer<GetRankingResponse>> GetLastSeasonHardTokenRank(string type) => GetBoard(API_GET_LAST_RANK_HARD_TOKEN, type);

    public static Task<Answer<GetRankingSeasonResponse>> GetCurrentRankingSeason() =>
        Server.Get<GetRankingSeasonResponse>(API_GET_RANK_SEASON_INFO, Token);

    /// <summary>
    /// The total travels as text, so the invariant culture is needed: 1234.5 stays "1234.5" on a
    /// device whose language would write "1234,5".
    /// </summary>
    public static Task<Answer<GetPlayerSeasonRankResponse>> UpdatePlayerCurrentSeasonGold(double goldCount) =>
        Server.Post<GetPlayerSeasonRankResponse>(API_UPDATE_PLAYER_CURRENT_SEASON_GOLD,
            new { total_gold = goldCount.ToString(CultureInfo.InvariantCulture) }, Token);

    /// <summary>
    /// Unlike the gold, this is handed over as a number, so no culture has to be chosen here.
    /// </summary>
    public static Task<Answer<GetPlayerSeasonRankResponse>> UpdatePlayerCurrentSeasonHardToken(double hardTokenCount) =>
        Server.Post<GetPlayerSeasonRankResponse>(API_UPDATE_PLAYER_CURRENT_SEASON_HARD_TOKEN, new { hard_token = hardTokenCount }, Token);

    public static Task<Answer<GetPlayerSeasonRankResponse>> GetPlayerCurrentSeasonGold() =>
        Server.Get<GetPlayerSeasonRankResponse>(API_GET_PLAYER_CURRENT_SEASON_GOLD, Token);

    public static Task<Answer<GetPlayerSeasonRankResponse>> GetPlayerCurrentSeasonHardToken() =>
        Server.Get<GetPlayerSeasonRankResponse>(API_GET_PLAYER_CURRENT_SEASON_HARD_TOKEN, Token);

    public static Task<Answer<GetTopEndlessResponse>> GetTopEndless(string time_frame) =>
        Server.Get<GetTopEndlessResponse>(API_V2_GET_TOP_ENDLESS, ("time_frame", time_frame), Token);

    public static Task<Answer<GetRankEndlessResponse>> GetEndlessRank(string time_frame) =>
        Server.Get<GetRankEndlessResponse>(API_V2_GET_RANK_ENDLESS, ("time_frame", time_frame), Token);

    /// <summary>The opponents whom the player has now; no list at all when they cannot be had.</summary>
    public static Task<List<ArenaCompetitorData>?> GetArenaCompetitorAsync() => GetCompetitors(API_ARENA_GET_LIST_COMPETITOR);

    /// <summary>Others instead of them.</summary>
    public static Task<List<ArenaCompetitorData>?> GetRandomArenaCompetitorAsync() => GetCompetitors(API_ARENA_GET_RANDOM_LIST_COMPETITOR);

    /// <summary>
    /// Posts the match at once and keeps no copy of it, so after a failed answer the caller still
    /// has to hold the data if it wants to send it again.
    /// </summary>
    public static Task<Answer<SaveArenaMatchResponse>> SaveArenaMatch(SaveArenaMatchData data) =>
        Server.Post<SaveArenaMatchResponse>(API_ARENA_SAVE_ARENA_MATCH, data, Token);

    public static Task<Answer<GetRankingSeasonResponse>> GetCurrentArenaRankingSeasonInfo() =>
        Server.Get<GetRankingSeasonResponse>(API_GET_ARENA_RANK_SEASON_INFO, Token);

    /// <summary>The arena has boards of this and the last season.</summary>
    public static Task<Answer<GetRankingResponse>> GetArenaRanking(RankSeasonType rankSeasonType, string rankLevelType, int pageNumber) =>
        rankSeasonType switch
        {
            RankSeasonType.ThisSeason => GetThisSeasonArenaRank(rankLevelType, pageNumber),
            RankSeasonType.LastSeason => GetLastSeasonArenaRank(rankLevelType, pageNumber),
            _ => NoBoard,
        };

    /// <summary>
    /// Each page is a question of its own, and GetBoard looks for waiting account changes before
    /// each. The number is sent as given, without a check of its range.
    /// </summary>
    public static Task<Answer<GetRankingResponse>> GetThisSeasonArenaRank(string type, int pageNumber) =>
        GetBoard(API_GET_CURRENT_SEASON_ARENA_RANK, type, ("page", $"{pageNumber}"));

    public static Task<Answer<GetRankingResponse>> GetLastSeasonArenaRank(string type, int pageNumber) =>
        GetBoard(API_GET_LAST_SEASON_ARENA_RANK, type, ("page", $"{pageNumber}"));

    /// <summary>
    /// Does not pass through GetBoard, so account changes that still wait are not sent ahead of it.
    /// </summary>
    public static Task<Answer<ArenaGetPlayerCurrentRankResponse>> GetPlayerCurrentArenaRank() =>
        Server.Get<ArenaGetPlayerCurrentRankResponse>(API_GET_PLAYER_CURRENT_ARENA_RANK, Token);

    /// <summary>
    /// A finished task with a failed answer: callers can await it like a real board, and the server
    /// is not asked.
    /// </summary>
    static Task<Answer<GetRankingResponse>> NoBoard => Task.FromResult(Answer<GetRankingResponse>.None);

    /// <summary>A new name that still waits to be told goes ahead, so that the player's own row has it.</summary>
    static async Task<Answer<GetRankingResponse>> GetBoard(string route, string type, params IEnumerable<(string, string)> more)
    {
        // One after the other, and all before the board is asked for; otherwise the board could be
        // read with the old name. What becomes of a change is not looked at here, so one that was
        // not accepted does not hold the board back.
        foreach (DBUpdateTask change in TaskCreator.AccountChanges) await TaskRunner.Run(change);
        // Boards without pages add nothing to the token and the type.
        // GetThisSeasonArenaRank("gold_2", 3) asks with the token, type=gold_2 and page=3.
        return await Server.Get<GetRankingResponse>(route, [Token, ("type", type), .. more]);
    }

    /// <summary>
    /// Keeps two cases apart: a good reply without data becomes an empty list, while a failed
    /// answer or a missing reply becomes null.
    /// </summary>
    static async Task<List<ArenaCompetitorData>?> GetCompetitors(string route) =>
        await Server.Get<ArenaGetListCompetitorResponse>(route, Token) is { ok: true, reply: { } reply } ? reply.data ?? [] : null;
}
