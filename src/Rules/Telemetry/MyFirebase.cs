/*
 * Answers what a setting is worth by looking in the player's file first, then in the defaults
 * here, and last taking the caller's fallback. The getters all go through Value, which makes that
 * choice and gives text; the number getters parse it afterwards. ChosenValues holds the content of
 * the file for the GameSession, so the file is not read again for each question. Init changes none
 * of these values: it stores the configuration version and reports which set is in use.
 */
using System.Globalization;
using Newtonsoft.Json;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Values that change the game without a new version of it. They can be read at any time. Without a service that sends
/// them, a file among the player's files may hold other values than the defaults here: {"init_ruby": "1000"}.
/// </summary>
static class MyFirebase
{
    /// <summary>
    /// These texts are the names looked up in the file and in the defaults, so changing one loses
    /// the values stored under it. KEY_SUPPORT_URL and KEY_DISCORD_URL share one text and therefore
    /// always give the same value.
    /// </summary>
    public const string
        KEY_APP_POLICY_URL = "policy_url",
        KEY_APP_TOS_URL = "tos_url",
        KEY_SUPPORT_URL = "discord_url",
        KEY_DISCORD_URL = "discord_url",
        KEY_FACEBOOK_URL = "facebook_url",
        KEY_STORE_URL = "appstore_url_android",
        KEY_SERVER_MAINTAIN = "server_maintain",
        KEY_SERVER_MAINTAIN_MSG = "server_maintain_msg",
        KEY_SERVER_MAINTAIN_LINK = "server_maintain_link",
        REQUEST_TIME_OUT = "request_time_out",
        UPDATE_TIME_OUT = "update_time_out",
        LOG_LAST_EVENT = "log_last_event",
        PREDICTION_TYPE = "prediction_type",
        SYNC_DATA_INTERVAL = "sync_data_interval",
        AUTO_CHECK_LANGUAGE = "auto_check_language",
        LANGUAGE_ENABLE = "language_enable",
        RETRY_AD_TIME = "retry_ad_time",
        RETRY_AD_DELAY = "retry_ad_delay",
        AD_CLOSE_WAIT = "ad_close_wait",
        IRS_RV_WAIT = "irs_rv_wait",
        HOME_ADS_RUBY = "home_ads_ruby",
        RUBY_INTER_REWARD = "ruby_inter_reward",
        POPUP_BUY_GOLD_STATUS = "popup_buy_gold_status",
        USER_SEGMENT_FILTER = "user_segment_filter",
        OVERRIDE_SEGMENT = "override_segment",
        MAP_SEGMENT = "map_segment",
        CLIENT_NAME = "client_name",
        INIT_RUBY = "init_ruby",
        INIT_GOLD = "init_gold",
        INIT_REVIVE = "init_revive",
        MAX_RE_ROLL = "max_re_roll",
        REQUIRE_ONLINE = "require_online",
        SAVED_GAME_START = "saved_game_start_15",
        TIME_TUTORIAL_SKIP = "time_tutorial_skip",
        TIME_TUTORIAL_NEXT = "time_tutorial_next",
        DISABLE_TUT = "disable_tut",
        SHOP_LOCK_SHARD_TUT = "shop_lock_shard_tut",
        SHOP_LOCK_CHEST_TUT = "shop_lock_chest_tut",
        MERCHANT_REROLL = "merchant_reroll",
        BP_REQUIRE_INTERNET = "bp_require_internet",
        ENDLESS_REQUIRE_INTERNET = "endless_require_internet",
        CHEST_FREE_FIRST = "chest_free_first",
        DAILY_GIFT_X2 = "daily_gift_x2",
        ENABLE_DAILY_GIFT = "enable_daily_gift";

    /// <summary>What is missing here reads as the fallback of whoever asks.</summary>
    static readonly Dictionary<string, string> defaults = new()
    {
        [KEY_SERVER_MAINTAIN] = "0",
        [KEY_SERVER_MAINTAIN_MSG] = "Hello",
        [LOG_LAST_EVENT] = "3",
        [PREDICTION_TYPE] = "none",
        [REQUEST_TIME_OUT] = "15",
        [UPDATE_TIME_OUT] = "5",
        [SYNC_DATA_INTERVAL] = "2",
        [AUTO_CHECK_LANGUAGE] = "1",
        [LANGUAGE_ENABLE] = "en,pt",
        [RETRY_AD_TIME] = "1",
        [RETRY_AD_DELAY] = "2",
        [AD_CLOSE_WAIT] = "1.5",
        [IRS_RV_WAIT] = "0.3",
        [HOME_ADS_RUBY] = "0",
        [RUBY_INTER_REWARD] = "5",
        [POPUP_BUY_GOLD_STATUS] = "0",
        [MAP_SEGMENT] = "0",
        [INIT_RUBY] = "150",
        [INIT_GOLD] = "500",
        [INIT_REVIVE] = "0",
        [MAX_RE_ROLL] = "3",
        [SAVED_GAME_START] = "0",
        [TIME_TUTORIAL_SKIP] = "5",
        [TIME_TUTORIAL_NEXT] = "0",
        [DISABLE_TUT] = "0",
        [SHOP_LOCK_SHARD_TUT] = "Hero",
        [MERCHANT_REROLL] = "1",
        [BP_REQUIRE_INTERNET] = "0", // the game is complete offline
        [ENDLESS_REQUIRE_INTERNET] = "0",
        [CHEST_FREE_FIRST] = "0",
        [DAILY_GIFT_X2] = "0",
        [ENABLE_DAILY_GIFT] = "1",
    };

