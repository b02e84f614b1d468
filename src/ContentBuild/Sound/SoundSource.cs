using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Velduran.ContentBuild;

/// <summary>What effects and songs have in common: how the notes become one sound.</summary>
abstract class SoundSource
{
    /// <summary>For readers: what one should hear.</summary>
    public string About { get; init; } = "";

    /// <summary>Loudness of the loudest moment in dB.</summary>
    [JsonRequired] public double Level { get; init; }

    public double? Drive { get; init; }
    public EchoSetting? Echo { get; init; }
    public ReverbSetting? Reverb { get; init; }

    /// <summary>Length of a loop; none for a sound that ends.</summary>
    [JsonIgnore] public abstract double? LoopSeconds { get; }

    public abstract IEnumerable<Note> Notes(IReadOnlyDictionary<string, ToneLayer[]> instruments, int variant);

    public static SoundSource Read(string file) =>
        JsonFile.Read<JObject>(file).ContainsKey("song") ? JsonFile.Read<Song>(file) : JsonFile.Read<Effect>(file);

    protected static ToneLayer[] Instrument(IReadOnlyDictionary<string, ToneLayer[]> instruments, string name) =>
        instruments.GetValueOrDefault(name) ?? throw new FormatException($"unknown instrument \"{name}\"");
}

sealed class EchoSetting
{
    [JsonRequired] public double Time { get; init; }
    [JsonRequired] public double Feedback { get; init; }
    [JsonRequired] public double Volume { get; init; }
}

sealed class ReverbSetting
{
    [JsonRequired] public double Time { get; init; }
    [JsonRequired] public double Volume { get; init; }
}

/// <summary>One struck or held note, and how much of it goes where.</summary>
/// <param name="Hz">None for a stroke without pitch.</param>
sealed record Note(ToneLayer[] Layers, double? Hz, double Start, double Held, double Volume)
{
    public double Pan { get; init; }
    public double Reverb { get; init; } = 1;
    public double Echo { get; init; } = 1;

    /// <summary>The pitch factor of a variant; filters move with it.</summary>
    public double Shift { get; init; } = 1;
}
