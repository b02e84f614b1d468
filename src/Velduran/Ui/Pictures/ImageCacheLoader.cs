using Velduran.Engine;

namespace Velduran;

enum ImageCacheStatus { Loaded, LoadOk, LoadFail }

/// <summary>Pictures from the web, each downloaded once and then kept among the player's files. The work is done beside the game.</summary>
sealed class ImageCacheLoader : IDisposable
{
    const long LargestFile = 8 << 20;

    readonly HttpClient http = new() { Timeout = TimeSpan.FromSeconds(30), MaxResponseContentBufferSize = LargestFile };

    public static ImageCacheLoader Current => GameSession.Current.Get<ImageCacheLoader>();

    /// <summary>No picture when it cannot be had, or when both of its sides are shorter than <paramref name="minSize"/>.</summary>
    public Task<(ImageCacheStatus Status, ImageFile? Image)> CheckCacheOrDownload(string url, int minSize = 0) => Task.Run(async () =>
    {
        if (Kept(url) is { } kept) return (ImageCacheStatus.Loaded, kept);
        if (await DownloadImage(url) is not { } image || Math.Max(image.Width, image.Height) < minSize) return (ImageCacheStatus.LoadFail, null);
        Keep(image, url);
        return (ImageCacheStatus.LoadOk, (ImageFile?)image);
    });

    /// <summary>Asks the web in any case, and keeps nothing.</summary>
    public Task<ImageFile?> DownloadImage(string url) => Task.Run(async () =>
    {
        try
        {
            if (ServerAddress.Private(url) is not { } address) throw new InvalidDataException("the address does not begin with https://");
            return (ImageFile?)ImageFile.Read(await http.GetByteArrayAsync(address));
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException or InvalidDataException or ObjectDisposedException)
        {
            Log.Warning($"There is no picture from {url.Split('?')[0]}: {error.Message}");
            return null;
        }
    });

    /// <summary>None when it was never downloaded, or its file cannot be read.</summary>
    public static ImageFile? Kept(string url)
    {
        try { return MyUtils.LoadImageCache(url); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A kept picture cannot be read: {error.Message}");
            return null;
        }
    }

    public void Dispose() => http.Dispose();

    static void Keep(ImageFile image, string url)
    {
        try { MyUtils.CacheImage(image, url); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A picture could not be kept: {error.Message}");
        }
    }
}
