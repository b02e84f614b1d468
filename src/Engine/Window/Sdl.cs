using System.Reflection;
using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Input;
using StbImageSharp;

namespace Velduran.Engine;

/// <summary>What the desktop can do although MonoGame does not pass it on. The copy of SDL that came with MonoGame does the work.</summary>
public static class Sdl
{
    const string Library = "SDL2", XLibrary = "libX11.so.6";
    const uint ErrorBox = 0x10, Hidden = 0x8, Minimised = 0x40, Focused = 0x200, UnderPointer = 0x400, RedGreenBlueAlpha = 0x16762004;
    const int OnBattery = 1, OnX = 2, UsualPixelsPerInch = 96;
    const int WindowNews = 0x200, FocusLost = 13, NewsLength = 56, WhichWindow = 8, WhatHappened = 12; // and where the news say it

    static Sdl() => NativeLibrary.SetDllImportResolver(typeof(Sdl).Assembly, Find);

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    internal delegate int EventWatch(nint data, nint news);

    /// <summary>False when its file is missing, or was built for a newer system.</summary>
    public static bool IsThere => NativeLibrary.TryLoad(FileName, typeof(Sdl).Assembly, null, out _);

    /// <summary>Without a display SDL draws all the same, where nobody sees it.</summary>
    internal static bool HasDisplay => Marshal.PtrToStringUTF8(SDL_GetCurrentVideoDriver()) != "offscreen";

    /// <summary>From 0 to 1; 0 on the mains, and where the system does not say.</summary>
    public static float BatteryLevel
    {
        get
        {
            int percent = 0;
            return IsDone(() => SDL_GetPowerInfo(out _, out percent) - OnBattery) ? Math.Max(0, percent) / 100f : 0;
        }
    }

    /// <summary>Of the first screen; what is usual on desktops where nobody can tell.</summary>
    public static float PixelsPerInch
    {
        get
        {
            float dots = 0;
            return IsDone(() => SDL_GetDisplayDPI(0, out dots, 0, 0)) && dots > 0 ? dots : UsualPixelsPerInch;
        }
    }

    /// <summary>The first that the user wants to read, as in "pt"; "" where the system does not say.</summary>
    public static string PreferredLanguage
    {
        get
        {
            string language = "";
            IsDone(() =>
            {
                nint wanted = SDL_GetPreferredLocales();
                if (wanted == 0) return -1;
                language = Marshal.PtrToStringUTF8(Marshal.ReadIntPtr(wanted)) ?? "";
                SDL_free(wanted);
                return 0;
            });
            return language;
        }
    }

    /// <summary>How many of a window's units are as long as one on a screen that enlarges nothing. Only Windows counts in pixels then.</summary>
    internal static float Enlargement => OperatingSystem.IsWindows() ? Math.Max(1, PixelsPerInch / UsualPixelsPerInch) : 1;

    /// <summary>Lets the first game pad rumble, if there is one and it can.</summary>
    /// <param name="strength">From 0 to 1.</param>
    public static void Rumble(float strength, float seconds)
    {
        if (Joystick.LastConnectedIndex >= 0) RumbleFirstPad((ushort)(strength * ushort.MaxValue), (uint)(seconds * 1000));
    }

    /// <summary>False where there is no clipboard.</summary>
    public static bool Copy(string text) => IsDone(() => SDL_SetClipboardText(text));

    /// <summary>What was copied last, here or elsewhere; "" where there is none.</summary>
    internal static string Clipboard
    {
        get
        {
            string text = "";
            IsDone(() =>
            {
                nint copied = SDL_GetClipboardText();
                if (copied == 0) return -1;
                text = Marshal.PtrToStringUTF8(copied) ?? "";
                SDL_free(copied);
                return 0;
            });
            return text;
        }
    }

    /// <summary>Waits until the player has read it; false where nothing can be shown.</summary>
    public static bool ShowError(string title, string message)
    {
        string text = OperatingSystem.IsLinux() ? InShortLines(message) : message;
        return IsThere ? IsDone(() => SDL_ShowSimpleMessageBox(ErrorBox, title, text, 0)) : PlainDialog.Show(title, text);
    }

    /// <summary>On Linux a box becomes as wide as its longest line, however small the screen is.</summary>
    internal static string InShortLines(string text) => Regex.Replace(text, "(?=.{81})(.{1,80}) ", "$1\n");

    /// <summary>Whether the system may darken the screen when nobody touches anything.</summary>
    public static void LetScreenSleep(bool may) => IsDone(() =>
    {
        if (may) SDL_EnableScreenSaver();
        else SDL_DisableScreenSaver();
        return 0;
    });

