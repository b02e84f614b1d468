/*
 * Gives the rest of the game its tuning values, each property pairing the name of a configuration
 * row with the value that stands in for it. All of them pass through the four private readers at
 * the end, which hand the name and the standard to DBHelper. Nothing is kept here, so two reads of
 * one property can differ once the tables have been replaced. UpdateGameConfig is the one method
 * that asks for such newer tables, and it reports whether that worked.
 */
namespace Velduran;

/// <summary>
/// The values that tune the game. Each is a row of the configuration; a row that is missing or odd leaves the value written
/// here. They are read whenever asked for, so whoever needs one in every frame keeps it.
/// </summary>
static class GameConfigManager
{
    // Battle
    public static float CF_KNOCKBACK_FORCE => Number("cf_knockback_force", 600);
    public static float CF_SAVE_ME_HP_RATIO => Number("cf_save_me_hp_ratio", 1);
    /// <summary>
    /// Read as a fraction and cut towards zero, unlike the other whole values: a row of 2.9 gives
    /// 2, and 0.5 gives 0.
    /// </summary>
    public static int CF_SAVE_ME_STORYMODE_MAX => (int)Number("cf_save_me_story_max", 1);

    // Levels and summons
    public static int CF_PET_MAX_LEVEL => Whole("pet_max_level", 100);
    public static int CF_EQUIPMENT_MAX_LEVEL => Whole("equipment_max_level", 100);
    public static int CF_SKILL_MAX_LEVEL => Whole("skill_max_level", 100);
    public static string CF_GEAR_OWNED_EFFECT => Text("gear_owned_effect", "");
    /// <summary>
    /// The text in quotes is what finds the row, and it need not match the property: here it says
    /// nothing of ads. Search the table by that text, and change it only together with the table.
    /// </summary>
    public static int CF_MAX_DAILY_SUMMON_ADS => Whole("cf_max_daily_summon_count", 3);
    public static int CF_PURCHASE_SUMMON_COUNT => Whole("cf_purchase_summon_count", 50);
    public static int CF_PURCHASE_SUMMON_HELMET_COUNT => Whole("cf_purchase_summon_helmet_count", 10);
    /// <summary>
    /// DBHelper.GetSummonAdsItemCount starts here and adds one for each earlier summon for a video.
    /// With the standards the first gives 35, the next 36, and the sixteenth reaches the limit of
    /// 50.
    /// </summary>
    public static int CF_SUMMON_AD_MIN => Whole("cf_summon_ad_min", 35);
    /// <summary>
    /// The limit is applied last, so if a table sets it below the minimum, the limit is what
    /// counts.
    /// </summary>
    public static int CF_SUMMON_AD_MAX => Whole("cf_summon_ad_max", 50);
    public static int CF_PRICE_SUMMON_11 => Whole("price_summon_11", 600);
    public static int CF_PRICE_SUMMON_35 => Whole("price_summon_35", 1500);
    public static int CF_PRICE_SUMMON_HELMET_1 => Whole("price_summon_helmet_1", 10);
    /// <summary>
    /// With the standards ten cost exactly ten times one, so there is no discount; changing only
    /// one of the two rows creates or removes one.
    /// </summary>
    public static int CF_PRICE_SUMMON_HELMET_10 => Whole("price_summon_helmet_10", 100);

