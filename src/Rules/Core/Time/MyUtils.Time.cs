using System.Globalization;

namespace Velduran;

/// <summary>A slot of a repeating period; the key names it for counters that start anew with each slot.</summary>
readonly record struct TimeFrame(DateTime Start, DateTime End, int Index, string Key);

static partial class MyUtils
{
    public static double GetCurrentTimeInSeconds() => (GameTime.UtcNow - DateTime.UnixEpoch).TotalSeconds;

    public static double GetCurrentTimeInMilliseconds() => (GameTime.UtcNow - DateTime.UnixEpoch).TotalMilliseconds;

    /// <summary>Milliseconds since 1970 as a local time.</summary>
    public static DateTime UnixTimeStampToDateTime(double milliseconds) => DateTime.UnixEpoch.AddMilliseconds(milliseconds).ToLocalTime();

    /// <summary>Minutes of "1.5d", "2h" or "45m"; 0 for anything else.</summary>
    public static int ParseTime(string timeString)
    {
        if (timeString == "") return 0;
        int unit = timeString[^1] switch { 'd' => MinutesOfDay, 'h' => 60, 'm' => 1, _ => 0 };
        double.TryParse(timeString.AsSpan(0, timeString.Length - 1), NumberStyles.Any, CultureInfo.InvariantCulture, out double number);
        return (int)(number * unit);
    }

    /// <summary>
    /// The day cut into slots of so many hours. Hours left over at its end, and an interval that does not fit into a day,
    /// give the whole day.
    /// </summary>
    public static TimeFrame GetTimeFrame(int hourInterval, DateTime time)
    {
        DateTime day = time.Date, end = day.AddDays(1).AddSeconds(-1);
        string date = $"{time.Year}_{time.Month}_{time.Day}";
        int index = hourInterval is > 0 and <= 24 ? time.Hour / hourInterval : int.MaxValue;
        if (index >= 24 / Math.Clamp(hourInterval, 1, 24)) return new(day, end, 0, $"{date}_0");

        DateTime slotEnd = day.AddHours((index + 1) * hourInterval);
        return new(day.AddHours(index * hourInterval), slotEnd < end ? slotEnd : end, index, $"{date}_{index}");
    }

    public static string GetTimeFrameStr(int hour_interval, DateTime timeCheck) => GetTimeFrame(hour_interval, timeCheck).Key;

    public static string GetTimeFrameNow(int hour_interval) => GetTimeFrameStr(hour_interval, GameTime.UtcNow);

    public static TimeFrame GetTimeFrameOfYear(int daysInterval, DateTime time)
    {
        var year = new DateTime(time.Year, 1, 1, 0, 0, 0, DateTimeKind.Utc);
        return Slot(year, (int)(time - year).TotalDays, daysInterval, TimeSpan.FromDays(daysInterval), $"{time.Year}");
    }

    public static TimeFrame GetTimeFrameHoursSince2000(int hoursInterval, DateTime time)
    {
        var start = new DateTime(2000, 1, 1, 0, 0, 0, DateTimeKind.Utc);
        return Slot(start, (int)(time - start).TotalHours, hoursInterval, TimeSpan.FromHours(hoursInterval), "h");
    }

    static TimeFrame Slot(DateTime start, int passed, int interval, TimeSpan length, string name)
    {
        int index = passed / interval;
        return new(start + index * length, start + (index + 1) * length, index, $"{name}_{index}");
    }
}
