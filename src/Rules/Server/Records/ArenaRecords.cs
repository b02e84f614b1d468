/*
 * Carries the arena's exchange with the game server as plain data without logic: opponents to pick
 * from, the outcome of a match, and the leagues with the player's place in them. Payloads sit in
 * Response.data, which is null until an answer fills it.
 */
namespace Velduran;

sealed class ArenaGetListCompetitorResponse : Response<List<ArenaCompetitorData>>;

sealed class ArenaCompetitorData
{
    public int id;
    public string player_uid = "";
    public string competitor_uid = "";

    /// <summary>1 once the player has fought this opponent.</summary>
    public int is_fought;
    public string username = "";
    public string avatar = "";
    public string current_hero_name_code = "";

    /// <summary>Names of <see cref="HeroMainStat"/> and their levels.</summary>
    public Dictionary<string, int> main_upgrade = [];
    public List<ArenaCompetitorHero> hero_name_codes = [];
    public double total_power;
    public int total_point;
}

sealed class ArenaCompetitorHero
{
    public string hero_code = "";
    public int level;
    public int promotion;
}

sealed class SaveArenaMatchData
{
    public string competitor_uid = "";
    public int is_win;
    public string player_info = "";
    public string competitor_info = "";
    public int point;
}

/// <summary>
/// Has no payload of its own, so success and error_code are all that tell whether the match was
/// saved.
/// </summary>
sealed class SaveArenaMatchResponse : BaseResponse;

sealed class ArenaGetPlayerCurrentRankResponse : Response<ArenaPlayerCurrentRankData>;

sealed class ArenaPlayerCurrentRankData
{
    /// <summary>
    /// Holds the leagues, not the players; the player's own place is in playerRanking.
    /// </summary>
    public List<ArenaPlayerCurrentRank> ranking = [];
    public List<ArenaPlayerCurrentRankInfo> playerRanking = [];
}

/// <summary>A league of the arena and the places in it.</summary>
sealed class ArenaPlayerCurrentRank
{
    public int id;
    public int version;
    public string rank_name = "";
    public string name_code = "";
    public int is_actived;
    public int rank_min;
    public int rank_max;
}

sealed class ArenaPlayerCurrentRankInfo
{
    public int pvp_season_id;
    public string playerUid = "";
    public int total_point;
    public string username = "";
    public string avatar = "";
    public int level;
    public double total_power;
    /// <summary>
    /// A text, so parse it before comparing places: as texts, "10" sorts before "9".
    /// </summary>
    public string ranking = "";
}
