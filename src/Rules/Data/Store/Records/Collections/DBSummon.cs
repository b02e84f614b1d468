/*
 * Holds the rarity chances of one summon level, with a column for each of the seven rarities. Gear
 * and helmets have separate upgrade requirements.
 */
namespace Velduran;

/// <summary>The chances of each rarity at a summon level.</summary>
sealed class DBSummon : CachableObject
{
    [Key] public int id { get; set; }
    public string version { get; set; } = "";
    public int level { get; set; }
    /// <summary>
    /// The rarities are named columns from common to exotic, so code that works by rarity number
    /// has to map it to a name.
    /// </summary>
    public float common { get; set; }
    public float uncommon { get; set; }
    public float rare { get; set; }
    public float epic { get; set; }
    public float legendary { get; set; }
    public float mythic { get; set; }
    public float exotic { get; set; }
    public int upgrade_require { get; set; }
    public int helmet_upgrade_require { get; set; }

    public string getId() => id.ToString();
}
