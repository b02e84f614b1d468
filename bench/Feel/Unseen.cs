/*
 * Advances a filled stage in a plain loop, with no window to wait for, and prints speed, time and
 * allocation per frame. The first 20 game seconds are played unmeasured, so that loading and first
 * compilation weigh less.
 */
using System.Diagnostics;
using Velduran.Engine;

namespace Velduran.Feel;

/// <summary>How much faster than real time a game runs without a window, and what a frame costs and leaves behind.</summary>
static class Unseen
{
    public static void Measure(string name, Action<Stage> fill, int seconds, int aim) => Table.InGame(session =>
    {
        Stage stage = session.Stage;
        fill(stage);
        Play(stage, 20);

        // Counts this thread only, the one that advances the stage.
        long before = GC.GetAllocatedBytesForCurrentThread();
        var time = Stopwatch.StartNew();
        int frames = Play(stage, seconds);
        double took = time.Elapsed.TotalSeconds;
        long garbage = (GC.GetAllocatedBytesForCurrentThread() - before) / frames;

        // If 120 game seconds take 6 real ones, this prints 20.
        Table.Print($"{name}, without a window", $"{seconds / took:0} x real time", $"{aim}");
        Table.Print("  logic of a frame", $"{took * 1000 / frames:0.000} ms", "1 ms");
        Table.Print("  allocated a frame", $"{garbage} bytes", "1,000 bytes");
    });

    static int Play(Stage stage, int seconds)
    {
        int frames = seconds * 60;
        for (int i = 0; i < frames; i++) stage.Advance(1 / 60f);
        return frames;
    }
}
