namespace Velduran;

/// <summary>Gifts for coming back: the first seven days, the calendar with its chests, the gift of the week.</summary>
static partial class DBHelper
{
    public const int DaysOfWeek = 7, DaysOfChests = 10, DaysBetweenChests = 2;

    const string DailyRewardStart = "daily_reward_start_time";

    static readonly RowsBy<DBDailyGift, string> giftsByType = new(row => row.type);
    static readonly DayStamp calendarDay = new("daily_reward_last_time"), loginDay = new("login_7_days_reward_last_time");

    static DBUserProperty Gifted => GetGameData()?.data ?? new();

    public static IReadOnlyList<DBDailyGift> GetDailyGiftConfig(string type) => giftsByType.All(type);

    /// <summary>The gift of the week begins on the day on which it is first asked for.</summary>
    public static DailyGiftData GetPlayerDailyGift() => Gifted.daily_gift ??= new() { first_day = GameTime.Today, last_day = GameTime.Today };

    public static DateTime GetDailyRewardStartTime()
    {
        if (UserData.GetDate(DailyRewardStart) is { } start) return start;
        UserData.SetDate(DailyRewardStart, GameTime.Today);
        return GameTime.Today;
    }

    /// <summary>Counts today, once. Days are marked by their place in the week, so a new week begins without marks.</summary>
    public static bool IsNewDailyReward()
    {
        GetDailyRewardStartTime();
        if (!calendarDay.Renew()) return false;
        if (GetDailyRewardDayInWeek(++Gifted.daily_reward_total_day) == 1) Gifted.ResetDailyReward();
        return true;
    }

    /// <summary>Days of play, counted on over the weeks.</summary>
    public static int GetCurrentDailyRewardDay() => Gifted.daily_reward_total_day;

    public static int GetDailyRewardDayInWeek(int total_day) => PlaceIn(DaysOfWeek, total_day);
    public static int GetCurrentDailyRewardDayInWeek() => GetDailyRewardDayInWeek(GetCurrentDailyRewardDay());
    public static bool IsDailyRewardClaimed(int total_day) => Gifted.listRewardedDailyReward.GetValueOrDefault(GetDailyRewardDayInWeek(total_day));
    public static bool IsDailyRewardChestClaimed(int day) => Gifted.listRewardedChest.GetValueOrDefault(day);
    public static DBDailyGift? GetDBDailyRewardByDay(int day) => GiftOf("daily", GetDailyRewardDayInWeek(day));
    public static DBDailyGift? GetDBDailyRewardChestByDay(int day) => day % DaysBetweenChests == 0 ? GiftOf("chest", PlaceIn(DaysOfChests, day)) : null;

    /// <summary>The days of the calendar's present week.</summary>
    public static IEnumerable<int> GetDailyRewardDays() => CycleOfToday(DaysOfWeek);

    /// <summary>The days of the present ten that have a chest.</summary>
    public static IEnumerable<int> GetDailyRewardChestDays() => CycleOfToday(DaysOfChests).Where(static day => GetDBDailyRewardChestByDay(day) != null);

    public static bool CanClaimDailyReward(int day) =>
        day <= GetCurrentDailyRewardDay() && GetDailyRewardDays().Contains(day) && !IsDailyRewardClaimed(day) && Pays(GetDBDailyRewardByDay(day));

    public static bool CanClaimDailyRewardChest(int day) =>
        day <= GetCurrentDailyRewardDay() && GetDailyRewardChestDays().Contains(day) && !IsDailyRewardChestClaimed(day) && Pays(GetDBDailyRewardChestByDay(day));

    public static bool HasDailyRewardUnclaimed() => GetDailyRewardDays().Any(CanClaimDailyReward) || GetDailyRewardChestDays().Any(CanClaimDailyRewardChest);

    /// <summary>Counts the server's day, once. The last day lasts until its gift is taken: nothing leads to it afterwards.</summary>
    public static bool IsNewLogin7DaysDay()
    {
        if (!loginDay.Renew(MyTimeManager.GetToday()) || CanClaimLogin7DaysReward(DaysOfWeek)) return false;
        Gifted.login_7_days_total_day++;
        return true;
    }

    public static int GetCurrentLogin7DaysRewardDay() => Gifted.login_7_days_total_day;
    public static bool IsLogin7DaysOver() => GetCurrentLogin7DaysRewardDay() > DaysOfWeek;
    public static bool IsLogin7DaysRewardClaimed(int day) => Gifted.listRewardedLogin7Day.GetValueOrDefault(day);
    public static DBDailyGift? GetDBLogin7DaysRewardByDay(int day) => GiftOf("login_7_days", day);

    public static bool CanClaimLogin7DaysReward(int day) =>
        day <= GetCurrentLogin7DaysRewardDay() && !IsLogin7DaysOver() && !IsLogin7DaysRewardClaimed(day) && Pays(GetDBLogin7DaysRewardByDay(day));

    public static bool Pays(DBDailyGift? gift) => gift != null && OfflineLogic.Pays(gift.rewards, $"gift {gift.type} {gift.day}");

    static DBDailyGift? GiftOf(string type, int day) => GetDailyGiftConfig(type).FirstOrDefault(row => row.day == day);

    static int PlaceIn(int cycle, int day) => day % cycle is > 0 and var place ? place : cycle;

    static IEnumerable<int> CycleOfToday(int cycle) => Enumerable.Range((GetCurrentDailyRewardDay() - 1) / cycle * cycle + 1, cycle);
}
