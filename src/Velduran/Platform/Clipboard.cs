using System.Runtime.InteropServices;

namespace Velduran;

/// <summary>Texts that the player can paste elsewhere.</summary>
static class Clipboard
{
    /// <summary>False where there is none.</summary>
    public static bool Copy(string text)
    {
        try { return SDL_SetClipboardText(text) == 0; }
        catch (Exception missing) when (missing is DllNotFoundException or EntryPointNotFoundException) { return false; }
    }

    [DllImport("SDL2")]
    static extern int SDL_SetClipboardText([MarshalAs(UnmanagedType.LPUTF8Str)] string text);
}
