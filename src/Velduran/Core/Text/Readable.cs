namespace Velduran;

/// <summary>The one form in which players read numbers and times. Nothing that is stored or sent is written here.</summary>
static class Readable
{
    const int Hour = 60 * 60, ShortFrom = 1_000_000;

    /// <summary>In full as long as that can be read: "72,000", but "1.2B".</summary>
    public static string Number(double number) => Math.Abs(number) < ShortFrom ? $"{number:N0}" : Short(number);

    /// <summary>For stats and tight places: "8,718", but "12.3A".</summary>
    /// <param name="decimals">The most that stand before the letters.</param>
    /// <param name="digits">The most in all.</param>
    public static string Short(double number, int decimals = 1, int digits = 3) =>
        Math.Abs(number) is >= 999 and < 10_000 ? $"{number:N0}" : AbbrevationUtils.AbbreviateNumber(number, decimals, 4, digits);

    /// <summary>A share of 0.035 is "3.5%".</summary>
    public static string Percent(double share) => (share < 10 ? $"{share * 100:0.##}" : Short(share * 100)) + "%";

    /// <summary>The two largest units: "3D 7h", "9h34m", "14m59s". A second that has begun counts.</summary>
    public static string Time(double seconds)
    {
        int whole = (int)Math.Clamp(Math.Ceiling(seconds), 0, int.MaxValue);
        return whole < Hour ? MyUtils.FormatTimeSecondsSimple(whole) : MyUtils.FormatTimeDayOrHour(whole / 60);
    }
}
