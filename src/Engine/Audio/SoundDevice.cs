using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Audio;

namespace Velduran.Engine;

/// <summary>
/// Whatever the system plays sounds on at the moment. MonoGame keeps to the device of the start; when that is switched off or
/// the player prefers another, all sounds are led there. MonoGame's own copy of OpenAL does the work, beside the game: it waits
/// for a sound server that hangs.
/// </summary>
sealed class SoundDevice
{
    const string Library = "openal";
    const int Connected = 0x313, PlaysSound = 0x19D4, DefaultChanged = 0x19D6;
    const double SecondsBetweenLooks = 1;

    static readonly Lock oneAtATime = new();
    static readonly Complaint unheard = static (_, _, _, _, _) => { };
    static readonly Listener listener = static (news, kind, _, _, _, _) => isOutdated |= news == DefaultChanged && kind == PlaysSound;
    static volatile bool isOutdated;

    Task<bool> search = Search(Open);
    double nextLook;

    static SoundDevice()
    {
        if (OperatingSystem.IsLinux()) setenv("ALSOFT_DRIVERS", "pulse,", overwrite: 0); // PipeWire speaks that, too; OpenAL's own way to it ends when PipeWire restarts
        if (!OperatingSystem.IsWindows()) AppDomain.CurrentDomain.ProcessExit += static (_, _) => LeaveToSystem();
    }

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    delegate void Listener(int news, int kind, nint device, int length, nint message, nint data);

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    delegate void Complaint(nint file, int line, nint function, int error, nint words);

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    delegate void ListenWith(nint listener, nint data);

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    delegate byte ListenTo(int count, in int news, byte isWanted);

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    delegate byte OpenAgain(nint device, nint name, nint attributes);

    /// <summary>Since there was a first device; from then on sounds can be loaded and played, also while there is none.</summary>
    public bool IsOpen { get; private set; }

    /// <exception cref="NoAudioHardwareException">There will never be one.</exception>
    public void Follow(double now)
    {
        if (!search.IsCompleted) return;
        IsOpen |= search.GetAwaiter().GetResult();
        if (now < nextLook) return;
        if (!IsOpen && nextLook == 0) Log.Warning("No sound device: the game plays silently until there is one.");
        nextLook = now + SecondsBetweenLooks;
        if (!IsOpen) search = Search(Open);
        else if (HasGone()) search = Search(static () => Find<OpenAgain>("alcReopenDeviceSOFT")?.Invoke(Current, 0, 0) > 0);
    }

    /// <summary>Else the C library, which ends after .NET, clears up under the threads of OpenAL, and waits for them.</summary>
    static void LeaveToSystem() => __cxa_atexit(NativeLibrary.GetExport(NativeLibrary.GetMainProgramHandle(), "_exit"), Environment.ExitCode, 0);

    static nint Current => alcGetContextsDevice(alcGetCurrentContext());

    static Task<bool> Search(Func<bool> finds) => Task.Run(() =>
    {
        lock (oneAtATime)
        {
            if (OperatingSystem.IsLinux()) RenewAlsa();
            return finds();
        }
    });

    /// <summary>One device serves all sessions of the program.</summary>
    static bool Open()
    {
        if (Current != 0) return true;
        if (!IsThere()) return false;
        SoundEffect.Initialize();
        Find<ListenWith>("alcEventCallbackSOFT")?.Invoke(Marshal.GetFunctionPointerForDelegate(listener), 0);
        Find<ListenTo>("alcEventControlSOFT")?.Invoke(1, DefaultChanged, 1);
        return true;
    }

    /// <summary>MonoGame tries only once, so it must not try in vain.</summary>
    static bool IsThere()
    {
        nint device = alcOpenDevice(0);
        return device != 0 && alcCloseDevice(device) != 0;
    }

    /// <summary>Or the player prefers another by now.</summary>
    static bool HasGone()
    {
        alcGetIntegerv(Current, Connected, 1, out int isConnected);
        bool hasGone = isConnected == 0 || isOutdated;
        isOutdated = false;
        return hasGone;
    }

    /// <summary>
    /// ALSA asks only once whether a sound server runs, and keeps the answer until a device opens. It would also tell the terminal
    /// of every search that finds nothing.
    /// </summary>
    static void RenewAlsa()
    {
        try
        {
            snd_lib_error_set_handler(unheard);
            snd_config_update_free_global();
        }
        catch (DllNotFoundException) { } // then nobody uses it
    }

    static T? Find<T>(string function) where T : Delegate =>
        alcGetProcAddress(0, function) is not 0 and var found ? Marshal.GetDelegateForFunctionPointer<T>(found) : null;

    [DllImport("libc")]
    static extern int setenv(string name, string value, int overwrite);

    [DllImport("libc")]
    static extern int __cxa_atexit(nint function, nint argument, nint library);

    [DllImport("libasound.so.2")]
    static extern int snd_lib_error_set_handler(Complaint heard);

    [DllImport("libasound.so.2")]
    static extern int snd_config_update_free_global();

    [DllImport(Library)]
    static extern nint alcOpenDevice(nint name);

    [DllImport(Library)]
    static extern byte alcCloseDevice(nint device);

    [DllImport(Library)]
    static extern nint alcGetCurrentContext();

    [DllImport(Library)]
    static extern nint alcGetContextsDevice(nint context);

    [DllImport(Library)]
    static extern void alcGetIntegerv(nint device, int what, int room, out int answer);

    [DllImport(Library)]
    static extern nint alcGetProcAddress(nint device, string function);
}
