using System.Runtime.InteropServices;

namespace Velduran.Engine;

/// <summary>
/// Drawing without a graphics card takes and frees memory for every change of texture. On Linux the C library hands it
/// back to the system each time, which makes such frames three times as long.
/// </summary>
static class SystemHeap
{
    const int TrimThreshold = -1, Kept = 16 << 20;

    public static void KeepFreedMemory() => Tell(static () => mallopt(TrimThreshold, Kept));

    /// <summary>Once in a while, for what lies unused between the rest. Takes some milliseconds.</summary>
    public static void GiveBack() => Tell(static () => malloc_trim(0));

    static void Tell(Func<int> call)
    {
        if (!OperatingSystem.IsLinux()) return;
        try { _ = call(); }
        catch (Exception other) when (other is DllNotFoundException or EntryPointNotFoundException) { } // another C library has no such habit
    }

    [DllImport("libc")]
    static extern int mallopt(int parameter, int value);

    [DllImport("libc")]
    static extern int malloc_trim(nint kept);
}
