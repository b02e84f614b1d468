/*
 * Holds one event task with its rewards, identified by questId.
 */
namespace Velduran;

/// <summary>A task of the season event.</summary>
sealed class DBSeasonEventQuest : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public string event_code { get; set; } = "";
    public string questId { get; set; } = "";
    [Json] public List<ItemRewardDataConfig> rewards { get; set; } = [];
    /// <summary>
    /// The value has to name a SeasonEventQuestType and also completes the key of the task's
    /// description.
    /// </summary>
    [NameOf(typeof(SeasonEventQuestType)), Text("SeasonEvent/season_event_quest_desc_{0}")]
    public string variable { get; set; } = "";
    public int value { get; set; }

    public string getId() => questId;
}
