/*
 * Describes a queued quest as plain data: its place in index, its type and goal, and what it pays.
 */
namespace Velduran;

/// <summary>The quests on the home screen, one after the other.</summary>
sealed class DBQuestQueue : CachableObject
{
    [Key] public int id { get; set; }
    public int index { get; set; }
    public string name_code { get; set; } = "";
    /// <summary>
    /// Text here, where the other quest rows have a number, so it cannot be compared with theirs as
    /// it is.
    /// </summary>
    public string version { get; set; } = "";
    /// <summary>
    /// Takes the names of QuestQueueType except EnhanceHeroLevel.
    /// </summary>
    [NameOf(typeof(QuestQueueType), Except = nameof(QuestQueueType.EnhanceHeroLevel))]
    public string quest_type { get; set; } = "";
    public int goal { get; set; }
    [Json] public List<ItemRewardDataConfig> reward { get; set; } = [];
    [Json] public QuestQueueConfigData data { get; set; } = new();

    public string getId() => id.ToString();
}

sealed class QuestQueueConfigData
{
    public List<int> list_value { get; set; } = [];
}
