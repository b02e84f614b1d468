using System.Globalization;

namespace Velduran;

/// <summary>Short texts for counters and damage, cut off rather than rounded: 1234 is "1.23A".</summary>
static class NumberHelper
{
    static readonly string[] smallNumbers = [.. Enumerable.Range(0, 1000).Select(number => number.ToString(CultureInfo.InvariantCulture))];

    /// <summary>Below a thousand with the first decimal if <paramref name="decimals"/> is not 0.</summary>
    /// <param name="roundNumber">To the nearest whole number first, halves to even; else the fraction is dropped.</param>
    public static string ToStringScientific(double number, int decimals, bool roundNumber) =>
        Short(number, (int)(Math.Abs(number) % 1000 * 10) % 10, decimals, roundNumber, "");

    /// <summary>The same with a blank before the letters.</summary>
    public static string ToStringScientific(float number, int decimals, bool roundNumber) =>
        Short(number, (int)(Math.Abs(number) % 1000 * 10) % 10, decimals, roundNumber, " ");

    /// <summary>Minutes and seconds, at most an hour: "02:05".</summary>
    public static string NumberToStringScientific(float seconds) => MyUtils.ConvertSecondsToTime(Math.Min(seconds, 3600));

    public static string EnemiesNumberToStringScientific(int enemies) => enemies < 990 ? $"Enemies: {enemies}" : "Enemies: 990+";

    public static string FPSToStringScientific(int current, int target) => $"{current}/{target}";

    /// <summary>The text of 0 to 999, always the same object; "" for others.</summary>
    public static string GetNumberOptimized(int number) => (uint)number < 1000 ? smallNumbers[number] : "";

    static string Short(double number, int firstDecimal, int decimals, bool roundNumber, string gap)
    {
        if (!double.IsFinite(number)) return Constants.INFINITY_SYNTAX;
        string sign = number < 0 ? "-" : "";
        // Beside a decimal, the whole part must not be rounded up.
        double amount = Math.Abs(roundNumber && decimals == 0 ? Math.Round(number) : Math.Truncate(number));

        int unit = NumberUnits.Of(amount);
        if (unit < 0)
        {
            string whole = GetNumberOptimized((int)amount);
            if (decimals != 0) return $"{sign}{whole}.{firstDecimal}";
            return sign == "" || amount == 0 ? whole : sign + whole;
        }
        return string.Concat(sign, WriteWithUnit(amount, stackalloc char[16], gap));
    }

    /// <summary>The text of a thousand or more, without making a string: for what is shown at every hit.</summary>
    public static ReadOnlySpan<char> WriteWithUnit(double amount, Span<char> text, string gap = "")
    {
        if (!double.IsFinite(amount)) return Constants.INFINITY_SYNTAX;
        int unit = NumberUnits.Of(amount);
        double size = NumberUnits.Value(unit);
        // The limits matter only for huge numbers, which are no longer exact.
        int count = Math.Min(999, (int)(amount / size));
        int hundredths = Math.Clamp((int)((amount - count * size) / (size / 100)), 0, 99);
        text.TryWrite(CultureInfo.InvariantCulture, $"{count}.{hundredths:00}{gap}{NumberUnits.Letters(unit)}", out int length);
        return text[..length];
    }
}
