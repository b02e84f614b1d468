namespace Velduran;

static partial class DBHelper
{
    const int GoldPerMinute = 600;

    /// <summary>The gold that a minute of patrol brings where the player stands in the story. Other rewards are counted in it, too.</summary>
    public static double GetPatrolSpeed()
    {
        StoryModeChapterData place = GetGameData()?.data?.current_story_mode_chapter ?? new();
        return Math.Max(0, GetChapterGoldScale(place.world_id, place.level, place.chapter) * GoldPerMinute);
    }

    public static double GetGoldPatrolHourly() => GetPatrolSpeed() * 60;
}
