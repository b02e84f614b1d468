namespace Velduran;

/// <summary>The dungeons and the arena: what a day allows of them, and how far and how long they go.</summary>
static partial class DBHelper
{
    static readonly RowsBy<DBDungeon, string> dungeons = new(row => row.name_code);

    public static int GetDungeonDailyKey(GameMode mode) => dungeons.First(mode.ToString())?.daily_key ?? 2;
    public static int GetDailyArenaTicketConfig() => GetConfigInt("daily_arena_ticket", 3);

    public static int GetDungeonMaxLevel(GameMode mode) => dungeons.First(mode.ToString())?.max_level ?? 1;

    /// <summary>Seconds that a run may last.</summary>
    public static float GetDungeonTime(GameMode mode) => dungeons.First(mode.ToString())?.time ?? 0;

    public static double GetGoldRushReward(int level) =>
        AbbrevationUtils.StringToNumber(GetList<DBGoldRush>().Find(row => row.level == level)?.reward ?? "");
}
