using System.Collections.Concurrent;
using System.Threading.Channels;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Keeps what is reported in two files of the player's folder, the newer of which replaces the older when it is full.
/// Reporting never waits and never fails: the files are written beside the game, and what comes too fast is left out.
/// </summary>
class EventLog : IDisposable
{
    const int MostWaiting = 1000, LargestFile = 1 << 20;

    readonly string path;
    readonly Channel<string> lines = System.Threading.Channels.Channel.CreateBounded<string>(new BoundedChannelOptions(MostWaiting) { FullMode = BoundedChannelFullMode.DropWrite });
    readonly ConcurrentDictionary<string, string> properties = new();
    readonly Task writing;

    public EventLog() : this("events.log") { }

    protected EventLog(string fileName)
    {
        path = Path.Combine(GameSession.Current.DataFolder, fileName);
        writing = Task.Run(WriteAll);
    }

    public void Add(string name, IReadOnlyDictionary<string, object> values) =>
        lines.Writer.TryWrite(Json.Write(new Dictionary<string, object>(values) { ["event"] = name, ["at"] = GameTime.UtcNow }));

    /// <summary>What is known of the player; only the last state is written, at the end.</summary>
    public void SetProperty(string name, string value) => properties[name] = value;

    public void Dispose()
    {
        if (!properties.IsEmpty) Add("user_properties", properties.ToDictionary(property => property.Key, property => (object)property.Value));
        lines.Writer.Complete();
        writing.Wait();
    }

    async Task WriteAll()
    {
        while (await lines.Reader.WaitToReadAsync())
        {
            try
            {
                if (new FileInfo(path) is { Exists: true, Length: > LargestFile }) File.Move(path, path + ".old", overwrite: true);
                PlayerFile.MakeWritable(path);
                using StreamWriter file = File.AppendText(path);
                while (lines.Reader.TryRead(out string? line)) file.WriteLine(line);
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Log.Warning($"Events are not kept: {error.Message}");
                while (lines.Reader.TryRead(out _)) { }
            }
        }
    }
}
