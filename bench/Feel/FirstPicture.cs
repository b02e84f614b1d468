/*
 * Starts the built game three times as a separate process, one after the other on the same data
 * folder, and reads the time from its error output. The first start finds the folder empty and
 * stands for a new player; the other two are averaged.
 */
using System.Diagnostics;
using System.Globalization;

namespace Velduran.Feel;

/// <summary>From the start of the built program to its first picture, as its own log tells.</summary>
static class FirstPicture
{
    const string Told = "First picture after ";

    public static void Measure()
    {
        string folder = Directory.CreateTempSubdirectory("velduran-feel-").FullName;
        double[] seconds = [.. Enumerable.Range(0, 3).Select(_ => Start(folder))];
        Directory.Delete(folder, recursive: true);
        Table.Print("first picture, new player", $"{seconds[0]:0.00} s", "2 s");
        Table.Print("first picture, again", $"{seconds[1..].Average():0.00} s", "2 s");
    }

    static double Start(string folder)
    {
        string game = typeof(Screens).Assembly.Location;
        using var run = Process.Start(new ProcessStartInfo("dotnet", [game, "--seconds", "1", "--data", folder]) { RedirectStandardError = true })!;
        // Returns only when the stream is closed, so it also waits for the run to end.
        string log = run.StandardError.ReadToEnd();
        string line = log.Split('\n').First(line => line.StartsWith(Told));
        // Takes the first word after the prefix: "First picture after 1.42 s" gives 1.42. The
        // invariant culture reads the point alike on every machine.
        return double.Parse(line[Told.Length..].Split(' ')[0], CultureInfo.InvariantCulture);
    }
}
