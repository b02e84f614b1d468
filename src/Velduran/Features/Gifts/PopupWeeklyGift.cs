/*
 * Offers the gift of the current day in a week's strip, plain or doubled after a rewarded video.
 * WeeklyGiftUtils.Waiting is the shared state: it sets the look of the buttons and is read again
 * on each click. Both buttons end in ClickReceive, which has the strip claim a freshly made
 * claimable whose action calls Claim and, through it, OfflineLogic. The strip then calls
 * UpdateButtons on a change and Hide once the reward is revealed.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A present for each day of a week, which waits no longer than its day.</summary>
sealed class PopupWeeklyGift : SingletonPopup<PopupWeeklyGift>
{
    const string DoubleVideo = "daily_gift_x2";

    readonly Label txtTime = new("", Theme.Note.Sized(19));
    readonly Button btnReceive = new("btnReceive", Style.Yellow) { Size = new(260, 90), Letters = Theme.Button.Sized(27) };
    readonly Button btnWatchAd = new("btnWatchAd", Style.Green, "DailyReward/claim_double") { Size = new(260, 90) };
    readonly DayStrip days;

    public PopupWeeklyGift() => days = new(ReadDays) { OnChanged = UpdateButtons, OnRevealed = Hide };

    public override void Show()
    {
        if (!WeeklyGiftUtils.CanShowWeeklyGift()) return;
        base.Show();
        RandomItemCache.getInstance().UpdateMaxLevel();
        UpdateUI();
    }

    public override void Hide()
    {
        // The check comes before base.Hide, while IsShown still tells whether there is anything to
        // close; hiding a closed popup therefore posts nothing.
        if (IsShown) NotificationCenter.PostNotification(this, GameEvent.EVENT_CLOSE_WEEKLY_GIFT);
        base.Hide();
    }

    protected override UiNode Build()
    {
        (btnReceive.OnClick, btnWatchAd.OnClick) = (() => ClickReceive(isDouble: false), () => ClickWatchAdX2().Forget());
        // At the turn of the day the strip and the buttons are read anew, as the gift that was
        // waiting may now be missed and another one due.
        txtTime.Add(new Countdown(GameUtils.GetTimeRemainToNextDay) { Text = "DailyReward/next_present", OnEnd = UpdateUI });
        return new PopupFrame("DailyReward/weekly_gift_title") { Gap = 12, Content = [days, txtTime, new Row(gap: 12) { btnWatchAd, btnReceive }] };
    }

    /// <summary>
    /// Whether a video is ready can change while the popup is open, so the buttons follow that
    /// notification too.
    /// </summary>
    protected override void Created() => NotificationCenter.AddObserver(this, NotificationKey.OnRewardedVideoStateChange, UpdateButtons);

    void UpdateUI()
    {
        days.UpdateUI();
        UpdateButtons();
    }

    void UpdateButtons()
    {
        bool isWaiting = WeeklyGiftUtils.Waiting != null;
        // Gray does not mean refused here: with nothing waiting the button reads "ok", and
        // ClickReceive closes the popup.
        btnReceive.Style = isWaiting ? Style.Yellow : Style.Gray;
        btnReceive.Text = isWaiting ? "Default/claim" : "Default/ok";
        btnWatchAd.Active = isWaiting && WeeklyGiftUtils.CanDouble;
        btnWatchAd.Icon = QZAdUtils.PriceIcon;
    }

    void ClickReceive(bool isDouble)
    {
        // Gifts count their days from 0 but the strip's goals from 1, hence the + 1. The claimable
        // handed over takes the place of the strip's own, which ReadDays always makes undoubled.
        if (WeeklyGiftUtils.Waiting is { } gift) days.Claim(gift.day + 1, PresentOf(gift, isDouble)).Forget();
        else Hide();
    }

    async Task ClickWatchAdX2()
    {
        // The gift is claimed only if the video reports success. ClickReceive then reads Waiting
        // afresh instead of using the gift from before the video.
        if (WeeklyGiftUtils.Waiting is { } gift && await QZAdUtils.ShowAdsAsync(DoubleVideo, true, Describe(gift))) ClickReceive(isDouble: true);
    }

    static IEnumerable<Claimable> ReadDays() => WeeklyGiftUtils.Gifts.Select(static gift => PresentOf(gift, isDouble: false));

    /// <summary>
    /// With today at 3, an unclaimed gift of day 1 is missed, while that of day 3 has goal 4
    /// against progress 4 and can be claimed. The cover number wraps after DaysOfWeek, so later
    /// weeks reuse the same pictures.
    /// </summary>
    static Claimable PresentOf(DBDailyGift gift, bool isDouble)
    {
        int today = WeeklyGiftUtils.Today;
        bool isClaimed = WeeklyGiftUtils.HasCheck(gift.day);
        return new($"WeeklyGift{gift.day + 1}", "", today + 1, gift.day + 1, gift.rewards.Shown(), () => Claim(gift, isDouble))
        {
            IsClaimed = isClaimed, IsMissed = gift.day < today && !isClaimed, Cover = $"Images/DailyReward/img_reward_day{gift.day % DBHelper.DaysOfWeek + 1}",
        };
    }

    static BaseRewardResponse Claim(DBDailyGift gift, bool isDouble)
    {
        BaseRewardResponse response = OfflineLogic.ClaimDailyGift(gift, isDouble);
        if (response.success > 0) QZGameLog.LogEvent(QZGameLogCode.receive_weekly_gift, Describe(gift));
        return response;
    }

    static (string, object)[] Describe(DBDailyGift gift) => [("day", gift.day), ("type", gift.type)];
}
