using System.IO.Pipes;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using Velduran.Engine;

namespace Velduran;

/// <summary>Whoever starts the game a second time with the same player wants to see its window: the running game brings it to the front.</summary>
sealed class SecondStart : IDisposable
{
    const int AnyProgram = -1;

    static readonly TimeSpan patience = TimeSpan.FromSeconds(1);

    readonly CancellationTokenSource end = new();
    readonly Task listening;

    public SecondStart()
    {
        string name = NameOf(GameSession.Current.DataFolder);
        listening = Task.Run(() => Listen(name));
    }

    /// <summary>Called on another thread.</summary>
    public Action? Show { get; set; }

    /// <summary>False when the running game does not answer.</summary>
    public static bool ShowRunning(string folder)
    {
        try
        {
            if (OperatingSystem.IsWindows()) AllowSetForegroundWindow(AnyProgram); // the right to it belongs to the program that was started last
            using var running = new NamedPipeClientStream(".", NameOf(folder), PipeDirection.In, PipeOptions.CurrentUserOnly);
            running.Connect(patience);
            return running.ReadByte() >= 0;
        }
        catch (Exception error) when (error is IOException or TimeoutException or UnauthorizedAccessException) { return false; }
    }

    public void Dispose()
    {
        end.Cancel();
        listening.Wait(); // the next session listens under the same name
    }

    async Task Listen(string name)
    {
        try
        {
            while (true)
            {
                using var call = new NamedPipeServerStream(name, PipeDirection.Out, 1, PipeTransmissionMode.Byte, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
                await call.WaitForConnectionAsync(end.Token);
                Show?.Invoke();
                call.WriteByte(1);
                if (OperatingSystem.IsWindows()) call.WaitForPipeDrain(); // what nobody has read yet would be gone with the pipe
            }
        }
        catch (OperationCanceledException) { }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Info($"A second start will not find this window: {error.Message}"); }
    }

    static string NameOf(string folder) => "velduran-" + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(folder)))[..16];

    [DllImport("user32")]
    static extern bool AllowSetForegroundWindow(int process);
}
