/*
 * Checks the reminders that are planned for a player who is away: which actions cause them, when
 * they are due, what they say and whether they are shown. Plans collect in the Waiting list of the
 * current session. ShowWhatIsDue passes due ones to the device, for which the tests put in a
 * recording one. Most tests read the plans directly; the theory about moments plays through focus,
 * restarts and the clock.
 */
using System.Reflection;
using static Velduran.NotiType;

namespace Velduran.Tests;

public sealed class NotificationTests : ScreenTest
{
    /// <summary>
    /// Withdraw empties the list, so Shown holds what would still be on the screen, not all that
    /// was ever shown.
    /// </summary>
    sealed class Device : INotifications
    {
        public readonly List<int> Shown = [];

        public bool IsAvailable => true;

        public void Show(int id, string title, string text) => Shown.Add(id);

        public void Withdraw() => Shown.Clear();

        public void Dispose() { }
    }

    /// <summary>
    /// Looked up on each use, because a restart replaces the session and its list with it.
    /// </summary>
    static List<LocalNotificationMgr.Reminder> Waiting => GameSession.Current.Get<LocalNotificationMgr.State>().Waiting;

    /// <summary>The player causes each wait, and the reminder comes at its end.</summary>
    [Fact]
    public void Whatever_takes_its_time_reminds_of_itself()
    {
        DBUserProperty player = SamplePlayer.At(1, 3, 6, GameFeature.Patrol, GameFeature.Research, GameFeature.Monopoly, GameFeature.WhackAMole).data!;
        (player.research_material, player.skip_ads_token) = (1000, 1);
        // One win each leaves no key for BossRaid but one for GoldRush, and only BossRaid is
        // expected to remind.
        player.SetDungeonKey(GameMode.BossRaid, 1);
        player.SetDungeonKey(GameMode.GoldRush, 2);
        GraveyardRuleTests.Lay("o");
        DBShopItem chest = DBHelper.GetShopItemByNameCode("Chest2")!;
        ShopUtils.GetChestStatus(chest); // it fills from the first look on
        // A day is the chest's whole wait of 1440 minutes, so the chest can be opened below and
        // begins a new wait.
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
        // The expected list is in the order of the ids. Minutes are rounded because a little time
        // passes between the plan and this line.
        Assert.Equal(expected, Waiting.OrderBy(each => each.Id).Select(each => ((NotiType)each.Id, (int)Math.Round((each.Time - GameTime.UtcNow).TotalMinutes))));
    }

    /// <summary>The words in the code stand in for a text that is missing, in English only.</summary>
    [Fact]
    public void Every_reminder_speaks_the_players_language()
    {
        // A text missing in one language would give the same English words in both sets, so they
        // must have nothing in common.
        Assert.Empty(Say("en").Intersect(Say("pt")));

        static HashSet<string> Say(string language)
        {
            GamePlayerPrefs.SetString(GamePlayerPrefs.PREF_MY_LOCALIZE, language);
            HashSet<string> said = [];
            // Methods are found by the start of their name, so a new public reminder method is
            // covered without a change here.
            foreach (MethodInfo plan in typeof(MyLocalNotificationManager).GetMethods().Where(static method => method.Name.StartsWith("SendNoti_")))
                foreach (object[] values in ValuesOf(plan))
                {
                    // There is no target object, so these methods have to be static.
                    plan.Invoke(null, values);
                    said.UnionWith(Waiting.Select(static reminder => reminder.Say()).SelectMany(static words => (string[])[words.Title, words.Text]));
                    // Cleared after each call, so that the next pass reads only its own reminders.
                    Waiting.Clear();
                }
            return said;
        }

        // Starts with one empty case and extends it by each parameter in turn: an enum gives all
        // its values, anything else just 1. An enum of three values and an int make three cases. A
        // parameter that cannot take the number 1, such as a string, would make the call fail.
        static IEnumerable<object[]> ValuesOf(MethodInfo plan) => plan.GetParameters().Aggregate((IEnumerable<object[]>)[[]], static (cases, parameter) =>
            from one in cases from value in parameter.ParameterType.IsEnum ? Enum.GetValues(parameter.ParameterType).Cast<object>() : [1] select (object[])[.. one, value]);
    }

    [Fact]
    public void A_new_player_is_reminded_on_fifteen_days_with_changing_words()
    {
        MyLocalNotificationManager.SendFirstSessionNotifications();
        int[] days = [.. Waiting.Select(reminder => (int)Math.Round((reminder.Time - GameTime.UtcNow).TotalDays))];
        // Every day for the first week, then with growing gaps. Day 0 is a reminder less than half
        // a day away.
        Assert.Equal([0, 1, 2, 3, 4, 5, 6, 7, 9, 11, 14, 17, 21, 25, 29], days.Order());
        Assert.True(Waiting.Select(reminder => reminder.Title).Distinct().Count() >= 7);
    }

