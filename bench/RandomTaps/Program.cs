using Velduran;
using Velduran.Engine;
using Velduran.RandomTaps;

// A late player taps at random, in the real window. Fails at the first warning or error in the log, negative amount or frozen game:
//   dotnet run -c Release --project bench/RandomTaps -- --seconds 600 --speed 3
//   dotnet run -c Release --project bench/RandomTaps -- --seconds 5000 --headless --seed 7     thousands of taps in minutes
//   dotnet run -c Release --project bench/RandomTaps -- --seconds 600 --data FOLDER            in a copy of that player's folder
Options options = Options.Parse(args);
string folder = Directory.CreateTempSubdirectory("velduran-taps-").FullName;
var player = new RestlessPlayer(options.Seed ?? Environment.TickCount);
Log.Listener = player.Complain;
if (options.Data is { } known) CopyPlayer(known);
else using (new Sessions(folder, options)) LatePlayer.Make();
using (var sessions = new Sessions(folder, options))
{
    using var hasEnough = new CancellationTokenSource();
    player.Complained += hasEnough.Cancel;
    try { GameLoop.Play(sessions, options, hasEnough.Token, beforeFrame: player.Look); }
    catch (Exception crash) { player.Complain($"{crash}"); }
}
Console.WriteLine(player.Complaint ?? $"{player.Taps} taps on {player.Controls} controls, {player.Fights} fights, and all went well.");
if (player.Complaint != null) return 1;
Directory.Delete(folder, recursive: true);
return 0;

void CopyPlayer(string from)
{
    foreach (string file in Directory.EnumerateFiles(from, "*", SearchOption.AllDirectories))
    {
        string copy = Path.Combine(folder, Path.GetRelativePath(from, file));
        Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
        File.Copy(file, copy);
    }
}
