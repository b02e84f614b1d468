using System.Globalization;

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

    /// <summary>Gold that is won or offered, wherever it is: "8,718", "25.5A", "1.28B".</summary>
    public static string Coins(double gold) => Short(Math.Truncate(gold), decimals: 2);

    /// <summary>The gold of a purse, which never shows more than it holds: "8,718", but "128.40A".</summary>
    public static string Gold(double gold) => gold < 10_000 ? $"{Math.Truncate(gold):N0}" : NumberHelper.ToStringScientific(gold, 0, roundNumber: false);

    /// <summary>Gold that is asked for, rounded up: a purse that shows as much can pay it.</summary>
    public static string Price(double gold) => Gold(gold < 10_000 ? Math.Ceiling(gold) : gold + 0.009999 * NumberUnits.Value(NumberUnits.Of(gold)));

    /// <summary>Two sides of a bar in one form: "7,449/10,900", but "0.9B/10.9B".</summary>
    public static string Progress(double now, double all)
    {
        if (Math.Abs(all) < ShortFrom) return $"{now:N0}/{all:N0}";
        int unit = NumberUnits.Of(Math.Abs(all));
        return $"{now / NumberUnits.Value(unit):0.0}{NumberUnits.Letters(unit)}/{all / NumberUnits.Value(unit):0.0}{NumberUnits.Letters(unit)}";
    }

    /// <summary>What something is and what it becomes, in the first of the forms that tells them apart. Where none does, the gain stands for the next value: "7.83B", "(+4.76A)".</summary>
    public static (string Now, string Next) Step(double now, double next, params ReadOnlySpan<Func<double, string>> forms)
    {
        foreach (Func<double, string> write in forms)
            if (write(now) is var before && write(next) is var after && before != after) return (before, after);
        return (forms[0](now), next > now ? $"(+{forms[0](next - now).TrimStart('+')})" : forms[0](next));
    }

    /// <summary>It tells by how much something grows, not what it becomes.</summary>
    public static bool IsGain(ReadOnlySpan<char> next) => next.StartsWith("(+");

    /// <summary>A share of 0.035 is "3.5%".</summary>
    public static string Percent(double share) => (share < 10 ? $"{share * 100:0.##}" : Short(share * 100)) + "%";

    /// <summary>"2026-12-27", in Portuguese "27/12/2026".</summary>
    public static string Date(DateTime day) => day.ToString(LanguageUtils.GetLocalizeShort("date_format", LanguageCategory.Common), CultureInfo.InvariantCulture);

    /// <summary>The two largest units: "3D 7h", "9h34m", "14m59s". A second that has begun counts.</summary>
    public static string Time(double seconds)
    {
        int whole = (int)Math.Clamp(Math.Ceiling(seconds), 0, int.MaxValue);
        return whole < Hour ? MyUtils.FormatTimeSecondsSimple(whole) : MyUtils.FormatTimeDayOrHour(whole / 60);
    }
}
