using System.Diagnostics;
using Velduran.Engine;

namespace Velduran.Feel;

/// <summary>What the process holds after a while at double speed, and whether it grows.</summary>
static class Memory
{
    const float Hurry = 20;

    public static void Measure(int minutes) => Table.InGame(session =>
    {
        double early = 0;
        using Window window = GameLoop.OpenWindow(session, () => Table.Fill(session.Stage, crowded: false));
        session.Stage.Clock.SetSpeed("measured", 2);
        window.Speed = Hurry / 2;
        window.FrameDrawn += () =>
        {
            double played = session.Stage.Clock.Now / 2 / 60;
            if (early == 0 && played > minutes / 5.0) early = Megabytes();
            if (played > minutes) window.Exit();
        };
        window.Run();
        Print($"after {minutes} minutes at double speed");
        Table.Print("  growth since the first fifth", $"{Megabytes() - early:0} MB", "0 MB");
    });

    /// <summary>With the files of libraries, of which those that draw without a graphics card are the largest, and without.</summary>
    public static void Print(string when) =>
        Table.Print($"memory {when}", $"{Megabytes():0} MB, {OwnMegabytes():0} without files", "400 MB");

    /// <summary>Without the room that the runtime keeps for new objects, which differs between machines.</summary>
    static double Megabytes()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        using var self = Process.GetCurrentProcess();
        return self.WorkingSet64 / 1e6;
    }

    static double OwnMegabytes() => File.ReadLines("/proc/self/status")
        .Where(static line => line.StartsWith("RssAnon:") || line.StartsWith("RssShmem:"))
        .Sum(static line => double.Parse(line.Split(' ', StringSplitOptions.RemoveEmptyEntries)[^2])) / 1000;
}
