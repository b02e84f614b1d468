using System.Runtime.InteropServices;

namespace Velduran.Engine;

/// <summary>
/// Drawing without a graphics card takes and frees memory for every change of texture. On Linux the C library hands it
/// back to the system each time, which makes such frames three times as long.
/// </summary>
static class SystemHeap
{
    const int TrimThreshold = -1, Kept = 16 << 20;

    public static void KeepFreedMemory()
    {
        if (!OperatingSystem.IsLinux()) return;
        try { _ = mallopt(TrimThreshold, Kept); }
        catch (Exception other) when (other is DllNotFoundException or EntryPointNotFoundException) { } // another C library has no such habit
    }

    [DllImport("libc")]
    static extern int mallopt(int parameter, int value);
}