    // Graveyard and alchemy
    public static int CF_GRAVEYARD_SHOVEL_RECHARGE_TIME => Whole("graveyard_shovel_time", 600);
    public static int CF_GRAVEYARD_SWORD_RECHARGE_TIME => Whole("graveyard_sword_time", 3600);
    public static int CF_GRAVEYARD_TNT_RECHARGE_TIME => Whole("graveyard_tnt_time", 3600);
    public static int CF_GRAVEYARD_MAX_GENERATED_SWORD => Whole("graveyard_max_recharge_sword", 1);
    public static int CF_GRAVEYARD_MAX_GENERATED_TNT => Whole("graveyard_max_recharge_tnt", 1);
    /// <summary>
    /// Written as a fraction of 1, so 0.15 means 15 in 100; a row has to keep that scale.
    /// </summary>
    public static float CF_GRAVEYARD_DOUBLE_GRAVE_CHANCE => Number("graveyard_double_grave_chance", 0.15f);
    public static int CF_GRAVEYARD_EVENT_USE_TOOLS_SWORD_POINT => Whole("cf_graveyard_event_use_tools_sword_point", 1);
    public static int CF_GRAVEYARD_EVENT_USE_TOOLS_SHOVEL_POINT => Whole("cf_graveyard_event_use_tools_shovel_point", 1);
    public static int CF_GRAVEYARD_EVENT_USE_TOOLS_TNT_POINT => Whole("cf_graveyard_event_use_tools_tnt_point", 3);
    /// <summary>
    /// Minimum and maximum are separate rows and are not compared here, so a table that moves one
    /// has to keep the pair in order. The same goes for the enemies below.
    /// </summary>
    public static int CF_GRAVEYARD_SWORD_MIN => Whole("cf_graveyard_sword_min", 0);
    public static int CF_GRAVEYARD_SWORD_MAX => Whole("cf_graveyard_sword_max", 1);
    public static int CF_GRAVEYARD_ENEMY_MIN => Whole("cf_graveyard_enemy_min", 2);
    public static int CF_GRAVEYARD_ENEMY_MAX => Whole("cf_graveyard_enemy_max", 3);
    public static bool CF_GRAVEYARD_KILL_ALL_ENEMY => Switch("cf_graveyard_kill_all_enemy", true);
    public static bool ALCHEMY_ENABLE_ASSIGN_HERO => Switch("cf_alchemy_enable_assign_hero", true);
    public static int ALCHEMY_BASE_LUMINOUS => Whole("cf_alchemy_base_luminous", 100);
    public static int ALCHEMY_MAX_ASSIGN_SLOTS => Whole("cf_alchemy_max_assign_slot", 6);
    public static int ALCHEMY_FREE_ASSIGN_SLOTS => Whole("cf_alchemy_free_assign_slot", 3);

    // Patrol, blessings and double speed
    public static int DOUBLE_SPEED_ACTIVE_OFFLINE => Whole("cf_double_speed_active_offline", 1);
    public static int CF_DOUBLE_SPEED_PURCHASE_MINUTES => Whole("cf_double_speed_purchase_minutes", 180);
    public static int CF_DOUBLE_SPEED_WATCH_AD_MINUTES => Whole("cf_double_speed_watch_ad_minutes", 20);
    /// <summary>
    /// The row name leaves out the unit, which is minutes; so does the row of
    /// FAVOUR_SHOW_INTERVAL_IN_MINUTES.
    /// </summary>
    public static int CF_SHOW_DOUBLE_SPEED_OFFER_INTERVAL_MINUTES => Whole("cf_show_double_speed_offer_interval", 30);
    public static int PATROL_MAX_ASSIGN_SLOTS => Whole("cf_patrol_max_assign_slot", 4);
    public static int PATROL_FREE_ASSIGN_SLOTS => Whole("cf_patrol_free_assign_slot", 2);
    public static int PATROL_CAN_CLAIM_AFTER_MINUTES => Whole("cf_patrol_can_claim_after_minutes", 5);
    /// <summary>
    /// Counted in minutes, as the row name says.
    /// </summary>
    public static int PATROL_FORCE_SHOW_AFTER_MITES => Whole("cf_patrol_force_show_after_minutes", 120);
    public static int FAVOUR_ACTIVE_OFFLINE => Whole("cf_favour_active_offline", 1);
    public static int FAVOUR_TIME_IN_MINUTES => Whole("cf_favour_time_in_minutes", 10);
    public static int FAVOUR_SHOW_INTERVAL_IN_MINUTES => Whole("cf_favour_force_show_interval", 5);

    // Advertisements and flying boxes
    public static bool ENABLE_ADS_INTER => Switch("cf_enable_ads_inter", false);
    public static bool CF_ENABLE_AD_OFFER => Switch("cf_enable_ad_offer", true);
    /// <summary>
    /// The row is read as a whole number and only then widened to float, so no fraction comes out
    /// of it, but callers can multiply without integer arithmetic.
    /// </summary>
    public static float CF_FLYING_BOX_GOLD_MIN_MULTIPLIER => Whole("cf_flying_box_gold_min_multiplier", 20);
    public static float CF_FLYING_BOX_GOLD_MAX_MULTIPLIER => Whole("cf_flying_box_gold_max_multiplier", 50);
    public static int CF_AD_WATCH_TO_SHOW_SKIP_ADS => Whole("cf_ad_watch_to_show_skip_ads", 3);

