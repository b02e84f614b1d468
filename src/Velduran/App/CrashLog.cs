using Velduran.Engine;

namespace Velduran;

/// <summary>The last word of a game that cannot go on: a file with the reason, and a plain message.</summary>
static class CrashLog
{
    public static void Write(Exception error, string folder, bool someoneIsThere)
    {
        string file = Path.Combine(folder, "crash.log");
        string where;
        try
        {
            File.AppendAllText(file, $"{DateTime.UtcNow:u} {error}{Environment.NewLine}");
            where = $"What happened is written down in {file}.";
        }
        catch (Exception unwritable) when (unwritable is IOException or UnauthorizedAccessException)
        {
            where = "";
        }
        Log.Error("The game had to stop", error);
        string message = $"Sorry, the game had to stop. Your progress is saved.\n{where}";
        if (someoneIsThere && !Sdl.ShowError("Velduran", message)) Console.Error.WriteLine(message);
    }
}
