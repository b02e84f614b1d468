/*
 * Looks up the seasons, levels, tasks, packs and prices of the battle pass, and books its points.
 * Levels and tasks are grouped by the season number in their rows. Points are added only after the
 * player's season is brought up to date; then the level is worked out anew and the change is
 * logged.
 */
namespace Velduran;

/// <summary>The tables of the battle pass, and its points.</summary>
static partial class DBHelper
{
    static readonly RowsBy<DBBattlePassReward, int> passLevelsBySeason = new(row => row.season);
    static readonly RowsBy<DBBattlePassTask, int> passTasksBySeason = new(row => row.season);

    public static List<DBBattlePassSeason> GetListBPSeasons() => GetList<DBBattlePassSeason>();
    public static DBBattlePassSeason? GetBPSeason(int season) => GetItemById<DBBattlePassSeason>(season.ToString());
    public static IReadOnlyList<DBBattlePassReward> GetListBPReward(int seasonId) => passLevelsBySeason.All(seasonId);
    public static IReadOnlyList<DBBattlePassTask> GetListDBBattlePassTask(int seasonId) => passTasksBySeason.All(seasonId);

    public static List<DBBattlePassTask> GetListDBBattlePassTaskForType(int seasonId, string type) =>
        [.. GetListDBBattlePassTask(seasonId).Where(task => task.type.Equals(type, StringComparison.OrdinalIgnoreCase))];

    public static DBShopItem? GetBattlePassNormalOffer() => GetShopItemByNameCode("BattlePassNormalPack");
    public static DBShopItem? GetBattlePassPlusOffer() => GetShopItemByNameCode("BattlePassPlusPack");

    /// <summary>
    /// With the built-in list, index 0 gives 100 and index 7 still 400. GetPriceBPByPass needs an
    /// index of at least 0, as a negative one leaves no last price.
    /// </summary>
    public static List<int> GetBPPassPrice() => [.. GetConfigNumbers<int>("bp_pass_price", "100,200,400", separator: ',')];

    /// <summary>Beyond the list the last price holds.</summary>
    public static int GetPriceBPByPass(int index) => GetBPPassPrice().Take(index + 1).Last();

    /// <summary>Points for the battle pass. They only count while a season runs for a player who has come so far.</summary>
    public static void IncreaseBPToken(DBGameData? gameData, int value_change, string location, Dictionary<string, string>? customData = null)
    {
        if (value_change == 0 || gameData?.data is not { } data || !data.IsUnlockedFeature(GameFeature.BattlePass) || BattlePassUtils.Running == null) return;
        // This may swap bp_token for another season's, so points added earlier would end up in the
        // record that is put aside.
        BattlePassUtils.CheckSeason();
        (string, object)[] before = BattlePassUtils.Describe();
        // The report took its level before this step, while its current_score is the new total.
        data.bp_token = data.bp_token.Plus(value_change);
        // The result is dropped: the call marks what the new points reach.
        BattlePassUtils.GetCurrentBPLevel();
        QZGameLog.LogEvent(QZGameLogCode.battle_pass_add_score,
            [.. (customData ?? []).Select(entry => (entry.Key, (object)entry.Value)), .. before, ("score", value_change), ("current_score", data.bp_token)]);
    }
}
