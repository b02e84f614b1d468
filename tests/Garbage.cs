namespace Velduran.Tests;

static class Garbage
{
    /// <summary>
    /// Bytes that the action leaves behind each time. A first run may add some, and a background collection that another
    /// test starts adds some 8,000 even to a thread that sleeps; the least of several runs tells what the code itself does.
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
