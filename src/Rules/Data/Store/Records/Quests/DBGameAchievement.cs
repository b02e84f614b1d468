namespace Velduran;

/// <summary>A quest for life; those with the same counter form a ladder.</summary>
sealed class DBGameAchievement : QuestRow
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public string questId { get; set; } = "";
    public string type { get; set; } = "";
    [Json] public List<ItemRewardDataConfig> rewards { get; set; } = [];
    [NameOf(typeof(GameAchievementVariable)), Text("DailyQuest_Achie/game_achievement_desc_{0}")]
    public string variable { get; set; } = "";
    public int value { get; set; }

    public string getId() => questId;
}
