/*
 * Holds the names under which facts about the player are filed, and the set of those names that
 * are let through. QZGameLog.SetFirebaseUserProperty looks a name up in ENABLE_PROPERTIES first
 * and returns without logging or storing it when it is missing. A constant alone therefore changes
 * nothing in the reports: a new property needs its constant, its place in the set and a caller
 * that sets it. GOLD, for example, passes and reaches the event log, while NETWORK, which
 * LogCampaign offers, stops at that check.
 */
namespace Velduran;

/// <summary>What reports can say about the player.</summary>
static class UserProperty
{
    /// <summary>
    /// The text on the right is what gets stored and compared, and it need not match the constant:
    /// BEST_WORLD_TIME is best_time and CURRENT_WORLD_ROOM is current_room. The set compares exact
    /// characters, so callers should pass the constant; "Gold" would be dropped without a word.
    /// </summary>
    public const string
        CONFIG_SET_NAME = "config_set_name",
        VERSION_CODE = "version_code",
        USERNAME = "username",
        PLAYER_ID = "player_id",
        LEVEL = "level",
        STAMINA = "stamina",
        BEST_WORLD_TIME = "best_time",
        BEST_CHAPTER_PVE = "best_chapter_pve",
        BEST_CHAPTER_CHALLENGE = "best_chapter_challenge",
        LAST_CHAPTER = "last_chapter",
        LAST_CHAPTER_END = "last_chapter_end",
        CURRENT_QUEST_QUEUE = "current_quest_queue",
        TUT_STATUS = "tut_status",
        GOLD = "gold",
        GOLD_SPENT = "gold_spent",
        RUBY = "ruby",
        RUBY_SPENT = "ruby_spent",
        EVENT_ITEM_CURRENT = "event_item",
        EVENT_ITEM_TOTAL = "event_item_total",
        EVENT_ITEM_SPENT = "event_item_spent",
        EXP = "exp",
        NETWORK = "network",
        CAMPAIGN = "campaign",
        ADGROUP = "adgroup",
        CREATIVE = "creative",
        ZONE_STATUS = "zone_status",
        USER_SEGMENT = "user_segment",
        LAST_EVENT = "last_event",
        LOGIN_DAY_COUNT = "login_day_count",
        TALENT_UPGRADED = "talent_upgraded",
        PURCHASE_COUNT = "purchase_count",
        PURCHASE_SUM = "purchase_sum",
        ITEM_COLLECTED = "item_collected",
        INTER_WATCHED = "inter_watched",
        AD_WATCHED = "ad_watched",
        SESSION_COUNT = "session_count",
        GAME_OVER_COUNT = "game_over_count",
        GAME_WIN_COUNT = "game_win_count",
        GAME_PLAY_PVE = "game_play_pve",
        GAME_WIN_PVE = "game_win_pve",
        GAME_LOSE_PVE = "game_lose_pve",
        GAME_PLAY_COUNT = "game_play_count",
        CURRENT_WORLD_ROOM = "current_room",
        CURRENT_ROOM_ID = "current_room_id",
        CURRENT_RUN_REVIVED = "current_run_revived",
        CURRENT_RUN_CORE_LEVEL = "current_run_core_level",
        CURRENT_RUN_TIME = "current_run_time",
        CURRENT_RESUME = "current_resume",
        WORLD_START = "world_start",
        PREDICTION_TYPE = "prediction_type",
        LAST_PERKS = "last_perks";

    /// <summary>Only these are kept, whoever offers the others.</summary>
    public static readonly IReadOnlySet<string> ENABLE_PROPERTIES = new HashSet<string>
    {
        CONFIG_SET_NAME, VERSION_CODE, USERNAME, PLAYER_ID, LEVEL, BEST_WORLD_TIME, GOLD, GOLD_SPENT, RUBY, RUBY_SPENT,
        USER_SEGMENT, LOGIN_DAY_COUNT, TALENT_UPGRADED, PURCHASE_COUNT, PURCHASE_SUM, ITEM_COLLECTED, INTER_WATCHED, AD_WATCHED,
        SESSION_COUNT, GAME_OVER_COUNT, GAME_PLAY_COUNT, CURRENT_WORLD_ROOM, CURRENT_ROOM_ID, CURRENT_RUN_REVIVED,
        CURRENT_RUN_TIME, CURRENT_RUN_CORE_LEVEL, PREDICTION_TYPE, LAST_PERKS, LAST_CHAPTER, BEST_CHAPTER_PVE,
        BEST_CHAPTER_CHALLENGE, STAMINA, CURRENT_QUEST_QUEUE,
    };
}
