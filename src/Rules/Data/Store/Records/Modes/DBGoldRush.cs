/*
 * Describes one level. Health and reward are numbers kept as text, and compared as strings "9"
 * would come after "10".
 */
namespace Velduran;

/// <summary>A level of the gold rush.</summary>
sealed class DBGoldRush : CachableObject
{
    [Key] public int id { get; set; }
    public string version { get; set; } = "";
    public int level { get; set; }
    [BigNumber] public string hp { get; set; } = "";
    [BigNumber] public string reward { get; set; } = "";

    public string getId() => id.ToString();
}
