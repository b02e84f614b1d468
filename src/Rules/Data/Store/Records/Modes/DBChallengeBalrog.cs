/*
 * Describes one challenge level by two scales kept as text, which need parsing before arithmetic.
 * The id is the row key, not the level.
 */
namespace Velduran;

/// <summary>A level of the Balrog challenge.</summary>
sealed class DBChallengeBalrog : CachableObject
{
    [Key] public int id { get; set; }
    public string version { get; set; } = "";
    public int level { get; set; }
    [BigNumber] public string atk_scale { get; set; } = "";
    [BigNumber] public string hp_scale { get; set; } = "";

    public string getId() => id.ToString();
}
