/*
 * Adds battle pass points to the player's data in memory and reports the change to the tracking
 * and the log.
 */
namespace Velduran;

static partial class DBHelper
{
    /// <summary>Points for the battle pass. They only count while a season runs for a player who has come so far.</summary>
    public static void IncreaseBPToken(DBGameData? gameData, int value_change, string location, Dictionary<string, string>? customData = null)
    {
        // Only a change of 0 is skipped; a negative one goes through.
        if (value_change == 0 || gameData?.data is not { } data || !data.IsUnlockedFeature(GameFeature.BattlePass)) return;
        if (BattlePassUtils.GetRunningSeason() is not (true, var season)) return;
        // Level and tracking take the state before the points are added, while current_score in
        // the log is the total afterwards.
        int level = BattlePassUtils.GetCurrentBPLevel();
        GameTracking.TrackAssetChangeElementIncrease("battle_pass_token", location, data.bp_token, value_change);
        data.bp_token += value_change;
        // The running season needs a row in this table.
        string name_code = GetList<DBBattlePassSeason>().Find(row => row.season == season)!.name_code;
        QZGameLog.LogEvent(QZGameLogCode.battle_pass_add_score,
        [
            .. (customData ?? []).Select(entry => (entry.Key, (object)entry.Value)),
            ("level", level), ("season_id", season), ("score", value_change), ("current_score", data.bp_token), ("name_code", name_code),
        ]);
    }
}
