/*
 * Holds a step of the fund as plain data: a level and three separate reward lists, one free and
 * two for funds.
 */
namespace Velduran;

/// <summary>A step of the growth fund.</summary>
sealed class DBGrowthFund : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public int fundId { get; set; }
    [NameOf(typeof(GrowthFundPack))] public string pack { get; set; } = "";
    public int level { get; set; }
    [Json] public List<ItemRewardDataConfig> reward_free { get; set; } = [];
    [Json] public List<ItemRewardDataConfig> reward_fund1 { get; set; } = [];
    [Json] public List<ItemRewardDataConfig> reward_fund2 { get; set; } = [];

    public string getId() => fundId.ToString();
}

/// <summary>
/// The pack column holds these names as text, so renaming a member means changing the rows too.
/// </summary>
enum GrowthFundPack { Normal, Elite, Expert }
