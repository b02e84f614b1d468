namespace Velduran;

static partial class MyUtils
{
    const int Minute = 60, Hour = 60 * Minute, MinutesOfDay = 24 * 60;

    /// <summary>3725 is "1h2m5s".</summary>
    public static string FormatTimeSeconds(int seconds) => $"{HoursAndMinutes(seconds)}{seconds % Minute}s";

    /// <summary>The same without seconds when there are none: 3600 is "1h0m".</summary>
    public static string FormatTimeSecondsSimple(int seconds) =>
        seconds % Minute >= 1 ? FormatTimeSeconds(seconds) : HoursAndMinutes(seconds);

    /// <summary>65 is "1h5m".</summary>
    public static string FormatTimeMinutes(int minutes) => minutes < 60 ? $"{minutes}m" : $"{minutes / 60}h{minutes % 60}m";

    /// <summary>26 is "1D 2h".</summary>
    public static string FormatTimeHours(int hours) => hours < 24 ? $"{hours}h" : $"{hours / 24}D {hours % 24}h";

    /// <summary>65 is "1h5m", 1500 is "1D 1h".</summary>
    public static string FormatTimeDayOrHour(int minutes) =>
        minutes < MinutesOfDay ? FormatTimeMinutes(minutes) : FormatTimeHours(minutes / 60);

    /// <summary>75.5 is "01:15".</summary>
    public static string ConvertSecondsToTime(float timer) => $"{(int)timer / Minute:00}:{(int)timer % Minute:00}";

    /// <summary>The bonus of a stat as players read it: 0.1 is "10%".</summary>
    public static string GetStatValueFormat(string namecode, float value) => FloatValueRound.percentValue(value);

    public static double ConvertBytesToMb(float bytes) => bytes / 1024 / 1024;
    public static double ConvertKbToMb(float kilobytes) => kilobytes / 1024;

    static string HoursAndMinutes(int seconds) =>
        seconds < Hour ? $"{seconds / Minute}m" : $"{seconds / Hour}h{seconds % Hour / Minute}m";
}
