namespace Velduran;

/// <summary>The one form in which players read numbers and times. Nothing that is stored or sent is written here.</summary>
static class Readable
{
    const int Hour = 60 * 60;

    /// <summary>In full as long as that can be read: "72,000", but "1.2B".</summary>
    public static string Number(double number) => AbbrevationUtils.ReadableNumber(number);

    /// <summary>The two largest units: "3D 7h", "9h34m", "14m59s". A second that has begun counts.</summary>
    public static string Time(double seconds)
    {
        int whole = (int)Math.Clamp(Math.Ceiling(seconds), 0, int.MaxValue);
        return whole < Hour ? MyUtils.FormatTimeSecondsSimple(whole) : MyUtils.FormatTimeDayOrHour(whole / 60);
    }
}
