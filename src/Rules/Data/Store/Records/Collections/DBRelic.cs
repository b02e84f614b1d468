/*
 * Holds one relic and its skill, identified by namecode. The unlock cost belongs to the row's
 * position instead of its relic, so reordering rows changes what summons cost.
 */
namespace Velduran;

/// <summary>A relic. The n-th summon costs the price of the n-th row, whichever relic it brings.</summary>
sealed class DBRelic : CachableObject
{
    [Key] public int id { get; set; }
    public string version { get; set; } = "";
    [Code, NameOf(typeof(RelicNamecode)), Text("Relic/{0}"), Text("Relic/{0}_desc"), Picture("Images/UI/Relic/RelicIcon/Mask/relic_{0}")]
    public string namecode { get; set; } = "";
    /// <summary>
    /// The upper limit is 6 here, whereas pets and skills allow a rarity up to 7.
    /// </summary>
    [Range(0, 6)] public int relic_class { get; set; }
    public int special { get; set; }
    [Json] public RelicUnlockCostData unlock_cost { get; set; } = new();
    [Json] public RelicSkillData skill_data { get; set; } = new();

    public string getId() => namecode;
}

sealed class RelicUnlockCostData
{
    /// <summary>
    /// Kept as text and marked as a big number, so parse it as such before calculating with it.
    /// </summary>
    [BigNumber] public string cost { get; set; } = "";
}

sealed class RelicSkillData
{
    public string namecode { get; set; } = "";
    public float cooldown { get; set; }
    public string value_type { get; set; } = "";
    /// <summary>
    /// A formula in the variable level, next to plain numbers in list_value and a limit kept as
    /// text in max_value.
    /// </summary>
    [Formula("level")] public string fn_value { get; set; } = "";
    public string max_value { get; set; } = "";
    public float[] list_value { get; set; } = [];
}
