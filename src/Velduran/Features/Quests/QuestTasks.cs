/*
 * Turns quest rows and the player's counters into Claimable items for the lists and chest bars.
 * Progress and claimed state are read while a sequence is enumerated, so callers enumerate again
 * to see changes. Each item carries its own claim through OfflineLogic and, where the variable is
 * a known word, its way through Go. Weekly quests and chests share OfWeek, and Describe words the
 * weekly quests and achievements.
 */
namespace Velduran;

/// <summary>The quests of the day, of the week and for life, as they stand now.</summary>
static class QuestTasks
{
    const string Bonus = "DailyBonusQuest", Chest = "Images/Shop/ChestGold";

    /// <summary>
    /// Game data with a player in it must be loaded before any list is enumerated; the two
    /// exclamation marks only quiet the compiler.
    /// </summary>
    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    /// <summary>
    /// A bonus quest differs in its title and in the video that its claim asks for. The chest
    /// covers the rewards only if more than one is left without the daily tokens: a token and gold
    /// show as they are, a token, gold and rubies get the chest.
    /// </summary>
    public static IEnumerable<Claimable> Daily() => DBHelper.GetListDailyQuest().Select(static quest => new Claimable(
        quest.questId, $"{Text(quest.type == Bonus ? "BonusQuest" : "Quest")}: {Text("daily_quest_desc_" + quest.variable)}",
        Player.GetDailyQuestPoint(quest.variable), quest.value, quest.rewards.ForToday().Shown(), () => OfflineLogic.ClaimDailyQuest(quest))
    {
        IsClaimed = DBHelper.IsDailyQuestClaim(quest.questId),
        GoTo = Word.Of<DailyQuestVariable>(quest.variable) is { } counted ? Go.To(counted) : null,
        Video = quest.type == Bonus ? "daily_quest_watch_ads_claim" : "",
        Cover = quest.rewards.Count(static reward => reward.item_type != nameof(RewardType.daily_quest_token)) > 1 ? Chest : "",
    });

    public static IEnumerable<Claimable> Weekly() =>
        DBHelper.GetListWeeklyQuest().Select(static quest => OfWeek(quest, Describe("weekly_quest_desc_", quest)));

    /// <summary>
    /// Chests are rows of the same type as weekly quests, with a goal and a claim alike, but they
    /// carry no text.
    /// </summary>
    public static IEnumerable<Claimable> WeeklyChests() => DBHelper.GetListWeeklyQuestChest().Select(static chest => OfWeek(chest, text: ""));

    /// <summary>Of each ladder the step that is next.</summary>
    public static IEnumerable<Claimable> Achievements() => DBHelper.GetListGameAchievement().DistinctBy(static tier => tier.variable)
        .Select(static ladder => DBHelper.GetLowestGameAchievementByVariable(ladder.variable)!)
        .Select(static tier => new Claimable(tier.variable, Describe("game_achievement_desc_", tier),
            Player.GetGameAchievementPoint(tier.variable), tier.value, tier.rewards.ForToday().Shown(), () => OfflineLogic.ClaimGameAchievement(tier))
        {
            IsClaimed = DBHelper.IsGameAchievementClaim(tier.questId),
            GoTo = Word.Of<GameAchievementVariable>(tier.variable) is { } counted ? Go.To(counted) : null,
        });

    static Claimable OfWeek(DBWeeklyQuest quest, string text) =>
        new(quest.questId, text, Player.GetWeeklyQuestPoint(quest.variable), quest.value, quest.rewards.ForToday().Shown(), () => OfflineLogic.ClaimWeeklyQuest(quest))
        {
            IsClaimed = DBHelper.IsWeeklyQuestClaim(quest.questId),
            GoTo = Word.Of<WeeklyQuestVariable>(quest.variable) is { } counted ? Go.To(counted) : null,
        };

    /// <summary>A goal of one has words of its own where the plural would be wrong.</summary>
    static string Describe(string family, QuestRow quest)
    {
        // For a goal of 1 the name with "_one" at its end is looked up, with the plural text
        // passed along; a goal of 7 uses the plural directly. Either text gets the number through
        // string.Format, so a stray brace in a translation would throw.
        string many = Text(family + quest.variable);
        return string.Format(quest.value == 1 ? LanguageUtils.GetLocalizeString($"{family}{quest.variable}_one", many, LanguageCategory.DailyQuest_Achie) : many, Readable.Number(quest.value));
    }

    static string Text(string name) => LanguageUtils.GetLocalizeShort(name, LanguageCategory.DailyQuest_Achie);
}