    // What can be bought or watched for when something is missing
    public static int NOT_ENOUGH_RESOURCE_HERO_MATERIAL_REWARD => Whole("cf_not_enough_resource_hero_material_reward", 10);
    public static int NOT_ENOUGH_RESOURCE_HERO_MATERIAL_AD_REWARD => Whole("cf_not_enough_resource_hero_material_ad_reward", 2);
    public static int NOT_ENOUGH_RESOURCE_HERO_UPGRADE_REWARD => Whole("cf_not_enough_resource_hero_upgrade_reward", 5);
    public static int NOT_ENOUGH_RESOURCE_HERO_UPGRADE_AD_REWARD => Whole("cf_not_enough_resource_hero_upgrade_ad_reward", 1);
    public static int NOT_ENOUGH_RESOURCE_TRAIT_REWARD => Whole("cf_not_enough_resource_trait_material_reward", 100);
    public static int NOT_ENOUGH_RESOURCE_TRAIT_AD_REWARD => Whole("cf_not_enough_resource_trait_material_ad_reward", 20);
    public static float NOT_ENOUGH_RESOURCE_RELIC_MATERIAL_MULTIPLIER => Number("cf_not_enough_resource_relic_material_multiplier", 2);
    /// <summary>
    /// A quarter of the multiplier for buying, 0.5 against 2; for research material it is a fifth,
    /// 0.3 against 1.5.
    /// </summary>
    public static float NOT_ENOUGH_RESOURCE_RELIC_MATERIAL_AD_MULTIPLIER => Number("cf_not_enough_resource_relic_material_ad_multiplier", 0.5f);
    public static int NOT_ENOUGH_RESOURCE_RESEARCH_MATERIAL_BASE => Whole("cf_not_enough_resource_research_material_base", 1000);
    public static float NOT_ENOUGH_RESOURCE_RESEARCH_MATERIAL_MULTIPLIER => Number("cf_not_enough_resource_research_material_multiplier", 1.5f);
    public static float NOT_ENOUGH_RESOURCE_RESEARCH_MATERIAL_AD_MULTIPLIER => Number("cf_not_enough_resource_research_material_ad_multiplier", 0.3f);
    public static int NOT_ENOUGH_RESOURCE_GRAVEYARD_SHOVEL_REWARD => Whole("cf_not_enough_graveyard_shovel_reward_count", 10);
    public static int NOT_ENOUGH_RESOURCE_GRAVEYARD_SHOVEL_AD_REWARD => Whole("cf_not_enough_graveyard_shovel_reward_ad_count", 2);
    /// <summary>
    /// The row name has TNT in capitals, unlike the graveyard rows further up; keep the spelling of
    /// the table.
    /// </summary>
    public static int NOT_ENOUGH_RESOURCE_GRAVEYARD_TNT_REWARD => Whole("cf_not_enough_graveyard_TNT_reward_count", 2);
    public static int NOT_ENOUGH_RESOURCE_GRAVEYARD_TNT_AD_REWARD => Whole("cf_not_enough_graveyard_TNT_reward_ad_count", 1);
    public static int NOT_ENOUGH_RESOURCE_GRAVEYARD_SWORD_REWARD => Whole("cf_not_enough_graveyard_sword_reward_count", 2);
    public static int NOT_ENOUGH_RESOURCE_GRAVEYARD_SWORD_AD_REWARD => Whole("cf_not_enough_graveyard_sword_reward_ad_count", 1);
    public static int NOT_ENOUGH_RESOURCE_DUNGEON_KEY => Whole("cf_not_enough_dungeon_key_reward_count", 2);
    public static int NOT_ENOUGH_RESOURCE_DUNGEON_AD_KEY => Whole("cf_not_enough_dungeon_key_reward_ad_count", 1);
    public static int DUNGEON_DAILY_MAX_PURCHASE => Whole("dungeon_daily_max_purchase", 5);
    public static int DUNGEON_DAILY_MAX_AD => Whole("dungeon_daily_max_ad", 5);
    public static int NOT_ENOUGH_RESOURCE_MINI_EVENT_TOKEN => Whole("cf_not_enough_mini_event_token_reward_count", 2);
    public static int NOT_ENOUGH_RESOURCE_MINI_EVENT_AD_TOKEN => Whole("cf_not_enough_mini_event_token_reward_ad_count", 1);
    public static int NOT_ENOUGH_RESOURCE_ARENA_TICKET => Whole("cf_not_enough_resource_arena_ticket_reward_count", 3);
    public static int NOT_ENOUGH_RESOURCE_ARENA_TICKET_AD => Whole("cf_not_enough_resource_arena_ticket_reward_ad_count", 1);
    /// <summary>
    /// Float by type but whole by value, as with the flying boxes; this holds for all four helmet
    /// amounts.
    /// </summary>
    public static float NOT_ENOUGH_RESOURCE_HELMET_MATERIAL => Whole("cf_not_enough_resource_helmet_material_reward_count", 20);
    public static float NOT_ENOUGH_RESOURCE_HELMET_MATERIAL_AD => Whole("cf_not_enough_resource_helmet_material_reward_ad_count", 5);
    public static float NOT_ENOUGH_RESOURCE_HELMET_SUMMON_MATERIAL => Whole("cf_not_enough_resource_helmet_summon_material_reward_count", 20);
    public static float NOT_ENOUGH_RESOURCE_HELMET_SUMMON_MATERIAL_AD => Whole("cf_not_enough_resource_helmet_summon_material_reward_ad_count", 5);

