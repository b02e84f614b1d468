using Velduran.Engine;

namespace Velduran;

/// <summary>Runs a job on a worker thread while a routine waits for it: <c>yield return new WaitForThreadedTask(job).End;</c></summary>
sealed class WaitForThreadedTask
{
    volatile bool isRunning = true;

    public WaitForThreadedTask(Action task) => Task.Run(() =>
    {
        try { task(); }
        catch (Exception error) { Log.Error("A job beside the game failed", error); }
        finally { isRunning = false; }
    });

    public bool keepWaiting => isRunning;

    public Wait End => Wait.Until(() => !isRunning);
}
