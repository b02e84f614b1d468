using System.Globalization;

namespace Velduran;

/// <summary>Powers of a thousand and their letters: A, B, … Z, AA, AB, … up to the largest number there is.</summary>
static class NumberUnits
{
    public const int Count = 103;

    static readonly double[] values = [.. Enumerable.Range(0, Count).Select(i => double.Parse($"1e{3 * (i + 1)}", CultureInfo.InvariantCulture))];
    static readonly string[] letters = [.. Enumerable.Range(0, Count).Select(LettersOf)];

    public static double Value(int unit) => values[unit];

    public static string Letters(int unit) => letters[unit];

    /// <summary>The largest unit that fits into the amount, or -1 below a thousand.</summary>
    public static int Of(double amount)
    {
        int place = Array.BinarySearch(values, amount);
        return place >= 0 ? place : ~place - 1;
    }

    static string LettersOf(int unit) => unit < 26 ? $"{(char)('A' + unit)}" : $"{(char)('A' + unit / 26 - 1)}{(char)('A' + unit % 26)}";
}
