using Newtonsoft.Json;
using Velduran.Engine;

namespace Velduran;

/// <summary>The moments at which an advertisement may come between two screens.</summary>
enum UserSegmentInterType { end_game, end_room, open_game, pause_game }

/// <summary>How often the players of one segment see advertisements between two screens.</summary>
sealed class SegmentConfig
{
    public Dictionary<string, int> inters = [];

    /// <summary>Seconds away, and since the last advertisement, before one may greet who comes back.</summary>
    public int time_inter_pause = 60, time_inter_close = 60;

    public int GetValue(UserSegmentInterType moment) => inters.GetValueOrDefault(moment.ToString());
}

/// <summary>Who belongs to which segment, as chosen from afar.</summary>
sealed class UserSegmentFilter
{
    public int purchase_count = 1, ad_watched = 2, level = 6;

    /// <summary>How many videos a player of that <c>level</c> has usually watched.</summary>
    public string ad_watch_func = "";

    /// <summary>Hours away after which a player counts as "_offline", and how many more that lasts.</summary>
    public int offline_start, offline_end;

    public Dictionary<string, SegmentConfig> configs = [];
}

/// <summary>Sorts players by what they give: money ("iap"), time for videos ("reward"), or neither ("inter").</summary>
static class UserSegmentUtils
{
    static bool IsOffline => GamePlayerPrefs.GetInt(GamePlayerPrefs.PREF_IN_SEGMENT_OFFLINE) >= 1;

    public static string GetUserSegment(DBGameData? gameData) =>
        Constants.TEST_MODE ? "test" : MyFirebase.GetRemoteConfigStringvalue(MyFirebase.OVERRIDE_SEGMENT, GetDefaultUserSegment(gameData) + (IsOffline ? "_offline" : ""));

    /// <summary>At every start. While a player counts as back from a long absence, the stamp stays on the last opening before it.</summary>
    public static void CheckEnterSegmentOffline()
    {
        UserSegmentFilter filter = GetUserSegmentFilter();
        double? hoursAway = (GameTime.UtcNow - GamePlayerPrefs.GetDate(GamePlayerPrefs.PREF_LAST_OPEN_GAME))?.TotalHours;
        bool isOffline = filter.offline_start > 0 && (IsOffline ? hoursAway <= filter.offline_start + filter.offline_end : hoursAway >= filter.offline_start);
        GamePlayerPrefs.SetInt(GamePlayerPrefs.PREF_IN_SEGMENT_OFFLINE, isOffline ? 1 : 0);
        if (!isOffline) GamePlayerPrefs.SetDate(GamePlayerPrefs.PREF_LAST_OPEN_GAME, GameTime.UtcNow);
    }

    public static SegmentConfig? GetUserSegmentCongfig()
    {
        Dictionary<string, SegmentConfig> configs = GetUserSegmentFilter().configs;
        return configs.GetValueOrDefault(GetUserSegment(DBHelper.GetGameData())) ?? configs.GetValueOrDefault("default");
    }

    public static int GetAdSegmentInterValue(UserSegmentInterType moment) => GetUserSegmentCongfig()?.GetValue(moment) ?? 0;

    static string GetDefaultUserSegment(DBGameData? gameData)
    {
        if (gameData?.data is not { } player || !APIHelper.IsLoggedIn()) return "reward";
        UserSegmentFilter filter = GetUserSegmentFilter();
        if (player.purchase_count >= filter.purchase_count) return "iap";
        double expected = filter.ad_watch_func != "" ? Math.Floor(UsuallyWatched(filter.ad_watch_func, gameData.level))
            : gameData.level >= filter.level ? filter.ad_watched : 0;
        return player.ad_watched < expected ? "inter" : "reward";
    }

    static double UsuallyWatched(string formula, int level)
    {
        try { return KnownFormulas.Get(formula, ["level"]).Evaluate(level); }
        catch (FormatException) { return (level - 5.5) * 1.5; }
    }

    static UserSegmentFilter GetUserSegmentFilter()
    {
        try { return Json.Read<UserSegmentFilter>(MyFirebase.GetRemoteConfigStringvalue(MyFirebase.USER_SEGMENT_FILTER, "{}")) ?? new(); }
        catch (JsonException error)
        {
            Log.Warning($"{MyFirebase.USER_SEGMENT_FILTER} is not used: {error.Message}");
            return new();
        }
    }
}
