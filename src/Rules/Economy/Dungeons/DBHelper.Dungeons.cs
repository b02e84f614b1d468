/*
 * Looks up the rows of each dungeon by level or name and turns them into level models, whose
 * numbers the tables hold as text that StringToNumber reads. The reward methods build on these
 * models and give 0 where a level has no row; DungeonKind.All takes four of them as its
 * TreasureOf. The day's limits come from the DBDungeon row, with fallbacks where it is missing.
 * CheckNewDayDungeon is the part that changes saved state: it works with DungeonUtils to settle
 * yesterday's keys before the new ones come.
 */
using static Velduran.AbbrevationUtils;

namespace Velduran;

/// <summary>The dungeons: what a day allows of them, how far and how long they go, and their levels.</summary>
static partial class DBHelper
{
    static readonly DayStamp dungeonDay = new("dungeon_active");
    static readonly RowsBy<DBDungeon, string> dungeons = new(row => row.name_code);
    static readonly RowsBy<DBBossRaid, int> bossRaids = new(row => row.level);
    static readonly RowsBy<DBGoldRush, int> goldRushes = new(row => row.level);
    static readonly RowsBy<DBFallenWarrior, int> fallenWarriors = new(row => row.level);
    static readonly RowsBy<DBTyrantDragon, int> tyrantDragons = new(row => row.level);
    static readonly RowsBy<DBChallengeBalrog, int> challengeBalrogs = new(row => row.level);
    static readonly RowsBy<DBChallengeBalrogBoost, string> balrogBoosts = new(row => row.namecode);

    public static DBDungeon? GetDBDungeon(string gamemode) => dungeons.First(gamemode);

    /// <summary>
    /// Without a row a day has 2 keys. Invites and ReplaceOwedKey measure against this number
    /// through KeysOfDay.
    /// </summary>
    public static int GetDungeonDailyKey(GameMode mode) => GetDBDungeon(mode.ToString())?.daily_key ?? 2;

    /// <summary>
    /// Without a row the cap is 1, and GetDungeonBestLevel then gives no more than 1, whatever the
    /// player has saved.
    /// </summary>
    public static int GetDungeonMaxLevel(GameMode mode) => GetDBDungeon(mode.ToString())?.max_level ?? 1;

    /// <summary>The highest level that the player may enter: the one after the highest that was won.</summary>
    public static int GetDungeonBestLevel(GameMode mode) => Math.Min(GetGameData()?.data?.GetDungeonBestLevel(mode) ?? 1, GetDungeonMaxLevel(mode));

    /// <summary>Seconds that a run may last.</summary>
    public static float GetDungeonTime(GameMode mode) => GetDBDungeon(mode.ToString())?.time ?? 0;

    /// <summary>True for the first question of a local day: the keys of every dungeon, open or not, are filled up.</summary>
    public static bool CheckNewDayDungeon()
    {
        // The player is checked first, so that a question asked before the data is there does not
        // use up the day's renewal.
        if (GetGameData()?.data is not { } player || !dungeonDay.Renew()) return false;
        // Must come before the reset below: it compares the keys still held from yesterday with
        // the daily number to decide whether a running fight still owes one.
        DungeonUtils.ReplaceOwedKey();
        DungeonUtils.ForgetUsedKeys();
        foreach (DungeonKind kind in DungeonKind.All) player.ResetDungeonKey(kind.Mode);
        // Posted after the loop, so that screens which redraw on it read the new keys of all
        // dungeons.
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_UPDATE_UI_DUNGEON);
        return true;
    }

    /// <summary>Where the row says nothing of the giants before the last, they have a tenth of its strength.</summary>
    public static DungeonLevelModel? GetBossRaidModelBylevel(int level)
    {
        if (bossRaids.First(level) is not { } row) return null;
        (double atk, double hp) = (StringToNumber(row.atk_scale), StringToNumber(row.hp_scale));
        // Attack and health are split separately: with an attack of 500, the parts 0.2 and 0.3
        // give 100 and 150, while an empty list gives the single value 50.
        return new(level, row.reward, atk, hp) { atk_sub = Parts(atk, row.stat_sub.atk), hp_sub = Parts(hp, row.stat_sub.hp) };

        static double[] Parts(double whole, float[] parts) => parts.Length == 0 ? [whole * 0.1] : [.. parts.Select(part => whole * part)];
    }

    public static DungeonLevelModel? GetGoldRushModelByLevel(int level) =>
        goldRushes.First(level) is { } row ? new(level, StringToNumber(row.reward), atk: 0, StringToNumber(row.hp)) : null;

    public static DungeonLevelModel? GetFallenWarriorModelBylevel(int level)
    {
        if (fallenWarriors.First(level) is not { } row) return null;
        (double atk, double hp) = (StringToNumber(row.atk_scale), StringToNumber(row.hp_scale));
        // Unlike in the boss raid, an empty stat_sub list has no fallback here and leaves the sub
        // list empty.
        return new(level, StringToNumber(row.reward), atk, hp)
        {
            atk_sub = [.. row.stat_sub.atk.Select(part => atk * part)], hp_sub = [.. row.stat_sub.hp.Select(part => hp * part)],
        };
    }

    public static TyrantDragonModel? GetTyrantDragonModelByLevel(int level) => tyrantDragons.First(level) is { } row
        ? new(level, row.reward, StringToNumber(row.atk), StringToNumber(row.hp), row.item_reward.ConvertRewardDic()) : null;

    /// <summary>
    /// The reward is 0 because this table's levels pay no amount here; DungeonKind likewise counts
    /// 0 for this mode.
    /// </summary>
    public static DungeonLevelModel? GetChallengeBalrogModel(int level) =>
        challengeBalrogs.First(level) is { } row ? new(level, reward: 0, StringToNumber(row.atk_scale), StringToNumber(row.hp_scale)) : null;

    public static double GetBossRaidReward(int level) => GetBossRaidModelBylevel(level)?.reward ?? 0;
    public static double GetGoldRushReward(int level) => GetGoldRushModelByLevel(level)?.reward ?? 0;
    public static double GetFallenWarriorReward(int level) => GetFallenWarriorModelBylevel(level)?.reward ?? 0;
    public static double GetTyrantDragonMaterialRewardByLevel(int level) => GetTyrantDragonModelByLevel(level)?.reward ?? 0;

    /// <summary>The treasure for so many bars; its shards are drawn anew each time.</summary>
    public static OfferData GetTyrantDragonOfferReward(int level) => GetTyrantDragonModelByLevel(level) is { } bar
        ? new() { trait_material = (int)bar.reward, shards = OfflineLogic.GetRandomShardAllType(bar.item_reward) } : new();

    public static List<DBFallenWarriorBoost> GetListDBFallenWarriorBoost() => GetList<DBFallenWarriorBoost>();

    public static List<DBChallengeBalrogBoost> GetListDBChallengeBalrogBoost() => GetList<DBChallengeBalrogBoost>();
    public static DBChallengeBalrogBoost? GetDBChallengeBalrogBoostByNamecode(string namecode) => balrogBoosts.First(namecode);
    public static List<DBChallengeBalrogBonus> GetListDBChallengeBalrogBonus() => GetList<DBChallengeBalrogBonus>();
}
