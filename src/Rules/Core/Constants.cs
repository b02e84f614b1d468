namespace Velduran;

/// <summary>The switches of this build. The developer's test panel flips some of them while the game runs.</summary>
/// <remarks>They hold for the whole program, not for one session.</remarks>
static class Constants
{
    /// <summary>The log speaks, and everyone is a tester.</summary>
    public static bool TEST_MODE;

    /// <summary>Extra lines of the event buses, the formulas and many features.</summary>
    public static bool SHOW_LOG;
    public static bool SHOW_FPS;
    public static bool CHEAT_MODE;

    public static bool ENABLE_ALL_FEATURES;
    public static bool FORCE_UNLOCK_ALL_DUNGEON;
    public static bool ENABLE_INTRO_STORY;
    public static bool DISABLE_TUTORIAL;
    public static bool DISABLE_HAND_TUTORIAL;

    public static bool HIDE_BATTLE_UI;
    public static bool SHOW_UI_SKILL_CONTROLLER = true;
    public static bool ENABLE_CHANGE_THEME;
    public static bool DISABLE_GOLD_DROP;
    public static bool DISABLE_FlYING_BOX;
    public static bool DISABLE_BUBBLE_CHAT;
    public static bool TEST_ENEMY_AMOUNT;
    public static int EDIT_ENEMY_AMOUNT = 1;

    public static bool TEST_ASSETBUNDLE_LOCAL;
    public static bool USE_ASSET_BUNDLE;

    public static bool ENABLE_APPSFLYER = true;
    public static bool ENABLE_ADJUST = true;

    /// <summary>Sent with every request, and compared by the migrations that run once.</summary>
    public static int CONFIG_VERSION = 5;

    public const int MAX_WORLD = 25;
    public const int MAX_WORLD_GOLD = 3;

    /// <summary>Shown for an amount without limit.</summary>
    public const string INFINITY_SYNTAX = "∞";
}
