using System.Globalization;

namespace Velduran;

/// <summary>The small values in the player's record. Without a player they read as their defaults and keep nothing.</summary>
static partial class DBHelper
{
    public static string GetUserProperty(string key, string defaultValue) =>
        GetGameData()?.data?.user_property?.GetValueOrDefault(key) is { Length: > 0 } value ? value : defaultValue;

    public static int GetUserPropertyInt(string key, int defaultValue) =>
        int.TryParse(GetUserProperty(key, ""), CultureInfo.InvariantCulture, out int value) ? value : defaultValue;

    public static void SetUserProperty(string key, string value)
    {
        if (GetGameData()?.data is { } data) (data.user_property ??= [])[key] = value;
    }

    public static void ClearUserProperty(string key) => GetGameData()?.data?.user_property?.Remove(key);

    /// <summary>Here an empty text is a value like any other.</summary>
    public static string GetUserCustom(string key, string defaultValue) => GetGameData()?.data?.custom?.GetValueOrDefault(key) ?? defaultValue;

    public static void SetUserCustom(string key, string value)
    {
        if (GetGameData()?.data is { } data) (data.custom ??= [])[key] = value;
    }

    /// <summary>How many keys of this name the player holds: "gold", or the name of a <see cref="GameMode"/>.</summary>
    public static int GetKey(string keyName) => GetGameData()?.data?.keys.GetValueOrDefault(keyName) ?? 0;

    public static void SetKey(string keyName, int count)
    {
        if (GetGameData()?.data is { } data) data.keys[keyName] = count;
    }
}
