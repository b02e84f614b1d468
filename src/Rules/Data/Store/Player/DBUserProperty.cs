namespace Velduran;

/// <summary>
/// Everything that the player has reached, owns and has claimed; features change it in place. Names, order and types are
/// those of saved games and of the server, misspellings included: add members, never rename one.
/// </summary>
sealed partial class DBUserProperty
{
    // What was done so far
    public int is_tester; // above 0 switches the tester mode on
    public int ad_watched;
    public int ad_watched_for_show_remove_ad; // since the offer to remove advertisements was last shown
    public int total_remove_ads_show;
    public int inter_watched;
    public double gold_spent;
    public int ruby_spent;
    public float usd_spent;
    public int login_day_count;
    public int purchase_count;
    public string mail_rewards = ""; // ids joined by commas, as is the next
    public string mail_delete = "";
    public string user_segment = "";
    public int session_count;
    public int game_over_count;
    public int win_count;
    public double hero_power;

    // Collections: name code → level, and shards on the way to the next
    public Dictionary<HeroMainStat, int> main_upgrade = []; // a stat that is missing stands at level 1
    public Dictionary<string, int> list_owned_equipment = [];
    public Dictionary<string, string> equipped_equipemnt = []; // by the kind of equipment
    public Dictionary<string, int> shard_equipment = [];
    public Dictionary<string, int> list_owned_skill = [];
    public Dictionary<int, string> equiped_skill = []; // by the slot of the skill bar
    public Dictionary<string, int> shard_skill = [];
    public Dictionary<string, int> list_owned_pet = [];
    public Dictionary<int, string> equiped_pet = [];
    public Dictionary<string, int> shard_pet = [];
    public string? equipped_gloves_uid;
    public int gloves_material;
    public string? equipped_helmet_uid;
    public int helmet_material;
    public int helmet_summon_material;

    // Story mode, dungeons and summons
    public int play_story_mode_count;
    public StoryModeChapterData current_story_mode_chapter = new();
    public StoryModeChapterData best_story_mode_chapter = new();
    public StoryModeChapterData try_story_mode_chapter = new() { chapter = 0 };
    public float story_mode_boss_nerf_scale;
    public Dictionary<GameMode, int> dungeon_best_level = [];
    public Dictionary<GameMode, int> dungeon_current_level = [];
    public Dictionary<GameMode, int> dungeon_ads_watch = [];
    public Dictionary<string, int> summon_level = []; // by the kind of summon; missing counts as 1
    public Dictionary<string, int> summon_point = [];
    public Dictionary<string, int> summon_iap_count = [];
    public Dictionary<string, int> summon_total_iap_count = [];
    public Dictionary<string, int> summon_ads_count = []; // today
    public Dictionary<string, int> summon_total_ads_count = [];
    public Dictionary<string, int> summon_total_point = [];
    public QuestQueueData quest_queue = new();

    // The hero in use, materials, small values
    public string current_hero_name_code = "Knight";
    public int current_run_core_level;
    public int current_resume;
    public int item_collected;
    public int piggy_bank_point;
    public int piggy_bank_level;
    public int hero_material;
    public int hero_upgrade;
    public int rune;
    public int skip_ads_token;
    public int skip_ads_token_used;
    public int chest_silver_open_count;
    public int chest_gold_open_count;
    public string loginDate = "";
    public Dictionary<string, int>? world_start;
    public Dictionary<string, string>? user_property; // the small values of many features, see UserData
    public Dictionary<string, string>? custom;
    public Dictionary<string, int> material = []; // by name code
    public Dictionary<string, int> element = [];
    public Dictionary<string, int> hero_shards = []; // by hero

    // Shop, offers, keys and unlocks
    public Dictionary<string, DateTime> chest_time = [];
    public Dictionary<string, DateTime> offer_time = [];
    public Dictionary<string, DateTime> fuse_time = [];
    public Dictionary<string, DateTime> offer_popup_time = [];
    public DateTime piggy_bank_full_time = GameTime.Now;
    public Dictionary<string, int> shop_buy = [];
    public Dictionary<string, string> skins = [];
    public OfferAdHeroData offer_ad_hero_data = new();
    public List<string> offer_ad_hero_used = [];
    public int medal;
    public DateTime init_time;
    public ClockRecord? clock; // none before the first save
    public Dictionary<string, int> keys = []; // dungeon keys under the name of the mode, others under their own
    public Dictionary<string, int> list_features_unlock = []; // by the name of the feature; above 0 is open
    public Dictionary<string, int> daily_resource_ad_count = []; // today, by resource
    public Dictionary<string, int> daily_resource_purchase_count = [];
    public List<NotEnoughResourcePurchaseHistory> daily_resource_purchase_history = [];

