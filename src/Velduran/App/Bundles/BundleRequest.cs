using System.IO.Compression;
using Velduran.Engine;

namespace Velduran;

enum BundleFailure { None, Network, Stalled, Refused, Broken }

/// <summary>
/// The download of one bundle, a zip archive, beside the game. Only one that has come whole and could be unpacked appears in the cache.
/// </summary>
/// <param name="patience">Seconds that it may go without a byte, counted from its start.</param>
sealed class BundleRequest(HttpClient http, string url, float patience)
{
    const long LargestArchive = 512 << 20, LargestUnpacked = 1 << 30;

    /// <summary>What even an empty file takes on a disk.</summary>
    const int Block = 4096;

    long received, length;

    public string url { get; } = url;

    public BundleFailure Failure { get; private set; }

    public bool isNetworkError => Failure is BundleFailure.Network or BundleFailure.Stalled;

    public long downloadedBytes => Volatile.Read(ref received);

    /// <summary>From 0 to 1; 0 while nobody knows how long it is.</summary>
    public float progress => Volatile.Read(ref length) is > 0 and var whole ? (float)downloadedBytes / whole : 0;

    /// <summary>0 when the host does not say, and none when it does not answer.</summary>
    public Task<long?> AskSize(CancellationToken stop) => Task.Run(async () =>
    {
        await Try(async waiting =>
        {
            using HttpResponseMessage response = await Ask(HttpMethod.Head, waiting.Token);
        }, stop);
        return Failure == BundleFailure.None ? length : (long?)null;
    });

    public Task Download(string folder, CancellationToken stop) => Task.Run(() => Try(async waiting =>
    {
        string unfinished = $"{folder}.{Guid.NewGuid():N}";
        try
        {
            Directory.CreateDirectory(unfinished);
            using var archive = new FileStream(Path.Combine(unfinished, "archive"), FileMode.CreateNew, FileAccess.ReadWrite);
            await Receive(archive, waiting);
            Unpack(archive, Path.Combine(unfinished, "files"));
            stop.ThrowIfCancellationRequested();
            AssetBundleModel.Remove(folder);
            Directory.Move(Path.Combine(unfinished, "files"), folder);
        }
        finally { AssetBundleModel.Remove(unfinished); }
    }, stop));

    async Task Try(Func<CancellationTokenSource, Task> work, CancellationToken stop)
    {
        using var waiting = CancellationTokenSource.CreateLinkedTokenSource(stop);
        waiting.CancelAfter(TimeSpan.FromSeconds(patience));
        try { await work(waiting); }
        catch (Exception error) // whatever it is, the pass must go on or end
        {
            Failure = error switch
            {
                OperationCanceledException => BundleFailure.Stalled,
                HttpRequestException { StatusCode: not null } => BundleFailure.Refused,
                HttpRequestException or HttpIOException => BundleFailure.Network,
                _ => BundleFailure.Broken,
            };
            SimpleLog.Log($"Bundle failed: {error.Message} - URL: {url}");
        }
    }

    async Task<HttpResponseMessage> Ask(HttpMethod method, CancellationToken stop)
    {
        Uri address = ServerAddress.Private(url) ?? throw new InvalidDataException("the address does not begin with https://");
        HttpResponseMessage response = await http.SendAsync(new(method, address), HttpCompletionOption.ResponseHeadersRead, stop);
        if (!response.IsSuccessStatusCode)
            using (response) response.EnsureSuccessStatusCode();
        Volatile.Write(ref length, response.Content.Headers.ContentLength ?? 0);
        return response;
    }

    async Task Receive(FileStream archive, CancellationTokenSource waiting)
    {
        using HttpResponseMessage response = await Ask(HttpMethod.Get, waiting.Token);
        using System.IO.Stream body = await response.Content.ReadAsStreamAsync(waiting.Token);
        byte[] buffer = new byte[1 << 16];
        while (await body.ReadAsync(buffer, waiting.Token) is > 0 and var count)
        {
            waiting.CancelAfter(TimeSpan.FromSeconds(patience));
            if (Math.Max(length, Interlocked.Add(ref received, count)) > LargestArchive) throw new InvalidDataException("it is too large");
            archive.Write(buffer, 0, count);
        }
        if (length > 0 && received != length) throw new InvalidDataException($"{received} of {length} bytes have come");
    }

    /// <summary>What the archive announces about itself may be wrong. The unpacking refuses an entry that leads out of the folder.</summary>
    static void Unpack(FileStream file, string folder)
    {
        using var archive = new ZipArchive(file, ZipArchiveMode.Read, leaveOpen: true);
        long room = LargestUnpacked;
        foreach (ZipArchiveEntry entry in archive.Entries)
            using (System.IO.Stream unpacked = entry.Open())
                if ((room -= Block + unpacked.CountUpTo(room)) < 0) throw new InvalidDataException("it is too large when unpacked");
        Directory.CreateDirectory(folder);
        archive.ExtractToDirectory(folder);
    }
}
