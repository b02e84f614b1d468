using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Unexpected errors, in a file beside the player's own: whoever asks for help can send it. An error that ends the game is
/// told in a plain message, too.
/// </summary>
static class CrashLog
{
    const long LargestFile = 1 << 20;

    static readonly Lock gate = new();

    /// <summary>From now on every error that the game reports is also written to the file.</summary>
    /// <param name="folder">Where the player's files lie at the moment.</param>
    public static void Collect(Func<string> folder)
    {
        Action<string> write = Log.Write;
        Log.Write = line =>
        {
            write(line);
            if (line.StartsWith("error:", StringComparison.Ordinal)) Append(line, folder());
        };
    }

    /// <summary>The game cannot go on. Answers what the player should read.</summary>
    public static string Write(Exception error, string folder, SavedProgress? progress)
    {
        Log.Error("The game had to stop", error);
        string file = PathIn(folder), where = File.Exists(file) ? SystemLanguage.Say($"What happened is written down in {file}.", $"O que aconteceu está anotado em {file}.") : "";
        return $"{SystemLanguage.Say("Sorry, the game had to stop.", "Desculpe, o jogo teve que parar.")} {progress}\n{where}";
    }

    static string PathIn(string folder) => Path.Combine(folder, "crash.log");

    static void Append(string line, string folder)
    {
        try
        {
            var file = new FileInfo(PathIn(folder));
            lock (gate)
                if (!file.Exists || file.Length < LargestFile) File.AppendAllText(file.FullName, $"{TimeProvider.System.GetUtcNow():u} {line}{Environment.NewLine}");
        }
        catch (Exception unwritable) when (unwritable is IOException or UnauthorizedAccessException) { } // it was on the console
    }
}
