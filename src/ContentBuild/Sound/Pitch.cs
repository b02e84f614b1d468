using System.Globalization;
using System.Text.RegularExpressions;

namespace Velduran.ContentBuild;

/// <summary>Names of notes and what they mean; A4 is 440 Hz.</summary>
static partial class Pitch
{
    const string Letters = "C D EF G A B";

    /// <summary>"F#4", or digits that are already in Hz.</summary>
    public static double Of(string name) =>
        double.TryParse(name, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out double hz)
            ? hz
            : 440 * Factor(SemitonesAboveA4(name));

    /// <summary>None for "x", the stroke of a drum without pitch.</summary>
    public static double? OfStroke(string name) => name == "x" ? null : Of(name);

    public static double Factor(double semitones) => Math.Pow(2, semitones / 12);

    public static int SemitonesAboveA4(string name)
    {
        Match match = NoteName().Match(name);
        if (!match.Success) throw new FormatException($"\"{name}\" is not a note");
        int sign = match.Groups[2].Value switch { "#" => 1, "b" => -1, _ => 0 };
        return Letters.IndexOf(match.Groups[1].Value[0]) + sign
            + 12 * int.Parse(match.Groups[3].Value, CultureInfo.InvariantCulture) - 57;
    }

    [GeneratedRegex(@"^([A-G])([#b]?)(-?\d)$")]
    private static partial Regex NoteName();
}
