/*
 * Tests the claimable tasks of the quest screens, both through the tasks themselves and through
 * the popups on the home screen. The constructor sets a fixed date and makes a sample player;
 * tests then report progress, let days pass and look tasks up by name. Tests without a scene use
 * PassDays, which checks for the new day itself, while those with an open popup move the calendar
 * alone and wait for the running game to notice. GoHome has to come before a button is pressed.
 */
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>The quests of the day and the week, the achievements, and a new player's challenge.</summary>
public sealed class QuestScreenTests : ScreenTest
{
    /// <summary>
    /// The calendar is set before the player is made, so the player's first day is this date. Noon
    /// leaves twelve hours before midnight, so a test's short waits don't run into the next day.
    /// </summary>
    public QuestScreenTests()
    {
        session.Calendar.Set(new DateTime(2040, 1, 28, 12, 0, 0));
        SamplePlayer.At(1, 2, 5);
    }

    /// <summary>
    /// Looked up at each use, because a test can make another player or see the game killed, and a
    /// kept reference would then be the old one.
    /// </summary>
    static DBGameData Record => DBHelper.GetGameData()!;
    static BattleController Battle => InGameBase.instance!.m_BattleController;
    static PopupDailyQuest Quests => PopupDailyQuest.getInstance();
    static PopupChallenge7Days Rookie => PopupChallenge7Days.getInstance();

    /// <summary>
    /// Builds the lists anew at each use, so the states read from it are current.
    /// </summary>
    static IEnumerable<Claimable> All =>
    [
        .. QuestTasks.Daily(), .. QuestTasks.Weekly(), .. QuestTasks.WeeklyChests(), .. QuestTasks.Achievements(),
        .. Enumerable.Range(1, 7).SelectMany(RookieTasks.OfDay), .. RookieTasks.Milestones(),
    ];

    /// <summary>
    /// Single throws for a missing name and for one that occurs twice, so names must be unique
    /// across all these lists.
    /// </summary>
    static Claimable Task(string name) => All.Single(task => task.Name == name);

    /// <summary>
    /// Gives the picture of the active notice, or null when the button has none. The button itself
    /// must exist.
    /// </summary>
    static string? SignOn(string button) => TutorialTarget.Find(button)!.Children.OfType<Image>().FirstOrDefault(static child => child is { Name: "icon_notice", Active: true })?.Picture.Name;

    static void ClaimAll()
    {
        // Reads the list again after each success, since one claim can make another task ready. A
        // claim that fails doesn't satisfy the condition, so the search moves on and the loop ends
        // once nothing more can be claimed.
        while (All.FirstOrDefault(static task => task.State == ClaimState.Ready && task.Claim().success > 0) != null) { }
    }

    void GoHome()
    {
        // The features are put in place before the scene loads, so the home screen finds their
        // buttons.
        HomeFeatures.Replace(QuestsHome.Button, RookieHome.Button, ShopHome.Tab);
        SceneConfig.LoadScene(new SceneHome());
        Wait(1);
    }

    void Press(Node within, string name, float thenWait = 0.8f)
    {
        Assert.True(Tap(within, name), name);
        Wait(thenWait);
    }

    /// <summary>
    /// Moves by whole days and keeps the hour; a negative number sets the clock back. However many
    /// days are skipped, the new day is checked once, so it counts as one visit.
    /// </summary>
    void PassDays(int days)
    {
        session.Calendar.Skip(TimeSpan.FromDays(days));
        HomeFeatures.CheckNewDay();
    }

    [Theory]
    [InlineData("daily_login", 30)]
    [InlineData("week_login_1", 30)]
    [InlineData("week_box_20", 100)]
    [InlineData("SpentRuby", 60)]
    [InlineData("quest_11", 40)]
    [InlineData("milestone_1", 200)]
    public void A_claim_is_on_the_disk_at_once_and_pays_once(string name, int rubies)
    {
        GameAchievementUltis.RecordAddGameAchievement(GameAchievementVariable.SpentRuby, 600);
        Record.data!.challenge_7days.challenge_token = 10;
        WeeklyQuestUtils.RecordAddWeeklyQuest(WeeklyQuestVariable.OpenChest, 10);
        // Claimed first for their tokens, which the weekly box needs. The rubies are read after
        // this, so the difference holds nothing but the claim under test.
        foreach (string tokens in (string[])["week_chest_6", "week_chest_10"]) Task(tokens).Claim();
        double before = Record.ruby;

        Claimable task = Task(name);
        // A tuple is evaluated from left to right, so the first claim must succeed and the second
        // fail.
        Assert.Equal((1, 0), (task.Claim().success, task.Claim().success));
        Assert.Equal(before + rubies, Record.ruby);
        Assert.Equal((0, before + rubies), AfterKill.See(session, () => (task.Claim().success, (double)Record.ruby)));
    }