    /// <summary>Where the mouse is in the window. MonoGame asks the whole screen for it, and X answers that only when no button is held.</summary>
    internal static Point Pointer
    {
        get
        {
            SDL_GetMouseState(out int x, out int y);
            return new(x, y);
        }
    }

    /// <summary>
    /// What task bars, docks and the frame of the window leave for it, on the screen nearest to a place; nothing where the system
    /// does not say.
    /// </summary>
    internal static Rectangle? RoomFor(nint window, Rectangle place)
    {
        Rectangle usable = default;
        if (!IsDone(() => SDL_GetDisplayUsableBounds(SDL_GetRectDisplayIndex(place), out usable)) || usable.Height <= 0) return null;
        SDL_GetWindowBordersSize(window, out int top, out int left, out int bottom, out int right);
        return new(usable.X + left, usable.Y + top, usable.Width - left - right, usable.Height - top - bottom);
    }

    internal static Rectangle PlaceOf(nint window)
    {
        SDL_GetWindowPosition(window, out int x, out int y);
        SDL_GetWindowSize(window, out int width, out int height);
        return new(x, y, width, height);
    }

    internal static void SetLeastSize(nint window, Point size) => SDL_SetWindowMinimumSize(window, size.X, size.Y);

    internal static bool IsOutOfSight(nint window) => (SDL_GetWindowFlags(window) & (Hidden | Minimised)) != 0;

    /// <summary>MonoGame takes a new window for active and hears only of changes, but not every desktop gives it the focus.</summary>
    internal static unsafe void TellOfMissingFocus(nint window)
    {
        if ((SDL_GetWindowFlags(window) & Focused) != 0) return;
        byte* news = stackalloc byte[NewsLength];
        new Span<byte>(news, NewsLength).Clear();
        (*(int*)news, *(uint*)(news + WhichWindow), news[WhatHappened]) = (WindowNews, SDL_GetWindowID(window), FocusLost);
        SDL_PushEvent((nint)news);
    }

    internal static void Hide(nint window) => SDL_HideWindow(window);

    internal static void Maximise(nint window) => SDL_MaximizeWindow(window);

    internal static void Raise(nint window)
    {
        bool isCalled = OperatingSystem.IsLinux() && CallForward(window);
        if (!isCalled && (SDL_GetWindowFlags(window) & Minimised) != 0) SDL_RestoreWindow(window);
        SDL_RaiseWindow(window);
    }

    /// <summary>
    /// As a task bar does it. SDL would wait until a window is seen that lies on another of several desktops, and the game with it.
    /// False without X.
    /// </summary>
    static unsafe bool CallForward(nint window)
    {
        long* info = stackalloc long[64];
        new Span<long>(info, 64).Clear();
        *(byte*)info = 2; // of SDL
        if (SDL_GetWindowWMInfo(window, (nint)info) == 0 || ((int*)info)[1] != OnX) return false;
        nint display = (nint)info[1];
        const int ClientMessage = 33, FromTaskBar = 2, ToDesktop = 0x180000;
        long* call = stackalloc long[24];
        new Span<long>(call, 24).Clear();
        (call[0], call[4], call[5], call[6], call[7]) = (ClientMessage, info[2], XInternAtom(display, "_NET_ACTIVE_WINDOW", 0), 32, FromTaskBar);
        XSendEvent(display, XDefaultRootWindow(display), 0, ToDesktop, (nint)call);
        XFlush(display);
        return true;
    }

    internal static bool IsUnderPointer(nint window) => (SDL_GetWindowFlags(window) & UnderPointer) != 0;

    internal static unsafe void SetIcon(nint window, byte[] png)
    {
        ImageResult icon = ImageResult.FromMemory(png, ColorComponents.RedGreenBlueAlpha);
        fixed (byte* pixels = icon.Data)
        {
            nint surface = SDL_CreateRGBSurfaceWithFormatFrom(pixels, icon.Width, icon.Height, 32, icon.Width * 4, RedGreenBlueAlpha);
            SDL_SetWindowIcon(window, surface);
            SDL_FreeSurface(surface);
        }
    }

    /// <summary>The watch must be kept alive by whoever adds it.</summary>
    internal static void AddWatch(EventWatch watch) => IsDone(() => { SDL_AddEventWatch(watch, 0); return 0; });

    internal static void RemoveWatch(EventWatch watch) => IsDone(() => { SDL_DelEventWatch(watch, 0); return 0; });

    static void RumbleFirstPad(ushort motors, uint milliseconds) =>
        IsDone(() => SDL_JoystickRumble(SDL_JoystickFromInstanceID(SDL_JoystickGetDeviceInstanceID(0)), motors, motors, milliseconds));

