/*
 * Checks three rules of the game's helpers: daily counts start again once per date, mails are told
 * apart by whole ids, and a row in a scroll is judged against the visible window. The first two
 * work on an offline player from OfflineMgr.InitData, the third on a scene in the stage of the
 * current session.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class RuleTests : IDisposable
{
    readonly TemporarySession session = new();

    public void Dispose() => session.Dispose();

    [Fact]
    public void A_new_day_gives_back_what_is_counted_per_day_once()
    {
        DBUserProperty player = OfflineMgr.InitData("").data!;
        // The first check of a new player already counts as a new day and uses it up, so the one
        // after the changes finds nothing to do.
        Assert.True(GameUtils.CheckNewDay());
        player.SetDungeonAdsTime(GameMode.GoldRush, 2);
        player.SetSummonAdsTime("gear", 2);
        player.arena_ticket = 0;
        Assert.False(GameUtils.CheckNewDay());

        // With yesterday noted as the last day, today is new without moving the clock.
        UserData.SetDataString("daily_time", GameTime.Today.AddDays(-1).ToString());
        Assert.True(GameUtils.CheckNewDay());
        Assert.Equal((0, 0, 3), (player.GetDungeonAdsTime(GameMode.GoldRush), player.GetSummonAdsTime("gear"), player.arena_ticket));
        Assert.Equal(GameTime.Today, GameUtils.GetDailyTime());
    }

    [Fact]
    public void Mails_are_remembered_by_their_whole_number()
    {
        DBUserProperty player = OfflineMgr.InitData("").data!;
        DBHelper.AddNewItem(new DBMail { id = 12 });
        GamePlayerPrefs.SetMailRewardReceive(12);
        GamePlayerPrefs.SetMailRewardReceive(21);
        GamePlayerPrefs.SetMailRewardReceive(12);
        Assert.Equal("12,21", player.mail_rewards);
        // 2 occurs within the text "12,21" but is no entry of it.
        Assert.Equal([false, true], new[] { 2, 21 }.Select(GamePlayerPrefs.IsMailRewardReceive));

        GamePlayerPrefs.SetMailDelete([12, 5]);
        Assert.Equal([false, true], new[] { 1, 5 }.Select(GamePlayerPrefs.IsMailDelete));
        Assert.Empty(DBHelper.GetMail());
    }

    [Fact]
    public void A_row_is_above_below_or_in_sight()
    {
        UiNode[] rows = [.. Enumerable.Range(0, 5).Select(_ => new UiNode { Size = new(100, 100) })];
        var scroll = new Scroll { Size = new(100, 250), Content = [new Column { Content = [.. rows] }] };
        GameSession.Current.Stage.Scene.Add(new Canvas("test") { scroll });
        GameSession.Current.Stage.Advance(0.02f);
        scroll.Offset = 30;

        // The window shows 30 to 280. With use_height a row must fit whole: row 0 begins above it
        // (1) and row 2 ends at 300, below it (-1). Without it a visible part is enough.
        Assert.Equal([1, 0, -1, -1, -1], rows.Select(row => GameUtils.IsVerticalScrollViewElementVisible(scroll, row, use_height: true)));
        Assert.Equal([0, 0, 0, -1, -1], rows.Select(row => GameUtils.IsVerticalScrollViewElementVisible(scroll, row, use_height: false)));

        scroll.Offset = -80;
        Assert.Equal(-1, GameUtils.IsVerticalScrollViewElementVisible(scroll, rows[1], use_height: true));
        // Clamping takes -80 as 0, so the window is 0 to 250 and holds the row from 100 to 200;
        // unclamped it ends at 170.
        Assert.Equal(0, GameUtils.IsVerticalScrollViewElementVisibleWithClamped(scroll, rows[1], use_height: true));
    }
}