    [Fact]
    public void What_is_not_reached_or_whose_day_has_not_come_pays_nothing()
    {
        Challenge7DaysUtils.RecordChallengeQuest(ChallengeQuestType.SUMMON_PET, 46);
        double before = Record.ruby;
        // quest_33 has reached its goal but its day hasn't come, so it is added by name in case
        // its state isn't Underway.
        Assert.All(All.Where(static task => task.State == ClaimState.Underway).Append(Task("quest_33")), static task => Assert.Equal(0, task.Claim().success));
        Assert.Equal(before, Record.ruby);

        // Two days after the first is day 3, when the progress reported earlier is enough to
        // claim.
        PassDays(2);
        Assert.Equal(1, Task("quest_33").Claim().success);
    }

    [Fact]
    public void Forty_days_renew_days_and_weeks_and_end_the_challenge()
    {
        for (int day = 1; day <= 40; day++, PassDays(1))
        {
            HomeFeatures.CheckNewDay();
            Assert.Equal(ClaimState.Ready, Task("daily_login").State);
            // Weeks are counted from the player's first day: day 7 gives 7, day 8 gives 1 again.
            Assert.Equal((day - 1) % 7 + 1, Task("week_login_7").Progress);
            // True on days 1, 8, 15 and so on. On the other days of a week the task was already
            // claimed by ClaimAll, so this has to be checked before that call.
            Assert.Equal(day % 7 == 1, Task("week_login_1").State == ClaimState.Ready);
            Assert.Equal(day, Task("Login").Progress);
            Assert.Equal(day <= 25, RookieHome.Button.IsOpen);
            WeeklyQuestUtils.RecordAddWeeklyQuest(WeeklyQuestVariable.OpenChest, 2);
            ClaimAll();
            // Two chests a day and all claims together fill the last weekly box on the seventh day
            // and not before.
            Assert.Equal(day % 7 == 0, Task("week_box_100").IsClaimed);
        }
        session.Restart();
        // Fails without such a line and also with two, so the end of the challenge is logged once
        // although the days go on after it.
        Assert.Single(File.ReadLines(Path.Combine(session.Folder, "events.log")), static line => line.Contains("\"challenge7_end\""));
    }

    [Fact]
    public void Days_away_count_for_the_challenge_but_not_as_visits_and_a_clock_set_back_gives_nothing()
    {
        PassDays(4);
        // Four days later it is day 5 of the challenge, so quest_51 is ready, but the player came
        // on two days, so the visits stand at 2.
        Assert.Equal((2, 2, ClaimState.Ready), (Task("Login").Progress, Task("week_login_7").Progress, Task("quest_51").State));
        ClaimAll();
        PassDays(-400);
        Assert.DoesNotContain(All, static task => task.State == ClaimState.Ready);
        Assert.True(RookieHome.Button.IsOpen);
    }

    [Fact]
    public void What_was_reached_before_the_unlock_counts()
    {
        // Replaces the constructor's player. The values below are set on the data directly,
        // without the calls that report progress, so the tasks must find them by themselves.
        DBUserProperty player = SamplePlayer.At(1, 1, 3).data!;
        player.SetBestNormalChapter(1, 2, 6);
        player.SetSummonTotalPoint(nameof(SummonType.Gear), 46);
        player.SetMainUpgradeLevel(HeroMainStat.ATK, 75);
        player.list_owned_equipment[DBHelper.GetEquipmentByType("weapon")[0].name_code] = 7;
        // Thirty days pass before the unlock, yet the challenge must stand at day 1: its days
        // count from the unlock.
        session.Calendar.Skip(TimeSpan.FromDays(30));
        GameFeaturesUtils.Unlock(GameFeature.BeginnerChallenge);
        GameFeaturesUtils.Unlock(GameFeature.DailyMission);
        GoHome();
        Assert.Equal(1, DBHelper.GetCurrentDayChallenge());
        Assert.All((string[])["quest_11", "quest_12", "quest_13", "quest_14", "EquipmentLevel"], static name => Assert.Equal(ClaimState.Ready, Task(name).State));
    }

    [Fact]
    public void Shards_raise_the_achievement_of_gear_but_not_those_of_pets()
    {
        string weapon = DBHelper.GetEquipmentByType("weapon")[0].name_code, pet = DBHelper.GetListDBPet()[0].namecode;
        (Record.data!.shard_equipment[weapon], Record.data.shard_pet[pet]) = (3 * PlayerCollection.ShardsPerLevel, 9 * PlayerCollection.ShardsPerLevel);
        OfflineLogic.DoEnhanceAllEquipment(EquipmentType.weapon);
        OfflineLogic.DoEnhanceAllPet();
        // The weapon's three levels bring this to 4; the nine levels' worth of pet shards must
        // leave no trace in it.
        Assert.Equal(4, Task("EquipmentLevel").Progress);
    }

