/*
 * Moves a calendar of its own across midnights, back in time and through restarts, and checks what
 * HomeFeatures.CheckNewDay makes of it. The constructor sets noon, creates a player with daily
 * missions and asks once, so the first day is already counted when a test begins. The test then
 * uses up some of the day's counters, moves the date and asks again.
 */
namespace Velduran.Tests;

public sealed class NewDayTests : IDisposable
{
    readonly TemporarySession session = new();

    public NewDayTests()
    {
        session.Calendar.Set(new DateTime(2031, 5, 4, 12, 0, 0));
        OfflineMgr.InitData("").data!.SetUnlockedFeature(GameFeature.DailyMission);
        Ask();
    }

    public void Dispose() => session.Dispose();

    [Theory]
    [InlineData(0.001, false, false, "the same day")]
    [InlineData(0.001, true, false, "the same day after a restart")]
    [InlineData(1, false, true, "midnight while playing")]
    [InlineData(5, true, true, "days later after a restart")]
    [InlineData(-1, false, false, "the clock set back a day")]
    [InlineData(-1095, true, false, "the clock set back three years")]
    public void Only_a_later_day_is_new_and_the_next_midnight_always_is(double days, bool restarts, bool isNew, string why)
    {
        int logins = Player.login_day_count;
        Player.SetSummonAdsTime("gear", 2);
        DailyQuestUtils.RecordAddDailyQuest(DailyQuestVariable.DefeatEnemy, 2);
        // Stored before a possible restart, so that the cases with one compare what was read back.
        DBHelper.PersitGameData();

        session.Calendar.Skip(TimeSpan.FromDays(days));
        if (restarts) session.Restart();
        Assert.True(Ask() == isNew, why);
        Assert.Equal(isNew ? (logins + 1, 0, 0) : (logins, 2, 2), (Player.login_day_count, Player.GetSummonAdsTime("gear"), Player.GetDailyQuestPoint("DefeatEnemy")));
        // Asking marks the day as seen, so a second question on the same day gets a no.
        Assert.False(Ask());

        // The midnight counts even after the clock was set back: with -1095 days the date still
        // lies years before the last login, yet one more login is expected.
        session.Calendar.Pass(TimeSpan.FromDays(1));
        Assert.True(Ask());
        Assert.Equal((logins + (isNew ? 2 : 1), 0, 0), (Player.login_day_count, Player.GetSummonAdsTime("gear"), Player.GetDailyQuestPoint("DefeatEnemy")));
    }

    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    static bool Ask() => HomeFeatures.CheckNewDay();
}
