using System.Globalization;

namespace Velduran;

sealed class GetRankingResponse : Response<RankingData>;

/// <summary>A page of a board, with the league it belongs to and the player's own place.</summary>
sealed class RankingData
{
    public List<BoardRanking> ranking = [];
    public List<RankingInfo>? serverRanking;
    public List<RankingInfo> playerRanking = [];
    public int page;
    public int totalPages;
    public int pageSize;
    public int totalItems;
}

/// <summary>A league and what its players have.</summary>
sealed class BoardRanking
{
    public string name_code = "";
    public double min;
    public double max;
}

/// <summary>A player on a board. Large numbers travel as texts.</summary>
sealed class RankingInfo
{
    const int ShortestMasked = 5, MaskStart = 2, MaskLength = 3;

    public string playerUid = "";
    public double gold;
    public string total_gold = "";
    public string total_power = "";
    public string username = "";
    public string email = "";
    public string avatar = "";
    public string ranking = "";
    public double hard_token;
    public int level;
    public int total_point;

    public double getTotalGold() => Number(total_gold);
    public double getTotalPower() => Number(total_power);
    public int getRank() => int.TryParse(ranking, CultureInfo.InvariantCulture, out int rank) ? rank : 0;

    /// <summary>Who has no name goes by the id, of which nobody gets to see all.</summary>
    public string getDisplayName() =>
        username != "" ? username
        : playerUid.Length < ShortestMasked ? playerUid
        : playerUid.Replace(playerUid.Substring(MaskStart, MaskLength), "***");

    static double Number(string text) => double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out double value) ? value : 0;
}

sealed class GetRankingSeasonResponse : Response<RankingSeasonInfo>;

sealed class RankingSeasonInfo
{
    public int season_number;

    /// <summary>In local time, like everything that the game compares with its clock.</summary>
    public DateTime from { get; set => field = value.ToLocalTime(); }
    public DateTime to { get; set => field = value.ToLocalTime(); }
    public int is_actived;
    public int is_send_reward;
}

sealed class GetPlayerSeasonRankResponse : Response<RankingInfo>;

sealed class GetRankEndlessResponse : Response<EndlessRankData>;

sealed class EndlessRankData
{
    /// <summary>Counts from 0; below 0 for a player without a place.</summary>
    public int rank;
}

sealed class GetTopEndlessResponse : Response<TopEndlessData>;

sealed class TopEndlessData
{
    public List<DBLeaderBoardUser> top = [];

    /// <inheritdoc cref="EndlessRankData.rank"/>
    public int my_rank;

    /// <summary>Seconds until the league ends.</summary>
    public double remain;
}
