using System.IO.Pipes;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using System.Text;
using Velduran.Engine;

namespace Velduran;

/// <summary>Whoever starts the game a second time with the same player wants to see its window: the running game brings it to the front.</summary>
sealed class SecondStart : IDisposable
{
    const int AnyProgram = -1;

    /// <summary>The running game hears calls from its start on, but may have its hands full.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(1), patienceWithAnswer = TimeSpan.FromSeconds(5);

    readonly CancellationTokenSource end = new();
    readonly Task listening;

    /// <summary>The first picture does not wait for it.</summary>
    public SecondStart()
    {
        string folder = GameSession.Current.DataFolder;
        listening = Task.Run(() => Listen(NameOf(folder)));
    }

    /// <summary>Called on another thread.</summary>
    public Action? Show { get; set; }

    /// <summary>False when the running game does not answer.</summary>
    public static bool ShowRunning(string folder)
    {
        try
        {
            if (OperatingSystem.IsWindows()) AllowSetForegroundWindow(AnyProgram); // the right to it belongs to the program that was started last
            using var running = new NamedPipeClientStream(".", NameOf(folder), PipeDirection.In, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
            running.Connect(patience);
            using var limit = new CancellationTokenSource(patienceWithAnswer);
            return running.ReadAsync(new byte[1], limit.Token).AsTask().GetAwaiter().GetResult() > 0;
        }
        catch (Exception error) when (IsOfPipe(error) || error is TimeoutException or OperationCanceledException) { return false; }
    }

    /// <summary>A caller that hangs does not keep the game from saving.</summary>
    public void Dispose()
    {
        end.Cancel();
        listening.Wait(patience); // the next session listens under the same name
    }

    /// <summary>One pipe takes all calls: whoever comes while another is answered waits in line, and would be cut off with a pipe that ends.</summary>
    async Task Listen(string name)
    {
        try
        {
            using var pipe = new NamedPipeServerStream(name, PipeDirection.Out, 1, PipeTransmissionMode.Byte, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
            while (true)
            {
                await pipe.WaitForConnectionAsync(end.Token).ConfigureAwait(false);
                Show?.Invoke();
                Answer(pipe);
                pipe.Disconnect();
            }
        }
        catch (OperationCanceledException) { }
        catch (Exception error) when (IsOfPipe(error)) { Log.Info($"A second start will not find this window: {error.Message}"); }
    }

    static void Answer(NamedPipeServerStream call)
    {
        try
        {
            call.WriteByte(1);
            if (OperatingSystem.IsWindows()) call.WaitForPipeDrain(); // what nobody has read yet would be gone
        }
        catch (IOException) { } // nobody waits for it any more
    }

    /// <summary>Outside of Windows a pipe is a socket in the temporary folder, which may be missing, read-only or too long a name for it.</summary>
    static bool IsOfPipe(Exception error) => error is IOException or UnauthorizedAccessException or SocketException or ArgumentException;

    static string NameOf(string folder) => "velduran-" + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(folder)))[..16];

    [DllImport("user32")]
    static extern bool AllowSetForegroundWindow(int process);
}
