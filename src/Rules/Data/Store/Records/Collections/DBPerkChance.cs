/*
 * Holds the chances of one perk, identified by the perk's code instead of its numeric id.
 */
namespace Velduran;

/// <summary>How likely a perk is offered, per world.</summary>
sealed class DBPerkChance : CachableObject
{
    public int id { get; set; }
    public int version { get; set; }
    [Code, NameOf(typeof(DBPerk))] public string perk { get; set; } = "";
    public string tag { get; set; } = "";
    public int tag_weight { get; set; }
    /// <summary>
    /// Whole numbers under text keys, so a number used as a key has to be turned into text first.
    /// </summary>
    [Json] public Dictionary<string, int> data { get; set; } = [];

    public string getId() => perk;
}
