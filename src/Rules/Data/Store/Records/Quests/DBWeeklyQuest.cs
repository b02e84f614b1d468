/*
 * Gives weekly quests the shape of QuestRow, so code that works on that interface can read them
 * like daily quests and achievements.
 */
namespace Velduran;

/// <summary>A quest of the week, or a chest for finishing several.</summary>
sealed class DBWeeklyQuest : QuestRow
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public string questId { get; set; } = "";
    public string type { get; set; } = "";
    [Json] public List<ItemRewardDataConfig> rewards { get; set; } = [];
    /// <summary>
    /// The text belongs to rows of type WeeklyQuest alone.
    /// </summary>
    [NameOf(typeof(WeeklyQuestVariable)), Text("DailyQuest_Achie/weekly_quest_desc_{0}", When = "type=WeeklyQuest")]
    public string variable { get; set; } = "";
    public int value { get; set; }

    public string getId() => questId;
}
