/*
 * Describes the answers that tell this device the server's time and keep its game tables up to
 * date. RequestVersionResponse lists versions, and UpdateVersionResponse brings the rows of tables
 * together with their versions. UpdateData has a nullable list for each table, and the field's
 * name is the key under which the table travels, so a new table needs a field spelt as the server
 * spells it.
 */
namespace Velduran;

sealed class RequestServerTimeResponse : Response<ServerTime>;

/// <summary>
/// The number travels as text and needs 64 bits once parsed: a day is 86,400,000 milliseconds, so
/// an int, which ends at 2,147,483,647, would overflow after less than 25 days.
/// </summary>
sealed class ServerTime
{
    /// <summary>Milliseconds since 1970 (UTC).</summary>
    public string timestamp = "";
}

/// <summary>
/// The payload is the list itself, with no object around it, while UpdateData carries the same kind
/// of rows in its versions field.
/// </summary>
sealed class RequestVersionResponse : Response<List<DBConfigVersion>>;

sealed class UpdateVersionResponse : Response<UpdateData>;

/// <summary>The tables of the configuration that changed since the versions that this device has.</summary>
sealed class UpdateData
{
    /// <summary>
    /// Record these only once the tables beside them are stored: the versions that this device has
    /// decide what counts as changed, so a table that was not kept would be left out of later
    /// answers until it changes again.
    /// </summary>
    public List<DBConfigVersion>? versions;
    /// <summary>
    /// Null and empty differ here and in the lists below: null means that the table did not come,
    /// while an empty list is a table that came without rows.
    /// </summary>
    public List<DBHeroConfig>? hero;
    public List<DBWeaponConfig>? weapon;
    public List<DBHeroSkill>? hero_skills;
    public List<DBChestConfig>? chests;
    public List<DBGameConfig>? common;
    public List<DBErrorCode>? error_codes;
    public List<DBTutorial>? tutorial;
    public List<DBTutorialAction>? tutorial_action;
    public List<DBGameLanguage>? languages;
    public List<DBWatchAdReward>? watch_ad_rewards;
    public List<DBStaminaConfig>? stamina;
    public List<DBWorldConfig>? world;
    public List<DBChapter>? chapter;
    public List<DBDungeon>? dungeon;
    public List<DBGoldRush>? goldrush;
    public List<DBBossRaid>? bossraid;
    public List<DBFallenWarrior>? fallen_warrior;
    public List<DBFallenWarriorBoost>? fallen_warrior_boost;
    public List<DBSummon>? summon;
    public List<DBChallengeMode>? challenge_mode;
    public List<DBRoom>? rooms;
    public List<DBGachaBox>? gacha_box;
    public List<DBAchievement>? achievement;
    public List<DBEnemy>? enemy;
    public List<DBAdBoost>? adboost;
    public List<DBEnemyWeapon>? enemy_weapon;
    public List<DBPerk>? perk;
    public List<DBPet>? pet;
    public List<DBSkill>? skill;
    public List<DBMastery>? mastery;
    public List<DBQuestQueue>? quest_queue;
    public List<DBLevelInGame>? level_ingame;
    public List<DBEquipment>? equipment;
    public List<DBEquipmentStat>? equipment_stat;
    public List<DBEquipmentUpgrade>? equipment_upgrade;
    public List<DBGloves>? gloves;
    public List<DBGlovesUpgrade>? gloves_upgrade;
    public List<DBUpgrade>? upgrade;
    public List<DBUpgradePrice>? upgrade_price;
    public List<DBHeroPromotion>? hero_promotion;
    public List<DBHeroUpgrade>? hero_upgrade;
    public List<DBShopItem>? shop_item;
    public List<DBShopCategory>? shop_categories;
    public List<DBMerchantShop>? merchant_shops;
    public List<DBMerchantPrice>? merchant_prices;
    public List<DBMediation>? mediations;
    public List<DBPlayerLevel>? player_level;
    public List<DBPerkChance>? perk_chances;
    public List<DBBattlePassSeason>? bp_seasons;
    public List<DBBattlePassTask>? bp_tasks;
    public List<DBBattlePassReward>? bp_rewards;
    public List<DBEvent>? events;
    public List<DBTower>? towers;
    public List<DBLeagueCycle>? league_cycles;
    public List<DBTreasure>? treasure;
    public List<DBSkin>? skin;
    public List<DbPurchaseReward>? purchase_rewards;
    public List<DBDailyGift>? daily_reward;
    public List<DBSeasonEventConfig>? season_event_configs;
    public List<DBSeasonEventQuest>? season_event_quest;
    public List<DBSeasonEventItem>? season_event_item;
    public List<DBSeasonEventReward>? season_check_in_rewards;
    public List<DBSeasonShopItem>? season_shop_items;
    public List<DBSeasonSpinItem>? season_spin_item;
    public List<DBSeasonSpinPrice>? season_spin_price;
    public List<DBChallengePeriod>? challenge_period;
    public List<DBChallengePeriodReward>? challenge_period_reward;
    public List<DBDailyQuest>? daily_quest;
    public List<DBWeeklyQuest>? weekly_quest;
    /// <summary>
    /// Separate from the achievement table above, which holds DBAchievement rows; either can be
    /// null without the other.
    /// </summary>
    public List<DBGameAchievement>? game_achievement;
    public List<DBGrowthFund>? growth_fund;
    public List<DBAdRewards>? ad_rewards;
    public List<DBAdRewardsBig>? ad_rewards_big;
    public List<DBFavour>? favour;
    public List<DBGraveyardReward>? graveyard_reward;
    public List<DBResearch>? research;
    public List<DBRelic>? relic;
    public List<DBTyrantDragon>? tyrant_dragon;
    public List<DBTrait>? trait;
    public List<DBChallengeBalrog>? challenge_balrog;
    public List<DBChallengeBalrogBoost>? challenge_balrog_boost;
    public List<DBChallengeBalrogBonus>? challenge_balrog_bonus;
    public List<DBMiniEventReward>? mini_event_reward;
    public List<DBMiniEventMonopolySpin>? mini_event_monopoly_spin;
    public List<DBMiniEventWhackAMoleHole>? mini_event_whackamole_hole;
    public List<DBAlchemyShop>? alchemy_shop;
    public List<DBDizozevEnemy>? dizozev_enemy;
    /// <summary>
    /// The key says pvp where the row type says Arena, as the arena's paths in Routes do. Go by the
    /// key, not the type, when matching what the server sends: daily_reward likewise brings
    /// DBDailyGift rows.
    /// </summary>
    public List<DBArenaReward>? pvp_reward;
    public List<DBArenaShop>? arena_shop;
    public List<DBHelmet>? helmet;
    public List<DBHelmetUpgrade>? helmet_upgrade;
    public List<DBHelmetBonus>? helmet_bonus;
    public List<DBCollectionBook>? collection_book;
    public List<DBOfferAd>? offer_ads;
    public List<DBGrowthJournal>? growth_journal;
}
