namespace Velduran.Tests;

public sealed class NotificationTests : IDisposable
{
    sealed class Device : INotifications
    {
        public readonly Dictionary<int, (string Title, DateTime Time)> Waiting = [];

        public void Schedule(int id, string title, string text, DateTime time) => Waiting[id] = (title, time);
    }

    readonly TemporarySession session = new();
    readonly Device device = new();

    public NotificationTests() => GameSession.Current.Get<LocalNotificationMgr.State>().Device = device;

    public void Dispose() => session.Dispose();

    [Fact]
    public void A_new_player_is_reminded_on_fifteen_days_with_changing_words()
    {
        MyLocalNotificationManager.SendFirstSessionNotifications();
        int[] days = [.. device.Waiting.Values.Select(reminder => (int)Math.Round((reminder.Time - GameTime.Now).TotalDays))];
        Assert.Equal([0, 1, 2, 3, 4, 5, 6, 7, 9, 11, 14, 17, 21, 25, 29], days.Order());
        Assert.True(device.Waiting.Values.Select(reminder => reminder.Title).Distinct().Count() >= 7);
    }

    [Fact]
    public void A_later_reminder_replaces_the_earlier_and_each_game_has_its_own()
    {
        MyLocalNotificationManager.SendNoti_MiniGame(MiniEventType.Monopoly, 10);
        MyLocalNotificationManager.SendNoti_MiniGame(MiniEventType.Monopoly, 60);
        MyLocalNotificationManager.SendNoti_MiniGame(MiniEventType.DizOzev, 30);
        Assert.Equal(2, device.Waiting.Values.Select(reminder => reminder.Title).Distinct().Count());
        Assert.InRange(device.Waiting[(int)NotiType.MiniGameMonopoly].Time, GameTime.Now.AddMinutes(59), GameTime.Now.AddMinutes(61));
    }

    [Fact]
    public void Whoever_switched_reminders_off_gets_none()
    {
        GameSetting.getInstance().SaveSetting_Notification(false);
        MyLocalNotificationManager.SendNoti_Patrol(1);
        Assert.Empty(device.Waiting);
    }

    [Theory]
    [InlineData((int)NotiType.Day3, 2, 2)]
    [InlineData((int)NotiType.Day8, 0, 7)]
    [InlineData((int)NotiType.Default, 0, 0)]
    public void Rewards_know_a_week_and_events_a_day_more(int day, int daysToReward, int daysToEvent)
    {
        MyLocalNotificationManager.SendNoti_DailyReward((NotiType)day);
        MyLocalNotificationManager.SendNoti_Event(NotiType.EventBoss, (NotiType)day);
        MyLocalNotificationManager.SendNoti_Event(NotiType.Patrol, 5);
        Assert.Equal([daysToReward, daysToEvent], device.Waiting.Values.Select(reminder => (int)Math.Round((reminder.Time - GameTime.Now).TotalDays)));
    }
}
