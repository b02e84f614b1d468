namespace Velduran;

/// <summary>The button of the daily quests, the weekly quests and the achievements.</summary>
static class QuestsHome
{
    public static readonly HomeFeature Button = new(HomePlace.Quests)
    {
        Open = () => PopupDailyQuest.getInstance().Show(),
        GoOn = feature => PopupDailyQuest.getInstance().ShowTab(feature),
        Notice = () => DBHelper.HasWeeklyQuestUnclaim() || DBHelper.HasGameAchievementUnclaim() ? NoticeType.Notice : DailyNotice,
        OnStart = GameAchievementUltis.RecordReached,
        NewDay = CheckNewDay,
    };

    /// <summary>The mark of a video only when nothing but a bonus waits.</summary>
    public static NoticeType? DailyNotice => DBHelper.HasQuestUnclaimed() switch
    {
        (true, _) => NoticeType.Notice,
        (_, true) => NoticeType.Ads,
        _ => null,
    };

    /// <summary>Renews what is over, and counts the visit; true when quests began anew. A bonus whose video runs over midnight is still paid.</summary>
    public static bool CheckNewDay()
    {
        if (VideoState.Current.IsUnderWay) return false;
        bool isNew = DailyQuestUtils.CheckAndResetDailyQuest() | WeeklyQuestUtils.CheckNewWeeklyQuest();
        DailyQuestUtils.RecordLoginDailyQuest();
        WeeklyQuestUtils.RecordLoginWeeklyQuest();
        GameAchievementUltis.RecordLoginGameAchievement();
        if (isNew) IngameNotificationCenter.PostNotification(GameEvent.UPDATE_DAILY_QUEST);
        return isNew;
    }
}
