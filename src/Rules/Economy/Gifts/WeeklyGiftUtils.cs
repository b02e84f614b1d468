namespace Velduran;

/// <summary>
/// The gift of the week takes over when the first seven days are past, and begins again after its own seventh. Each present
/// can be had on its own day only.
/// </summary>
static class WeeklyGiftUtils
{
    public const string WEEKLY_GIFT_TYPE = "week";

    /// <summary>Their days count from 0.</summary>
    public static IReadOnlyList<DBDailyGift> Gifts => DBHelper.GetDailyGiftConfig(WEEKLY_GIFT_TYPE);

    public static bool CanDouble => MyFirebase.GetRemoteConfigInt(MyFirebase.DAILY_GIFT_X2, 0) > 0;

    /// <summary>The day of its week.</summary>
    public static int Today
    {
        get
        {
            FollowTheClock();
            return DaysPassed(DBHelper.GetPlayerDailyGift());
        }
    }

    /// <summary>Today's present, until it is taken.</summary>
    public static DBDailyGift? Waiting => CanShowWeeklyGift() && Today is var day && !HasCheck(day) ? Gifts.FirstOrDefault(gift => gift.day == day && DBHelper.Pays(gift)) : null;

    public static bool CanShowWeeklyGift() =>
        DBHelper.IsLogin7DaysOver() && MyFirebase.GetRemoteConfigInt(MyFirebase.ENABLE_DAILY_GIFT, 1) > 0 && Gifts.Count > 0;

    public static bool HasCheck(int day) => DBHelper.GetPlayerDailyGift().check.GetValueOrDefault(day) > 0;

    /// <summary>A clock that was set back takes the week along, so that it gives nothing and the next midnight is a new day.</summary>
    static void FollowTheClock()
    {
        DailyGiftData week = DBHelper.GetPlayerDailyGift();
        TimeSpan setBack = (week.last_day > week.first_day ? week.last_day : week.first_day).Date - GameTime.Today;
        if (setBack > TimeSpan.Zero) (week.first_day, week.last_day) = (week.first_day - setBack, GameTime.Today);
        else if (DaysPassed(week) >= Gifts.Count) (week.first_day, week.last_day, week.check) = (GameTime.Today, GameTime.Today, []);
    }

    static int DaysPassed(DailyGiftData week) => (GameTime.Today - week.first_day.Date).Days;
}
