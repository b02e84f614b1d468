namespace Velduran;

/// <summary>Why a rule or the server refused. The words for the player stand under the number, in the category ErrorCode.</summary>
static class ErrorCode
{
    /// <summary>The server gave no usable reply.</summary>
    public const int NO_REPLY = -1;

    /// <summary>The server does not know this player.</summary>
    public const int UNKNOWN_PLAYER = 2;

    /// <summary>Whatever its reason, the server takes this token no more. Signing in uses one of the numbers otherwise.</summary>
    public static bool EndsToken(int code) => code is >= 1 and <= 5;

    /// <summary>Signing in: the account has progress of its own, is new to the server, has nothing to go on with, was not proven.</summary>
    public const int ACCOUNT_HAS_PROGRESS = 3, ACCOUNT_IS_NEW = 8, ACCOUNT_HAS_NO_SAVE = 12, NOT_SIGNED_IN = 123;

    public const int
        EQUIPMENT_NOT_ENOUGH_GOLD = 7,
        EQUIPMENT_NOTHING_TO_ENHANCE = 9,
        EQUIPMENT_LEVEL_MAX = 11,
        NAME_EMPTY = 14,
        NAME_TOO_SHORT = 15,
        NAME_TOO_LONG = 16,
        NAME_SPECIAL_CHARACTER = 17,
        NAME_UNCHANGED = 18,
        NOT_ENOUGH_RUBY = 26,
        HERO_LEVEL_UP_NOT_ENOUGH_GOLD = 32,
        HERO_LEVEL_UP_NOT_ENOUGH_MATERIAL = 33,
        HERO_NOT_ENOUGH_SHARD = 35,
        HERO_LEVEL_MAX = 36,
        HERO_EVOLVE_LOCKED = 37,
        HERO_ALREADY_OWNED = 38,
        HERO_EVOLVE_REACH_MAX = 39,
        HERO_EVOLVE_LEVEL_NOT_FOUND = 40,
        HERO_EVOLVE_NOT_ENOUGH_MATERIAL = 42,
        RESEARCH_NOT_ENOUGH_MATERIAL = 101,
        SHOP_NOT_ENOUGH_RUBY = 501,
        SHOP_NOT_ENOUGH_GOLD = 507,
        SHOP_NOT_ENOUGH_KEY = 508,
        MERCHANT_NOT_ENOUGH_GOLD = 508,
        MERCHANT_NOT_ENOUGH_RUBY = 509,
        PURCHASE_DELAYED = 510,
        GIFT_CODE_USED = 1401,
        GIFT_UNKNOWN = 1402,
        AD_NOT_WATCHED = 1501,
        EVENT_MAX_RECHARGE = 1602,
        EVENT_NOT_ENOUGH_RUBY = 1604,
        REVIVE_NOT_ENOUGH_RUBY = 1900,
        MASTERY_LOCKED = 2000,
        MASTERY_LEVEL_MAX = 2001,
        MASTERY_NOT_ENOUGH_COMMON_POINT = 2002,
        MASTERY_NOT_ENOUGH_PROMOTION_POINT = 2003,
        MAIN_UPGRADE_NOT_ENOUGH_GOLD = 2100,
        PET_NOTHING_TO_ENHANCE = 2200,
        PET_LEVEL_MAX = 2201,
        SKILL_NOTHING_TO_ENHANCE = 2300,
        SKILL_LEVEL_MAX = 2301,
        FLYING_BOX_EMPTY = 2400,
        RELIC_NOT_ENOUGH_MATERIAL = 2500,
        RELIC_NEEDS_PROMOTION = 2501,
        RELIC_ALL_OWNED = 2503,
        TRAIT_NOT_ENOUGH_MATERIAL = 2600,
        TRAIT_NONE_CHOSEN = 2601,
        GLOVES_LEVEL_MAX = 2700,
        GLOVES_NOT_ENOUGH_MATERIAL = 2701,
        ALCHEMY_NOT_ENOUGH_LUMINOUS = 2800,
        ALCHEMY_SOLD = 2801,
        ALCHEMY_LUMINOUS_RECEIVED = 2802,
        ALCHEMY_NOT_ENOUGH_STONE = 2803,
        ALCHEMY_NOT_ENOUGH_FRAGMENT = 2804,
        ALCHEMY_NOTHING_TO_RECEIVE = 2805,
        ALCHEMY_NOTHING_TO_GIVE = 2806,
        GRAVEYARD_EVENT_NO_REWARDS = 2900,
        GRAVEYARD_EVENT_REWARD_MISSING = 2901,
        GRAVEYARD_EVENT_NOT_ENOUGH_POINTS = 2902,
        GRAVEYARD_NO_GATE = 2903,
        GRAVEYARD_GATE_NOT_CONNECTED = 2904,
        GRAVEYARD_NO_BOARD = 2905,
        GRAVEYARD_GATE_GUARDED = 2906,
        MINI_EVENT_NO_TOKEN = 3000,
        MINI_EVENT_NO_MORE_ADS = 3001,
        ARENA_NOT_ENOUGH_TOKEN = 3100,
        ARENA_SOLD = 3101,
        HELMET_LEVEL_MAX = 3200,
        COLLECTION_BOOK_CANNOT_RISE = 3200,
        HELMET_NOT_ENOUGH_MATERIAL = 3201,
        HELMET_NOT_ENOUGH_SUMMON_MATERIAL = 3202,
        HELMET_RARITY_MAX = 3203;
}
