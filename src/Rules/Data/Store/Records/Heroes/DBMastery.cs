/*
 * Describes one mastery node as plain data: its boost, its highest level, a cost, and a condition
 * made of a group and a list of required numbers. The value is a formula over level, kept as text
 * and not worked out here.
 */
namespace Velduran;

/// <summary>A node of the mastery tree.</summary>
sealed class DBMastery : CachableObject
{
    [Key] public int id { get; set; }
    public string version { get; set; } = "";
    public string mastery_id { get; set; } = "";
    public string type { get; set; } = "";
    [Text("Mastery/mastery_{0}_desc"), Picture("Images/UI/Mastery/MasteryIcon/mastery_{0}")]
    public string boost { get; set; } = "";
    public int max_level { get; set; }
    [Formula("level")] public string value_fn { get; set; } = "";
    public int cost { get; set; }
    [Json] public MasteryCondition condition { get; set; } = new();

    public string getId() => id.ToString();
}

sealed class MasteryCondition
{
    public int group { get; set; }
    public List<int> require { get; set; } = [];
}
