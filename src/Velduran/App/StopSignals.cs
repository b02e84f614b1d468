using System.Runtime.InteropServices;
using Microsoft.Win32;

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

    public StopSignals()
    {
        heard = [Hear(PosixSignal.SIGINT), Hear(PosixSignal.SIGTERM), Hear(PosixSignal.SIGHUP)];
        if (OperatingSystem.IsWindows()) SystemEvents.SessionEnded += End; // which sends no signal to a program with a window
    }

    public CancellationToken Stop => stop.Token;

    public void Dispose()
    {
        ended.TrySetResult();
        if (OperatingSystem.IsWindows()) SystemEvents.SessionEnded -= End;
        foreach (PosixSignalRegistration signal in heard) signal.Dispose();
    }

    PosixSignalRegistration Hear(PosixSignal signal) => PosixSignalRegistration.Create(signal, news => news.Cancel = HasEnded());

    void End(object sender, SessionEndedEventArgs why) => HasEnded();

    /// <summary>Waits, because Windows ends a program whose console was closed or whose user signs out as soon as it has answered.</summary>
    bool HasEnded()
    {
        stop.Cancel();
        return ended.Task.Wait(patience);
    }
}
