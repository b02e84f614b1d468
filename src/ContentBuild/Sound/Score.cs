/*
 * Reads the written notation into timed data for songs, effects and the harmony check. LayOut
 * expands a part into passages and checks that they fill the section; Song and Harmony then hand
 * the bars of each passage to Read, which returns strokes timed from the start of those bars. Read
 * leaves names unparsed, so a wrong note is only reported when Pitch converts it.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Velduran.ContentBuild;

/// <summary>One step of written music; several names sound together.</summary>
sealed record Stroke(string[] Names, double Start, double Length, double Accent);

/// <summary>Some bars as a player is told to play them.</summary>
sealed record Passage(string[] Bars, int Semitones, double Volume);

/// <summary>Reads notes like "C4 - E4+G4? . | x x!" and parts like "theme+12@80*2 . fill".</summary>
static partial class Score
{
    public static List<Stroke> Read(string[] bars, double secondsPerBar, double swing, int beats)
    {
        var strokes = new List<Stroke>();
        for (int bar = 0; bar < bars.Length; bar++)
        {
            string[] steps = bars[bar].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            for (int i = 0; i < steps.Length; i++)
            {
                string[] pieces = steps[i].Split('_');
                for (int j = 0; j < pieces.Length; j++)
                {
                    // The pieces of a step share it equally: in a bar of four steps, C4_E4 at the
                    // start gives C4 the first eighth and E4 the second.
                    double start = Time(bar, (i + (double)j / pieces.Length) / steps.Length);
                    double end = Time(bar, (i + (j + 1.0) / pieces.Length) / steps.Length);
                    Add(pieces[j], start, end);
                }
            }
        }
        return strokes;

        void Add(string piece, double start, double end)
        {
            if (piece == "-")
            {
                // Lengthens the latest stroke up to the end of this step, across bar lines and
                // rests too; with no stroke yet the sign does nothing.
                if (strokes.Count > 0) strokes[^1] = strokes[^1] with { Length = end - strokes[^1].Start };
            }
            else if (piece != ".")
            {
                double accent = piece[^1] switch { '!' => 1.3, '?' => 0.55, _ => 1 };
                strokes.Add(new Stroke(piece.TrimEnd('!', '?').Split('+'), start, end - start, accent));
            }
        }

        double Time(int bar, double part)
        {
            double beat = Math.Floor(part * beats);
            double inside = part * beats - beat;
            // Moves the middle of a beat to swing and stretches both halves to fit. With swing 0.6
            // and 4 beats, the second of 8 steps starts at 0.6 of the first beat, not 0.5; swing
            // 0.5 changes nothing.
            inside = inside < 0.5 ? inside * 2 * swing : swing + (inside - 0.5) * 2 * (1 - swing);
            return (bar + (beat + inside) / beats) * secondsPerBar;
        }
    }

    /// <summary>The row of patterns starts again until the section is full.</summary>
    public static List<Passage> LayOut(string part, Dictionary<string, string[]> patterns, int bars)
    {
        var passages = new List<Passage>();
        int filled = 0;
        // The whole row is laid before the count is tested again, so it must fit a whole number of
        // times: 4 bars fill a section of 8, but in one of 6 they reach 8 and throw.
        while (filled < bars)
            foreach (string item in part.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                Match match = PartItem().Match(item);
                if (!match.Success) throw new FormatException($"\"{item}\" in \"{part}\" is not a pattern with its changes");
                string[] written = BarsOf(match.Groups["name"].Value, patterns);
                var passage = new Passage(written, Number("shift", 0), Number("volume", 100) / 100.0);
                for (int i = Number("times", 1); i > 0; i--)
                {
                    passages.Add(passage);
                    filled += written.Length;
                }

                int Number(string group, int otherwise) =>
                    match.Groups[group].Success ? int.Parse(match.Groups[group].Value, CultureInfo.InvariantCulture) : otherwise;
            }
        return filled == bars ? passages : throw new FormatException($"\"{part}\" has {filled} bars, its section {bars}");
    }

    static string[] BarsOf(string name, Dictionary<string, string[]> patterns)
    {
        // A bar holding a single rest adds no stroke but still takes up its time.
        if (name == ".") return ["."];
        string[] lines = patterns.GetValueOrDefault(name) ?? throw new FormatException($"unknown pattern \"{name}\"");
        return [.. lines.SelectMany(line => line.Split('|'))];
    }

    [GeneratedRegex(@"^(?<name>\w+|\.)(?<shift>[+-]\d+)?(?:@(?<volume>\d+))?(?:\*(?<times>[1-9]\d*))?$")]
    private static partial Regex PartItem();
}
