using System.Globalization;

namespace Velduran;

/// <summary>
/// Small facts about the player (flags, counters, dates) as texts under a key, kept in the progress record: a feature
/// adds one without changing the record.
/// </summary>
static class UserData
{
    const string WORLD_LEVEL = "World{0}.Times";
    const string BEST_WORLD = "best_world";
    const string BEST_WORLD_TIME = "best_world_time";
    const string KEY_FINISH_TUT = "is_finish_tut";
    const string KEY_CUR_WORLD = "cur_world";
    const string KEY_ENDLESS_LEVEL = "endless_level";
    const string KEY_WORLD_STORY = "world_type";
    const string UPGRADE_NUMBER = "upgrade_number";
    const int HardestEvent = 3, EndlessWorld = 1000;

    /// <summary>A text that is no number reads as 0, not as the default.</summary>
    public static int GetDataInt(string key, int defaultValue) =>
        int.TryParse(GetDataString(key, defaultValue.ToString()), CultureInfo.InvariantCulture, out int value) ? value : 0;

    public static void SetDataInt(string key, int value) => SetDataString(key, value.ToString(CultureInfo.InvariantCulture));
    public static string GetDataString(string key, string defaultValue) => DBHelper.GetUserProperty(key, defaultValue);
    public static void SetDataString(string key, string value) => DBHelper.SetUserProperty(key, value);
    public static void ClearKey(string key) => DBHelper.ClearUserProperty(key);

    public static int GetBestWorld() => GetDataInt(BEST_WORLD, 1);
    public static void SetBestWorldRoom(int world, int level, int chapter) => SetDataString(BEST_WORLD_TIME, $"{world}_{level}_{chapter}");
    public static bool IsWorldComplete(int worldId) => worldId < GetBestWorld();
    public static int GetWorldLevelComplete(int world) => GetDataInt(string.Format(WORLD_LEVEL, world), 0);

    /// <summary>Past the last world there is the endless one, for those who have won the story.</summary>
    public static int GetCurWorldID()
    {
        int world = GetDataInt(KEY_WORLD_STORY, 1), last = GameUtils.GetMaxWorldAvail(), best = GetBestWorld();
        return world <= last ? world : best > last ? EndlessWorld : best;
    }

    /// <summary>The world chosen last. An event's world does not take the place of the one in the story.</summary>
    public static void SaveCurWorldID(int actID)
    {
        SetDataInt(KEY_CUR_WORLD, actID);
        if ((DBHelper.GetWorldByIndex(actID) ?? DBHelper.GetWorldByIndex(1)) is { type: "story" or "endless" } world)
            SetDataInt(KEY_WORLD_STORY, world.index);
    }

    public static int GetEventRoomComplete(int worldId, int eventDifficult) => GetDataInt(EventRoom(worldId, eventDifficult), 0);

    public static void SetEventRoomComplete(int worldId, int eventDifficult, int level)
    {
        if (level > GetEventRoomComplete(worldId, eventDifficult)) SetDataInt(EventRoom(worldId, eventDifficult), level);
    }

    public static void ClearEventRoomComplete(int worldId)
    {
        for (int difficulty = 0; difficulty <= HardestEvent; difficulty++) ClearKey(EventRoom(worldId, difficulty));
    }

    public static bool GetIsFinishTut() => GetDataInt(KEY_FINISH_TUT, 0) > 0;
    public static void SaveIsFinishTut(bool isFinish) => SetDataInt(KEY_FINISH_TUT, isFinish ? 1 : 0);

    /// <summary>Whether the player has learnt what a found item does.</summary>
    public static bool GetIsFinishTutItem(TutorialItem item) => ItemTutorial(item) is { } key && GetDataInt(key, 0) > 0;

    public static void SaveIsFinishTutItem(TutorialItem item, bool isFinish)
    {
        if (ItemTutorial(item) is { } key) SetDataInt(key, isFinish ? 1 : 0);
    }

    /// <summary>The number of the last step bought on the upgrade screen; -1 before the first.</summary>
    public static int GetUpgradeNumber() => GetDataInt(UPGRADE_NUMBER, -1);
    public static void SetUpgradeNumber(int upgrade_number) => SetDataInt(UPGRADE_NUMBER, upgrade_number);

    public static int GetEndlessLevel()
    {
        int level = GetDataInt(KEY_ENDLESS_LEVEL, 0);
        if (level > 0) return level;
        SetDataInt(KEY_ENDLESS_LEVEL, 1);
        return 1;
    }

    static string? ItemTutorial(TutorialItem item) => item switch
    {
        TutorialItem.Bomb => "is_finish_tut_bomb",
        TutorialItem.Magnet => "is_finish_tut_magnet",
        TutorialItem.HealingPotion => "is_finish_tut_potion",
        _ => null,
    };

    static string EventRoom(int worldId, int difficulty) => $"World{worldId}.{difficulty}.Times";
}
