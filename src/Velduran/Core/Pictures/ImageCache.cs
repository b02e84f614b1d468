using Velduran.Engine;

namespace Velduran;

/// <summary>Pictures from the web, each downloaded once and then kept among the player's files.</summary>
sealed class ImageCache : IDisposable
{
    const long LargestFile = 8 << 20;

    readonly string folder = Path.Combine(GameSession.Current.DataFolder, "CachedImages");
    readonly HttpClient http = new() { Timeout = TimeSpan.FromSeconds(30), MaxResponseContentBufferSize = LargestFile };

    /// <summary>None when it cannot be had, or when both of its sides are shorter than <paramref name="minSize"/>.</summary>
    public Task<ImageFile?> Find(string url, int minSize) => Task.Run(async () =>
    {
        string file = Path.Combine(folder, MyUtils.Md5Sum(url));
        try { return ReadKept(file) ?? await Download(url, file, minSize); }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException or InvalidDataException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"There is no picture from {url.Split('?')[0]}: {error.Message}");
            return null;
        }
    });

    public void Dispose() => http.Dispose();

    /// <summary>A file that is damaged goes, so that the picture is downloaded again.</summary>
    static ImageFile? ReadKept(string file)
    {
        if (!File.Exists(file)) return null;
        try { return ImageFile.Read(File.ReadAllBytes(file)); }
        catch (InvalidDataException)
        {
            File.Delete(file);
            return null;
        }
    }

    async Task<ImageFile?> Download(string url, string file, int minSize)
    {
        if (ServerAddress.Private(url) is not { } address) throw new InvalidDataException("the address does not begin with https://");
        byte[] bytes = await http.GetByteArrayAsync(address);
        ImageFile image = ImageFile.Read(bytes);
        if (Math.Max(image.Width, image.Height) < minSize) return null;
        Keep(bytes, file);
        return image;
    }

    void Keep(byte[] bytes, string file)
    {
        try
        {
            Directory.CreateDirectory(folder);
            string unfinished = $"{file}.{Guid.NewGuid():N}"; // two rows may want the same picture
            File.WriteAllBytes(unfinished, bytes);
            File.Move(unfinished, file, overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A picture could not be kept: {error.Message}");
        }
    }
}
