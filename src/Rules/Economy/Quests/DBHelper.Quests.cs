namespace Velduran;

/// <summary>The quests of the day and the week, achievements, the growth journal.</summary>
static partial class DBHelper
{
    static readonly QuestList<DBDailyQuest> daily = new(
        (player, counter) => player.GetDailyQuestPoint(counter), (player, id) => player.GetPlayerDailyQuest(id));
    static readonly QuestList<DBWeeklyQuest> weekly = new(
        (player, counter) => player.GetWeeklyQuestPoint(counter), (player, id) => player.GetPlayerWeeklyQuest(id));
    static readonly QuestList<DBGameAchievement> forLife = new(
        (player, counter) => player.GetGameAchievementPoint(counter), (player, id) => player.GetPlayerGameAchievement(id));
    static readonly RowsBy<DBAchievement, string> worldChests = new(row => row.type), worldChestsByCounter = new(row => row.variable);
    static readonly RowsBy<DBGrowthJournal, int> journal = new(row => row.quest_id);

    public static List<DBDailyQuest> GetListDailyQuest() =>
        GetList<DBDailyQuest>().FindAll(row => row.type is "DailyQuest" or "DailyBonusQuest");
    public static IReadOnlyList<DBDailyQuest> GetListDailyQuestChest() => daily.OfType("DailyQuestChest");
    public static IReadOnlyList<DBDailyQuest> GetListDailyQuestByVariable(string variable) => daily.Ladder(variable);
    public static bool CanClaim(DBDailyQuest quest) => daily.CanClaim(quest);
    public static bool HasDailyQuestUnclaim() => daily.HasUnclaimed();
    public static bool IsDailyQuestClaim(string questId) => daily.IsClaimed(questId);
    public static bool IsDailyQuestCompleted(string questId) => daily.IsCompleted(questId);
    public static int GetDailyQuestGoalPoint(DailyQuestVariable variable) => daily.NextGoal(variable.ToString());

    /// <summary>Whether a quest of the day, and whether a bonus quest, waits to be claimed.</summary>
    public static (bool daily, bool bonus) HasQuestUnclaimed() =>
        (daily.OfType("DailyQuest").Any(daily.CanClaim), daily.OfType("DailyBonusQuest").Any(daily.CanClaim));

    /// <summary>Until the next midnight of this device.</summary>
    public static double GetDailyQuestTimeRemainInSeconds() => GameUtils.GetTimeRemainToNextDay();

    public static IReadOnlyList<DBWeeklyQuest> GetListWeeklyQuest() => weekly.OfType("WeeklyQuest");
    public static IReadOnlyList<DBWeeklyQuest> GetListWeeklyQuestChest() => weekly.OfType("WeeklyQuestChest");
    public static IReadOnlyList<DBWeeklyQuest> GetListWeeklyQuestByVariable(string variable) => weekly.Ladder(variable);
    public static bool CanClaim(DBWeeklyQuest quest) => weekly.CanClaim(quest);
    public static bool HasWeeklyQuestUnclaim() => weekly.HasUnclaimed();
    public static bool IsWeeklyQuestClaim(string questId) => weekly.IsClaimed(questId);
    public static bool IsWeeklyQuestCompleted(string questId) => weekly.IsCompleted(questId);
    public static int GetWeeklyQuestGoalPoint(WeeklyQuestVariable variable) => weekly.NextGoal(variable.ToString());

    /// <summary>Until a week after the day on which the quests began; below 0 when they are due for new ones.</summary>
    public static double GetWeeklyQuestTimeRemainInSeconds() => GameTime.SecondsTo(WeeklyQuestUtils.NextWeek);

    public static List<DBGameAchievement> GetListGameAchievement() => GetList<DBGameAchievement>();
    public static IReadOnlyList<DBGameAchievement> GetListGameAchievementByVariable(string variable) => forLife.Ladder(variable);
    public static bool CanClaim(DBGameAchievement tier) => forLife.CanClaim(tier) && IsKnown(tier);

    /// <summary>What only a newer version of the game can pay waits for it. The quests of a day or week would be over by then.</summary>
    public static bool IsKnown(DBGameAchievement tier) => tier.rewards.TrueForAll(static reward => reward.IsKnown);

    public static bool IsGameAchievementClaim(string questId) => forLife.IsClaimed(questId);
    public static bool IsGameAchievementCompleted(string questId) => forLife.IsCompleted(questId);
    public static int GetGameAchievementGoalPoint(GameAchievementVariable variable) => forLife.NextGoal(variable.ToString());

    /// <summary>The step that a ladder shows: the first unclaimed one, or its last.</summary>
    public static DBGameAchievement? GetLowestGameAchievementByVariable(string variable) =>
        forLife.Ladder(variable).FirstOrDefault(quest => !forLife.IsClaimed(quest.questId)) ?? forLife.Ladder(variable).LastOrDefault();

    /// <summary>Whether the step that one of the ladders shows waits to be claimed.</summary>
    public static bool HasGameAchievementUnclaim() => GetListGameAchievement().DistinctBy(quest => quest.variable)
        .Any(ladder => CanClaim(GetLowestGameAchievementByVariable(ladder.variable)!));

    public static DBAchievement? GetAchievement(string achivementId) => GetItemById<DBAchievement>(achivementId);
    public static IReadOnlyList<DBAchievement> GetListAchievementByType(string type) => worldChests.All(type);
    public static IReadOnlyList<DBAchievement> GetListAchievementByVariable(string variable) => worldChestsByCounter.All(variable);

    public static List<DBGrowthJournal> GetListDBGrowthJournal() => GetList<DBGrowthJournal>();

    /// <summary>The journal is claimed page by page.</summary>
    public static bool IsGrowthJournalQuestClaimed(int index) => (GetGameData()?.data?.claimed_growth_journal_quest ?? 0) >= index;

    public static bool IsGrowthJournalQuestComplete(int quest_id) => journal.First(quest_id) is { } page
        && GetGrowthJournalQuestPoint(Word.Of<GrowthJournalVariable>(page.quest_type) ?? GrowthJournalVariable.None) >= page.goal;

    public static int GetGrowthJournalQuestPoint(GrowthJournalVariable variable) => GetGameData()?.data is not { } data ? 0 : variable switch
    {
        GrowthJournalVariable.LevelHero_Knight => GetDBPlayerHeroByNameCode("Knight")?.level ?? 0,
        GrowthJournalVariable.CompleteResearch => data.GetTotalResearch(),
        GrowthJournalVariable.CompleteGraveyard => data.graveyard_current_level - 1,
        GrowthJournalVariable.None => 0,
    };
}
