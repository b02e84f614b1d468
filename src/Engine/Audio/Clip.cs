namespace Velduran.Engine;

/// <summary>A sound by its name; some have several recordings, so that they never tire.</summary>
public sealed class Clip
{
    readonly Recording[] recordings;
    int last = -1;

    internal Clip(string name, IEnumerable<string> files)
    {
        Name = name;
        recordings = [.. files.Select(file => new Recording(file))];
        Length = recordings.Max(recording => recording.Length);
    }

    public string Name { get; }

    /// <summary>Seconds; of the longest recording.</summary>
    public float Length { get; }

    /// <summary>Seconds from one beginning to the next: twenty coins in one moment are no nicer than one, only louder.</summary>
    public double ShortestPause { get; set; } = 0.04;

    internal IReadOnlyList<Recording> Recordings => recordings;

    /// <summary>Real time at which it was last heard.</summary>
    internal double HeardAt { get; set; } = double.NegativeInfinity;

    /// <summary>Any recording, but never the same twice running.</summary>
    internal Recording Choose()
    {
        int others = recordings.Length - 1;
        last = last < 0 ? Random.Shared.Next(recordings.Length) : (last + 1 + Random.Shared.Next(others)) % recordings.Length;
        return recordings[last];
    }

    public override string ToString() => Name;
}
