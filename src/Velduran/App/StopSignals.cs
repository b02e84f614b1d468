using System.Runtime.InteropServices;

namespace Velduran;

/// <summary>
/// Ctrl+C, a closed terminal and a system that shuts down ask the game to end, which then saves as if its window were
/// closed. Disposing says that this is done.
/// </summary>
sealed class StopSignals : IDisposable
{
    /// <summary>A game that hangs can still be stopped.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(5);

    readonly CancellationTokenSource stop = new();
    readonly TaskCompletionSource ended = new();
    readonly PosixSignalRegistration[] heard;

    public StopSignals() => heard = [Hear(PosixSignal.SIGINT), Hear(PosixSignal.SIGTERM), Hear(PosixSignal.SIGHUP)];

    public CancellationToken Stop => stop.Token;

    public void Dispose()
    {
        ended.TrySetResult();
        foreach (PosixSignalRegistration signal in heard) signal.Dispose();
    }

    /// <summary>Waits, because Windows ends a program whose console was closed as soon as it has answered.</summary>
    PosixSignalRegistration Hear(PosixSignal signal) => PosixSignalRegistration.Create(signal, news =>
    {
        stop.Cancel();
        news.Cancel = ended.Task.Wait(patience);
    });
}
