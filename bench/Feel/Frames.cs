/*
 * Runs a screen in a window without a fixed time step and takes two figures for each picture: the
 * effort of its logic, and the time since the picture before. The first five seconds are left out,
 * so that loading does not count.
 */
using Velduran.Engine;

namespace Velduran.Feel;

/// <summary>Frames a second of a fight below its whole interface, in a real window.</summary>
static class Frames
{
    public static void Measure(string name, Action<Stage> fill, int seconds) => Table.InGame(session =>
    {
        var logic = new List<double>();
        var all = new List<double>();
        double last = 0;
        using Window window = GameLoop.OpenWindow(session, () => fill(session.Stage));
        window.IsFixedTimeStep = false;
        window.FrameDrawn += () =>
        {
            double now = session.Stage.Clock.RealNow;
            if (now > 5)
            {
                logic.Add(window.Effort.Logic);
                all.Add(now - last);
            }
            // Kept during the first five seconds too, so that the first counted span is a single
            // frame.
            last = now;
            if (now > seconds + 5) window.Exit();
        };
        window.Run();

        Table.Print($"{name} in a window", $"{all.Count / all.Sum():0} frames a second", "60");
        // Of 600 frames it takes index 594 in ascending order, the sixth slowest.
        Table.Print("  slowest frame in a hundred", $"{all.Order().ElementAt(all.Count * 99 / 100) * 1000:0.0} ms", "17 ms");
        Table.Print("  logic of a frame", $"{logic.Average() * 1000:0.00} ms", "1 ms");
    });
}
