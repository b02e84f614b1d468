using System.Runtime.InteropServices;
using Velduran.Engine;

namespace Velduran;

/// <summary>The last word of a game that cannot go on: a file with the reason, and a plain message.</summary>
static class CrashLog
{
    const uint ErrorBox = 0x10;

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
        if (someoneIsThere) ShowMessage($"Sorry, the game had to stop. Your progress is saved.\n{where}");
    }

    static void ShowMessage(string text)
    {
        try { _ = SDL_ShowSimpleMessageBox(ErrorBox, "Velduran", text, 0); }
        catch (Exception missing) when (missing is DllNotFoundException or EntryPointNotFoundException)
        {
            Console.Error.WriteLine(text);
        }
    }

    [DllImport("SDL2")]
    static extern int SDL_ShowSimpleMessageBox(
        uint flags, [MarshalAs(UnmanagedType.LPUTF8Str)] string title, [MarshalAs(UnmanagedType.LPUTF8Str)] string message, nint window);
}
