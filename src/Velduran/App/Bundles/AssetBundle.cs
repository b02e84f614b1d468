using Velduran.Engine;

namespace Velduran;

/// <summary>
/// An unpacked bundle. It holds, under short names and in any letter case: pictures (.png, .jpg), sounds (.wav), rooms (.json),
/// and in "art" figures as the content build writes them. What is missing or broken is nothing.
/// </summary>
sealed class AssetBundle : IDisposable
{
    readonly Dictionary<string, string> files;
    readonly Dictionary<string, (int, int)> pixels = [];
    readonly Dictionary<string, Picture?> pictures = new(StringComparer.OrdinalIgnoreCase);
    readonly ClipLibrary clips;
    readonly Lazy<ArtStore?> figures;

    public AssetBundle(string folder)
    {
        files = Directory.GetFiles(folder).DistinctBy(Path.GetFileName, StringComparer.OrdinalIgnoreCase)
            .ToDictionary(static file => Path.GetFileName(file), StringComparer.OrdinalIgnoreCase);
        foreach (string file in files.Values.Where(static file => Path.GetExtension(file).ToLowerInvariant() is ".png" or ".jpg"))
            try { pixels[file] = ImageFile.SizeOf(File.ReadAllBytes(file)); }
            catch (Exception) { } // told to whoever asks for it
        clips = new(folder);
        string art = Path.Combine(folder, "art");
        figures = new(() => Directory.Exists(art) ? OrNothing("art", () => new ArtStore(art) { Device = ArtStore.Shared.Device }) : null);
    }

    /// <param name="replaces">It takes this one's room, however many pixels it has.</param>
    public Picture? LoadPicture(string name, Picture? replaces = null)
    {
        if (pictures.TryGetValue(name, out Picture? known)) return known;
        if ((files.GetValueOrDefault(name + ".png") ?? files.GetValueOrDefault(name + ".jpg")) is not { } file) return null;
        return pictures[name] = OrNothing(name, () =>
            pixels.TryGetValue(file, out var size) ? ArtStore.Shared.Take(file, size, replaces) : throw new InvalidDataException("it is no picture"));
    }

    public Clip? LoadClip(string name) => OrNothing(name, () => clips.Find(name)) is { Length: > 0 } clip ? clip : null;

    public Anatomy? LoadFigure(string name) => figures.Value?.FindFigure(name);

    public string? LoadRoom(string name) => files.TryGetValue(name + ".json", out string? file) ? OrNothing(name, () => File.ReadAllText(file)) : null;

    public void Dispose() => clips.Free();

    static T? OrNothing<T>(string name, Func<T?> load) where T : class
    {
        try { return load(); }
        catch (Exception error) // nobody knows what is in a download
        {
            Log.Warning($"'{name}' of a bundle cannot be used: {error.Message}");
            return null;
        }
    }
}
