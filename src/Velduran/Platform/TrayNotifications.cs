/*
 * Shows reminders as messages on one task bar icon, and calls clicked when the player clicks the
 * icon or its message. The first Show makes a hidden window, whose replaced procedure, Hear,
 * receives those clicks. Show and Withdraw hand their calls to the shell over to the thread pool
 * through Tell, so the caller does not wait for the task bar. Dispose removes the icon itself and
 * then destroys the window.
 */
using System.Runtime.InteropServices;

namespace Velduran;

/// <summary>On Windows a message hangs on an icon beside the clock. It is there from the first reminder until the player comes.</summary>
sealed class TrayNotifications(Action clicked) : INotifications
{
    const uint Add = 0, Change = 1, Delete = 2;
    const uint HasCallback = 1, HasIcon = 2, HasName = 4, HasMessage = 0x10, WithOurIcon = 4;
    const uint News = 0x8001, IconClicked = 0x202, MessageClicked = 0x405;
    const int Procedure = -4;

    /// <summary>
    /// Held around the shell call and the change of isThere together, so that the two agree
    /// whichever pool thread comes next.
    /// </summary>
    readonly Lock gate = new();
    /// <summary>
    /// Kept in a field because Windows holds only a bare pointer to it: without this reference the
    /// delegate could be collected while clicks still arrive.
    /// </summary>
    WindowProcedure? listener;
    nint window, usual, picture;
    bool isThere;

    delegate nint WindowProcedure(nint window, uint kind, nint first, nint second);

    public bool IsAvailable => true;

    public void Show(int id, string title, string text)
    {
        if (window == 0) Listen();
        // The first message adds the icon, later ones change it. When adding fails, isThere stays
        // false and the next Show adds again; when a change fails it stays true, so that Withdraw
        // still deletes the icon.
        Tell(() => isThere = Shell_NotifyIcon(isThere ? Change : Add, Icon(title, text)) || isThere);
    }

    public void Withdraw() => Tell(() =>
    {
        if (isThere) Shell_NotifyIcon(Delete, Icon("", ""));
        isThere = false;
    });

    public void Dispose()
    {
        // Not through Tell: the icon has to be gone before the window that it belongs to is
        // destroyed.
        lock (gate)
            if (isThere) Shell_NotifyIcon(Delete, Icon("", ""));
        if (window != 0) DestroyWindow(window);
    }

    /// <summary>A window that nobody sees hears of the clicks, whenever the game's own window asks for its news.</summary>
    void Listen()
    {
        // Windows delivers a window's messages to the thread that made it, so the first Show must
        // come from the thread that runs the message loop.
        window = CreateWindowEx(0, "STATIC", "", 0, 0, 0, 0, 0, 0, 0, 0, 0);
        picture = ExtractIcon(0, Environment.ProcessPath!, 0);
        listener = Hear;
        usual = SetWindowLongPtr(window, Procedure, Marshal.GetFunctionPointerForDelegate(listener));
    }

    nint Hear(nint window, uint kind, nint first, nint second)
    {
        // The shell sends News for whatever happens on the icon, and the second value tells what
        // it was. Other messages, and these too, go on to the window's usual procedure.
        if (kind == News && second is (nint)IconClicked or (nint)MessageClicked) clicked();
        return CallWindowProc(usual, window, kind, first, second);
    }

    /// <summary>The task bar may take its time to answer.</summary>
    void Tell(Action news) => Task.Run(() =>
    {
        lock (gate) news();
    });

    IconData Icon(string title, string text) => new()
    {
        Size = Marshal.SizeOf<IconData>(), Window = window, Has = HasCallback | HasIcon | HasName | HasMessage, Callback = News,
        Picture = picture, Name = "Velduran", Title = title, Text = text, Kind = WithOurIcon,
    };

    [StructLayout(LayoutKind.Sequential, CharSet = CharSet.Unicode)]
    sealed class IconData
    {
        /// <summary>
        /// The shell reads these fields by position: their order, types and sizes must stay as they
        /// are. The lengths include the closing zero, so a Text is cut after 255 characters and a
        /// Title after 63.
        /// </summary>
        public int Size;
        public nint Window;
        public uint Id, Has, Callback;
        public nint Picture;
        [MarshalAs(UnmanagedType.ByValTStr, SizeConst = 128)] public string Name = "";
        public uint State, StateMask;
        [MarshalAs(UnmanagedType.ByValTStr, SizeConst = 256)] public string Text = "";
        public uint Version;
        [MarshalAs(UnmanagedType.ByValTStr, SizeConst = 64)] public string Title = "";
        public uint Kind;
        public Guid Item;
        public nint LargePicture;
    }

    [DllImport("shell32", EntryPoint = "Shell_NotifyIconW", CharSet = CharSet.Unicode)]
    static extern bool Shell_NotifyIcon(uint what, [In] IconData icon);

    [DllImport("shell32", EntryPoint = "ExtractIconW", CharSet = CharSet.Unicode)]
    static extern nint ExtractIcon(nint program, string file, uint number);

    [DllImport("user32", EntryPoint = "CreateWindowExW", CharSet = CharSet.Unicode)]
    static extern nint CreateWindowEx(uint look, string kind, string name, uint style, int x, int y, int width, int height, nint parent, nint menu, nint program, nint data);

    [DllImport("user32", EntryPoint = "SetWindowLongPtrW")]
    static extern nint SetWindowLongPtr(nint window, int what, nint value);

    [DllImport("user32", EntryPoint = "CallWindowProcW")]
    static extern nint CallWindowProc(nint procedure, nint window, uint kind, nint first, nint second);

    [DllImport("user32")]
    static extern bool DestroyWindow(nint window);
}
