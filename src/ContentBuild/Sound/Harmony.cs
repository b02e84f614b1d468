/*
 * Compares the notes of a song with the chords written over its sections. Both are reduced to
 * pitch classes from 0 to 11 counted from A, so octaves play no part. Clashes walks each player's
 * part through Tune and looks up the chord at each note's place in the bar; Check gathers the
 * misfits of the sections and throws them as one FormatException.
 */
using System.Text.RegularExpressions;

namespace Velduran.ContentBuild;

/// <summary>
/// Finds wrong notes: on the first and third quarter of a bar a note belongs to the chord written above it,
/// or leans on one a step away.
/// </summary>
static partial class Harmony
{
    static readonly Dictionary<string, int[]> Chords = new()
    {
        [""] = [0, 4, 7], ["7"] = [0, 4, 7, 10], ["maj7"] = [0, 4, 7, 11], ["sus4"] = [0, 5, 7], ["7sus4"] = [0, 5, 7, 10],
        ["m"] = [0, 3, 7], ["m7"] = [0, 3, 7, 10], ["m6"] = [0, 3, 7, 9], ["dim"] = [0, 3, 6], ["dim7"] = [0, 3, 6, 9],
    };

    public static void Check(Song song)
    {
        string[] clashes = [.. song.Sections.Where(section => section.Chords != null).SelectMany(section => Clashes(song, section))];
        if (clashes.Length > 0)
            throw new FormatException("notes clash with the written chords: " + string.Join("; ", clashes));
    }

    static IEnumerable<string> Clashes(Song song, Section section)
    {
        int[][][] chords = [.. section.Chords!.Split('|').Select(bar => Words(bar).Select(Tones).ToArray())];
        if (chords.Length != section.Bars)
            throw new FormatException($"{section.Name} has {section.Bars} bars, but chords for {chords.Length}");

        foreach ((string player, string part) in section.Parts)
        {
            var tune = Tune(song, section, part);
            for (int i = 0; i < tune.Count; i++)
            {
                (double at, int[] tones) = tune[i];
                int bar = (int)(at + 1e-6);
                double inside = at + 1e-6 - bar;
                // Only strokes that start exactly at the beginning or middle of a bar go on: 2.5
                // gives 5 % 1 = 0, but 2.25 gives 0.5.
                if (at * 2 % 1 != 0) continue;

                // The chords of a bar share it equally: with two, a note at 0.5 gets index
                // (int)(0.500001 * 2) = 1, the second.
                int[] chord = chords[bar][(int)(inside * chords[bar].Length)];
                int[] next = i + 1 < tune.Count ? tune[i + 1].Tones : [];
                // Differences of 10 and 11 are steps of 2 and 1 downwards. Over C, with tones 3, 7
                // and 10, a D (5) followed by E (7) passes, since 7 - 5 = 2. The next note is held
                // against this note's chord, wherever it falls.
                bool leans = tones.Length == 1 && next.Length == 1 && chord.Contains(next[0])
                    && Octave(next[0] - tones[0]) is 1 or 2 or 10 or 11;
                if (!leans && tones.Except(chord).Any())
                    yield return $"{section.Name}, {player}, bar {bar + 1}, beat {(int)(inside * 4) + 1}";
            }
        }
    }

    /// <summary>The notes of a part with their place in bars from the start of the section.</summary>
    static List<(double At, int[] Tones)> Tune(Song song, Section section, string part)
    {
        var tune = new List<(double, int[])>();
        int first = 0;
        foreach (Passage passage in Score.LayOut(part, song.Patterns, section.Bars))
        {
            // One second a bar turns Start into bars, and even swing keeps notes where they are
            // written, whatever the song's own swing.
            foreach (Stroke stroke in Score.Read(passage.Bars, secondsPerBar: 1, swing: 0.5, beats: 4))
                if (stroke.Names is not ["x"])
                    tune.Add((first + stroke.Start, [.. stroke.Names.Select(name => Octave(Pitch.SemitonesAboveA4(name) + passage.Semitones))]));
            first += passage.Bars.Length;
        }
        return tune;
    }

    static int[] Tones(string symbol)
    {
        Match match = Chord().Match(symbol);
        if (!match.Success || !Chords.TryGetValue(match.Groups["kind"].Value, out int[]? steps))
            throw new FormatException($"unknown chord \"{symbol}\"");
        // The octave 4 only satisfies the note syntax, as Octave folds it away: C gives -9, its
        // major steps -9, -5 and -2, folded to 3, 7 and 10.
        int root = Pitch.SemitonesAboveA4(match.Groups["root"].Value + "4");
        IEnumerable<int> tones = steps.Select(step => Octave(root + step));
        string bass = match.Groups["bass"].Value;
        return [.. bass == "" ? tones : tones.Append(Octave(Pitch.SemitonesAboveA4(bass + "4")))];
    }

    static string[] Words(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    static int Octave(int semitones) => (semitones % 12 + 12) % 12;

    [GeneratedRegex(@"^(?<root>[A-G][#b]?)(?<kind>\w*)(?:/(?<bass>[A-G][#b]?))?$")]
    private static partial Regex Chord();
}
