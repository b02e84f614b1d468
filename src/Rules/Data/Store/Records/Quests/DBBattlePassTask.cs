/*
 * Holds a battle-pass task as plain data: the name of what is counted in action, how far it must
 * go in goal, and the rewards for it.
 */
namespace Velduran;

/// <summary>A task that pays battle-pass tokens.</summary>
sealed class DBBattlePassTask : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public int season { get; set; }
    public int quest_id { get; set; }
    public string type { get; set; } = "";
    /// <summary>
    /// A name from BattlePassQuestVariable; its text is found by that name in lower case, so "Abc"
    /// would lead to BattlePass/bp_desc_abc.
    /// </summary>
    [NameOf(typeof(BattlePassQuestVariable)), Text("BattlePass/bp_desc_{0:lower}")]
    public string action { get; set; } = "";
    public int goal { get; set; }
    [Json] public List<ItemRewardDataConfig> rewards { get; set; } = [];
    [Json] public BattlePassTaskConfigData data { get; set; } = new();

    public string getId() => id.ToString();
}

/// <summary>Without members; servers send it all the same.</summary>
sealed class BattlePassTaskConfigData;
