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
    public static void Collect(string folder)
    {
        Action<string> write = Log.Write;
        Log.Write = line =>
        {
            write(line);
            if (line.StartsWith("error:", StringComparison.Ordinal)) Append(line, folder);
        };
    }

    /// <summary>The game cannot go on.</summary>
    public static void Write(Exception error, string folder, bool someoneIsThere)
    {
        Log.Error("The game had to stop", error);
        string file = PathIn(folder), where = File.Exists(file) ? $"What happened is written down in {file}." : "";
        string message = $"Sorry, the game had to stop. Your progress is saved.\n{where}";
        if (someoneIsThere && !Sdl.ShowError("Velduran", message)) Console.Error.WriteLine(message);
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
