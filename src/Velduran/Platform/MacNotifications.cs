/*
 * Shows messages in the Mac's notification centre, and takes them back, by calling the Objective-C
 * runtime directly. Every message goes through Ask, which turns a method's name into a selector
 * and sends it with one value. The centre is looked up once, when the object is made, and stays 0
 * where there is none; a message to 0 does nothing, so Show alone has to check for it.
 */
using System.Runtime.InteropServices;

namespace Velduran;

/// <summary>
/// The notification centre of a Mac, which knows only programs that are an app of their own. A click brings that to the front
/// without our help.
/// </summary>
sealed class MacNotifications : INotifications
{
    const string Library = "libobjc.A.dylib";

    /// <summary>
    /// A program without a bundle identifier does not even ask for the centre.
    /// </summary>
    readonly nint center = IsApp ? Ask(Class("NSUserNotificationCenter"), "defaultUserNotificationCenter") : 0;

    public bool IsAvailable => center != 0;

    static bool IsApp => Ask(Ask(Class("NSBundle"), "mainBundle"), "bundleIdentifier") != 0;

    public void Show(int id, string title, string text)
    {
        if (!IsAvailable) return;
        nint message = New("NSUserNotification", "init", 0);
        Set(message, "setIdentifier:", $"{id}");
        Set(message, "setTitle:", title);
        Set(message, "setInformativeText:", text);
        Ask(center, "deliverNotification:", message);
        Ask(message, "release");
    }

    public void Withdraw() => Ask(center, "removeAllDeliveredNotifications");

    public void Dispose() { }

    static void Set(nint target, string name, string value)
    {
        // The bytes may be freed below because initWithUTF8String copies them. The text comes from
        // alloc and is therefore ours to release, once the target has taken it.
        nint bytes = Marshal.StringToCoTaskMemUTF8(value), text = New("NSString", "initWithUTF8String:", bytes);
        Ask(target, name, text);
        Ask(text, "release");
        Marshal.FreeCoTaskMem(bytes);
    }

    static nint New(string kind, string start, nint value) => Ask(Ask(Class(kind), "alloc"), start, value);

    /// <summary>Whoever is not there answers 0.</summary>
    static nint Ask(nint target, string what, nint value = 0) => Send(target, Name(what), value);

    [DllImport(Library, EntryPoint = "objc_getClass")]
    static extern nint Class([MarshalAs(UnmanagedType.LPUTF8Str)] string name);

    [DllImport(Library, EntryPoint = "sel_registerName")]
    static extern nint Name([MarshalAs(UnmanagedType.LPUTF8Str)] string name);

    [DllImport(Library, EntryPoint = "objc_msgSend")]
    static extern nint Send(nint target, nint name, nint value);
}
