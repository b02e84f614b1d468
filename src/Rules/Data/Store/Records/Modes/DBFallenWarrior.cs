/*
 * Describes one level by scales and a reward kept as text, with two arrays in stat_sub. Those hold
 * doubles where BossRaidStatSub holds floats, so the two types are not interchangeable.
 */
namespace Velduran;

/// <summary>A level of the fallen warrior.</summary>
sealed class DBFallenWarrior : CachableObject
{
    [Key] public int id { get; set; }
    public string version { get; set; } = "";
    public int level { get; set; }
    [BigNumber] public string atk_scale { get; set; } = "";
    [BigNumber] public string hp_scale { get; set; } = "";
    [BigNumber] public string reward { get; set; } = "";
    [Json] public FallenWarriorStatSub stat_sub { get; set; } = new();

    public string getId() => id.ToString();
}

sealed class FallenWarriorStatSub
{
    public double[] hp { get; set; } = [];
    public double[] atk { get; set; } = [];
}