    static bool IsDone(Func<int> call)
    {
        try { return call() == 0; }
        catch (Exception missing) when (missing is DllNotFoundException or EntryPointNotFoundException) { return false; }
    }

    /// <summary>On each system it has another name.</summary>
    static string FileName => OperatingSystem.IsWindows() ? "SDL2.dll" : OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib" : "libSDL2-2.0.so.0";

    static nint Find(string library, Assembly assembly, DllImportSearchPath? paths) =>
        library == Library && NativeLibrary.TryLoad(FileName, assembly, paths, out nint found) ? found : 0;

    [DllImport(Library)]
    static extern nint SDL_GetCurrentVideoDriver();

    [DllImport(Library)]
    static extern int SDL_GetPowerInfo(out int seconds, out int percent);

    [DllImport(Library)]
    static extern int SDL_JoystickGetDeviceInstanceID(int index);

    [DllImport(Library)]
    static extern nint SDL_JoystickFromInstanceID(int id);

    [DllImport(Library)]
    static extern int SDL_JoystickRumble(nint pad, ushort low, ushort high, uint milliseconds);

    [DllImport(Library)]
    static extern nint SDL_GetClipboardText();

    [DllImport(Library)]
    static extern int SDL_SetClipboardText([MarshalAs(UnmanagedType.LPUTF8Str)] string text);

    [DllImport(Library)]
    static extern int SDL_ShowSimpleMessageBox(
        uint flags, [MarshalAs(UnmanagedType.LPUTF8Str)] string title, [MarshalAs(UnmanagedType.LPUTF8Str)] string message, nint window);

    [DllImport(Library)]
    static extern nint SDL_GetPreferredLocales();

    [DllImport(Library)]
    static extern void SDL_free(nint memory);

    [DllImport(Library)]
    static extern int SDL_GetDisplayDPI(int display, out float diagonal, nint horizontal, nint vertical);

    [DllImport(Library)]
    static extern int SDL_GetDisplayUsableBounds(int display, out Rectangle bounds);

    [DllImport(Library)]
    static extern int SDL_GetRectDisplayIndex(in Rectangle place);

    [DllImport(Library)]
    static extern int SDL_GetWindowBordersSize(nint window, out int top, out int left, out int bottom, out int right);

    [DllImport(Library)]
    static extern void SDL_GetWindowPosition(nint window, out int x, out int y);

    [DllImport(Library)]
    static extern void SDL_GetWindowSize(nint window, out int width, out int height);

    [DllImport(Library)]
    static extern uint SDL_GetWindowFlags(nint window);

    [DllImport(Library)]
    static extern uint SDL_GetWindowID(nint window);

    [DllImport(Library)]
    static extern int SDL_PushEvent(nint news);

    [DllImport(Library)]
    static extern void SDL_HideWindow(nint window);

    [DllImport(Library)]
    static extern void SDL_MaximizeWindow(nint window);

    [DllImport(Library)]
    static extern void SDL_RestoreWindow(nint window);

    [DllImport(Library)]
    static extern void SDL_RaiseWindow(nint window);

    [DllImport(Library)]
    static extern int SDL_GetWindowWMInfo(nint window, nint info);

    [DllImport(XLibrary)]
    static extern nint XInternAtom(nint display, string name, int mustExist);

    [DllImport(XLibrary)]
    static extern nint XDefaultRootWindow(nint display);

    [DllImport(XLibrary)]
    static extern int XSendEvent(nint display, nint window, int toAll, nint mask, nint news);

    [DllImport(XLibrary)]
    static extern int XFlush(nint display);

    [DllImport(Library)]
    static extern uint SDL_GetMouseState(out int x, out int y);

    [DllImport(Library)]
    static extern void SDL_SetWindowMinimumSize(nint window, int width, int height);

    [DllImport(Library)]
    static extern void SDL_SetWindowIcon(nint window, nint surface);

    [DllImport(Library)]
    static extern unsafe nint SDL_CreateRGBSurfaceWithFormatFrom(byte* pixels, int width, int height, int depth, int pitch, uint format);

    [DllImport(Library)]
    static extern void SDL_FreeSurface(nint surface);

    [DllImport(Library)]
    static extern void SDL_EnableScreenSaver();

    [DllImport(Library)]
    static extern void SDL_DisableScreenSaver();

    [DllImport(Library)]
    static extern void SDL_AddEventWatch(EventWatch watch, nint data);

    [DllImport(Library)]
    static extern void SDL_DelEventWatch(EventWatch watch, nint data);
}
