/*
 * Reads and writes small values by key in the PreferenceStore of the current session. On its
 * numbers and texts the helpers build the other kinds: doubles and dates become culture-free text,
 * lists are joined by commas, and counters are numbers raised by CountUp. The named pairs further
 * down fix the key and what an absent value means. Only the stats of the current mission go
 * elsewhere, to UserData, and are saved with the progress.
 */
using System.Globalization;

namespace Velduran;

/// <summary>What the game remembers on this device, apart from the player's progress.</summary>
static partial class GamePlayerPrefs
{
    /// <summary>
    /// Looked up on each call, so that a new session gets its own store; without a running session
    /// this throws.
    /// </summary>
    static PreferenceStore Store => GameSession.Current.Get<PreferenceStore>();

    public static int GetInt(string key, int absent = 0) => Store.GetInt(key, absent);
    public static void SetInt(string key, int value) => Store.Set(key, value);

    /// <summary>Adds 1, and answers how many there are now.</summary>
    public static int CountUp(string key)
    {
        int count = GetInt(key) + 1;
        SetInt(key, count);
        return count;
    }

    public static bool HasKey(string key) => Store.Has(key);

    public static string GetString(string key, string absent = "") => Store.GetString(key, absent);
    public static void SetString(string key, string value) => Store.Set(key, value);

    public static void DeleteKey(string key) => Store.Delete(key);

    /// <summary>The addresses of the servers stay, which are the only settings that are texts: nobody could enter them again in the game.</summary>
    public static void ClearAll() => Store.DeleteAll(except: static (key, value) => key.StartsWith("setting_", StringComparison.Ordinal) && value is string);

    /// <summary>A text that is no number counts as 0.</summary>
    public static double GetDouble(string key, double absent = 0) =>
        GetString(key) is not { Length: > 0 } text ? absent
        : double.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out double value) ? value
        : 0;

    /// <summary>
    /// "R" keeps the exact value, and the invariant culture writes 1.5 with a point whatever the
    /// device's language, as GetDouble expects.
    /// </summary>
    public static void SetDouble(string key, double value) => SetString(key, value.ToString("R", CultureInfo.InvariantCulture));

    public static DateTime? GetDate(string key)
    {
        // The sign must be allowed, because ToBinary gives negative numbers for local times. An
        // absent or unreadable text ends here as null, and a number that is no valid date does so
        // below.
        if (!long.TryParse(GetString(key), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out long stored)) return null;
        try { return DateTime.FromBinary(stored); }
        catch (ArgumentException) { return null; }
    }

    public static void SetDate(string key, DateTime date) => SetString(key, date.ToBinary().ToString(CultureInfo.InvariantCulture));

    /// <summary>Whole seconds since <see cref="SetLastTimeNow"/>, or -1 if it never happened.</summary>
    public static int CheckLastTime(string key)
    {
        // An absent date and one of zero ticks both count as never.
        if (GetDate(key) is not { Ticks: > 0 } last) return -1;
        TimeSpan passed = Elapsed.Since(ref last);
        // Since takes last by reference and can move it, so at zero the date is stored again and
        // the next call counts from there.
        if (passed == TimeSpan.Zero) SetDate(key, last);
        return (int)passed.TotalSeconds;
    }

    public static void SetLastTimeNow(string key) => SetDate(key, GameTime.Now);

    /// <summary>
    /// Entries are compared whole, so an item must not contain a comma. SetList puts a comma before
    /// each item, the first too: "a" is stored as ",a", and the empty item is therefore always
    /// found in such a list.
    /// </summary>
    public static bool IsInList(string listKey, string item) => GetString(listKey).Split(',').Contains(item);

    public static void SetList(string listKey, string item)
    {
        if (!IsInList(listKey, item)) SetString(listKey, $"{GetString(listKey)},{item}");
    }

    public static string GetCurHeroID() => GetString(PREF_CUR_HERO);
    public static void SaveCurHeroID(string uid) => SetString(PREF_CUR_HERO, uid);

    public static int GetCurMissionID() => GetInt(PREF_CUR_MISSION, 1);
    public static void SaveCurMissionID(int id) => SetInt(PREF_CUR_MISSION, id);

    /// <summary>The interrupted run lies with the progress: what it costs and pays is stored in one piece with it.</summary>
    public static string GetCurMissionStats() => UserData.GetDataString(PREF_CUR_MISSION_STATS, "");

    public static void SaveCurMissionStats(string stats)
    {
        // An unchanged text causes no save. An empty one removes the key, which reads back as
        // empty too.
        if (stats == GetCurMissionStats()) return;
        if (stats == "") UserData.ClearKey(PREF_CUR_MISSION_STATS);
        else UserData.SetDataString(PREF_CUR_MISSION_STATS, stats);
        DBHelper.SaveSoon();
    }

    /// <summary>
    /// Only 1 to 1000 is accepted: 144 stays, while an absent 0 or a stored 1200 gives 60.
    /// </summary>
    public static int GetConfigFPS() => GetInt(PREF_CONFIG_FPS) is > 0 and <= 1000 and var chosen ? chosen : 60;
    public static void SetConfigFPS(int framesPerSecond) => SetInt(PREF_CONFIG_FPS, framesPerSecond);

    public static string GetOneSignalUserID() => GetString(PREF_ONE_SIGNAL_ID);
    public static void SaveOneSignalUserID(string id) => SetString(PREF_ONE_SIGNAL_ID, id);
    public static bool IsSaveOneSignalID() => GetInt(PREF_IS_SAVE_ONE_SIGNAL_ID) > 0;
    public static void SetIsSaveOneSignalID(int value) => SetInt(PREF_IS_SAVE_ONE_SIGNAL_ID, value);

    public static string GetAdsConfig() => GetString(PREF_ADS_CONFIG);
    public static void SaveAdsConfig(string config) => SetString(PREF_ADS_CONFIG, config);

    /// <summary>
    /// The "en" is only answered, not stored, so CheckLanguage can still tell that no language has
    /// been chosen.
    /// </summary>
    public static string GetLocalize() => GetString(PREF_MY_LOCALIZE, "en");
    public static void SaveLocalize(string language) => SetString(PREF_MY_LOCALIZE, language);

    public static bool IsWatchedIntro() => GetInt(PREF_WATCHED_INTRO) > 0;
    public static void SetWatchedIntro() => SetInt(PREF_WATCHED_INTRO, 1);

    public static int GetOpenGameCount() => GetInt(PREF_OPEN_GAME_COUNT);
    public static void IncreaseOpenGameCount() => CountUp(PREF_OPEN_GAME_COUNT);

    /// <summary>
    /// Reloads until a 0 is stored, for an absent value counts as 1.
    /// </summary>
    public static bool IsShouldReloadPlayerData() => GetInt(PREF_SHOULD_RELOAD_PLAYER_DATA, 1) > 0;
    public static void SetReloadPlayerData(int value) => SetInt(PREF_SHOULD_RELOAD_PLAYER_DATA, value);

    public static bool IsGearImageCache(string gearId) => IsInList(PREFT_LOAD_CACHE_GEARS, gearId);
    public static void SetGearImageCacheOk(string gearId) => SetList(PREFT_LOAD_CACHE_GEARS, gearId);

    public static int GetPlayCountLevel(int level) => GetInt($"{CLICK_PLAY_COUNT_LEVEL}_{level}");
    public static void IncreasePlayCountLevel(int level) => CountUp($"{CLICK_PLAY_COUNT_LEVEL}_{level}");
}
