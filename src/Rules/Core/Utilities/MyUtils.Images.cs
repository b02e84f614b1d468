using Velduran.Engine;

namespace Velduran;

// Pictures among the player's files; any thread may ask.
static partial class MyUtils
{
    const string ImagesFolder = "CachedImages";

    static readonly TimeSpan patience = TimeSpan.FromSeconds(1);

    /// <summary>Answers where it lies. An older file of this name stays complete until the new one is.</summary>
    public static string SaveTextureToFile(ImageFile texture, string filename)
    {
        string path = PathOf(ImagesFolder, filename), unfinished = $"{path}.{Guid.NewGuid():N}"; // two rows may want the same picture
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(unfinished, texture.Bytes);
        PlayerFile.WhenFree(() => File.Move(unfinished, path, overwrite: true), patience); // another row may be reading the older one
        return path;
    }

    /// <summary>None when there is no such file. One that is damaged goes, so that the picture is downloaded again.</summary>
    public static ImageFile? GetTextureFromFile(string filename)
    {
        string path = PathOf(ImagesFolder, filename);
        if (!File.Exists(path)) return null;
        try { return ImageFile.Read(File.ReadAllBytes(path)); }
        catch (InvalidDataException)
        {
            File.Delete(path);
            return null;
        }
    }

    public static void CacheImage(ImageFile texture, string url) => SaveTextureToFile(texture, Md5Sum(url));

    public static ImageFile? LoadImageCache(string url) => GetTextureFromFile(Md5Sum(url));
}
