/*
 * Checks achievements, daily and weekly quests, the growth journal and the quest queue. The tests
 * change the player object that OfflineMgr.InitData returns and then ask DBHelper, which reads the
 * same object, so no save is needed in between. The session field must stay above the player
 * field: initializers run in textual order, and the player has to be loaded inside the new
 * session.
 */
namespace Velduran.Tests;

public sealed class QuestTests : IDisposable
{
    readonly TemporarySession session = new();
    readonly DBUserProperty player = OfflineMgr.InitData("").data!;

    public void Dispose() => session.Dispose();

    /// <summary>
    /// Reaching a goal exactly counts as reached, so 5 kills already point to 10. With 25 kills no
    /// goal is left and the last one, 20, stays.
    /// </summary>
    [Theory]
    [InlineData(0, 5)]
    [InlineData(5, 10)]
    [InlineData(10, 20)]
    [InlineData(25, 20)]
    public void The_next_goal_is_the_first_not_reached(int kills, int goal)
    {
        DBHelper.SaveConfigs<DBGameAchievement>([.. new[] { 5, 10, 20 }.Select(value => Step(value))]);
        player.UpdateGameAchievementPoint("KillEnemy", kills);
        Assert.Equal(goal, DBHelper.GetGameAchievementGoalPoint(GameAchievementVariable.KillEnemy));
        Assert.Equal(kills >= 10, DBHelper.IsGameAchievementCompleted("kill10"));
    }

    [Fact]
    public void A_ladder_shows_the_first_unclaimed_step()
    {
        DBHelper.SaveConfigs<DBGameAchievement>([Step(5), Step(10)]);
        Assert.Equal("kill5", DBHelper.GetLowestGameAchievementByVariable("KillEnemy")!.questId);
        // Claiming alone moves the ladder on; no kills are recorded in this test.
        player.UpdateGameAchievementModel(new() { questId = "kill5", m_IsClaimed = 1 });
        Assert.Equal("kill10", DBHelper.GetLowestGameAchievementByVariable("KillEnemy")!.questId);
        player.UpdateGameAchievementModel(new() { questId = "kill10", m_IsClaimed = 1 });
        // With every step claimed the last one is still returned, so callers get a step to show
        // rather than null.
        Assert.Equal("kill10", DBHelper.GetLowestGameAchievementByVariable("KillEnemy")!.questId);
    }

    [Fact]
    public void What_waits_to_be_claimed_shows()
    {
        // The two flags are independent. The first 150 points raise just the first flag, the next
        // update raises the second too, and claiming daily_hunt clears the first and leaves the
        // second.
        Assert.Equal((false, false), DBHelper.HasQuestUnclaimed());
        player.UpdateDailyQuestPoint("DefeatEnemy", 150);
        Assert.Equal((true, false), DBHelper.HasQuestUnclaimed());
        player.UpdateDailyQuestPoint("DefeatEnemy", 400);
        Assert.Equal((true, true), DBHelper.HasQuestUnclaimed());
        player.UpdatePlayerDailyQuest(new() { questId = "daily_hunt", m_IsClaimed = 1 });
        Assert.Equal((false, true), DBHelper.HasQuestUnclaimed());
        Assert.InRange(DBHelper.GetWeeklyQuestTimeRemainInSeconds(), -4 * 86400, -3 * 86400);
    }

    [Fact]
    public void The_journal_counts_floors_research_and_the_knight()
    {
        // The values come in the order of the enum. A new player already scores 1 on the last
        // variable, since the knight is there from the start.
        Assert.Equal([0, 0, 0, 1], Enum.GetValues<GrowthJournalVariable>().Select(DBHelper.GetGrowthJournalQuestPoint));
        player.graveyard_current_level = 2;
        Assert.True(DBHelper.IsGrowthJournalQuestComplete(1));
        // No quest has the number 99; it reads as not complete instead of failing.
        Assert.False(DBHelper.IsGrowthJournalQuestComplete(99));
        Assert.True(DBHelper.IsGrowthJournalQuestClaimed(0));
        // Complete and claimed are separate states: quest 1 was found complete above and is still
        // unclaimed.
        Assert.False(DBHelper.IsGrowthJournalQuestClaimed(1));
    }

    [Fact]
    public void Finished_quests_go_on_when_new_ones_come()
    {
        DBHelper.SaveConfigs<DBQuestQueue>([Quest(1, "DefeatEnemy"), Quest(2, "EnhanceATK")]);
        Assert.Equal(1, DBHelper.GetCurrentDBQuestQueue()!.index);

        // This is the state after the last quest: the index stays on quest 2 and is_max_quest says
        // that nothing follows.
        player.quest_queue = new() { current_quest_index = 2, is_max_quest = 1 };
        Assert.Null(DBHelper.GetCurrentDBQuestQueue());
        Assert.Equal(2, player.quest_queue.current_quest_index);

        // Set before quest 3 exists, so that its progress has to be taken from the level already
        // reached, 8, and not begin at 0.
        player.SetMainUpgradeLevel(HeroMainStat.HP, 8);
        DBHelper.AddNewItem(Quest(3, "EnhanceHP"));
        Assert.Equal(3, DBHelper.GetCurrentDBQuestQueue()!.index);
        // The lookup above has itself moved the queue on: it stored the new index, type and
        // progress and cleared is_max_quest.
        QuestQueueData saved = player.quest_queue;
        Assert.Equal((QuestQueueType.EnhanceHP, 3, 8, 0), (saved.type, saved.current_quest_index, saved.current_progress, saved.is_max_quest));
    }

    /// <summary>
    /// A tried chapter counts when it is at or before the farthest try, 3, so 3 gives 1 and 4 gives
    /// 0. A cleared one must lie before the current chapter, 2, and a dungeon level before the
    /// stored 4, so an equal number gives 0. Summons carry over their total, 11. DefeatEnemy starts
    /// from 0, as does TryTyrantDragon without a target.
    /// </summary>
    [Theory]
    [InlineData("TryNormal", new[] { 1, 1, 3 }, 1)]
    [InlineData("TryNormal", new[] { 1, 1, 4 }, 0)]
    [InlineData("ClearChapter", new[] { 1, 1, 1 }, 1)]
    [InlineData("ClearChapter", new[] { 1, 1, 2 }, 0)]
    [InlineData("SummonPet", new int[0], 11)]
    [InlineData("ClearGoldRush", new[] { 3 }, 1)]
    [InlineData("ClearGoldRush", new[] { 4 }, 0)]
    [InlineData("TryTyrantDragon", new int[0], 0)]
    [InlineData("DefeatEnemy", new int[0], 0)]
    public void A_quest_begins_with_what_is_done_already(string type, int[] target, int progress)
    {
        player.current_story_mode_chapter.chapter = 2;
        player.try_story_mode_chapter.chapter = 3;
        player.SetSummonTotalPoint("Pet", 11);
        player.SetDungeonBestLevel(GameMode.GoldRush, 4);
        Assert.Equal(progress, DBHelper.LoadCurrentProgressQuestQueue(new() { quest_type = type, data = new() { list_value = [.. target] } }));
    }

    /// <summary>
    /// The value serves as id and as part of questId, so each step in a test needs its own value.
    /// </summary>
    static DBGameAchievement Step(int value) => new() { id = value, questId = $"kill{value}", variable = "KillEnemy", value = value };
    static DBQuestQueue Quest(int index, string type) => new() { id = index, index = index, quest_type = type, goal = 10 };
}
