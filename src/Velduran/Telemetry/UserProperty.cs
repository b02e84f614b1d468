/*
 * Holds the names under which facts about the player are reported, so that callers such as
 * GameTracking share one spelling.
 */
namespace Velduran;

/// <summary>What reports may say about the player; nothing else is kept.</summary>
static class UserProperty
{
    /// <summary>
    /// The text is what leaves the game, and it need not match the constant: BEST_WORLD_TIME is
    /// sent as "best_time". Renaming a constant is harmless to the reports, but changing its text
    /// starts a new property and ends the old one.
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
        CURRENT_QUEST_QUEUE = "current_quest_queue",
        GOLD = "gold",
        GOLD_SPENT = "gold_spent",
        RUBY = "ruby",
        RUBY_SPENT = "ruby_spent",
        USER_SEGMENT = "user_segment",
        LOGIN_DAY_COUNT = "login_day_count",
        TALENT_UPGRADED = "talent_upgraded",
        PURCHASE_COUNT = "purchase_count",
        PURCHASE_SUM = "purchase_sum",
        ITEM_COLLECTED = "item_collected",
        INTER_WATCHED = "inter_watched",
        AD_WATCHED = "ad_watched",
        SESSION_COUNT = "session_count",
        GAME_OVER_COUNT = "game_over_count",
        GAME_PLAY_COUNT = "game_play_count",
        CURRENT_RUN_CORE_LEVEL = "current_run_core_level",
        CURRENT_RUN_TIME = "current_run_time";
}
