/*
 * Pairs a counter name from GrowthJournalVariable with a goal and rewards, as plain data.
 */
namespace Velduran;

/// <summary>A page of the growth journal.</summary>
sealed class DBGrowthJournal : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public int quest_id { get; set; }
    [NameOf(typeof(GrowthJournalVariable)), Text("GrowthJournal/growth_journal_quest_desc_{0}")]
    public string quest_type { get; set; } = "";
    public int goal { get; set; }
    [Json] public List<ItemRewardDataConfig> rewards { get; set; } = [];

    /// <summary>
    /// The key comes from id, not from quest_id, which is a separate column and may differ.
    /// </summary>
    public string getId() => id.ToString();
}
