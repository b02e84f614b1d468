using System.Runtime.InteropServices;

namespace Velduran.Engine;

/// <summary>
/// Drawing without a graphics card takes and frees memory for every change of texture. On Linux the C library hands it
/// back to the system each time, which makes such frames three times as long.
/// </summary>
public static class SystemHeap
{
    const int TrimThreshold = -1, Kept = 16 << 20, MostHeaps = -8;

    internal static void KeepFreedMemory() => Tell(static () => mallopt(TrimThreshold, Kept));

    /// <summary>
    /// Else each thread gets a heap of its own, and what they do by turns, such as copying the save, in time holds as much memory in
    /// every one of them. Only heaps that are still to come can be shared.
    /// </summary>
    public static void ShareBetweenThreads() => Tell(static () => mallopt(MostHeaps, 2));

    /// <summary>Once in a while, for what lies unused between the rest. Takes some milliseconds.</summary>
    internal static void GiveBack() => Tell(static () => malloc_trim(0));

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
