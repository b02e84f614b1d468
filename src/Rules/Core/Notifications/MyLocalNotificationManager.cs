/*
 * Turns events of the game into reminders: each gets a number, a delay in minutes, a key and
 * English words, which Send hands to LocalNotificationMgr. The daily ones pass through SendDaily
 * first, which picks their words. The key leads to the translated title and text when the reminder
 * is shown, and the English words stand in where none is found. Sending again under the same
 * number moves the waiting reminder instead of adding a second.
 */
namespace Velduran;

/// <summary>What the game reminds its player of.</summary>
static class MyLocalNotificationManager
{
    /// <summary>
    /// In minutes, 1440, because SendNotification takes its delay in minutes.
    /// </summary>
    const int Day = 24 * 60;

    /// <summary>
    /// Days counted from 1, so 8 is seven days from now. Each is also the reminder's number, well
    /// below the 1000 at which NotiType starts, so the two cannot clash.
    /// </summary>
    static readonly int[] pushDays = [8, 10, 12, 15, 18, 22, 26, 30];

    /// <summary>From the reward of the first day to that of the seventh.</summary>
    static readonly (string Title, string Text)[] dailyRewards =
    [
        ("Open the game to claim your daily rewards!", "Your daily rewards are available! get in and pick it up!"),
        ("Open the game to claim your daily rewards!", "Your daily rewards are available! get in and pick it up!"),
        ("Oops! You have an unclaimed daily reward!", "Let's find out what it is!"),
        ("Uh-oh, your daily rewards will expire soon!", "Come and get it before it expires."),
        ("Hey you! Check your daily rewards at once!", "Quickly now! your presence is required!"),
        ("From: Daily Rewards Inc.", "Dear friend, you have an unclaimed rewards!"),
        ("Rewards accumulated.", "Come check them out now!"),
    ];

    /// <summary>
    /// The place in this list plus 1 is part of the key, so the order must match that of the
    /// translated texts.
    /// </summary>
    static readonly (string Title, string Text)[] bossRuns =
    [
        ("Weekend Boss Run is available!", "Lots of coins are waiting for you!"),
        ("The bosses are still coming!", "Slay them now for a chance to obtain a great amount of coins!"),
        ("There are only some bosses left!", "Today they will meet their demise!"),
    ];

    /// <summary>Once in the life of an installation.</summary>
    public static void SendFirstSessionNotifications()
    {
        SendNoti_WelcomeMsg();
        // These cover one to six days from now; pushDays goes on with day 8, seven days away.
        for (var day = NotiType.Day2; day <= NotiType.Day7; day++) SendNoti_DailyReward(day);
        foreach (int day in pushDays) SendNoti_DailyPush(day);
    }

    /// <summary>
    /// Without a delay it is due at once, and a player who stays in the game never sees it:
    /// ShowWhatIsDue drops it once it is ten seconds old.
    /// </summary>
    public static void SendNoti_WelcomeMsg() => Send(NotiType.Welcome, 0, "welcome",
        "Thank you for playing the game!", "Check the mailbox for some gifts to start your journey!");

    public static void SendNoti_DailyReward(NotiType day)
    {
        // The distance from Welcome serves as delay in days and as index into dailyRewards: Day2
        // gives 1, Day7 gives 6, the last entry. Any other value gives 0, due at once with the
        // words of the first day.
        int days = day is >= NotiType.Day2 and <= NotiType.Day7 ? day - NotiType.Welcome : 0;
        SendDaily((int)day, days, reward: days);
    }

    /// <summary>For a player who stays away longer; each day has a reminder of its own.</summary>
    public static void SendNoti_DailyPush(int day) => SendDaily(day, day - 1, day % 7);

    public static void SendNoti_Patrol(int minutesNext) => Send(NotiType.Patrol, minutesNext, "patrol",
        "Maximum offline time has been reached.", "Open the game to receive rewards!");

    public static void SendNoti_Graveyard(int minutesNext) => Send(NotiType.Graveyard, minutesNext, "graveyard",
        "The shovel is full!", "Let's keep looking for treasure!");

    public static void SendNoti_Research(int minutesNext) => Send(NotiType.Research, minutesNext, "research",
        "The research is completed!", "Open the game to receive rewards!");

    public static void SendNoti_Dungeon_BossRaid(int minutesNext) => Send(NotiType.DungeonBossRaid, minutesNext, "dungeon_boss_raid",
        "The Boss Raid keys have been refilled!", "Let's challenge the big monster!");

    public static void SendNoti_Dungeon_GoldRush(int minutesNext) => Send(NotiType.DungeonGoldRush, minutesNext, "dungeon_gold_rush",
        "The Gold Rush keys have been refilled!", "Come to get the golden coins!");

    public static void SendNoti_Dungeon_Balrog(int minutesNext) => Send(NotiType.DungeonBalrog, minutesNext, "dungeon_balrog",
        "The Balrog lord's domain has reopened!", "Let's explore and see what's up!");

