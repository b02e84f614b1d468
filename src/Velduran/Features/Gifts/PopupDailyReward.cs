/*
 * Shows the daily calendar as two strips, chests above and day cards below, and lets the player
 * claim from both. The strips are given ReadChests and ReadDays as delegates, which turn the
 * stored record into claimables. A claim runs through OfflineLogic and then through Report, which
 * logs it, and after a reveal HideIfEmpty decides whether the popup stays. UpdateUI refreshes
 * heading and strips together, both on opening and when the countdown ends.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The calendar: a gift for every day of play, week after week, and a chest on every second.</summary>
sealed class PopupDailyReward : SingletonPopup<PopupDailyReward>
{
    readonly IconText txtCurrentDay = new("icons/features/daily_reward", "", Theme.Button, iconSize: 44);
    readonly Label txtTime = new("", Theme.Warm) { Stretch = Stretch.Width, Align = At.Right };
    readonly ChestBar<GoalChest> loginBar;
    readonly DayStrip days;

    public PopupDailyReward()
    {
        loginBar = new(456, ReadChests) { OnRevealed = HideIfEmpty };
        days = new(ReadDays, cardHeight: 176) { OnRevealed = HideIfEmpty };
    }

    static int Today => DBHelper.GetCurrentDailyRewardDay();

    public override void Show()
    {
        base.Show();
        UpdateUI(grows: false);
    }

    protected override UiNode Build()
    {
        // When the countdown runs out with the popup still open, the new day is read in at once;
        // grows is true here and false on opening.
        txtTime.Add(new Countdown(DBHelper.GetDailyQuestTimeRemainInSeconds) { Text = "DailyReward/refresh_time", OnEnd = () => UpdateUI(grows: true) });
        var heading = new Row(gap: 12) { Stretch = Stretch.Width, Margin = new(18, 0, 20, 0), Content = [txtCurrentDay, txtTime] };
        return new PopupFrame("DailyReward/daily_reward_title")
        {
            Gap = 12,
            Content = [new Panel("ui/panel_dark") { new Column(gap: 6) { Width = 532, Padding = new(0, 12, 0, 16), Content = [heading, loginBar] } }, days],
        };
    }

    void UpdateUI(bool grows)
    {
        // Called for its effect on the record, not for its answer, so it must come before the
        // lines that read Today.
        DBHelper.IsNewDailyReward();
        txtCurrentDay.Label.Write($"{LanguageUtils.GetLocalizeShort("Day", LanguageCategory.DailyReward)} {Today}");
        // Integer division rounds down to the start of the current round of chests. If a round had
        // 14 days, days 1 to 14 would give 0 and day 18 would give 17 / 14 * 14 = 14.
        loginBar.EmptyAt = (Today - 1) / DBHelper.DaysOfChests * DBHelper.DaysOfChests;
        loginBar.UpdateUI(grows);
        days.UpdateUI();
    }

    /// <summary>Whoever has taken the last gift need not close the page, too.</summary>
    void HideIfEmpty()
    {
        if (!DBHelper.HasDailyRewardUnclaimed()) Hide();
    }

    // Whoever reads the reports knows the two claims by each other's name.
    static IEnumerable<Claimable> ReadChests() => DBHelper.GetDailyRewardChestDays().Select(static day =>
        new Claimable($"DailyChest{day}", "", Today, day, DBHelper.GetDBDailyRewardChestByDay(day)!.rewards.Shown(),
            () => Report(OfflineLogic.ClaimDailyRewardChest(day), QZGameLogCode.daily_reward_claim_daily))
        { IsClaimed = DBHelper.IsDailyRewardChestClaimed(day) });

    /// <summary>
    /// The cards are measured against the day within the week, whereas the chests are measured
    /// against the running total in Today. A day without a stored gift gets no card.
    /// </summary>
    static IEnumerable<Claimable> ReadDays()
    {
        foreach (int day in DBHelper.GetDailyRewardDays())
            if (DBHelper.GetDBDailyRewardByDay(day) is { } gift)
                yield return new($"DailyReward{gift.day}", "", DBHelper.GetCurrentDailyRewardDayInWeek(), gift.day, gift.rewards.Shown(),
                    () => Report(OfflineLogic.ClaimDailyReward(day), QZGameLogCode.daily_reward_claim_chest))
                { IsClaimed = DBHelper.IsDailyRewardClaimed(day) };
    }

    static BaseRewardResponse Report(BaseRewardResponse claim, string eventName)
    {
        // A refused claim leaves no event, and the response goes back unchanged to the strip that
        // asked for it.
        if (claim.success > 0) QZGameLog.LogEvent(eventName, ("day", Today.ToString()));
        return claim;
    }
}
