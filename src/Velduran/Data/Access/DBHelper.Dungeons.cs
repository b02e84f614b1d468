namespace Velduran;

/// <summary>The dungeons and the arena: what a day allows of them.</summary>
static partial class DBHelper
{
    static readonly RowsBy<DBDungeon, string> dungeons = new(row => row.name_code);

    public static int GetDungeonDailyKey(GameMode mode) => dungeons.First(mode.ToString())?.daily_key ?? 2;
    public static int GetDailyArenaTicketConfig() => GetConfigInt("daily_arena_ticket", 3);
}
