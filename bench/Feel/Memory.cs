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
        Table.Print($"memory after {minutes} minutes at double speed", $"{Megabytes():0} MB", "400 MB");
        Table.Print("  growth since the first fifth", $"{Megabytes() - early:0} MB", "0 MB");
    });

    public static double Megabytes()
    {
        GC.Collect();
        using var self = Process.GetCurrentProcess();
        return self.WorkingSet64 / 1e6;
    }
}
