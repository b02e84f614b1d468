using System.Globalization;

namespace Velduran;

/// <summary>
/// Tells the developers what happens in the game, so that they can make it better. Nothing leaves this device: reports end
/// in the <see cref="EventLog"/>. The typed reports are in the other files of this class.
/// </summary>
static partial class QZGameLog
{
    const string Chapter = "world_level_chapter";

    /// <summary>A report, which carries the player's chapter. Some are told again when they happen often (<see cref="ConversionLogCheck"/>).</summary>
    public static void LogEvent(string eventName, params IEnumerable<(string name, object value)> values)
    {
        Dictionary<string, object> report = Table(values);
        report[Chapter] = GetChapterTracking();
        BaseLog(eventName, report);
        if (ConversionLogCheck.CheckEvent(eventName) is { } again) BaseLog(again, report);
    }

    /// <summary>A report that may say itself in which chapter it belongs. It is not counted, and not one of the <see cref="LastEvents"/>.</summary>
    public static void FirebaseLogEvent(string eventName, params IEnumerable<(string name, object value)> values)
    {
        Dictionary<string, object> report = Table(values);
        report.TryAdd(Chapter, GetChapterTracking());
        SimpleLog.LogEvent(eventName, report);
        Events.Add(eventName, report);
    }

    /// <summary>Asks nothing of the player's record, which may be what is broken.</summary>
    public static void FirebaseLogError(string eventName, string name, string value) => Events.Add(eventName, Table([(name, value)]));

    /// <summary>How long something took; only the developers' log hears of it.</summary>
    public static void LogTime(string eventName, float time) => SimpleLog.Log(eventName, time);

    /// <param name="name">One of <see cref="UserProperty"/>.</param>
    public static void SetFirebaseUserProperty(string name, string value)
    {
        if (!UserProperty.ENABLE_PROPERTIES.Contains(name)) return;
        if (Constants.SHOW_LOG) SimpleLog.Log("TRACKING: Set user property", name, value);
        Events.SetProperty(name, value);
    }

    /// <summary>Who plays, and with what.</summary>
    public static void SetFirebaseUserProperty()
    {
        if (DBHelper.GetPlayer() is not { } player || DBHelper.GetGameData() is not { data: { } data } record) return;
        SetFirebaseUserProperty(UserProperty.PLAYER_ID, player.uid);
        SetFirebaseUserProperty(UserProperty.USERNAME, player.username);
        SetFirebaseUserProperty(UserProperty.CONFIG_SET_NAME, MyFirebase.GetConfigSetName());
        SetFirebaseUserProperty(UserProperty.VERSION_CODE, Constants.CONFIG_VERSION.ToString());
        CheckUserSegment(record);
        Set(UserProperty.LEVEL, record.level);
        Set(UserProperty.GOLD, record.gold);
        Set(UserProperty.GOLD_SPENT, data.gold_spent);
        Set(UserProperty.RUBY, record.ruby);
        Set(UserProperty.RUBY_SPENT, data.ruby_spent);
        Set(UserProperty.ITEM_COLLECTED, data.item_collected);
        Set(UserProperty.PURCHASE_COUNT, data.purchase_count);
        Set(UserProperty.PURCHASE_SUM, data.usd_spent);
    }

    /// <summary>The record keeps the player's segment too, so that the server knows it.</summary>
    public static void CheckUserSegment(DBGameData record)
    {
        if (record.data is { } data) SetFirebaseUserProperty(UserProperty.USER_SEGMENT, data.user_segment = UserSegmentUtils.GetUserSegment(record));
    }

    /// <summary>An attribution service has told which advertisement brought the player.</summary>
    public static void LogCampaign(string medium, string network, string campaign, string adgroup, string? creative = null)
    {
        List<(string, object)> values = [("medium", medium), ("source", network), ("campaign", campaign), ("group_id", adgroup)];
        if (creative != null) values.Add(("creative_name", creative));
        LogEvent("campaign_details", values);
        LogEvent("app_open", values);
        SetFirebaseUserProperty(UserProperty.NETWORK, network);
        SetFirebaseUserProperty(UserProperty.CAMPAIGN, campaign);
        SetFirebaseUserProperty(UserProperty.ADGROUP, adgroup);
        if (creative != null) SetFirebaseUserProperty(UserProperty.CREATIVE, creative);
    }

    /// <summary>The chapter that the player has reached, as in 3_2_5.</summary>
    public static string GetChapterTracking()
    {
        var place = DBHelper.GetGameData()?.data?.current_story_mode_chapter ?? new();
        return $"{place.world_id}_{place.level}_{place.chapter}";
    }

    internal static void Set(string property, double value) => SetFirebaseUserProperty(property, value.ToString(CultureInfo.InvariantCulture));

    static EventLog Events => GameSession.Current.Get<EventLog>();

    static void BaseLog(string eventName, Dictionary<string, object> report)
    {
        SimpleLog.LogEvent("Tracking: " + eventName, report);
        Events.Add(eventName, report);
        MyAdjust.LogEvent(eventName, report);
        LastEvents last = GameSession.Current.Get<LastEvents>();
        last.Add(eventName);
        SimpleLog.Log("last event: ", last);
    }

    /// <summary>Numbers would mean something else as soon as a word is added to an enumeration.</summary>
    static Dictionary<string, object> Table(IEnumerable<(string name, object value)> values)
    {
        var table = new Dictionary<string, object>();
        foreach ((string name, object value) in values) table[name] = value is Enum word ? word.ToString() : value;
        return table;
    }
}
