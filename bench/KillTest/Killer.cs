using System.Diagnostics;

namespace Velduran.KillTest;

/// <summary>Starts the game again and again on the same files and kills it at a random moment.</summary>
public static class Killer
{
    /// <summary>What went wrong, or none.</summary>
    public static string? Run(int rounds, Action<string>? tell = null)
    {
        string folder = Directory.CreateTempSubdirectory("velduran-kill-").FullName;
        int seen = 0;
        for (int round = 1; round <= rounds; round++)
        {
            using Process game = Process.Start(new ProcessStartInfo("dotnet", [typeof(Killer).Assembly.Location, "--play", folder])
            {
                RedirectStandardOutput = true, RedirectStandardError = true,
            })!;
            Task<string> errors = game.StandardError.ReadToEndAsync();
            string begun = Random.Shared.Next(4) == 0 ? "" : game.StandardOutput.ReadLine() + "\n"; // some die while they start
            Task<string> rest = game.StandardOutput.ReadToEndAsync();
            if (game.WaitForExit(Random.Shared.Next(400))) return $"Round {round}: {errors.Result} (files in {folder})";
            game.Kill();
            int[] counts = Numbers(begun + rest.Result);
            if (counts.Length == 0) continue; // killed before it was there
            if (counts[0] < seen) return $"Round {round}: the player had seen {seen} things happen, {counts[0]} were there (files in {folder})";
            seen = counts[^1];
            if (round % 25 == 0) tell?.Invoke($"{round} rounds, {seen} purchases and chests");
        }
        Directory.Delete(folder, recursive: true);
        return null;
    }

    /// <summary>The last line may have been cut off by the kill.</summary>
    static int[] Numbers(string output) => [.. output.Split('\n')[..^1].Select(int.Parse)];
}
