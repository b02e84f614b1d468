namespace Velduran;

/// <summary>What the player has chosen for all dungeons.</summary>
static class DungeonUtils
{
    const string AutoSweep = "auto_sweep_dungeon";

    /// <summary>After a win the next level follows by itself.</summary>
    public static bool IsAutoSweepOn() => UserData.GetDataInt(AutoSweep, 0) == 1;

    public static void SetAutoSweep(bool isOn) => UserData.SetDataInt(AutoSweep, isOn ? 1 : 0);
}
