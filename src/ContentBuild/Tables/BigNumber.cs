/*
 * Turns a number into short text with a letter unit and tests whether a text has that form, using
 * NumberUnits for the units in both directions.
 */
using System.Globalization;

namespace Velduran.ContentBuild;

/// <summary>Numbers that may be huge, as short text: 1500 is "1.5A".</summary>
static class BigNumber
{
    /// <summary>As many as the game reads.</summary>
    const int Units = 52;

    static readonly HashSet<string> letters = ["", .. Enumerable.Range(0, Units).Select(NumberUnits.Letters)];

    public static string Write(double number)
    {
        // A negative unit means that the number is written without letters.
        int unit = NumberUnits.Of(number);
        return unit < 0 ? Short(number) : Short(number / NumberUnits.Value(unit)) + NumberUnits.Letters(unit);

        static string Short(double count) => count.ToString("0.##", CultureInfo.InvariantCulture);
    }

    public static bool IsOne(string text)
    {
        // Splits after the last digit: "1.5A" gives "1.5" and "A". Without a digit the number part
        // is empty and fails to parse.
        int end = text.AsSpan().LastIndexOfAnyInRange('0', '9') + 1;
        // Only a decimal point is allowed, so signs, blanks and exponents such as "1e5" are
        // refused.
        return letters.Contains(text[end..]) && double.TryParse(text.AsSpan(0, end), NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out _);
    }
}
