/*
 * Checks the path through the story: the order of chapters, their names, the farthest try, the
 * weakening of bosses and the gold scale. Places are written as world_level_chapter. Results come
 * from DBHelper or from the player object it changes, which is loaded after the session because
 * fields initialize in order.
 */
namespace Velduran.Tests;

public sealed class StoryTests : IDisposable
{
    readonly TemporarySession session = new();
    readonly DBUserProperty player = OfflineMgr.InitData("").data!;

    public void Dispose() => session.Dispose();

    /// <summary>
    /// A level has 10 chapters and a world 10 levels, so a step past 10 carries over: 1_10_10 leads
    /// to 2_1_1. After 6_10_10 there are no more rooms, and the next place is the same one.
    /// </summary>
    [Theory]
    [InlineData("1_1_1", "1_1_2", "1_1_1")]
    [InlineData("1_1_10", "1_2_1", "1_1_9")]
    [InlineData("1_10_10", "2_1_1", "1_10_9")]
    [InlineData("2_1_1", "2_1_2", "1_10_10")]
    [InlineData("6_10_10", "6_10_10", "6_10_9")]
    public void The_story_goes_on_where_there_are_rooms(string place, string next, string previous)
    {
        var (world, level, chapter) = DBHelper.GetChapterIndexByDB(new() { name_code = place });
        Assert.Equal(next, Name(DBHelper.GetNextStoryChapter(world, level, chapter)));
        Assert.Equal(previous, Name(DBHelper.GetPrevStoryChapter(world, level, chapter)));
        Assert.Contains($"\"m_RoomId\":\"{place}\"", DBHelper.LoadRoomModelData(place, GameMode.StoryMode));

        static string Name(StoryModeChapterData at) => $"{at.world_id}_{at.level}_{at.chapter}";
    }

    /// <summary>
    /// A missing part becomes 1, a part that is no number becomes 0, and parts after the third are
    /// ignored.
    /// </summary>
    [Theory]
    [InlineData("3_7", 3, 7, 1)]
    [InlineData("3_x_2", 3, 0, 2)]
    [InlineData("4_5_6_9", 4, 5, 6)]
    public void A_chapters_name_says_its_place(string name, int world, int level, int chapter) =>
        Assert.Equal((world, level, chapter), DBHelper.GetChapterIndexByDB(new() { name_code = name }));

    [Fact]
    public void The_farthest_chapter_only_goes_forward()
    {
        DBHelper.SetTryNormal(1, 2, 5);
        DBHelper.SetTryNormal(1, 2, 3);
        Assert.Equal((2, 5), (player.try_story_mode_chapter.level, player.try_story_mode_chapter.chapter));
        // The world is compared first, so 2_1_1 is farther than 1_2_5 despite its smaller level
        // and chapter.
        DBHelper.SetTryNormal(2, 1, 1);
        Assert.Equal(2, player.try_story_mode_chapter.world_id);
    }

    [Fact]
    public void Each_lost_battle_weakens_the_next_boss_up_to_a_limit()
    {
        DBHelper.SaveConfigs<DBGameConfig>([]);
        // Each loss adds 0.05. Six losses would make 0.3, but the scale stops at 0.2.
        for (int loss = 1; loss <= 3; loss++) DBHelper.NerfBossStoryMode();
        Assert.Equal(0.15, player.story_mode_boss_nerf_scale, 1e-6);
        for (int loss = 1; loss <= 3; loss++) DBHelper.NerfBossStoryMode();
        Assert.Equal(0.2, player.story_mode_boss_nerf_scale, 1e-6);
        DBHelper.ResetNerfBossStoryMode();
        Assert.Equal(0, player.story_mode_boss_nerf_scale);
    }

    [Fact]
    public void Chapters_pay_by_their_gold_scale()
    {
        Assert.Equal(1, DBHelper.GetChapterGoldScale(1, 1, 1));
        Assert.True(DBHelper.GetChapterGoldScale(6, 10, 10) > 1000);
        // A chapter that doesn't exist pays 0 instead of failing.
        Assert.Equal(0, DBHelper.GetChapterGoldScale(9, 9, 9));
    }
}
