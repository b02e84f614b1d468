namespace Velduran;

/// <summary>Where the gifts for coming back are found: two have a tile, the first seven days come by themselves.</summary>
static class GiftsHome
{
    public static readonly HomeFeature Login = new(GameFeature.Login7Day)
    {
        NewDay = DBHelper.IsNewLogin7DaysDay,
        OpensItself = (HomeTurn.Login7Day, static () => CheckAndForceShowPopupLogin7Day() || CheckTutEquip()),
    };

    public static readonly HomeFeature Calendar = new(HomePlace.DailyReward)
    {
        Open = OpenCalendar, NewDay = DBHelper.IsNewDailyReward, Notice = static () => Badges.NoticeIf(DBHelper.HasDailyRewardUnclaimed()),
    };

    public static readonly HomeFeature Weekly = new(HomePlace.WeeklyGift)
    {
        Open = static () => PopupWeeklyGift.getInstance().Show(),
        IsThere = WeeklyGiftUtils.CanShowWeeklyGift,
        Notice = static () => Badges.NoticeIf(WeeklyGiftUtils.Waiting != null),
    };

    static bool CheckAndForceShowPopupLogin7Day()
    {
        DBHelper.IsNewLogin7DaysDay();
        if (!DBHelper.CanClaimLogin7DaysReward(DBHelper.GetCurrentLogin7DaysRewardDay())) return false;
        PopupLogin7Days.getInstance().Show();
        return true;
    }

    /// <summary>The first gift is a weapon, and it is tried on as soon as its popup has closed.</summary>
    public static bool CheckTutEquip() =>
        DBHelper.IsLogin7DaysRewardClaimed(1) && GameFeaturesUtils.IsUnlockedFeature(GameFeature.Loadout)
        && TutorialTrigger.HasTutorial(GameFeature.Login7Day) && TutorialTrigger.Trigger(GameFeature.Login7Day);

    static void OpenCalendar()
    {
        PopupDailyReward.getInstance().Show();
        QZGameLog.LogEvent(QZGameLogCode.daily_reward_click_home, ("day", DBHelper.GetCurrentDailyRewardDay()));
    }
}
