using static Velduran.NotiType;

namespace Velduran.Tests;

public sealed class NotificationTests : ScreenTest
{
    sealed class Device : INotifications
    {
        public readonly Dictionary<int, (string Title, DateTime Time)> Waiting = [];

        public void Schedule(int id, string title, string text, DateTime time) => Waiting[id] = (title, time);
    }

    readonly Device device = new();

    public NotificationTests() => GameSession.Current.Get<LocalNotificationMgr.State>().Device = device;

    /// <summary>The player causes each wait, and the reminder comes at its end.</summary>
    [Fact]
    public void Whatever_takes_its_time_reminds_of_itself()
    {
        DBUserProperty player = SamplePlayer.At(1, 3, 6, GameFeature.Patrol, GameFeature.Research, GameFeature.Monopoly, GameFeature.WhackAMole).data!;
        (player.research_material, player.skip_ads_token) = (1000, 1);
        player.SetDungeonKey(GameMode.BossRaid, 1);
        player.SetDungeonKey(GameMode.GoldRush, 2);
        GraveyardRuleTests.Lay("o");
        DBShopItem chest = DBHelper.GetShopItemByNameCode("Chest2")!;
        ShopUtils.GetChestStatus(chest); // it fills from the first look on
        session.Calendar.Skip(TimeSpan.FromDays(1));

        PatrolUtils.Collect();
        OfflineLogic.DoResearch("ImprovedCooking", 1);
        OfflineLogic.UseGraveyardTool(CastleGraveyardItemType.Shovel, 0);
        foreach (GameMode mode in (GameMode[])[GameMode.BossRaid, GameMode.GoldRush]) OfflineLogic.WinDungeon(mode, 1);
        OfflineLogic.RollMonopolyDice(MiniGameFare.Token);
        OfflineLogic.PayMiniGame(MiniEventType.WhackAMole, MiniGameFare.Token);
        ShopHelper.ClickOpenChest(chest, clickAds: true);
        Wait(1);

        (NotiType, int)[] expected =
        [
            (GoldenChest, 1440), (Patrol, 720), (Graveyard, 10), (Research, 1), (DungeonBossRaid, 1440), (MiniGameWhackAMole, 30), (MiniGameMonopoly, 30),
        ];
        Assert.Equal(expected, device.Waiting.OrderBy(each => each.Key).Select(each => ((NotiType)each.Key, (int)Math.Round((each.Value.Time - GameTime.Now).TotalMinutes))));
    }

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
