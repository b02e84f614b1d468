namespace Velduran;

/// <summary>The paths under which the game server answers, spelt as it spells them.</summary>
static class Routes
{
    // Accounts
    public const string
        API_LOGIN = "/auth/login_device",
        API_LOGIN_WITH_FB = "/auth/login_firebase",
        API_LOGIN_WITH_FB_FIRST = "/auth/login_firebase_first",
        API_V2_CREATE_PLAYER = "/v2/player/create_player",
        API_V2_LOAD_PLAYER_DATA = "/v2/player/load_player_data",
        API_V2_CLEAR_PLAYER_DATA = "/v2/player/clear_player_data",
        API_UPDATE_PLAYER_DATA = "/v2/player/update_player_data",
        API_CHANGE_NAME = "/player/change_name",
        API_V2_CHANGE_NAME = "/v2/update-player-username",
        API_V2_SEND_FEEDBACK = "/v2/feedback/add_feedback",
        API_V2_UPDATE_PLAYER_DATA = "/v2/player/update_player_data";

    // Time and configuration
    public const string
        API_REQUEST_VERSION = "/server-config/request_version",
        API_UPDATE_VERSION = "/server-config/update_version",
        API_SERVER_TIME = "/v2/info";

    // Arena
    public const string
        API_ARENA_GET_LIST_COMPETITOR = "/pvp/get-list-competitor",
        API_ARENA_GET_RANDOM_LIST_COMPETITOR = "/pvp/get-random",
        API_ARENA_SAVE_ARENA_MATCH = "/pvp/save-pvp-match",
        API_GET_ARENA_RANK_SEASON_INFO = "/pvp/current-season",
        API_GET_CURRENT_SEASON_ARENA_RANK = "/pvp/current-ranking",
        API_GET_LAST_SEASON_ARENA_RANK = "/pvp/lastest-ranking",
        API_GET_PLAYER_CURRENT_ARENA_RANK = "/pvp/player-current-ranking";

    // Rankings
    public const string
        API_GET_RANK_SEASON_INFO = "/v2/get-current-season-ranking-info",
        API_GET_RANK_TOTAL_GOLD = "/v2/ranking-total-gold",
        API_GET_RANK_TOTAL_HARD_TOKEN = "/v2/ranking-hard-token",
        API_GET_RANK_TOTAL_POWER = "/v2/ranking-total-power",
        API_GET_CURRENT_RANK_GOLD = "/v2/get-ranking-gold-by-season",
        API_GET_CURRENT_RANK_HARD_TOKEN = "/v2/get-ranking-hard-token-by-season",
        API_GET_LAST_RANK_GOLD = "/v2/get-last-ranking-gold-by-season",
        API_GET_LAST_RANK_HARD_TOKEN = "/v2/get-last-ranking-hard-token-by-season",
        API_GET_PLAYER_CURRENT_SEASON_GOLD = "/v2/current-player-gold-season",
        API_GET_PLAYER_CURRENT_SEASON_HARD_TOKEN = "/v2/current-player-hard-token-season",
        API_UPDATE_PLAYER_CURRENT_SEASON_GOLD = "/v2/update-current-player-gold-season",
        API_UPDATE_PLAYER_CURRENT_SEASON_HARD_TOKEN = "/v2/update-current-player-hard-token-season",
        API_V2_GET_TOP_ENDLESS = "/v2/endless/get_top",
        API_V2_GET_RANK_ENDLESS = "/v2/endless/get_rank",
        API_V2_RECORD_ENDLESS = "/v2/endless/record_endless";

    // Letters and gift codes
    public const string
        API_V2_GET_MAIL = "/mail/get_mail",
        API_V2_READ_MAIL = "/mail/read",
        API_V2_CLAIM_MAIL_REWARD = "/mail/claim_reward",
        API_V2_CLAIM_ALL_MAIL = "/mail/claim_all",
        API_V2_DELETE_MAIL = "/mail/delete",
        API_V2_GET_GIFT_CODE = "/giftcode/claim";

    // Changes of the progress
    public const string
        API_V2_UPDATE_GAME_DATA = "/v2/game_data/update_game_data",
        API_V2_UPDATE_HERO = "/v2/hero/update_hero",
        API_V2_UPDATE_HERO_EQUIPMENT = "/v2/hero/update_player_equipment",
        API_V2_UPDATE_HERO_GLOVES = "/v2/hero/update_player_gloves",
        API_V2_ADD_EQUIPMENT_ITEM = "/v2/equipment/add_equipment_item",
        API_V2_DELETE_EQUIPMENT_ITEM = "/v2/equipment/delete_item",
        API_V2_ADD_GLOVES_ITEM = "/v2/gloves/add_gloves_item",
        API_V2_DELETE_GLOVES_ITEM = "/v2/gloves/delete_gloves_item",
        API_V2_ADD_HELMET_ITEM = "/v2/helmet/add_helmet_item",
        API_V2_DELETE_HELMET_ITEM = "/v2/helmet/delete_helmet_item",
        API_V2_ADD_SHOPITEM = "/v2/shop/add_shop_item",
        API_V2_ADD_OFFER_ITEM = "/v2/offer/add_offer_item",
        API_V2_ADD_PLAYER_UPGRADE = "/v2/upgrade/add_player_upgrade",
        API_V2_UPDATE_STAMINA = "/v2/stamina/update_stamina",
        API_V2_ADD_PURCHASE_REWARD = "/v2/purchase/update_purchase",
        API_V2_ADD_CHEST = "/v2/chest/add_new_chest",
        API_V2_UPDATE_PLAYER_GIFT_CODE = "/v2/giftcode/update_player_giftcode",
        API_V2_UPDATE_MISSION = "/v2/mission/update_mission",
        API_V2_UPDATE_ACT = "/v2/mission/update_act",
        API_V2_UPDATE_ROOM = "/v2/room/update_room";
}
