using System.Globalization;
using System.Numerics;

namespace Velduran;

/// <summary>The tunable values of the game, by name. Whoever asks brings the default: a missing or odd value stops nothing.</summary>
static partial class DBHelper
{
    static readonly RowsBy<DBGameLanguage, string> textsByCode = new(row => row.name_code, StringComparer.OrdinalIgnoreCase);
    static readonly RowsBy<DBErrorCode, int> errorsByCode = new(row => row.error_code);

    public static DBGameConfig? GetGameConfigByName(string name) => GetItemById<DBGameConfig>(name);

    public static int GetConfigInt(string name, int defaultValue) => GetGameConfigInt(name, defaultValue).value;
    public static float GetConfigFloat(string name, float defaultValue) => GetGameConfigFloat(name, defaultValue).value;
    public static string GetConfigString(string name, string defaultValue) => GetGameConfigString(name, defaultValue).value;

    public static (bool found, int value) GetGameConfigInt(string name, int defaultValue) =>
        int.TryParse(ConfigText(name), NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) ? (true, value) : (false, defaultValue);

    public static (bool found, float value) GetGameConfigFloat(string name, float defaultValue) =>
        float.TryParse(ConfigText(name), NumberStyles.Any, CultureInfo.InvariantCulture, out float value) ? (true, value) : (false, defaultValue);

    /// <summary>An empty text is a value too.</summary>
    public static (bool found, string value) GetGameConfigString(string name, string defaultValue) =>
        ConfigText(name) is { } value ? (true, value) : (false, defaultValue);

    /// <summary>Several numbers in one value, as in "10|20|30"; what is no number counts as 0.</summary>
    public static T[] GetConfigNumbers<T>(string name, string defaultValue, char separator = '|') where T : struct, INumber<T> =>
        [.. GetConfigString(name, defaultValue).Split(separator)
            .Select(static text => T.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out T number) ? number : T.Zero)];

    /// <summary>The name of the set of values that this device has; "null" before the first.</summary>
    public static string GetConfigSetName() => GetList<DBConfigVersion>().FirstOrDefault()?.config_set_name ?? "null";

    /// <summary>Which version of a table this device has.</summary>
    public static int GetVersionInt(string name, int defaultValue) => GetItemById<DBConfigVersion>(name)?.version ?? defaultValue;

    public static DBErrorCode? GetError(int error_code) => errorsByCode.First(error_code);
    public static DBGameLanguage? GetLanguageByNameCode(string name_code) => textsByCode.First(name_code);

    public static DBPlayerLevel? GetPlayerLevel(int level) => GetItemById<DBPlayerLevel>(level.ToString());
    public static long GetXPLevel(int level) => GetPlayerLevel(level)?.xp ?? 0;

    /// <summary>To the midnight of the server's clock, with which arena and alchemy begin their day.</summary>
    public static double GetNextDayTimeRemainInSeconds() => MyTimeManager.SecondsTo(MyTimeManager.GetToday().day.AddDays(1));

    static string? ConfigText(string name) => GetGameConfigByName(name)?.value;
}
