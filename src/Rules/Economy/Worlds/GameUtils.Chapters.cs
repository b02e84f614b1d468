using System.Globalization;

namespace Velduran;

/// <summary>The worlds of the story by difficulty; their names are also the keys of their texts.</summary>
enum WorldName { None, Normal, Hard, VeryHard, Hell1, Hell2, Hell3 }

static partial class GameUtils
{
    /// <summary>Above 0 when the second chapter lies after the first. A world has ten levels, a level ten chapters.</summary>
    public static int CompareStoryModeChapter(int world1, int level1, int chapter1, int world2, int level2, int chapter2) =>
        (world2 - world1) * 100 + (level2 - level1) * 10 + (chapter2 - chapter1);

    /// <summary>World, level and chapter as tables write them: "1|2|5". None for any other text.</summary>
    public static (int world, int level, int chapter)? ReadChapter(string place) =>
        place.Split('|') is [var world, var level, var chapter, ..] && int.TryParse(world, CultureInfo.InvariantCulture, out int w)
        && int.TryParse(level, CultureInfo.InvariantCulture, out int l) && int.TryParse(chapter, CultureInfo.InvariantCulture, out int c) ? (w, l, c) : null;

    /// <summary>Whether the player has ever won the chapter, also when defeats have led the story back since.</summary>
    public static bool IsClearStoryModeChapter(int world, int level, int chapter) =>
        DBHelper.GetGameData()?.data is { } player
        && (Compare(player.best_story_mode_chapter, world, level, chapter) < 0 || Compare(player.current_story_mode_chapter, world, level, chapter) < 0
            || UserData.GetWorldLevelComplete(world) >= DBHelper.GetChapterNumberInWorld(level, chapter));

    /// <summary>Whether the player has begun the chapter.</summary>
    public static bool IsTryStoryModeChapter(int world, int level, int chapter) =>
        DBHelper.GetGameData()?.data is { } player && Compare(player.try_story_mode_chapter, world, level, chapter) <= 0;

    public static bool IsClearDungeonModeChapter(GameMode gameMode, int chapter) =>
        DBHelper.GetGameData()?.data is { } player && chapter < player.GetDungeonBestLevel(gameMode);

    /// <summary>As in "Noon 1 - 3".</summary>
    public static string GetStoryModeChapterName(int world, int level, int chapter) =>
        $"{GetStoryModeLevelName(world, level)} - {chapter}";

    /// <summary>"Dawn 1", which is ten chapters.</summary>
    public static string GetStoryModeLevelName(int world, int level) => $"{LanguageUtils.GetLocalizeShort(((WorldName)world).ToString())} {level}";

    public static int GetMaxWorldAvail() => Math.Min(ConfiguredWorlds, Constants.MAX_WORLD);
    public static int GetMaxChallengeAvail() => ConfiguredWorlds * 3;

    static int ConfiguredWorlds => DBHelper.GetConfigInt("max_world", Constants.MAX_WORLD);

    static int Compare(StoryModeChapterData place, int world, int level, int chapter) =>
        CompareStoryModeChapter(place.world_id, place.level, place.chapter, world, level, chapter);
}