    [Fact]
    public void A_later_reminder_replaces_the_earlier_and_each_game_has_its_own()
    {
        // Both plans for Monopoly have the same id, so the one for 60 minutes takes the place of
        // the one for 10. Single below would throw if both were still waiting.
        MyLocalNotificationManager.SendNoti_MiniGame(MiniEventType.Monopoly, 10);
        MyLocalNotificationManager.SendNoti_MiniGame(MiniEventType.Monopoly, 60);
        MyLocalNotificationManager.SendNoti_MiniGame(MiniEventType.DizOzev, 30);
        Assert.Equal(2, Waiting.Select(reminder => reminder.Title).Distinct().Count());
        Assert.InRange(Waiting.Single(each => each.Id == (int)MiniGameMonopoly).Time, GameTime.UtcNow.AddMinutes(59), GameTime.UtcNow.AddMinutes(61));
    }

    /// <summary>Each case goes from one moment to the next, which are minutes after the plan was made.</summary>
    [Theory]
    [InlineData("away at 60", "Patrol", "it is due")]
    [InlineData("away at 59", "", "it is not yet")]
    [InlineData("here at 60, away at 60", "Patrol", "the player is only just leaving")]
    [InlineData("here at 61, away at 62", "", "the player has seen it")]
    [InlineData("restart at 10, away at 60", "Patrol", "it is due in the next visit")]
    [InlineData("restart at 60, away at 60", "", "its time came while the game was closed")]
    [InlineData("away at 60, away at 61", "Patrol", "once is enough")]
    [InlineData("away at 60, here at 61", "", "the player has come")]
    [InlineData("off at 10, away at 60", "", "the player wants none")]
    [InlineData("away at 1500", "Patrol Day2", "a day without the player")]
    [InlineData("here at 1439, away at 1500", "", "the player has fetched the day's reward")]
    public void A_reminder_comes_while_the_player_looks_elsewhere(string moments, string expected, string why)
    {
        // Starting at noon makes the cases independent of the real time of day: minute 1439 is
        // 11:59 on the next day, just before the Day2 reminder is due.
        session.Calendar.Set(GameTime.Today.AddHours(12));
        SamplePlayer.At(1, 3, 5);
        Device device = Connect();
        MyLocalNotificationManager.SendNoti_Patrol(60);
        MyLocalNotificationManager.SendNoti_DailyReward(Day2);
        DateTime start = GameTime.Now;
        // Each moment reads as a word, "at" and a minute; the middle part is not used.
        foreach (string[] moment in moments.Split(", ").Select(text => text.Split(' ')))
        {
            // The focus changes before the clock moves on. In "here at 61, away at 62" the
            // reminder thus falls due in front of the player and is dropped, while at exactly 60
            // it still comes when the player leaves.
            ApplicationManager.getInstance().OnApplicationFocus(moment[0] == "here");
            if (moment[0] == "off") GameSetting.getInstance().SaveSetting_Notification(false);
            DateTime then = start.AddMinutes(int.Parse(moment[2]));
            if (moment[0] == "restart")
            {
                // The clock moves while no session runs, so what falls due in between is not shown
                // later. The new session has no test device yet and needs Connect again.
                session.Restart(() => session.Calendar.Set(then));
                device = Connect();
            }
            else session.Calendar.Set(then);
            LocalNotificationMgr.ShowWhatIsDue(ApplicationManager.getInstance().HasFocus);
        }
        // After a restart this is the new device, so only what was shown since then counts.
        Assert.True(expected == string.Join(' ', device.Shown.Select(id => (NotiType)id)), why);
    }

    /// <summary>Some desktops answer only when the settings have been open before.</summary>
    [Fact]
    public void The_settings_have_a_switch_once_the_system_shows_reminders()
    {
        PopupSettings settings = PopupSettings.getInstance();
        settings.Show();
        // Without a device the switch is hidden. The same popup must look again each time it is
        // shown, or it would stay hidden after Connect.
        Assert.False(settings.Find("toggleNotification")!.IsAwake);
        Connect();
        settings.Show();
        Assert.True(settings.Find("toggleNotification")!.IsAwake);
    }

    /// <summary>
    /// Sets the device for the current session only.
    /// </summary>
    static Device Connect()
    {
        var device = new Device();
        GameSession.Current.Get<LocalNotificationMgr.State>().Device = device;
        return device;
    }

    /// <summary>
    /// Day3 lies two days ahead for both. Day8 is one day past the week of rewards, so its reward
    /// falls back to 0 days while the event keeps its 7.
    /// </summary>
    [Theory]
    [InlineData((int)NotiType.Day3, 2, 2)]
    [InlineData((int)NotiType.Day8, 0, 7)]
    [InlineData((int)NotiType.Default, 0, 0)]
    public void Rewards_know_a_week_and_events_a_day_more(int day, int daysToReward, int daysToEvent)
    {
        MyLocalNotificationManager.SendNoti_DailyReward((NotiType)day);
        MyLocalNotificationManager.SendNoti_Event(NotiType.EventBoss, (NotiType)day);
        // Patrol is no event, so this adds nothing and two reminders remain.
        MyLocalNotificationManager.SendNoti_Event(NotiType.Patrol, 5);
        Assert.Equal([daysToReward, daysToEvent], Waiting.Select(reminder => (int)Math.Round((reminder.Time - GameTime.UtcNow).TotalDays)));
    }
}
