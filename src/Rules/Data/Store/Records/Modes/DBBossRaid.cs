/*
 * Describes one raid level: the scales for attack and health as text, and two float arrays for the
 * same two stats. The arrays start empty, so reading by index needs a length check.
 */
namespace Velduran;

/// <summary>A level of the boss raid.</summary>
sealed class DBBossRaid : CachableObject
{
    [Key] public int id { get; set; }
    public string version { get; set; } = "";
    public int level { get; set; }
    [BigNumber] public string atk_scale { get; set; } = "";
    [BigNumber] public string hp_scale { get; set; } = "";
    public int reward { get; set; }
    [Json] public BossRaidStatSub stat_sub { get; set; } = new();

    public string getId() => id.ToString();
}

sealed class BossRaidStatSub
{
    public float[] hp { get; set; } = [];
    public float[] atk { get; set; } = [];
}
