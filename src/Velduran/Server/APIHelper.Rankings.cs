/*
 * Asks the server for rankings, seasons and arena opponents, and reports gold and arena matches to
 * it. Each method picks a route, adds the player's Token and hands the server's answer back as it
 * came. The exceptions are the two lists of opponents, which GetCompetitors reduces to a plain
 * list, and the arena's board for all time, which is refused without a request.
 */
using System.Globalization;

namespace Velduran;

/// <summary>
/// GetRanking names only TotalPower in its choice of route, so a new member would be ranked as gold
/// until it gets a case of its own.
/// </summary>
enum RankType { Gold, TotalPower }

/// <summary>
/// Not every board knows all three: power ignores the season, and the arena has none for AllTime.
/// </summary>
enum RankSeasonType { ThisSeason, AllTime, LastSeason }

/// <summary>The leagues, whose names travel; the first stands for the one that the player is in.</summary>
enum RankLevelType { current, bronze_1, bronze_2, bronze_3, silver_1, silver_2, silver_3, gold_1, gold_2, gold_3, challenger }

/// <summary>The other players.</summary>
static partial class APIHelper
{
    /// <summary>Power is ranked for all time only.</summary>
    public static Task<Answer<GetRankingResponse>> GetRanking(RankType rankType, RankSeasonType rankSeasonType, string rankLevelType) =>
        Server.Get<GetRankingResponse>((rankType, rankSeasonType) switch
        {
            (RankType.TotalPower, _) => "/v2/ranking-total-power",
            (_, RankSeasonType.ThisSeason) => "/v2/get-ranking-gold-by-season",
            (_, RankSeasonType.LastSeason) => "/v2/get-last-ranking-gold-by-season",
            _ => "/v2/ranking-total-gold",
        }, Token, ("type", rankLevelType));

    /// <summary>
    /// The season of the gold ranking; the arena's runs apart from it and is read by
    /// GetCurrentArenaRankingSeasonInfo into the same type.
    /// </summary>
    public static Task<Answer<GetRankingSeasonResponse>> GetCurrentRankingSeason() =>
        Server.Get<GetRankingSeasonResponse>("/v2/get-current-season-ranking-info", Token);

    /// <summary>
    /// The amount travels as text, written the same way in every culture: 1500.5 is sent as
    /// "1500.5", also where the player would write a comma. Very large amounts get an exponent, as
    /// in "1E+20".
    /// </summary>
    public static Task<Answer<GetPlayerSeasonRankResponse>> UpdatePlayerCurrentSeasonGold(double goldCount) =>
        Server.Post<GetPlayerSeasonRankResponse>("/v2/update-current-player-gold-season",
            new { total_gold = goldCount.ToString(CultureInfo.InvariantCulture) }, Token);

    /// <summary>
    /// The time frame is passed on unchecked, so it must be a word that the server knows.
    /// </summary>
    public static Task<Answer<GetRankEndlessResponse>> GetEndlessRank(string time_frame) =>
        Server.Get<GetRankEndlessResponse>("/v2/endless/get_rank", ("time_frame", time_frame), Token);

    /// <summary>The opponents whom the player has now; none when they cannot be had.</summary>
    public static Task<List<ArenaCompetitorData>> GetArenaCompetitorAsync() => GetCompetitors("/pvp/get-list-competitor");

    /// <summary>Others instead of them.</summary>
    public static Task<List<ArenaCompetitorData>> GetRandomArenaCompetitorAsync() => GetCompetitors("/pvp/get-random");

    public static Task<Answer<SaveArenaMatchResponse>> SaveArenaMatch(SaveArenaMatchData data) =>
        Server.Post<SaveArenaMatchResponse>("/pvp/save-pvp-match", data, Token);

    public static Task<Answer<GetRankingSeasonResponse>> GetCurrentArenaRankingSeasonInfo() =>
        Server.Get<GetRankingSeasonResponse>("/pvp/current-season", Token);

    /// <summary>The arena has boards of this and the last season.</summary>
    public static Task<Answer<GetRankingResponse>> GetArenaRanking(RankSeasonType rankSeasonType, string rankLevelType, int pageNumber) =>
        rankSeasonType == RankSeasonType.AllTime ? Task.FromResult(Answer<GetRankingResponse>.None)
        : Server.Get<GetRankingResponse>(rankSeasonType == RankSeasonType.LastSeason ? "/pvp/lastest-ranking" : "/pvp/current-ranking",
            Token, ("type", rankLevelType), ("page", pageNumber.ToString()));

    public static Task<Answer<ArenaGetPlayerCurrentRankResponse>> GetPlayerCurrentArenaRank() =>
        Server.Get<ArenaGetPlayerCurrentRankResponse>("/pvp/player-current-ranking", Token);

    /// <summary>
    /// A failed request, a missing reply and a reply without data all become an empty list, so
    /// callers need no check for null but cannot tell a failure from having no opponents.
    /// </summary>
    static async Task<List<ArenaCompetitorData>> GetCompetitors(string route) =>
        await Server.Get<ArenaGetListCompetitorResponse>(route, Token) is { ok: true, reply.data: { } list } ? list : [];
}
