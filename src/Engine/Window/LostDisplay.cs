using System.Runtime.InteropServices;

namespace Velduran.Engine;

/// <summary>
/// Signing out of Linux may end the display before the program hears of it. As soon as that draws or asks for touches, it ends after
/// this last call.
/// </summary>
public static class LostDisplay
{
    delegate int Handler(nint display);

    static Handler? handler; // the library holds only its address

    /// <param name="save">Called on the game thread, between two frames or in the middle of one.</param>
    public static void BeforeEnd(Action save)
    {
        if (!OperatingSystem.IsLinux()) return;
        handler = _ =>
        {
            try { save(); }
            catch (Exception error) { Log.Error("The display is gone, and the last moments could not be saved", error); }
            Environment.Exit(1);
            return 0;
        };
        try { XSetIOErrorHandler(handler); }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException) { } // a system without such displays
    }

    [DllImport("libX11.so.6")]
    static extern nint XSetIOErrorHandler(Handler handler);
}
