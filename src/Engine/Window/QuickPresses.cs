using System.Runtime.InteropServices;

namespace Velduran.Engine;

/// <summary>
/// What was pressed since the last look. A quick tap begins and ends within one frame, so that the state of the mouse and
/// of the keys, which is asked for once a frame, never shows it.
/// </summary>
sealed class QuickPresses : IDisposable
{
    const int KeyDown = 0x300, ButtonDown = 0x401, Detail = 16;
    const int EscapeKey = 41, LeftButton = 1;

    readonly Sdl.EventWatch watch;
    bool left, escape;

    public QuickPresses() => Sdl.AddWatch(watch = Note);

    public (bool Left, bool Escape) Take()
    {
        var taken = (left, escape);
        left = escape = false;
        return taken;
    }

    public void Dispose() => Sdl.RemoveWatch(watch);

    int Note(nint data, nint news)
    {
        int kind = Marshal.ReadInt32(news);
        left |= kind == ButtonDown && Marshal.ReadByte(news, Detail) == LeftButton;
        escape |= kind == KeyDown && Marshal.ReadInt32(news, Detail) == EscapeKey;
        return 0;
    }
}