    // Battle pass, events and quests
    public int bp_token;
    public int bp_season;
    public bool bp_purchase; // the premium pass of this season
    public int bp_current_day;
    public int bp_current_week;
    public int bp_current_level;
    public Dictionary<string, PlayerBattlePassRewardData> bp_rewards = [];
    public Dictionary<string, PlayerBattlePassTaskData> bp_daily_tasks = [];
    public Dictionary<string, PlayerBattlePassTaskData> bp_weekly_task = [];
    public PassedSeason bp_passed = new();
    public DailyGiftData? daily_gift;
    public SeasonEventData season_event_data = new();
    public PatrolData patrol_data = new();
    public Challenge7Days challenge_7days = new();
    public Dictionary<string, MiniEventData> mini_event_data = [];
    public MonopolyData mini_event_monopoly_data = new();
    public WhackAMoleData mini_event_whackamole_data = new();
    public DizOzevData mini_event_dizozev_data = new();
    public Dictionary<string, GamePlayCountModel> game_play_count = []; // by mode and chapter, "GoldRush-3"
    public Dictionary<string, PlayerChallengeMission> challenge_missions = []; // by chapter and mission, "1-2"
    public Dictionary<string, PlayerDailyQuestModel> daily_quests_st = [];
    public DailyQuest daily_quest_record = new();
    public Dictionary<string, PlayerWeeklyQuestModel> weekly_quests_st = [];
    public WeeklyQuest weekly_quest_record = new();
    public Dictionary<string, PlayerGameAchievementModel> game_achievement_st = [];
    public DailyQuest game_achievement_record = new(); // counts for life
    public Dictionary<int, bool> list_game_achievement_login = [];
    public Dictionary<string, ShopDailyItem> shop_daily_item = [];

    // Daily plays, growth fund, login rewards, double speed
    public int gold_mine_play_time; // plays left today, as the next three
    public int boss_raid_play_time;
    public int fallen_warrior_play_time;
    public int tyrant_dragon_play_time;
    public double tyrant_dragon_highest_score;
    public int tyrant_dragon_best_chest_reward;
    public Dictionary<string, bool> growth_fund_purchase = [];
    public Dictionary<int, GrowthFundItem> growth_fund_items = []; // by step
    public int daily_reward_total_day;
    public int login_7_days_total_day;
    public Dictionary<int, bool> listRewardedDailyReward = [];
    public Dictionary<int, bool> listRewardedChest = [];
    public Dictionary<int, bool> listRewardedLogin7Day = [];
    public DataAdRewards ad_reward_data = new();
    public int x2_speed_used_time;
    public TimeSpan remain_x2_speed;
    public DateTime last_x2_speed_active = GameTime.Now;
    public bool unlimited_x2_speed;
    public Dictionary<string, FavourData> favour_data = []; // by the name of the god
    public int favour_remove_ad_watched;

    // Castle, mastery, relics, flying box, traits
    public int graveyard_current_level = 1;
    public long research_material;
    public int graveyard_shovel;
    public int graveyard_sword;
    public int graveyard_TNT;
    public int graveyard_total_mined;
    public CastleGraveyardData? graveyard_data; // the board being dug
    public Dictionary<string, int> graveyard_ads_watch = [];
    public Dictionary<string, int> graveyard_purchase_count = [];
    public int graveyard_event_usetools_reward_index;
    public int graveyard_total_tools_point;
    public Dictionary<string, int> research_level = []; // by the kind of research
    public ResearchingPerk? researching_perk;
    public int mastery_point_common;
    public int mastery_point_promotion;
    public Dictionary<string, int> mastery_level = []; // by the id of the node
    public double relic_material;
    public Dictionary<string, int> list_owned_relic = [];
    public int current_relic_loadout_index;
    public List<RelicLoadout> list_relic_loadout = [];
    public Dictionary<string, DateTime> flying_box_time = [];
    public Dictionary<string, int> flying_box_daily_count = [];
    public int flying_box_show_ruby_next;
    public int flying_box_show_gold_next;
    public int flying_box_show_cooldown_next;
    public TimeSpan flying_box_buff_time_remain;
    public int flying_box_gold_first_time;
    public int flying_box_ruby_first_time;
    public double flying_box_gold_reward;
    public float flying_box_gold_multiplier;
    public int trait_material;
    public Dictionary<int, string> equipped_trait = []; // by slot
    public List<int> trait_locked = [];

    // Alchemy, rankings, arena and collection book
    public Dictionary<string, int> alchemy_fragments = []; // by hero class
    public List<AlchemyShopModel> alchemy_daily_shop = [];
    public Dictionary<string, string> alchemy_assign_heroes = [];
    public Dictionary<string, bool> alchemy_unlock_assign_slots = [];
    public int alchemy_refresh_shop_count;
    public DateTime last_alchemy_shop_time = GameTime.Now.AddDays(-5);
    public int luminous;
    public int hero_stone;
    public bool alchemy_receive_daily_luminous;
    public int current_ranking_season;
    public double gold_this_season; // earned, for the ranking of that season
    public int current_arena_season;
    public int arena_ticket;
    public int arena_point;
    public int arena_token;
    public int arena_refresh_count;
    public int arena_refresh_ads_count;
    public DateTime arena_last_access = GameTime.Now.AddDays(-2);
    public Dictionary<int, string> arena_formation = [];
    public List<string> arena_known_heroes = []; // of whom the player can have decided whether they fight in the arena
    public DateTime last_arena_shop_time = GameTime.Now.AddDays(-5);
    public DateTime last_arena_special_shop_time = GameTime.Now.AddDays(-12);
    public List<ArenaShopModel> arena_daily_shop = [];
    public int arena_refresh_shop_daily_count;
    public Dictionary<string, int> list_collection_book = [];
    public int claimed_growth_journal_quest;
}
