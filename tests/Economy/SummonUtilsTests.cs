/*
 * Follows a summon through SummonUtils: the points and levels it earns, the price, the save, and
 * the growing reward for videos. Each test sets the player's record first, calls Summon or
 * SummonForVideo and then reads the record, the answer, or what AfterKill finds in the save.
 */
namespace Velduran.Tests;

public sealed class SummonUtilsTests : IDisposable
{
    readonly TemporarySession session = new();
    readonly DBGameData record = OfflineMgr.InitData("");
    DBUserProperty Player => record.data!;

    public void Dispose() => session.Dispose();

    /// <summary>
    /// Level 1 needs 35 points. With 24 and 11 the level rises and 0 remain; with 34 and 140 there
    /// are 174, of which 139 remain, though level 2 is not left in the same summon.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 11, 1, 11, "points are collected")]
    [InlineData(1, 24, 11, 2, 0, "35 lead to the second level")]
    [InlineData(1, 30, 35, 2, 30, "what is over counts on")]
    [InlineData(1, 34, 140, 2, 139, "but only one level at a time")]
    [InlineData(10, 5, 35, 10, 40, "the last level is the last")]
    public void Summons_raise_the_summon_level(int level, int point, int count, int newLevel, int newPoint, string why)
    {
        Player.SetSummonLevel("Gear", level);
        Player.SetSummonPoint("Gear", point);
        SummonUtils.Summon(SummonType.Gear, count, price: 0);
        Assert.True((newLevel, newPoint) == (Player.GetSummonLevel("Gear"), Player.GetSummonPoint("Gear")), why);
    }

    [Fact]
    public void Whoever_is_killed_before_the_first_card_has_the_items_and_not_the_rubies()
    {
        record.ruby = 600;
        // The rubies were set on the record by hand, so they must be saved before the first look
        // at the state after a kill.
        DBHelper.ForceSaveGameData();
        Assert.Equal((600, 0, 0), AfterKill.See(session, See));
        Assert.Equal(1, SummonUtils.Summon(SummonType.Gear, 11, 600).success);
        Assert.Equal((0, 11, 11), AfterKill.See(session, See));

        // Gives zeros if no record can be loaded, which neither comparison would accept.
        static (double, int, int) See() => DBHelper.GetGameData() is { data: { } player } record
            ? (record.ruby, player.shard_equipment.Values.Sum(), player.GetSummonPoint("Gear")) : default;
    }

    [Fact]
    public void Without_the_rubies_nothing_happens()
    {
        record.ruby = 599;
        Player.SetSummonLevel("Pet", 3);
        Player.SetSummonPoint("Pet", 99);
        Assert.Equal("flying_box_show_ruby_next +1", PlayerChanges.Of(() => SummonUtils.Summon(SummonType.Pet, 11, 600)));
    }

    [Fact]
    public void Every_video_brings_one_item_more()
    {
        DBHelper.SaveConfigs<DBGameConfig>([new() { id = 1, name = "cf_summon_ad_min", value = "11" }, new() { id = 2, name = "cf_summon_ad_max", value = "13" }]);
        int[] counts = [.. Enumerable.Range(0, 4).Select(_ => SummonUtils.SummonForVideo(SummonType.Skill).data!.shards.Values.Sum(shard => shard.count))];
        // Starts at the minimum of 11, gains one with each video and stays at the maximum of 13.
        Assert.Equal([11, 12, 13, 13], counts);
        Assert.Equal(0, SummonUtils.GetVideosLeft(SummonType.Skill));
        Assert.Single(SummonUtils.SummonForVideo(SummonType.Helmet).data!.helmet);
    }
}
