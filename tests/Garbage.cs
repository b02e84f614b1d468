namespace Velduran.Tests;

static class Garbage
{
    /// <summary>
    /// Bytes that the action leaves behind each time. A first run, or a collection started by another test, may add
    /// some; the least of several runs tells what the code itself does.
    /// </summary>
    public static long Of(Action action)
    {
        long least = long.MaxValue;
        for (int i = 0; i < 6 && least > 0; i++)
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            action();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
