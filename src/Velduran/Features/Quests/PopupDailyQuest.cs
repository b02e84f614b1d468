/*
 * Shows three tabs of claimable tasks and keeps them and their notice dots up to date while the
 * battle goes on. Show first renews the day and then opens the tab where something waits. Events
 * only set two flags; EveryFrame reads them, redraws the open page alone and clears them. ShowPage
 * draws a page in full and clears the same flags, and claims in any list lead back to ShowNotices.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The quests of the day, those of the week with their chests, and the achievements. The battle goes on behind it and counts.</summary>
sealed class PopupDailyQuest : SingletonPopup<PopupDailyQuest>
{
    /// <summary>
    /// These are positions in the titles and in Pages as the constructor lists them, so all three
    /// orders must change together.
    /// </summary>
    const int DailyTab = 0, WeeklyTab = 1, AchievementTab = 2;

    readonly ClaimList<MarkedClaimRow> daily;
    readonly WeeklyQuestPanel weekly;
    readonly ClaimList<RevealingClaimRow> achievements;
    readonly TabController tabs;
    /// <summary>
    /// The first flag says that something was counted since the last drawing, the second that at
    /// least one event came without details. Ten kills and one plain event in a frame set both, and
    /// lead to one reordering.
    /// </summary>
    bool hasCounted, mayBeReordered;

    public PopupDailyQuest()
    {
        daily = new(QuestTasks.Daily) { OnChanged = ShowNotices };
        weekly = new(onChanged: ShowNotices);
        achievements = new(QuestTasks.Achievements) { OnChanged = ShowNotices };
        tabs = new("DailyQuest_Achie/tab_daily", "DailyQuest_Achie/tab_weekly", "DailyQuest_Achie/Achievement")
        {
            Margin = new(-2, -8, -2, -4), PagePadding = new(6, 8, 6, 14), Pages = [daily.InScroll(), weekly, achievements.InScroll()], onClickTab = _ => ShowPage(),
        };
    }

    /// <summary>The dot on the button leads to its prize.</summary>
    static int FirstWaiting =>
        QuestsHome.DailyNotice == NoticeType.Notice ? DailyTab : DBHelper.HasWeeklyQuestUnclaim() ? WeeklyTab : DBHelper.HasGameAchievementUnclaim() ? AchievementTab : DailyTab;

    public override void Show()
    {
        base.Show();
        // Comes before FirstWaiting, since a new day clears quests and so changes which tab has
        // something to claim.
        QuestsHome.CheckNewDay();
        tabs.ShowTab(FirstWaiting);
        ShowPage();
    }

    /// <summary>
    /// Any feature other than the weekly quests and the achievements opens the daily tab.
    /// </summary>
    public void ShowTab(GameFeature feature) =>
        tabs.ShowTab(feature switch { GameFeature.WeeklyMission => WeeklyTab, GameFeature.Achievement => AchievementTab, _ => DailyTab });

    protected override UiNode Build() => new PopupFrame("DailyQuest_Achie/title") { FrameHeight = 1000, Content = [tabs] };

    protected override void Created() => IngameNotificationCenter.AddObserver(GameEvent.UPDATE_DAILY_QUEST, OnUpdateDailyQuest);

    /// <summary>However much was counted, it is drawn once a frame.</summary>
    protected override void EveryFrame()
    {
        if (!hasCounted) return;
        // Only the daily page follows single kills, in place. With the weekly or achievement tab
        // open, a kill redraws no row, and only the notices below are refreshed.
        switch (tabs.current_tab)
        {
            case DailyTab when mayBeReordered: daily.Reorder(); break;
            case DailyTab: daily.UpdateInPlace(); break;
            case WeeklyTab when mayBeReordered: weekly.CatchUp(); break;
            case AchievementTab when mayBeReordered: achievements.Reorder(); break;
        }
        hasCounted = mayBeReordered = false;
        ShowNotices();
    }

    /// <summary>A kill names itself, and moves no row.</summary>
    void OnUpdateDailyQuest(IReadOnlyDictionary<string, object>? news) => (hasCounted, mayBeReordered) = (true, mayBeReordered || news == null);

    void ShowPage()
    {
        if (tabs.current_tab == DailyTab) daily.ShowFromTop();
        else if (tabs.current_tab == WeeklyTab) weekly.UpdateUI();
        else achievements.ShowFromTop();
        // The page has just been drawn from current data, so what was counted before needs no
        // second drawing in the next frame.
        hasCounted = mayBeReordered = false;
        ShowNotices();
    }

    void ShowNotices()
    {
        tabs.ShowNotice(DailyTab, QuestsHome.DailyNotice);
        tabs.ShowNotice(WeeklyTab, DBHelper.HasWeeklyQuestUnclaim());
        tabs.ShowNotice(AchievementTab, DBHelper.HasGameAchievementUnclaim());
    }
}
