/*
 * Holds one level of one research, so a research with five levels takes five rows. Each level has
 * its own value, cost and time.
 */
namespace Velduran;

/// <summary>A level of a research.</summary>
sealed class DBResearch : CachableObject
{
    [Key] public int id { get; set; }
    public string version { get; set; } = "";
    public string namecode { get; set; } = "";
    [Text("Research/{0}"), Picture("Images/UI/ResearchIcon/{0}")] public string type { get; set; } = "";
    /// <summary>
    /// The code lands in the middle of the text key: "abc" gives Research/research_abc_desc.
    /// </summary>
    [Text("Research/research_{0}_desc")] public string boost { get; set; } = "";
    public int level { get; set; }
    public float value { get; set; }
    public string value_type { get; set; } = "";
    public int cost { get; set; }
    public float research_time { get; set; }

    public string getId() => id.ToString();
}