    [Fact]
    public void A_chapter_counts_with_its_win_and_a_quest_finished_in_battle_lights_its_button()
    {
        GoHome();
        // Clears what is ready from the start, which would otherwise light the button already.
        ClaimAll();
        // Fills the hunt up to exactly 149, whatever was counted so far: with 9 done, 140 are
        // added. That is still too few for a sign, so the kills in battle must bring it.
        DailyQuestUtils.RecordAddDailyQuest(DailyQuestVariable.DefeatEnemy, 149 - (int)Task("daily_hunt").Progress);
        SceneHome.instance!.CheckNotiFeatures();
        Assert.Equal((null, ClaimState.Underway), (SignOn("Home_BtnQuest"), Task("quest_12").State));

        // Fells all living enemies at each step until the battle ends, for at most 9000 steps of
        // 0.02, or 180 seconds of play. The copy by ToList is needed because a death can change
        // the list during the loop.
        for (int frames = 0; !Battle.END_GAME && frames < 9000; frames++, Wait(0.02f))
            foreach (EnemyController enemy in Battle.listAliveEnemy.ToList()) enemy.DoDie();
        Assert.Equal(ClaimState.Ready, Task("quest_12").State);
        Wait(3.2f);
        Assert.Equal(("ui/notice", "ui/notice"), (SignOn("Home_BtnQuest"), SignOn("btnBeginnerChallenge")));
    }

    [Fact]
    public void A_kill_leaves_no_garbage_also_with_the_quests_open()
    {
        GoHome();
        Press("Home_BtnQuest");
        IBattleListener quests = Battle.Listeners.OfType<BattleQuests>().Single();
        // Takes the quest chain out of play, so that the measurement concerns the quests of this
        // popup.
        Record.data!.quest_queue.type = QuestQueueType.None;
        // Passes null for the enemy, so the listener must count the kill without looking at who
        // fell.
        Assert.Equal(0, Garbage.Of(() => quests.EnemyFell(null!)));
        Wait(0.02f);
        Assert.Equal(Task("daily_hunt").Progress, ((ClaimRow)Quests.Find("daily_hunt")!).Shown!.Progress);
    }

    [Fact]
    public void Only_a_bonus_gives_the_mark_of_a_video()
    {
        DailyQuestUtils.RecordAddDailyQuest(DailyQuestVariable.DefeatEnemy, 400);
        // Claims what needs no video, until the bonuses are all that is left to be waiting on the
        // button.
        while (All.FirstOrDefault(static task => task is { State: ClaimState.Ready, Video: "" } && task.Claim().success > 0) != null) { }
        Assert.Equal(NoticeType.Ads, QuestsHome.Button.Waiting);
    }

    [Fact]
    public void Midnight_brings_new_quests_into_the_open_popup_and_go_leads_out_of_it()
    {
        GoHome();
        Press("Home_BtnQuest");
        Press(Quests.Find("daily_login")!, "btnClaim");
        Assert.Equal((true, 1), (Task("daily_login").IsClaimed, Task("daily_all").Progress));

        session.Calendar.Skip(TimeSpan.FromDays(1));
        // Nothing calls CheckNewDay here: the open popup has to notice midnight by itself within
        // this time.
        Wait(6);
        Assert.Equal(ClaimState.Ready, ((ClaimRow)Quests.Find("daily_login")!).Shown!.State);

        Press(Quests.Find("daily_summon")!, "btnGoTo");
        Assert.Equal((false, HomeSubScreen.Shop), (Quests.IsShown, SceneHome.instance!.m_CurHomeSubScreen));
    }

    [Fact]
    public void A_bonus_is_paid_when_its_video_runs_over_midnight()
    {
        GoHome();
        DailyQuestUtils.RecordAddDailyQuest(DailyQuestVariable.DefeatEnemy, 400);
        Press("Home_BtnQuest");
        double before = Record.ruby;
        Press(Quests.Find("bonus_hunt")!, "btnWatchAds");
        // The day changes while the video is still running. The reward was earned before midnight
        // and must be paid, after which the new day's bonus starts from nothing.
        session.Calendar.Skip(TimeSpan.FromDays(1));
        Wait(12);
        Assert.Equal(before + 150, Record.ruby);
        Wait(6);
        Assert.Equal(ClaimState.Underway, Task("bonus_hunt").State);
    }

    [Fact]
    public void The_challenge_opens_on_its_last_day_that_has_come_and_claims_all_of_one_day()
    {
        GoHome();
        Press("btnBeginnerChallenge");
        // Day 2 hasn't come yet, so the tap must leave the tasks of day 1 in view.
        Press(Rookie, "btnDay2");
        Assert.NotNull(Rookie.Find("quest_11"));
        Rookie.Hide();

        // Leads to day 11, past the seven days that have tasks, so the popup must open on day 7.
        PassDays(10);
        Wait(0.5f);
        Press("btnBeginnerChallenge");
        double before = Record.ruby;
        Press(Rookie, "btnReceiveAll");
        Assert.Equal((before + 150, 3), (Record.ruby, DBHelper.GetChallengeToken()));
        // The button claims the day in view and no other, so quest_61 of the day before stays
        // unclaimed.
        Assert.Equal((true, false), (Task("quest_71").IsClaimed, Task("quest_61").IsClaimed));
    }
}