    public static void SendNoti_Dungeon_RescueOperation(int minutesNext) => Send(NotiType.DungeonRescueOperation, minutesNext, "dungeon_rescue_operation",
        "These gentle people have been captured!", "Quickly rescue them!");

    public static void SendNoti_Dungeon_TyrantDragon(int minutesNext) => Send(NotiType.DungeonTyrantDragon, minutesNext, "dungeon_tyrant_dragon",
        "The Tyrant Dragon is very strong!", "But not the strongest!");

    public static void SendNoti_Dungeon_FallenWarrior(int minutesNext) => Send(NotiType.DungeonFallenWarrior, minutesNext, "dungeon_fallen_warrior",
        "The Fallen Warrior has been found!", "Let's purify the darkness!");

    public static void SendNoti_Chest(NotiType chest, int minutesNext)
    {
        // Whatever is not GoldenChest gets the silver words but keeps its own number, and so
        // replaces what waits under that.
        if (chest == NotiType.GoldenChest)
            Send(chest, minutesNext, "chest_gold",
                "Bling Bling! A new Gold Chest is unlockable!", "Epic equipments are waiting for you to claim!");
        else
            Send(chest, minutesNext, "chest_silver",
                "You have an unclaimed Silver Chest available!", "Come open it for a chance to get awesome equipments!");
    }

    public static void SendNoti_SummonGate(int minutesNext) => Send(NotiType.SummonGate, minutesNext, "summon_gate",
        "New heroes have arrived!", "Summon them with a free gate now!");

    /// <summary>For the player's second to eighth day; any other is today.</summary>
    public static void SendNoti_Event(NotiType type, NotiType dayType) =>
        SendNoti_Event(type, dayType is >= NotiType.Day2 and <= NotiType.Day8 ? (dayType - NotiType.Welcome) * Day : 0);

    /// <summary>What is no event has nothing to say.</summary>
    public static void SendNoti_Event(NotiType type, int minutesNext)
    {
        // One draw serves both key and English words, so they tell of the same run: 0 gives
        // event_boss_1 with the first pair.
        int run = Random.Shared.Next(bossRuns.Length);
        var (key, title, text) = type switch
        {
            NotiType.EventMetal => ("metal", "Metal dungeons are available!", "Kill the monsters for a chance to obtain great prizes!"),
            NotiType.EventToxic => ("toxic", "Toxic dungeons are available!", "These poisonous monsters are everywhere!"),
            NotiType.EventWinter => ("winter", "Winter dungeons are available!", "It's nothing like Winterfell, be careful!"),
            NotiType.EventThermal => ("thermal", "Thermal dungeons are available!", "Inferno never felt so real this time!"),
            NotiType.EventBoss => ($"boss_{run + 1}", bossRuns[run].Title, bossRuns[run].Text),
            _ => ("", "", ""),
        };
        // The empty key of the last case ends here, so an unknown type neither adds a reminder nor
        // replaces one.
        if (key != "") Send(type, minutesNext, $"event_{key}", title, text);
    }

    public static void SendNoti_MiniGame(MiniEventType miniGame, int minutesNext)
    {
        // Each game has its own number, so their turns wait side by side. Any value not named here
        // counts as Whack A Mole.
        var (id, key, name) = miniGame switch
        {
            MiniEventType.Monopoly => (NotiType.MiniGameMonopoly, "monopoly", "Monopoly"),
            MiniEventType.TileConnect => (NotiType.MiniGameTileConnect, "tile_connect", "Tile Connect"),
            MiniEventType.DizOzev => (NotiType.MiniGameDizOzev, "dizozev", "Diz Ozev"),
            _ => (NotiType.MiniGameWhackAMole, "whack_a_mole", "Whack A Mole"),
        };
        Send(id, minutesNext, $"mini_game_{key}", $"New turn of {name}", "Play and earn more Ruby now!");
    }

    /// <summary>Whether it tells of the reward of a day.</summary>
    public static bool IsDaily(int id) => id is <= (int)NotiType.Day8 and not (int)NotiType.Welcome;

    /// <summary>
    /// The reward is an index from 0 to 6, while the key counts from 1. Push day 15 comes with 14
    /// days and reward 15 % 7 = 1: it is due in 20160 minutes under the key daily_reward_2.
    /// </summary>
    static void SendDaily(int id, int daysNext, int reward)
    {
        var (title, text) = dailyRewards[reward];
        Send((NotiType)id, daysNext * Day, $"daily_reward_{reward + 1}", title, text);
    }

    /// <summary>
    /// The key stands before the title here but last in SendNotification; all three are strings, so
    /// the compiler would not notice a swap.
    /// </summary>
    static void Send(NotiType id, int minutesNext, string key, string title, string text) =>
        LocalNotificationMgr.SendNotification((int)id, title, text, minutesNext, key);
}
