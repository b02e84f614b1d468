/*
 * Tests the chain of quests that a player works through one by one, its widget on the home screen,
 * and the quests of the day. Begin replaces the quest table by a chain of two and puts the player
 * on the first; tests that don't call it read the table as loaded. Progress is reported through
 * QuestQueueUtils, a reward is claimed by GetQuestReward or through the widget, and State tells
 * which quest is current and how far it has come. Begin works on the game data, so the record has
 * to be loaded before it.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class QuestChainTests : IDisposable
{
    readonly TemporarySession session = new();
    /// <summary>
    /// Field initialisers run from top to bottom, so the temporary session exists before the
    /// player's record is loaded. The two lines must keep this order.
    /// </summary>
    readonly DBGameData record = OfflineMgr.InitData("");

    QuestQueueData State => record.data!.quest_queue;

    public void Dispose() => session.Dispose();

    static DBQuestQueue Quest(int index) => DBHelper.GetDBQuestQueueByIndex(index)!;

    /// <summary>
    /// Quest 2 is the last, as there is no index 3, so a test can play to the end of the chain. The
    /// trailing numbers become the target: Begin(ClearChapter, 1, 1, 1, 3) sets goal 1 and the
    /// target 1, 1, 3.
    /// </summary>
    static DBQuestQueue Begin(QuestQueueType type, int goal = 1, params List<int> target)
    {
        DBHelper.SaveConfigs<DBQuestQueue>([
            new() { id = 1, index = 1, quest_type = type.ToString(), goal = goal, data = new() { list_value = target }, reward = [new() { item_type = "ruby", amount = 40 }] },
            new() { id = 2, index = 2, quest_type = "EnhanceATK", goal = 5, reward = [new() { item_type = "gold", amount = 10 }] }]);
        // Comes after SaveConfigs, because the quest is started by its index and must already be
        // in the table.
        DBHelper.GetGameData()!.data!.SetNewQuestQueue(1);
        return Quest(1);
    }

    [Fact]
    public void The_chain_has_no_gap_and_pays_for_the_summons_that_it_asks_for()
    {
        List<DBQuestQueue> chain = DBHelper.GetList<DBQuestQueue>();
        Assert.True(chain.Count >= 60);
        // Sorted indices must equal 1 to Count, which finds gaps and duplicates alike: 1, 2, 2
        // differs from 1, 2, 3.
        Assert.Equal(Enumerable.Range(1, chain.Count), chain.Select(quest => quest.index).Order());
        Assert.Equal(("DefeatEnemy", 1), (Quest(1).quest_type, Quest(1).goal));

        // Both ends are included. Quests 12 and 25 belong to none of the sums below, so rubies
        // paid there don't help a stretch to reach its minimum.
        double Rubies(int from, int to) => chain.Where(quest => quest.index >= from && quest.index <= to)
            .Sum(quest => quest.reward.Where(reward => reward.item_type == "ruby").Sum(reward => reward.amount));
        Assert.True(Rubies(1, 11) >= 450);
        Assert.True(Rubies(13, 24) >= 600);
        Assert.True(Rubies(26, 35) >= 600);
    }

    [Fact]
    public void Every_kind_says_what_to_do_and_leads_there()
    {
        string[] onTheSpot = ["DefeatEnemy", "TryNormal", "ClearChapter"];
        // Built from the enum rather than from the table, so a kind that no quest uses yet is
        // tested too. The target of three ones serves the kinds that name a chapter in their
        // description.
        DBQuestQueue[] kinds = [.. Enum.GetNames<QuestQueueType>().Except(["None", "EnhanceHeroLevel"]).Select(static kind => new DBQuestQueue { quest_type = kind, data = new() { list_value = [1, 1, 1] } })];
        // A description equal to the name of the kind means that no text was found. Comparing the
        // names with an empty list makes a failure say which kinds lack one.
        Assert.Empty(kinds.Where(static quest => QuestQueueUtils.GetQuestQueueDesc(quest) == quest.quest_type).Select(static quest => quest.quest_type));
        // A kind must lead to a feature or to a stat; the three listed may lead to neither. The
        // comparison minds the order, so onTheSpot has to follow the order of the enum's values.
        Assert.Equal(onTheSpot, kinds.Where(static quest => QuestQueueUtils.GetFeature(quest) == null && MainStat.AskedForBy(Word.Of<QuestQueueType>(quest.quest_type)!) == null).Select(static quest => quest.quest_type));
    }

    [Fact]
    public void A_quest_pays_once_and_the_next_one_knows_what_was_done_before()
    {
        DBQuestQueue first = Begin(QuestQueueType.DefeatEnemy, goal: 2);
        // Reached while quest 1 is still current. Quest 2 must find this level when it starts,
        // hence the progress of 3 below.
        record.data!.SetMainUpgradeLevel(HeroMainStat.ATK, 3);
        double before = record.ruby;
        QuestQueueUtils.RecordAddQuestQueue(QuestQueueType.DefeatEnemy, 1);
        // Reports a kind that isn't the current one. It must neither finish quest 1 nor be kept
        // for quest 2, which later starts at 3 and not at 9.
        QuestQueueUtils.RecordSetQuestQueue(QuestQueueType.EnhanceATK, 9);
        Assert.Null(QuestQueueUtils.GetQuestReward(first));

        QuestQueueUtils.RecordAddQuestQueue(QuestQueueType.DefeatEnemy, 1);
        Assert.NotNull(QuestQueueUtils.GetQuestReward(first));
        // The same quest object is claimed twice. By now the player is on quest 2, so the second
        // claim gives null and the rubies rise by 40, not 80.
        Assert.Null(QuestQueueUtils.GetQuestReward(first));
        Assert.Equal(before + 40, record.ruby);
        Assert.Equal((2, 3), (State.current_quest_index, State.current_progress));

        // The reward and the new quest reach the disk together, at the end of the frame.
        DBHelper.SaveWhatIsDue();
        Assert.Equal((before + 40, 2), AfterKill.See(session, () => (DBHelper.GetGameData()!.ruby, DBHelper.GetGameData()!.data!.quest_queue.current_quest_index)));

        QuestQueueUtils.RecordSetQuestQueue(QuestQueueType.EnhanceATK, 5);
        Assert.NotNull(QuestQueueUtils.GetQuestReward(Quest(2)));
        // Claiming quest 2 moves past the end of the table, where no current quest is left.
        Assert.Null(DBHelper.GetCurrentDBQuestQueue());
    }

    [Theory]
    [InlineData(2, 3, false, "an earlier chapter, after the goal was tried in vain")]
    [InlineData(3, 3, true, "the chapter itself, at once")]
    [InlineData(11, 12, true, "a later one")]
    [InlineData(3, 1, true, "the chapter itself, before defeats led the story back")]
    public void A_chapter_is_cleared_once_it_was_won(int won, int played, bool counts, string why)
    {
        // Turns a running number into chapter and level, with ten levels to a chapter: 10 gives 1
        // and 10, 11 gives 2 and 1. Wins are recorded for all numbers up to the last one won.
        for (int number = 1; number <= won; number++) WorldUtils.RecordWin(1, (number - 1) / 10 + 1, (number - 1) % 10 + 1);
        // The place in the story is set apart from the wins, since defeats can lead it back: with
        // 3 won and 1 played, the goal still counts.
        record.data!.current_story_mode_chapter.MoveTo(1, (played - 1) / 10 + 1, (played - 1) % 10 + 1);
        // The goal is marked as tried in all cases. With 2 won and 3 played, that alone must not
        // count as cleared.
        DBHelper.SetTryNormal(1, 1, 3);
        // Begins after the wins, so the quest has to look back at what was done before it started.
        // The target 1, 1, 3 is number 3 in the count above.
        Begin(QuestQueueType.ClearChapter, 1, 1, 1, 3);
        // The comparison with zero binds tighter than the equality, so this reads as counts ==
        // (progress > 0).
        Assert.True(counts == State.current_progress > 0, why);

        State.current_progress = 0; // since before that was known
        QuestQueueUtils.RecordReached();
        Assert.True(counts == State.current_progress > 0, why);
    }

    [Fact]
    public void What_was_reached_stays_reached()
    {
        Begin(QuestQueueType.TryNormal, 1, 1, 1, 2);
        // Nothing has been tried yet, so looking again must not invent progress.
        QuestQueueUtils.RecordReached();
        Assert.Equal(0, State.current_progress);
        DBHelper.SetTryNormal(1, 1, 2);
        QuestQueueUtils.RecordReached();
        Assert.Equal(1, State.current_progress);
    }

    [Theory]
    [InlineData("en")]
    [InlineData("pt")]
    public void Every_quest_can_be_read_on_its_plate(string language)
    {
        // Language and stats are loaded before the widgets are built, as their texts depend on
        // both.
        GamePlayerPrefs.SaveLocalize(language);
        GameDataManager.getInstance().LoadHeroMainStat();
        Stage stage = GameSession.Current.Stage;
        var stats = new MainUpgradeController { Active = false };
        var widget = new UIQuestQueue(stats) { Position = new(12, 200) };
        stage.Scene.Add(new Canvas("home") { stats, widget });
        List<string> flaws = [];
        foreach (DBQuestQueue quest in DBHelper.GetList<DBQuestQueue>())
        {
            // Sets the quest directly, without a claim. The notification of a changed language
            // then has the widget write its text anew, and the short advance lets it be laid out
            // before it is read.
            record.data!.SetNewQuestQueue(quest.index);
            NotificationCenter.PostNotification(this, GameEvent.EVENT_LOCALIZE_CHANGE);
            stage.Advance(0.02f);
            // Flaws are gathered over the whole table, so one run reports all of them instead of
            // stopping at the first.
            flaws.AddRange(new Proofreader(stage.Interface).FindLastingFlaws(static () => { }));
        }
        Assert.True(flaws.Count == 0, string.Join('\n', flaws));
    }

    [Fact]
    public void The_widget_claims_when_tapped_and_shows_the_next_goal()
    {
        Begin(QuestQueueType.DefeatEnemy);
        GameDataManager.getInstance().LoadHeroMainStat();
        Stage stage = GameSession.Current.Stage;
        var stats = new MainUpgradeController();
        var widget = new UIQuestQueue(stats) { Position = new(12, 200) };
        stage.Scene.Add(new Canvas("home") { new UiNode { Stretch = Stretch.Both, Margin = new(0, 700, 0, 0), Content = [stats] }, widget });
        stage.Advance(0.02f);
        // The tap lands, but the quest isn't finished, so the index must stay at 1.
        Assert.True(stage.Interface.Finger.Tap(widget));
        Assert.Equal(1, State.current_quest_index);

        QuestQueueUtils.RecordAddQuestQueue(QuestQueueType.DefeatEnemy, 1);
        Assert.True(stage.Interface.Finger.Tap(widget));
        Assert.Equal(2, State.current_quest_index);
        // The tap that claims quest 1 already points to the stat that quest 2 asks for, without a
        // second tap.
        Assert.True(stats.Below<StatHint>()!.Active);

        QuestQueueUtils.RecordSetQuestQueue(QuestQueueType.EnhanceATK, 5);
        Assert.True(stage.Interface.Finger.Tap(widget));
        // With the chain at its end there is nothing to show, so both the widget and its hint must
        // go.
        Assert.False(widget.Active);
        Assert.False(stats.Below<StatHint>()!.Active);
    }

    [Fact]
    public void A_quest_that_takes_many_chapters_shows_the_gold_that_it_pays_now()
    {
        // Changes the reward on the object that Begin returns, so the test counts on the widget
        // reading that same object. The goal of 1000 keeps the quest underway.
        Begin(QuestQueueType.DefeatEnemy, goal: 1000).reward[0] = ItemRewardDataConfig.GoldOfMinutes(30);
        GameDataManager.getInstance().LoadHeroMainStat();
        var widget = new UIQuestQueue(new MainUpgradeController());
        GameSession.Current.Stage.Scene.Add(new Canvas("home") { widget });
        // The level rises after the widget was built. The progress reported next makes it write
        // again, and the gold must then match the new level.
        record.data!.current_story_mode_chapter.level = 7;
        QuestQueueUtils.RecordAddQuestQueue(QuestQueueType.DefeatEnemy, 1);
        Assert.Contains(Readable.Coins(DBHelper.GetGoldOfMinutes(30)), widget.Children[0].Children.OfType<Label>().Select(static label => label.Text));
    }

    [Theory]
    [InlineData("ruby", false)]
    [InlineData("summon_box_gear", true)]
    public void Only_a_box_is_opened_before_the_player(string reward, bool isRevealed)
    {
        DBQuestQueue quest = Begin(QuestQueueType.DefeatEnemy);
        quest.reward[0].item_type = reward;
        GameDataManager.getInstance().LoadHeroMainStat();
        Stage stage = GameSession.Current.Stage;
        var widget = new UIQuestQueue(new MainUpgradeController());
        stage.Scene.Add(new Canvas("home") { widget });
        QuestQueueUtils.RecordAddQuestQueue(QuestQueueType.DefeatEnemy, 1);
        stage.Advance(0.02f);
        widget.Click();
        stage.Advance(0.02f);
        // If the popup was never made, Existing is null and the pattern gives false, which is what
        // the ruby case expects.
        Assert.Equal((2, isRevealed), (State.current_quest_index, PopupChestOpen2.Existing is { IsShown: true }));
    }

    [Fact]
    public void The_quests_of_the_day_end_at_midnight()
    {
        DBUserProperty player = record.data!;
        // Reported before the feature is unlocked, so it must not count, not even afterwards: the
        // total below is 2 and not 3.
        DailyQuestUtils.RecordAddDailyQuest(DailyQuestVariable.DefeatEnemy, 1);
        Assert.Equal(0, player.GetDailyQuestPoint("DefeatEnemy"));

        player.SetUnlockedFeature(GameFeature.DailyMission);
        Assert.True(DailyQuestUtils.CheckAndResetDailyQuest());
        DailyQuestUtils.RecordAddDailyQuest(DailyQuestVariable.DefeatEnemy, 2);
        DailyQuestUtils.RecordLoginDailyQuest();
        // A second login on the same day adds nothing, so Login stays at 1.
        DailyQuestUtils.RecordLoginDailyQuest();
        // The first check began the day and returned true. Another on the same day returns false
        // and must leave the points alone.
        Assert.False(DailyQuestUtils.CheckAndResetDailyQuest());
        Assert.Equal((2, 1), (player.GetDailyQuestPoint("DefeatEnemy"), player.GetDailyQuestPoint("Login")));
        session.Calendar.Skip(TimeSpan.FromDays(1));
        Assert.True(DailyQuestUtils.CheckAndResetDailyQuest());
        Assert.Equal(0, player.GetDailyQuestPoint("DefeatEnemy"));
    }
}
