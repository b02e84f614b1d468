using Velduran.Engine;

namespace Velduran;

static class Unawaited
{
    /// <summary>For work that nobody waits for. Should it fail, the log is told; a discarded task would keep that to itself.</summary>
    public static async void Forget(this Task work)
    {
        try { await work; }
        catch (OperationCanceledException) { } // called off on purpose
        catch (Exception error) { Log.Error("Work that nobody waited for failed", error); }
    }
}
