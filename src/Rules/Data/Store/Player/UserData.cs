using System.Globalization;

namespace Velduran;

/// <summary>
/// Small facts about the player (flags, counters, dates) as texts under a key, kept in the progress record: a feature
/// adds one without changing the record.
/// </summary>
static class UserData
{
    public const string BEST_WORLD = "best_world", FIRST_DROP_FINISH = "first_drop_finish", CAUGHT_UP = "caught_up";

    const string
        WORLD_LEVEL = "World{0}.Times",
        BEST_WORLD_TIME = "best_world_time",
        PLAY_STORY_MODE_COUNT = "play_story_mode_count",
        PLAY_CHALLENGE_MODE_COUNT = "play_challenge_mode_count",
        KEY_CUR_WORLD = "cur_world",
        KEY_WORLD_STORY = "world_type",
        KEY_ENDLESS_LEVEL = "endless_level",
        KEY_EVENT_ENDLESS_LEVEL = "event_endless_level",
        KEY_EVENT_STORY_LEVEL = "event_endless_story",
        KEY_FINISH_TUT = "is_finish_tut",
        KEY_TUT_BOMB = "is_finish_tut_bomb",
        KEY_TUT_MAGNET = "is_finish_tut_magnet",
        KEY_TUT_POTION = "is_finish_tut_potion",
        UPGRADE_NUMBER = "upgrade_number";

    const string Day = "G", Moment = "MM/dd/yyyy HH:mm:ss zzz";

    const int HardestEvent = 3;

    /// <summary>A text that is no number reads as 0, not as the default.</summary>
    public static int GetDataInt(string key, int defaultValue) =>
        int.TryParse(GetDataString(key, defaultValue.ToString()), CultureInfo.InvariantCulture, out int value) ? value : 0;

    public static void SetDataInt(string key, int value) => SetDataString(key, value.ToString(CultureInfo.InvariantCulture));
    public static string GetDataString(string key, string defaultValue) => DBHelper.GetUserProperty(key, defaultValue);
    public static void SetDataString(string key, string value) => DBHelper.SetUserProperty(key, value);
    public static void ClearKey(string key) => DBHelper.ClearUserProperty(key);

    /// <summary>None while there is no date under the key.</summary>
    public static DateTime? GetDate(string key) =>
        DateTime.TryParse(GetDataString(key, ""), CultureInfo.InvariantCulture, out DateTime date) ? date : null;

    /// <summary>None for a text that <see cref="Write"/> has not written. A moment is in UTC: its text knows the zone in which it was written.</summary>
    public static DateTime? ReadDate(string text) =>
        DateTime.TryParseExact(text, [Day, Moment], CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal, out DateTime date) ? date : null;

    /// <summary>
    /// A moment is kept with its time zone: it is the same wherever the player travels. A day has none, and is his own day
    /// everywhere; nor have the moments in older saves, which count as local.
    /// </summary>
    public static string Write(DateTime date) => date.ToString(date.TimeOfDay == TimeSpan.Zero ? Day : Moment, CultureInfo.InvariantCulture);

    public static void SetDate(string key, DateTime date) => SetDataString(key, Write(date));

    public static int GetPlayStoryModeCount() => GetDataInt(PLAY_STORY_MODE_COUNT, 0);
    public static int GetPlayChallengeModeCount() => GetDataInt(PLAY_CHALLENGE_MODE_COUNT, 0);

    public static int GetBestWorld() => GetDataInt(BEST_WORLD, 1);
    public static bool IsWorldComplete(int worldId) => worldId < GetBestWorld();
    public static int GetWorldLevelComplete(int world) => GetDataInt(string.Format(WORLD_LEVEL, world), 0);

    /// <summary>It never goes back. Who has won the last world is in the one after it.</summary>
    public static void RaiseBestWorld(int world)
    {
        if (world > GetBestWorld()) SetDataInt(BEST_WORLD, world);
    }

    public static void SetBestWorldRoom(int world, int level, int chapter)
    {
        string place = $"{world}_{level}_{chapter}";
        SetDataString(BEST_WORLD_TIME, place);
        QZGameLog.SetFirebaseUserProperty(UserProperty.BEST_WORLD_TIME, place);
    }

    /// <summary>Whether the story has such a world at all; how far the player has come does not count here.</summary>
    public static bool CanPlayWorld(int worldIndex) => DBHelper.GetListWorldStorys().Any(world => world.index == worldIndex);

    /// <summary>Past the last world there is the endless one, for those who have won the story.</summary>
    public static int GetCurWorldID()
    {
        int world = GetDataInt(KEY_WORLD_STORY, 1);
        if (world <= GameUtils.GetMaxWorldAvail()) return world;
        return DBHelper.CanPlayEndless() ? DBHelper.EndlessWorld : GetBestWorld();
    }

    /// <summary>The world chosen last. An event's world does not take the place of the one in the story.</summary>
    public static void SaveCurWorldID(int actID)
    {
        SetDataInt(KEY_CUR_WORLD, actID);
        if ((DBHelper.GetWorldByIndex(actID) ?? DBHelper.GetWorldByIndex(1)) is { type: DBWorldConfig.Story or DBWorldConfig.Endless } world)
            SaveStoryID(world.index);
    }

    public static void SaveStoryID(int actID) => SetDataInt(KEY_WORLD_STORY, actID);

    public static int GetEventRoomComplete(int worldId, int eventDifficult) => GetDataInt(EventRoom(worldId, eventDifficult), 0);

    public static void SetEventRoomComplete(int worldId, int eventDifficult, int level)
    {
        if (level > GetEventRoomComplete(worldId, eventDifficult)) SetDataInt(EventRoom(worldId, eventDifficult), level);
    }

    public static void ClearEventRoomComplete(DBEvent dbEvent)
    {
        for (int difficulty = 0; difficulty <= HardestEvent; difficulty++) ClearKey(EventRoom(dbEvent.worldId, difficulty));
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

    public static int GetEndlessLevel() => LevelFromOne(KEY_ENDLESS_LEVEL);
    public static int GetEventEndlessLevel() => LevelFromOne(KEY_EVENT_ENDLESS_LEVEL);
    public static int GetEventStoryLevel() => LevelFromOne(KEY_EVENT_STORY_LEVEL);

    static int LevelFromOne(string key)
    {
        int level = GetDataInt(key, 0);
        if (level > 0) return level;
        SetDataInt(key, 1);
        return 1;
    }

    static string? ItemTutorial(TutorialItem item) => item switch
    {
        TutorialItem.Bomb => KEY_TUT_BOMB,
        TutorialItem.Magnet => KEY_TUT_MAGNET,
        TutorialItem.HealingPotion => KEY_TUT_POTION,
        _ => null,
    };

    static string EventRoom(int worldId, int difficulty) => $"World{worldId}.{difficulty}.Times";
}
