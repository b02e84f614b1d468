using System.Diagnostics;

namespace Velduran.Feel;

/// <summary>How long a player's progress takes to be found and to be written.</summary>
static class Records
{
    const int Saves = 50;

    /// <summary>In a process that has done nothing else yet: the first look is what a start costs.</summary>
    public static void Measure()
    {
        string folder = Directory.CreateTempSubdirectory("velduran-feel-").FullName;
        using (new GameSession(folder))
        {
            using var self = Process.GetCurrentProcess();
            OfflineMgr.InitData("");
            Table.Print("a new player, from the start of the process", $"{(TimeProvider.System.GetLocalNow() - self.StartTime).TotalSeconds:0.00} s", "0.3 s");
        }
        using (new GameSession(folder))
        {
            long start = Stopwatch.GetTimestamp();
            DBGameData player = DBHelper.GetGameData()!;
            Table.Print("  found again", $"{Stopwatch.GetElapsedTime(start).TotalMilliseconds:0} ms", "300 ms");

            start = Stopwatch.GetTimestamp();
            for (int i = 0; i < Saves; i++)
            {
                player.gold++;
                DBHelper.ForceSaveGameData();
            }
            Table.Print("  saving the whole record", $"{Stopwatch.GetElapsedTime(start).TotalMilliseconds / Saves:0.0} ms", "10 ms");
        }
        Directory.Delete(folder, recursive: true);
    }
}
