namespace Velduran;

/// <summary>A quest of the day, or a chest for finishing several.</summary>
sealed class DBDailyQuest : QuestRow
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public string questId { get; set; } = "";
    public string type { get; set; } = "";
    [Json] public List<ItemRewardDataConfig> rewards { get; set; } = [];
    [NameOf(typeof(DailyQuestVariable)), Text("DailyQuest_Achie/daily_quest_desc_{0}")]
    public string variable { get; set; } = "";
    public int value { get; set; }

    public string getId() => questId;
}
