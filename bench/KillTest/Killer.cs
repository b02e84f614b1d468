using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;

namespace Velduran.KillTest;

/// <summary>
/// Starts the game again and again on the sample pages and kills it at a random moment. The next life of the same player must
/// find whole frames only, and everything that was seen.
/// </summary>
public sealed class Killer(Action<string>? tell = null)
{
    const int LongestLife = 1500, DieAtStart = 8, TellsEvery = 100;

    readonly ConcurrentDictionary<string, byte> places = [], taps = [];
    int killed, deeds;

    public ConcurrentBag<string> Faults { get; } = [];

    /// <summary>All pages get equally many lives, each page a player of its own.</summary>
    /// <param name="names">How the pages begin; all pages when there are none.</param>
    public void Run(int kills, IEnumerable<string> names)
    {
        string[] pages = [.. Victim.Pages.Where(page => !names.Any() || names.Any(page.StartsWith))];
        Random.Shared.Shuffle(pages); // a short run meets others each time
        Parallel.ForEach(pages.Index(), new() { MaxDegreeOfParallelism = Environment.ProcessorCount }, page =>
        {
            int lives = kills * (page.Index + 1) / pages.Length - kills * page.Index / pages.Length;
            if (lives > 0 && Follow(page.Item, lives) is { } fault) Report($"{page.Item}: {fault}");
        });
        tell?.Invoke($"Killed {killed} times on {Math.Min(kills, pages.Length)} pages, after {deeds} taps on {taps.Count} different controls; money came and went at {places.Count} places: {string.Join(", ", places.Keys.Order())}.");
        tell?.Invoke(Faults.IsEmpty ? "Every start found what was seen, whole and paid once." : $"{Faults.Count} faults.");
    }

    void Report(string fault)
    {
        Faults.Add(fault);
        tell?.Invoke(fault);
    }

    /// <summary>What went wrong, or none.</summary>
    string? Follow(string page, int lives)
    {
        string folder = Directory.CreateTempSubdirectory("velduran-kill-").FullName;
        int seen = 0;
        for (int life = 1; life <= lives; life++)
        {
            using Process game = Process.Start(new ProcessStartInfo("dotnet", [typeof(Killer).Assembly.Location, "play", page, folder, $"{seen}"])
            {
                RedirectStandardOutput = true, RedirectStandardError = true,
            })!;
            Task<string> errors = game.StandardError.ReadToEndAsync();
            string begun = Random.Shared.Next(DieAtStart) == 0 ? "" : game.StandardOutput.ReadLine() + "\n";
            Task<string> rest = game.StandardOutput.ReadToEndAsync();
            bool hasFailed = game.WaitForExit(Random.Shared.Next(LongestLife));
            game.Kill();
            game.WaitForExit();
            string? found = hasFailed ? errors.Result.Trim() : null;
            foreach (string line in (begun + rest.Result).Split('\n')[..^1]) // the last one may be cut off
                if (line.Split('\t') is [Victim.Fault, var told]) found = told;
                else Note(line.Split('\t'), ref seen);
            if ((found ?? Victim.FindFault(folder, seen)) is { } fault) return $"life {life}: {fault} (files in {folder})";
            if (Interlocked.Increment(ref killed) % TellsEvery == 0) tell?.Invoke($"{killed} kills, {deeds} taps");
        }
        Directory.Delete(folder, recursive: true);
        return null;
    }

    void Note(string[] words, ref int seen)
    {
        if (words[0] == Victim.Seen) seen = int.Parse(words[1], CultureInfo.InvariantCulture);
        if (words is [Victim.Seen, _, var tap])
        {
            taps[tap] = 0;
            Interlocked.Increment(ref deeds);
        }
        if (words[0] == Victim.Place) places[words[1]] = 0;
    }
}
