using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Audio;

namespace Velduran.Engine;

/// <summary>
/// Whatever the system plays sounds on at the moment. MonoGame keeps to the device of the start; when that is switched off or
/// the player prefers another, all sounds are led there. MonoGame's own copy of OpenAL does the work.
/// </summary>
sealed class SoundDevice : IDisposable
{
    const string Library = "openal";
    const int Connected = 0x313, PlaysSound = 0x19D4, DefaultChanged = 0x19D6;
    const double SecondsBetweenLooks = 1;

    static readonly Complaint unheard = static (_, _, _, _, _) => { };

    readonly Listener listener;
    Task<bool> search = Task.FromResult(false);
    double nextLook;
    volatile bool isOutdated;

    public SoundDevice()
    {
        listener = (news, kind, _, _, _, _) => isOutdated |= news == DefaultChanged && kind == PlaysSound;
        if (OperatingSystem.IsLinux()) setenv("ALSOFT_DRIVERS", "pulse,", overwrite: 0); // PipeWire speaks that, too; OpenAL's own way to it ends when PipeWire restarts
        if (IsThere()) Open();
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

    /// <summary>Opening a device may take long, so no frame waits for it.</summary>
    public void Follow(double now)
    {
        if (now < nextLook || !search.IsCompleted) return;
        nextLook = now + SecondsBetweenLooks;
        if (!IsOpen)
        {
            if (search.Result) Open();
            else Search(IsThere);
            return;
        }
        nint device = Current;
        alcGetIntegerv(device, Connected, 1, out int isConnected);
        if (isConnected != 0 && !isOutdated) return;
        isOutdated = false;
        Search(() => Find<OpenAgain>("alcReopenDeviceSOFT")?.Invoke(device, 0, 0) > 0);
    }

    public void Dispose() => Find<ListenWith>("alcEventCallbackSOFT")?.Invoke(0, 0);

    static nint Current => alcGetContextsDevice(alcGetCurrentContext());

    /// <summary>MonoGame tries only once, so it must not try in vain.</summary>
    static bool IsThere()
    {
        nint device = alcOpenDevice(0);
        return device != 0 && alcCloseDevice(device) != 0;
    }

    void Search(Func<bool> finds) => search = Task.Run(() =>
    {
        if (OperatingSystem.IsLinux()) RenewAlsa();
        return finds();
    });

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

    void Open()
    {
        SoundEffect.Initialize();
        IsOpen = true;
        Find<ListenWith>("alcEventCallbackSOFT")?.Invoke(Marshal.GetFunctionPointerForDelegate(listener), 0);
        Find<ListenTo>("alcEventControlSOFT")?.Invoke(1, DefaultChanged, 1);
    }

    static T? Find<T>(string function) where T : Delegate =>
        alcGetProcAddress(0, function) is not 0 and var found ? Marshal.GetDelegateForFunctionPointer<T>(found) : null;

    [DllImport("libc")]
    static extern int setenv(string name, string value, int overwrite);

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
