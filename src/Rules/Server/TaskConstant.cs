namespace Velduran;

/// <summary>The kinds of changes that the game server is told of. Stored tasks keep these names.</summary>
static class TaskConstant
{
    public const string
        TASK_CREATE_PLAYER = "task_create_player",
        TASK_UPDATE_PLAYER_DATA = "task_update_player_data",
        TASK_UPDATE_GAME_DATA = "task_update_game_data",
        TASK_UPDATE_HERO_ID = "task_update_hero_id",
        TASK_UPDATE_PLAYER_EQUIPMENT = "task_update_player_equipment",
        TASK_ADD_PLAYER_EQUIPMENT_ITEM = "task_add_player_equipment_item",
        TASK_DELETE_PLAYER_EQUIPMENT_ITEM = "task_delete_player_equipment_item",
        TASK_UPDATE_PLAYER_GLOVES_ITEM = "task_update_player_gloves_item",
        TASK_ADD_PLAYER_GLOVES_ITEM = "task_add_player_gloves_item",
        TASK_DELETE_PLAYER_GLOVES_ITEM = "task_delete_player_gloves_item",
        TASK_ADD_PLAYER_HELMET_ITEM = "task_add_player_helmet_item",
        TASK_DELETE_PLAYER_HELMET_ITEM = "task_delete_player_helmet_item",
        TASK_UPDATE_PLAYER_UPGRADE = "task_update_player_upgrade",
        TASK_ADD_SHOP_ITEM = "task_add_shop_item",
        TASK_ADD_OFFER_ITEM = "task_add_offer_item",
        TASK_UPDATE_PLAYER_GIFT_CODE = "task_update_player_gift_code",
        TASK_UPDATE_STAMINA = "task_update_stamina",
        TASK_UPDATE_ENDLESS_SCORE = "task_update_endless_score",
        TASK_UPDATE_PURCHASE_REWARD = "task_update_purchase_reward";

    public const int TASK_STATUS_PENDING = 0, TASK_STATUS_COMPLETE = 1, TASK_STATUS_FAILED = 2;

    /// <summary>Stands for the current state of one thing: one task is enough while it waits.</summary>
    public const string TYPE_OVERRIDE = "override";

    /// <summary>Carries a change of its own.</summary>
    public const string TYPE_INCREMENT = "increment";
}
