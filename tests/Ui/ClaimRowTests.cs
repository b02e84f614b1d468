/*
 * Taps through a ClaimList with four made-up tasks and checks who is asked for a reward, how
 * often, and where the rows end up. Claiming a task calls the function that Quest gives it, which
 * notes the name in asked. The list gets its tasks from a function, so they are built anew with
 * IsClaimed read from asked, and that sends a claimed row to the end.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class ClaimRowTests : ScreenTest
{
    readonly List<string> asked = [];
    readonly ClaimList<ClaimRow> list;
    /// <summary>
    /// While set, a claim returns no success and notes nothing, so the task stays unclaimed.
    /// </summary>
    bool refuses;

    public ClaimRowTests()
    {
        OfflineMgr.InitData("");
        list = new(() => [Quest("far", 1), Quest("first", 5), Quest("second", 9), Quest("video", 5) with { Video = "test" }]) { Width = 512, Anchor = At.Middle };
        stage.Open(new Canvas("test") { list });
        list.UpdateUI();
        Wait(0.1f);
    }

    [Fact]
    public void A_double_click_claims_one_task_once_and_its_row_goes_last()
    {
        // Tasks that are ready keep their given order, and "far", with 1 of 5, goes behind them
        // although it was given first.
        Assert.Equal(["first", "second", "video", "far"], Order);
        Tap(list.Find("far")!, "btnClaim");
        Assert.True(Tap(list.Find("first")!, "btnClaim"));
        Wait(0.1f);
        // The claimed row now shows another button, which is where the second click of a double
        // click lands.
        Tap(list.Find("first")!, "btnClaimed");
        Wait(1);
        Assert.Equal(["first"], asked);
        Assert.Equal(["second", "video", "far", "first"], Order);
        Assert.All(list.Children.OfType<ClaimRow>(), static row => Assert.Equal(0, row.Position.Y));
    }

    [Fact]
    public void Quick_taps_claim_row_after_row_and_begin_no_video()
    {
        // The finger stays at one point while the rows move up beneath it. Once "first" and
        // "second" are gone, the video's row is what comes there.
        var claim = (UiNode)list.Find("first")!.Find("btnClaim")!;
        KeepTapping(claim.PointIn(claim.Canvas!, At.Middle), 2);
        Assert.Equal(["first", "second"], asked);
        Assert.False(PopupAdBreak.Existing is { IsShown: true });
    }

    [Fact]
    public void A_refusal_is_told_and_the_task_stays_ready()
    {
        refuses = true;
        Tap(list.Find("first")!, "btnClaim");
        Wait(1);
        Assert.Equal(1, PopupManager.getInstance().m_PopupShowCount);
        Assert.Equal("first", Order.First());
    }

    [Fact]
    public void A_bonus_is_claimed_only_after_its_video()
    {
        Tap(list.Find("video")!, "btnWatchAds");
        Wait(0.5f);
        Assert.Empty(asked);
        Wait(12);
        Assert.Equal(["video"], asked);
    }

    [Theory]
    [InlineData(true, "23h59m")]
    [InlineData(false, "0m")]
    public void A_countdown_ends_once_also_when_the_next_day_begins_at_once(bool isDaily, string afterwards)
    {
        // To midnight it is 2h30m30s, so the second that passes below does not change the minutes
        // shown.
        session.Calendar.Set(new DateTime(2031, 5, 4, 21, 29, 30));
        DateTime midnight = GameTime.Today.AddDays(1);
        int ends = 0;
        var label = new Label("", Theme.Body);
        label.Add(new Countdown(isDaily ? GameUtils.GetTimeRemainToNextDay : () => (midnight - GameTime.Now).TotalSeconds) { OnEnd = () => ends++ });
        list.Add(label);
        Wait(1);
        Assert.Equal(("2h30m", 0), (label.Text, ends));

        // Five seconds past midnight the daily countdown already has 23:59:55 ahead and never
        // shows zero, while the other stands at -5 seconds and shows 0m. Both must have ended
        // exactly once.
        session.Calendar.Set(midnight.AddSeconds(5));
        Wait(1);
        Assert.Equal((afterwards, 1), (label.Text, ends));
    }

    IEnumerable<string> Order => list.Children.Select(static row => row.Name);

    Claimable Quest(string name, int progress) => new(name, name, progress, 5, [new() { type = RewardType.ruby, count = 3 }], () =>
    {
        if (refuses) return new();
        asked.Add(name);
        return new() { success = 1 };
    })
    { IsClaimed = asked.Contains(name) };
}