    // Events, arena and the rest
    public static int CF_BEGINER_CHALLENGE_DAY => Whole("cf_beginner_challenge_days", 25);
    public static int CF_CHANGE_NAME_RUBY => Whole("cf_change_name_ruby", 1000);
    public static string CF_LOGIN_DAY_7_HERO_NAMECODE => Text("cf_login_day_7_hero_namecode", "Ninja");
    public static int CF_MINI_EVENT_DAILY_PLAY_ADS => Whole("cf_mini_event_daily_play_ads", 5);
    /// <summary>
    /// The row behind this value is show_home_first_run, so that is the one to edit in the table.
    /// </summary>
    public static int CF_SHOW_SETTING_IN_GAME => Whole("show_home_first_run", 1);
    public static int ARENA_MIN_PLAYERS_PROMOTE => Whole("cf_arena_min_players_promote", 10);
    public static int ARENA_MIN_PLAYERS_DEMOTE => Whole("cf_arena_min_players_demote", 10);
    /// <summary>
    /// The standard is 0.2 and not 20, so despite "percent" in the name a row has to hold a
    /// fraction of 1.
    /// </summary>
    public static float ARENA_PROMOTE_PLAYER_RANK_PERCENT => Number("cf_arena_promote_players_percent", 0.2f);
    public static float ARENA_DEMOTE_PLAYER_RANK_PERCENT => Number("cf_arena_demote_players_percent", 0.2f);
    public static int ARENA_HARD_TOKEN_WIN_REWARD => Whole("cf_arena_hard_token_win_reward", 10);

    /// <summary>The level of the player that opens the talents.</summary>
    public static int GetLevelUnlock_Talent() => Whole("upgrade_level_show", 2);

    /// <summary>Asks the game server for newer tables, and from now on tells it what changes here.</summary>
    /// <param name="hasBegun">See <see cref="APIHelper.UpdateGameVersion"/>.</param>
    public static async Task<bool> UpdateGameConfig(Func<bool>? hasBegun = null)
    {
        // Called for its effect alone, the result is dropped. It stands before the await, so it
        // has happened even when the request then fails.
        UpdateTaskMgr.getInstance();
        // A refusal comes back as false and is still logged below; an exception is not caught, so
        // it skips the log and reaches whoever awaits this.
        bool ok = await APIHelper.UpdateGameVersion(hasBegun);
        // Success and failure are both logged, and the time is taken after the await, so it
        // includes the wait for the server.
        QZGameLog.LogEvent(ok ? QZGameLogCode.load_config_success : QZGameLogCode.load_config_fail, ("time", MyTimeManager.GetTimeFromOpenGame()));
        return ok;
    }

    /// <summary>
    /// No range is checked here, so a zero or negative number in a row reaches the caller as it is.
    /// </summary>
    static int Whole(string name, int standard) => DBHelper.GetConfigInt(name, standard);
    static float Number(string name, float standard) => DBHelper.GetConfigFloat(name, standard);
    static string Text(string name, string standard) => DBHelper.GetConfigString(name, standard);
    /// <summary>
    /// The standard becomes 1 or 0 so that a missing row keeps it: true gives 1, and 1 &gt; 0 is
    /// true. In a row any number above 0 means on, so 2 is on, 0 and -1 are off.
    /// </summary>
    static bool Switch(string name, bool standard) => Whole(name, standard ? 1 : 0) > 0;
}
