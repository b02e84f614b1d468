/*
 * Checks that setting the clock back does not stretch a running wait. The table pairs the start of
 * each wait with a way to read the hours left, and one theory takes all of them through save,
 * restart and an earlier date. The calendar is set before the player is created, so the player's
 * data begins in 2031. A separate test covers an offer whose start is given in UTC.
 */
namespace Velduran.Tests;

public sealed class ClockSetBackTests : IDisposable
{
    static readonly DBShopItem offer = new() { name_code = "offer", data = new() { duration = "3h" } };

    /// <summary>Each begins a wait, and then answers the hours that are left of it.</summary>
    static readonly Dictionary<string, (Action Begin, Func<double> Left)> waits = new()
    {
        ["chest"] = (
            static () => DBHelper.SetChestTime("chest", GameTime.Now),
            static () => ShopUtils.GetChestStatus(new() { name_code = "chest", data = new() { sale_time = 180 } }).sale_wait / 60.0),
        ["offer"] = (static () => ShopOfferUtils.CheckTimeAvail(offer), static () => (ShopOfferUtils.GetTimeOffer(offer).end - GameTime.Now).TotalHours),
        ["piggy bank"] = (static () => DBHelper.SetPiggyBankFullTime(GameTime.Now), static () => 3 - DBHelper.GetPiggyBankFullDuration() / 3600),
        ["preference"] = (static () => GamePlayerPrefs.SetLastTimeNow("then"), static () => 3 - GamePlayerPrefs.CheckLastTime("then") / 3600.0),
        ["date"] = (static () => UserData.SetDate("then", GameTime.Now), static () => 3 - Elapsed.Since("then")!.Value.TotalHours),
        ["week"] = (static () => UserData.SetDate("weekly_quest_active", GameTime.Today), static () => DBHelper.GetWeeklyQuestTimeRemainInSeconds() / 3600),
    };

    readonly TemporarySession session = new();

    public ClockSetBackTests()
    {
        session.Calendar.Set(new DateTime(2031, 6, 4, 12, 0, 0));
        OfflineMgr.InitData("");
    }

    public void Dispose() => session.Dispose();

    /// <summary>
    /// The week starts at midnight and the clock stands at noon, so half of its seven days is gone
    /// and 156 hours are left.
    /// </summary>
    [Theory]
    [InlineData("chest", 3)]
    [InlineData("offer", 3)]
    [InlineData("piggy bank", 3)]
    [InlineData("preference", 3)]
    [InlineData("date", 3)]
    [InlineData("week", 6.5 * 24)]
    public void A_wait_is_no_longer_than_its_period_and_runs_on(string name, double hours)
    {
        (Action begin, Func<double> left) = waits[name];
        begin();
        // The restarted session knows only what was saved, so without this the wait would be lost.
        DBHelper.PersitGameData();
        // The date changes during the restart. The stored start then lies three years ahead, and a
        // plain subtraction would leave years to wait.
        session.Restart(() => session.Calendar.Set(new DateTime(2028, 6, 4, 12, 0, 0)));
        Assert.NotNull(DBHelper.GetGameData());
        // The tolerance is three minutes, room enough for the time the test itself takes.
        Assert.Equal(hours, left(), 0.05);
        // A wait that was merely capped at its period would still show the full hours here; it has
        // to go down by two.
        session.Calendar.Skip(TimeSpan.FromHours(2));
        Assert.Equal(hours - 2, left(), 0.05);
    }

    [Fact]
    public void An_offer_that_was_planned_in_UTC_ends_at_the_same_moment_everywhere()
    {
        DateTime start = GameTime.UtcNow.AddHours(-2);
        var (available, _, _, end) = ShopOfferUtils.GetTimeOffer(new() { name_code = "planned", data = new() { start_time = start, duration = "3h" } });
        // Comparing two DateTime values ignores their kind, so the kind is checked on its own and
        // the moment in UTC, whatever the time zone of the machine.
        Assert.Equal((true, DateTimeKind.Local, start.AddHours(3)), (available, end.Kind, end.ToUniversalTime()));
    }
}
