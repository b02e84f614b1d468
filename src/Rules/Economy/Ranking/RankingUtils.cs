using Velduran.Engine;

namespace Velduran;

/// <summary>The server owns the seasons; the device counts the gold that was earned in one, and tells it.</summary>
static class RankingUtils
{
    /// <summary>The league that a server names; none for a word that is no league.</summary>
    public static RankLevelType? LevelOf(string? name_code) => Word.Of<RankLevelType>(name_code ?? "") is { } level and not RankLevelType.current ? level : null;

    /// <summary>None when the server does not tell it, or what time it is.</summary>
    public static async Task<RankingSeasonInfo?> SeasonOf(Task<Answer<GetRankingSeasonResponse>> question)
    {
        Task<bool> time = MyTimeManager.LoadServerTime();
        return await question is { ok: true, reply.data: { } season } && await time ? season : null;
    }

    public static bool IsRunning(this RankingSeasonInfo season) => season.is_actived != 0 && season.from <= MyTimeManager.GetTimeNow().time && season.SecondsLeft() > 0;

    public static double SecondsLeft(this RankingSeasonInfo season) => MyTimeManager.SecondsTo(season.to);

    /// <summary>True while a season runs. A new one counts from nothing.</summary>
    public static async Task<bool> CheckAndResetSeason()
    {
        if (await SeasonOf(APIHelper.GetCurrentRankingSeason()) is not { } season || !season.IsRunning()) return false;
        if (DBHelper.GetGameData() is { data: { } player } record && player.current_ranking_season != season.season_number)
        {
            (player.current_ranking_season, player.gold_this_season) = (season.season_number, 0);
            DBHelper.SaveGameData(record, false);
        }
        return true;
    }

    /// <summary>Before a board of all time is shown: the player's own row is then what the player has now.</summary>
    public static async Task UpdateOwnTotals()
    {
        if (!await APIHelper.MeetServer()) return;
        if (DBHelper.GetGameData() is { data: { } player } record) record.total_gold = record.gold + player.gold_spent; // otherwise only spending counts it
        TaskCreator.AddTaskUpdateGameData();
        await UpdateTaskMgr.getInstance().TellEverything();
    }

    /// <summary>The same for a season's.</summary>
    public static async Task UpdateOwnSeason()
    {
        if (await CheckAndResetSeason()) await UpdatePlayerSeasonRank();
    }

    public static async Task UpdatePlayerSeasonRank()
    {
        if (await APIHelper.MeetServer() && DBHelper.GetGameData()?.data is { } player && !(await APIHelper.UpdatePlayerCurrentSeasonGold(player.gold_this_season)).ok)
            Log.Info("Ranking error: Update player gold fail!");
    }
}
