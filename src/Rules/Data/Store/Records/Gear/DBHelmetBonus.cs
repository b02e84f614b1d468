/*
 * Holds one possible helmet stat: stat_type names the HeroMainStat, and the formula gives its size
 * for a level.
 */
namespace Velduran;

/// <summary>An extra stat that a helmet can carry.</summary>
sealed class DBHelmetBonus : CachableObject
{
    [Key] public int id { get; set; }
    public string version { get; set; } = "";
    public string name_code { get; set; } = "";
    [NameOf(typeof(HeroMainStat))] public string stat_type { get; set; } = "";
    [Formula("level")] public string formular { get; set; } = "";

    public string getId() => id.ToString();
}
