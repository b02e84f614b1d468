using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Velduran.Engine;

/// <summary>What the system itself can show, for when SDL is what is missing.</summary>
static class PlainDialog
{
    const uint ErrorIcon = 0x10;

    /// <summary>Waits until it is closed; false when nobody may have seen it.</summary>
    public static bool Show(string title, string message)
    {
        if (OperatingSystem.IsWindows()) return MessageBox(0, message, title, ErrorIcon) != 0;
        return OperatingSystem.IsLinux() && (Ask("zenity", "--error", "--no-markup", "--width", "600", "--title", title, "--text", message)
            ?? Ask("kdialog", "--title", title, "--error", message)
            ?? Ask("xmessage", "-center", "-title", title, message)) == true;
    }

    /// <summary>Null when there is no such program.</summary>
    static bool? Ask(string program, params string[] arguments)
    {
        try
        {
            using Process dialog = Process.Start(program, arguments);
            dialog.WaitForExit();
            return dialog.ExitCode == 0;
        }
        catch (Win32Exception) { return null; }
    }

    [DllImport("user32", EntryPoint = "MessageBoxW", CharSet = CharSet.Unicode)]
    static extern int MessageBox(nint window, string text, string title, uint kind);
}
