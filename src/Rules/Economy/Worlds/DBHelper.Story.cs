using System.Globalization;

namespace Velduran;

/// <summary>
/// The chapters of the story. A place in the story is a world, a level and a chapter; the story goes on as long as
/// there are rooms.
/// </summary>
static partial class DBHelper
{
    const int ChaptersPerLevel = 10, LevelsPerWorld = 10;

    static readonly RowsBy<DBChapter, string> chaptersByCode = new(row => row.name_code, StringComparer.OrdinalIgnoreCase);

    /// <summary>The text that describes a room; empty when there is none.</summary>
    public static string LoadRoomModelData(string roomId, GameMode gameMode) => PackagedRooms.Find(gameMode, roomId);

    /// <summary>After the last place comes the last place.</summary>
    public static StoryModeChapterData GetNextStoryChapter(int world, int level, int chapter) => FirstWithRoom(
        (world, level, chapter + 1), (world, level + 1, 1), (world + 1, 1, 1), (world, level, chapter));

    public static StoryModeChapterData GetPrevStoryChapter(int world, int level, int chapter) => FirstWithRoom(
        (world, level, chapter - 1), (world, level - 1, ChaptersPerLevel), (world - 1, LevelsPerWorld, ChaptersPerLevel),
        (world, level, chapter));

    /// <summary>
    /// The last chapter with a room before this place, however far back that is. A place before the first chapter leads to
    /// that; from the first itself there is no other.
    /// </summary>
    public static (int world, int level, int chapter)? FindStoryChapterInstead(int world, int level, int chapter)
    {
        (int, int, int) wanted = (world, level, chapter);
        (int, int, int)[] places = [.. GetList<DBChapter>().Select(GetChapterIndexByDB).Order()];
        int before = Array.FindLastIndex(places, place => place.CompareTo(wanted) < 0 && HasRoom(place));
        if (before >= 0) return places[before];
        int first = Array.FindIndex(places, HasRoom);
        return first >= 0 && !HasRoom(wanted) ? places[first] : null;
    }

    public static bool IsLastChapterOfWorld(int world, int level, int chapter) => !HasRoom((world, level, chapter + 1)) && !HasRoom((world, level + 1, 1));

    /// <summary>From 1 for the first chapter of a world.</summary>
    public static int GetChapterNumberInWorld(int level, int chapter) => (level - 1) * ChaptersPerLevel + chapter;

    /// <summary>The farthest chapter ever tried; it only goes forward.</summary>
    public static void SetTryNormal(int world, int level, int chapter)
    {
        if (GetGameData()?.data is { } data && !IsBehind(data.try_story_mode_chapter, world, level, chapter))
            data.SetTryNormalChapter(world, level, chapter);
    }

    /// <summary>The farthest chapter ever reached, and with it the best world; they only go forward.</summary>
    public static void SetBestNormal(int world, int level, int chapter)
    {
        if (GetGameData()?.data is not { } data) return;
        if (!IsBehind(data.best_story_mode_chapter, world, level, chapter)) data.SetBestNormalChapter(world, level, chapter);
        UserData.RaiseBestWorld(Math.Min(data.best_story_mode_chapter.world_id, GameUtils.GetMaxWorldAvail()));
    }

    /// <summary>"3_7" is world 3, level 7, chapter 1.</summary>
    public static (int world, int level, int chapter) GetChapterIndexByDB(DBChapter row)
    {
        int[] numbers = [.. row.name_code.Split('_').Select(WholeNumber), 1, 1];
        return (numbers[0], numbers[1], numbers[2]);

        static int WholeNumber(string text) => int.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out int number) ? number : 0;
    }

    /// <summary>How much more gold a chapter pays than the first; 0 for a chapter that does not exist.</summary>
    public static double GetChapterGoldScale(int world, int level, int chapter) =>
        AbbrevationUtils.StringToNumber(chaptersByCode.First($"{world}_{level}_{chapter}")?.gold_scale);

    /// <summary>The share of its strength that the story's boss loses with each lost battle, and at most.</summary>
    public static float GetConfigNerfRate() => GetConfigFloat("story_mode_boss_nerf_rate", 0.05f);
    public static float GetConfigMaxNerfRate() => GetConfigFloat("story_mode_boss_nerf_max_rate", 0.2f);

    /// <summary>A lost battle makes the next story boss a little weaker.</summary>
    public static void NerfBossStoryMode()
    {
        if (GetGameData()?.data is { } data)
            data.SetBossNerfStoryMode(Math.Min(data.story_mode_boss_nerf_scale + GetConfigNerfRate(), GetConfigMaxNerfRate()));
    }

    public static void ResetNerfBossStoryMode() => GetGameData()?.data?.ResetBossNeftStoryMode();

    /// <summary>The worlds of the story open one after the other; those of events ask for nothing.</summary>
    public static bool CanPlayWorld(int worldId) => GetWorldByIndex(worldId)?.type switch
    {
        DBWorldConfig.Story => worldId <= Math.Min(UserData.GetBestWorld(), GameUtils.GetMaxWorldAvail()),
        DBWorldConfig.Endless => CanPlayEndless(),
        DBWorldConfig.EventEndless or DBWorldConfig.EventStory => true,
        _ => false,
    };

    /// <summary>Whether every world of the story lies behind the player.</summary>
    public static bool CanPlayEndless() => UserData.GetBestWorld() > GameUtils.GetMaxWorldAvail();

    static StoryModeChapterData FirstWithRoom(params ReadOnlySpan<(int world, int level, int chapter)> places)
    {
        var place = places[^1];
        foreach (var candidate in places)
            if (HasRoom(candidate))
            {
                place = candidate;
                break;
            }
        return new() { world_id = place.world, level = place.level, chapter = place.chapter };
    }

    static bool HasRoom((int world, int level, int chapter) place) =>
        LoadRoomModelData($"{place.world}_{place.level}_{place.chapter}", GameMode.StoryMode) != "";

    static bool IsBehind(StoryModeChapterData saved, int world, int level, int chapter) =>
        GameUtils.CompareStoryModeChapter(saved.world_id, saved.level, saved.chapter, world, level, chapter) < 0;
}
