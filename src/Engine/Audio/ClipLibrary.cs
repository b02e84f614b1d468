namespace Velduran.Engine;

/// <summary>The clips of a folder: "coin.wav", and its further recordings "coin_2.wav", "coin_3.wav" and so on.</summary>
public sealed class ClipLibrary(string folder)
{
    readonly Dictionary<string, string> files = FindFiles(folder).Distinct(StringComparer.OrdinalIgnoreCase)
        .ToDictionary(file => Path.GetFileNameWithoutExtension(file), StringComparer.OrdinalIgnoreCase);

    readonly Dictionary<string, Clip> clips = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>By its name, whatever the case of its letters; none when there is no such file.</summary>
    public Clip? Find(string name)
    {
        if (clips.TryGetValue(name, out Clip? known)) return known;
        if (!files.TryGetValue(name, out string? first)) return null;

        List<string> recordings = [first];
        while (files.TryGetValue($"{name}_{recordings.Count + 1}", out string? next)) recordings.Add(next);
        return clips[name] = new Clip(Path.GetFileNameWithoutExtension(first), recordings);
    }

    static string[] FindFiles(string folder)
    {
        if (Directory.Exists(folder)) return Directory.GetFiles(folder, "*.wav");
        Log.Error($"There are no sounds in {folder}");
        return [];
    }

    public void Free()
    {
        foreach (Clip clip in clips.Values)
            foreach (Recording recording in clip.Recordings) recording.Free();
    }
}