    /// <summary>A test build has values of its own for these, so that trying them disturbs no player.</summary>
    static readonly string[] triedApart = [LANGUAGE_ENABLE, USER_SEGMENT_FILTER, OVERRIDE_SEGMENT, MAP_SEGMENT];

    /// <summary>
    /// Value puts this before the keys in triedApart only, and only for the search in the file.
    /// </summary>
    public static string GetTestPrefix() => Constants.TEST_MODE ? "test_" : "";

    /// <summary>Once at the start: the reports learn with which values this session plays.</summary>
    public static void Init()
    {
        // Kept in the preferences before anything is reported, so the version is set whatever the
        // later calls do.
        GamePlayerPrefs.SetInt(GamePlayerPrefs.PLAYER_LAST_CONFIG, Constants.CONFIG_VERSION);
        SimpleLog.Log("Splash: Config set name: " + GetConfigSetName());
        QZGameLog.SetFirebaseUserProperty(UserProperty.PREDICTION_TYPE, GetRemoteConfigString(PREDICTION_TYPE));
        QZGameLog.SetFirebaseUserProperty(UserProperty.CONFIG_SET_NAME, GetConfigSetName());
        QZGameLog.Set(UserProperty.VERSION_CODE, Constants.CONFIG_VERSION);
        QZGameLog.LogEvent(QZGameLogCode.load_firebase_remote_success, ("time", MyTimeManager.GetTimeFromOpenGame()));
    }

    /// <summary>An empty text is a value like any other.</summary>
    public static string GetRemoteConfigString(string key, string fallback = "") => Value(key) ?? fallback;

    /// <summary>For what must not be empty.</summary>
    public static string GetRemoteConfigStringvalue(string key, string fallback) => Value(key) is { Length: > 0 } text ? text : fallback;

    /// <summary>
    /// A text that is no whole number, such as "1.5" or an empty one, gives the caller's fallback.
    /// The default is then passed over: with "abc" in the file for init_gold, the answer is the
    /// fallback and not the 500 above.
    /// </summary>
    public static int GetRemoteConfigInt(string key, int fallback) =>
        int.TryParse(Value(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) ? value : fallback;

    /// <summary>
    /// Reads a point as the decimal sign on every device: "1.5" is 1.5, while "1,5" cannot be
    /// parsed and gives the fallback.
    /// </summary>
    public static float GetRemoteConfigFloat(string key, float fallback) =>
        float.TryParse(Value(key), NumberStyles.Float, CultureInfo.InvariantCulture, out float value) ? value : fallback;

    /// <summary>The name of the configuration that the game server sends to this version.</summary>
    public static string GetConfigSetName() =>
        GetRemoteConfigStringvalue(KEY_CONFIG_SET_OVERRIDE, $"update_{Constants.CONFIG_VERSION}");

    /// <summary>
    /// An empty setting counts as missing, so the list is never made from an empty text. The
    /// default gives "en" and "pt"; the parts are not trimmed, so a space after a comma would stay
    /// in the language's name.
    /// </summary>
    public static List<string> GetEnableLanguages() => [.. GetRemoteConfigStringvalue(LANGUAGE_ENABLE, defaults[LANGUAGE_ENABLE]).Split(',')];

    /// <summary>
    /// Holds platform and version, so a file can name another set for one build alone. The defaults
    /// have no such key, and without an entry in the file GetConfigSetName builds the name from the
    /// version.
    /// </summary>
    static string KEY_CONFIG_SET_OVERRIDE => $"configset_{MyUtils.GetCurrentRuntimePlatform()}_{Constants.CONFIG_VERSION}";

    /// <summary>
    /// In a test build map_segment is sought in the file as "test_map_segment", and a plain
    /// "map_segment" there is ignored. The default is always sought under the plain key, so both
    /// kinds of build share it. Null comes back only when neither place has a value.
    /// </summary>
    static string? Value(string key) =>
        GameSession.Current.Get<ChosenValues>().Find(triedApart.Contains(key) ? GetTestPrefix() + key : key) ?? defaults.GetValueOrDefault(key);

    /// <summary>
    /// Made through the GameSession, because the path depends on the data folder of that session.
    /// </summary>
    sealed class ChosenValues
    {
        const string FileName = "remote_config.json";

        /// <summary>
        /// Read once, when the object is made; a later change to the file is not seen by this
        /// object.
        /// </summary>
        readonly Dictionary<string, string> values = Read(Path.Combine(GameSession.Current.DataFolder, FileName));

        public string? Find(string key) => values.GetValueOrDefault(key);

        static Dictionary<string, string> Read(string path)
        {
            // Having no file is the ordinary case and is not logged; the empty dictionary lets
            // every question go on to the defaults.
            if (!File.Exists(path)) return [];
            // A file that holds only the JSON word null gives no dictionary, and is treated like
            // an empty one.
            try { return Json.Read<Dictionary<string, string>>(File.ReadAllText(path)) ?? []; }
            catch (Exception error) when (error is IOException or JsonException)
            {
                // One mistake in the JSON gives up the whole file, not just the entry it stands
                // in, and the game goes on with the defaults.
                Log.Error($"{path} is not used: {error.Message}");
                return [];
            }
        }
    }
}
