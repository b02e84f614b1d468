/*
 * Fakes a player who is some days into one of the gift series and opens the matching popup over
 * the home screen, one entry for each page name. Each opener writes day counters and claims into
 * the player's record first and shows the popup last, because the popup reads that record while it
 * is being shown.
 */
namespace Velduran;

/// <summary>The gifts for coming back, some days into each: "--open gifts/calendar".</summary>
static class GiftsSample
{
    public static readonly Sample Sample = Sample.OverHome("gifts", static () => SamplePlayer.At(1, 3, 5), new()
    {
        ["login"] = static _ => OpenLogin(day: 3),
        ["login1"] = static _ =>
        {
            // Closing the popup asks for this tutorial through GiftsHome.CheckTutEquip, so it has
            // to count as unopened beforehand.
            TutorialMgr.SetTutorialOpened(nameof(GameFeature.Login7Day), false);
            OpenLogin(day: 1);
        },
        ["login7"] = static _ => OpenLogin(day: 7),
        ["calendar"] = static _ => OpenCalendar(),
        ["week"] = static _ => OpenWeek(),
    });

    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    static void OpenLogin(int day)
    {
        Player.login_7_days_total_day = day;
        // Day 3 marks days 1 and 2 as taken and leaves 3 to claim; for day 1 the loop does not
        // run.
        for (int past = 1; past < day; past++) Player.SetLogin7DaysReward(past, true);
        PopupLogin7Days.getInstance().Show();
    }

    static void OpenCalendar()
    {
        Player.daily_reward_total_day = 18;
        Player.listRewardedDailyReward = new() { [1] = true, [2] = true, [3] = true };
        Player.listRewardedChest = new() { [12] = true, [14] = true, [16] = true };
        PopupDailyReward.getInstance().Show();
    }

    static void OpenWeek()
    {
        // Checks are keyed from zero, and key 1 is left out to give a gap between two claimed
        // days.
        Player.daily_gift = new() { first_day = GameTime.Today.AddDays(-3), check = new() { [0] = 1, [2] = 1 } };
        PopupWeeklyGift.getInstance().Show();
    }
}
