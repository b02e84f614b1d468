/*
 * Checks the gold bonus that is offered for watching a video: its size, how often it comes and
 * when it is paid. The first two tests save a small table through Configure and ask
 * WatchAdRewardUtils directly. The last one buys a gold pack in the shop and watches through the
 * popups, measuring the player's gold before and after.
 */
namespace Velduran.Tests;

public sealed class GoldBonusTests : ScreenTest
{
    /// <summary>
    /// Level 3 matches the level of the row that Configure saves.
    /// </summary>
    public GoldBonusTests() => SamplePlayer.At(1, 3, 5).level = 3;

    static DBGameData Record => DBHelper.GetGameData()!;

    static void Configure(int cycle = 0) => DBHelper.SaveConfigs<DBWatchAdReward>(
        [new() { id = 1, level = 3, location = "shop", enable = true, data = new() { gold_percent = 0.1f, min_gold = 50, min_require = 100, max_time = 3, cycle = cycle } }]);

    /// <summary>
    /// Below 100 gold there is no bonus. From there it is a tenth, but at least 50: 100 would give
    /// 10 and gets 50, and 1001 gives 100.1, rounded up to 101. The location is found in either
    /// case, and a player below the row's level gets nothing.
    /// </summary>
    [Theory]
    [InlineData("shop", 3, 99, 0)]
    [InlineData("Shop", 3, 100, 50)]
    [InlineData("shop", 3, 1000, 100)]
    [InlineData("shop", 3, 1001, 101)]
    [InlineData("shop", 3, 5e12, 5e11)]
    [InlineData("shop", 2, 1000, 0)]
    [InlineData("nowhere", 3, 1000, 0)]
    public void The_bonus_is_a_share_of_the_gold(string location, int level, double gold, double bonus)
    {
        Configure();
        Record.level = level;
        Assert.Equal(bonus, WatchAdRewardUtils.CheckReward(location, gold)?.gold ?? 0);
    }

    [Fact]
    public void It_comes_at_every_few_occasions_and_a_few_times_a_day()
    {
        Configure(cycle: 2);
        StartupCheck.CheckNewDay();
        // With a cycle of 2 the first, third and fifth occasions pay. The seventh would be next,
        // but three a day is the limit.
        Assert.Equal([true, false, true, false, true, false, false, false], [.. Enumerable.Range(0, 8).Select(_ => Take())]);
        session.Calendar.Skip(TimeSpan.FromDays(1));
        StartupCheck.CheckNewDay();
        Assert.True(Take());

        // Without a bonus the claim is not made, so only paid ones use up the day's count.
        static bool Take() => WatchAdRewardUtils.CheckReward("shop", 1000) is { } bonus && WatchAdRewardUtils.CheckGetAdReward("shop", bonus).success > 0;
    }

    [Theory]
    [InlineData(6, 1.5)]
    [InlineData(2, 1)]
    public void It_follows_a_gold_pack_and_is_paid_for_a_whole_video(float watchedSeconds, double times)
    {
        Wait(0.1f);
        double before = Record.gold;
        ShopHelper.ClickBuy(DBHelper.GetShopItemByNameCode("GoldPack1")!);
        Wait(2);
        double pack = Record.gold - before;
        PopupManager.getInstance().HideAll();
        Wait(0.5f);

        PopupWatchAdReward popup = PopupWatchAdReward.getInstance();
        // Going back right after the popup opens must be ignored.
        stage.Interface.GoBack();
        Assert.True(popup.IsShown, "it cannot be closed at once");
        Assert.True(Tap(popup, "btnWatchAd"));
        Wait(watchedSeconds);
        PopupAdBreak.getInstance().Hide();
        Wait(0.5f);
        // Measured against the pack just bought: a whole video adds half of it, one broken off
        // after two seconds adds nothing.
        Assert.Equal(pack * times, Record.gold - before, tolerance: 1);
        Assert.False(popup.IsShown);
    }
}
