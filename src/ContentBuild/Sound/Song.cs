/*
 * Turns a written song into notes timed in seconds. Notes first has Harmony check the song, then
 * takes the sections in order; within a section the players start at the same moment, and Score
 * expands each part into passages and strokes. Notes therefore come out grouped by section and
 * player, not sorted by time.
 */
using Newtonsoft.Json;

namespace Velduran.ContentBuild;

/// <summary>Written music: patterns, and sections that say which player plays which of them.</summary>
sealed class Song : SoundSource
{
    /// <summary>Beats a minute.</summary>
    [JsonRequired] public double Tempo { get; init; }

    /// <summary>Beats in a bar.</summary>
    [JsonRequired] public int Beats { get; init; }

    /// <summary>The part of a beat that its first half takes.</summary>
    public double Swing { get; init; } = 0.5;

    public bool Loop { get; init; }
    [JsonRequired] public Dictionary<string, Player> Band { get; init; } = [];
    [JsonRequired] public Dictionary<string, string[]> Patterns { get; init; } = [];
    /// <summary>
    /// SoundSource.Read recognises a song by the key "song", so the name here and there must agree.
    /// </summary>
    [JsonRequired, JsonProperty("song")] public Section[] Sections { get; init; } = [];

    /// <summary>
    /// Counted from bars, not from the last note, so rests at the end belong to the loop.
    /// </summary>
    public override double? LoopSeconds => Loop ? Sections.Sum(section => section.Bars) * SecondsPerBar : null;

    /// <summary>
    /// 4 beats at a tempo of 120 make 4 * 60 / 120 = 2 s.
    /// </summary>
    double SecondsPerBar => Beats * 60 / Tempo;

    public override IEnumerable<Note> Notes(IReadOnlyDictionary<string, ToneLayer[]> instruments, int variant)
    {
        Harmony.Check(this);
        double start = 0;
        foreach (Section section in Sections)
        {
            foreach ((string name, string part) in section.Parts)
            {
                Player player = Band.GetValueOrDefault(name) ?? throw new FormatException($"\"{name}\" is not in the band");
                ToneLayer[] layers = Instrument(instruments, player.Play);
                double at = start;
                foreach (Passage passage in Score.LayOut(part, Patterns, section.Bars))
                {
                    // A stroke without pitch stays null when multiplied, so transposing leaves
                    // drums alone. With Strum 0.02 a chord of three starts at 0, 0.02 and 0.04 s,
                    // in the order written.
                    foreach (Stroke stroke in Score.Read(passage.Bars, SecondsPerBar, Swing, Beats))
                        for (int i = 0; i < stroke.Names.Length; i++)
                            yield return new Note(layers,
                                Pitch.OfStroke(stroke.Names[i]) * Pitch.Factor(passage.Semitones),
                                at + stroke.Start + i * player.Strum,
                                stroke.Length * player.Gate,
                                player.Volume * passage.Volume * stroke.Accent)
                            {
                                Pan = player.Pan, Reverb = player.Reverb, Echo = player.Echo,
                            };
                    at += passage.Bars.Length * SecondsPerBar;
                }
            }
            start += section.Bars * SecondsPerBar;
        }
    }
}

sealed class Player
{
    [JsonRequired] public string Play { get; init; } = "";
    [JsonRequired] public double Volume { get; init; }
    public double Pan { get; init; }

    /// <summary>The part of its length that a note is held.</summary>
    public double Gate { get; init; } = 1;

    /// <summary>Seconds between the notes of a chord.</summary>
    public double Strum { get; init; }

    public double Reverb { get; init; } = 1;
    /// <summary>
    /// Zero unless asked for, whereas the notes of an Effect keep Note's default of 1 and go to the
    /// echo in full.
    /// </summary>
    public double Echo { get; init; }
}

sealed class Section
{
    public string Name { get; init; } = "";
    [JsonRequired] public int Bars { get; init; }
    /// <summary>
    /// Bars are parted by '|' and the chords in a bar by spaces; null leaves the section unchecked.
    /// </summary>
    public string? Chords { get; init; }
    [JsonRequired] public Dictionary<string, string> Parts { get; init; } = [];
}
