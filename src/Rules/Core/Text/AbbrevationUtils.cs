using System.Globalization;

namespace Velduran;

/// <summary>Short texts for stats and prices, rounded to a number of digits, and the way back: 12345 is "12.3A".</summary>
static class AbbrevationUtils
{
    const int UnitsInUse = 52;
    const int LongestNumber = 330;

    static readonly string[] formats = [.. Enumerable.Range(0, 10).Select(decimals => $"F{decimals}")];
    static readonly Dictionary<string, double> unitsByLetters =
        Enumerable.Range(0, UnitsInUse).ToDictionary(NumberUnits.Letters, NumberUnits.Value);

    /// <param name="deci">The most decimals.</param>
    /// <param name="deci_active">Numbers of up to so many digits are written in full, without decimals; -1 writes all in full, with them.</param>
    /// <param name="number_limit">The most digits.</param>
    public static string AbbreviateNumber(double number, int deci, int deci_active, int number_limit)
    {
        double amount = Math.Abs(number);
        if (deci_active == -1) return Fixed(number, deci, "");
        if (Math.Pow(10, deci_active) > amount) return Fixed(number, 0, "");

        int unit = Math.Min(NumberUnits.Of(amount), UnitsInUse - 1);
        if (unit < 0) return Fixed(number, Decimals(amount, deci, number_limit), "");
        double count = number / NumberUnits.Value(unit);
        return Fixed(count, Decimals(Math.Abs(count), deci, number_limit), NumberUnits.Letters(unit));
    }

    /// <summary>What the text says, also with letters at its end; 0 when it is no number.</summary>
    public static double StringToNumber(string? text)
    {
        if (string.IsNullOrEmpty(text)) return 0;
        if (char.IsAsciiDigit(text[^1])) return Parse(text);

        int end = text.AsSpan().LastIndexOfAnyInRange('0', '9') + 1;
        return end > 0 && unitsByLetters.TryGetValue(text[end..], out double unit) ? Parse(text.AsSpan(0, end)) * unit : 0;
    }

    static int Decimals(double amount, int deci, int number_limit)
    {
        int digits = Math.Max(3, number_limit);
        return amount >= 100 ? Math.Min(digits - 3, deci)
            : amount >= 10 ? Math.Min(digits - 2, deci)
            : Math.Min(digits - 1, deci);
    }

    static string Fixed(double number, int decimals, string letters)
    {
        if (decimals == 0 && letters == "" && number is > -0.5 and < 999)
            return NumberHelper.GetNumberOptimized((int)Math.Round(number, MidpointRounding.AwayFromZero));
        Span<char> text = stackalloc char[LongestNumber];
        number.TryFormat(text, out int length, formats[decimals], CultureInfo.InvariantCulture);
        return string.Concat(text[..length], letters);
    }

    static double Parse(ReadOnlySpan<char> text) =>
        double.TryParse(text, NumberStyles.Float | NumberStyles.AllowThousands, CultureInfo.InvariantCulture, out double number) ? number : 0;
}
