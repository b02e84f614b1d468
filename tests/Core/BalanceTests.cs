/*
 * Checks formulas that configuration rows may override, the reuse of parsed formulas, and the
 * arithmetic of chapters, time frames and materials. The test class is made anew for each test, so
 * every test has its own session and its own rows. Rows go in through Configure, and the tests
 * then read them back through GameUtils or MyUtils.
 */
namespace Velduran.Tests;

public sealed class BalanceTests : IDisposable
{
    readonly TemporarySession session = new();
    /// <summary>
    /// Counts up so that two rows under the same name, as in the first test, still have different
    /// ids.
    /// </summary>
    int nextRow = 900_000;

    public void Dispose() => session.Dispose();

    void Configure(string name, string value) =>
        DBHelper.AddNewItem(new DBGameConfig { id = nextRow++, name = name, value = value });

    [Fact]
    public void A_configured_formula_replaces_the_built_in_one_unless_it_is_broken()
    {
        // With base_stat 100 and n 5 this gives 105. The next row cannot be parsed, so the
        // expected 10 comes from the built-in formula.
        Configure("power_scale_boss_raid", "base_stat + n");
        Configure("base_goldbag_drop", "10 +");
        Assert.Equal(105, GameUtils.CalcStatBossRaid(100, 5));
        Assert.Equal(10, GameUtils.CalcBaseBagOfGoldValue());

        // A new row alone changes nothing, because the loaded formula stays in use until LoadFunc
        // reads the rows again.
        Configure("power_scale_boss_raid", "7");
        Assert.Equal(105, GameUtils.CalcStatBossRaid(100, 5));
        MyUtils.LoadFunc();
        Assert.Equal(7, GameUtils.CalcStatBossRaid(100, 5));
    }

    [Fact]
    public void The_same_text_may_have_its_variables_in_another_order()
    {
        // The values follow the order of the names: 5 - 2 is 3, but with b first it is 2 - 5.
        // Reuse must therefore depend on the text and the order together.
        Assert.Equal(3, MyUtils.ParseFunc("a-b", "a", "b").Evaluate(5, 2));
        Assert.Equal(-3, MyUtils.ParseFunc("a-b", "b", "a").Evaluate(5, 2));
        Assert.Same(MyUtils.ParseFunc("a-b", "a", "b"), MyUtils.ParseFunc("a-b", "a", "b"));
        Assert.Equal(0, MyUtils.ParseFunc("a-", "a").Evaluate(5));
    }

    [Fact]
    public void Chapters_lie_in_one_line()
    {
        // The player stands at (1, 2, 1), with level before chapter in the arguments. So (1, 1,
        // 10) is cleared, (1, 2, 1) is only tried, and (1, 2, 2) is neither.
        DBUserProperty player = OfflineMgr.InitData("").data!;
        (player.current_story_mode_chapter.level, player.current_story_mode_chapter.chapter) = (2, 1);
        player.try_story_mode_chapter = player.current_story_mode_chapter;

        Assert.True(GameUtils.IsClearStoryModeChapter(1, 1, 10));
        Assert.False(GameUtils.IsClearStoryModeChapter(1, 2, 1));
        Assert.True(GameUtils.IsTryStoryModeChapter(1, 2, 1));
        Assert.False(GameUtils.IsTryStoryModeChapter(1, 2, 2));
        Assert.True(GameUtils.CompareStoryModeChapter(1, 10, 10, 2, 1, 1) > 0);
        Assert.Equal("Noon 1 - 3", GameUtils.GetStoryModeChapterName(2, 1, 3));
    }

    [Fact]
    public void Time_is_numbered_from_the_first_day()
    {
        DBGameData player = OfflineMgr.InitData("");
        player.data!.init_time = GameTime.UtcNow.AddMinutes(-25);
        Assert.Equal(2, GameTime.GetTimeFrameNowMin(10));
        // The half second keeps the value away from the edge of a second, so a short delay in the
        // test still gives 90.
        player.data.init_time = GameTime.UtcNow.AddSeconds(-90.5);
        Assert.Equal("game_time_90", GameTime.GetTimeFrameNowString(0));
    }

    [Fact]
    public void Materials_never_fall_below_nothing()
    {
        DBGameData player = OfflineMgr.InitData("");
        MyUtils.AddMaterial(player, "weapon", 3);
        MyUtils.AddMaterial(player, "weapon", -5);
        Assert.Equal(0, MyUtils.GetMaterial(player, "weapon"));
    }
}
