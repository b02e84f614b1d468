/*
 * Holds one row for a talent at one level.
 */
namespace Velduran;

/// <summary>A talent at one of its levels.</summary>
sealed class DBUpgrade : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    [Text("Talent/{0}"), Text("Talent/{0}_desc"), Picture("Images/Upgrade/{0}")]
    public string upgrade_name { get; set; } = "";
    public int level { get; set; }

    /// <summary>
    /// The name alone recurs at each level: Might at level 3 gives "Might_3".
    /// </summary>
    public string getId() => $"{upgrade_name}_{level}";
}
