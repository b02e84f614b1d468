using System.Runtime.InteropServices;

namespace Velduran;

/// <summary>Where the game was started, if somebody typed its name.</summary>
static class Terminal
{
    const int ErrorOutput = -12, OfWhoeverStartedIt = -1;

    /// <summary>
    /// Windows opens none for a program with a window of its own, and lets it write into the one that it came from only
    /// when asked. False when nobody would read that.
    /// </summary>
    public static bool Join() => !OperatingSystem.IsWindows() || GetStdHandle(ErrorOutput) != 0 || AttachConsole(OfWhoeverStartedIt);

    [DllImport("kernel32")]
    static extern nint GetStdHandle(int kind);

    [DllImport("kernel32")]
    static extern bool AttachConsole(int process);
}
