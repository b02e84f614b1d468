/*
 * Describes one dragon level. Its item reward is stored as one count for each rarity, which a
 * method turns into a dictionary.
 */
namespace Velduran;

/// <summary>A level of the tyrant dragon.</summary>
sealed class DBTyrantDragon : CachableObject
{
    [Key] public int id { get; set; }
    public string version { get; set; } = "";
    public string namecode { get; set; } = "";
    public int level { get; set; }
    [BigNumber] public string atk { get; set; } = "";
    [BigNumber] public string hp { get; set; } = "";
    public int reward { get; set; }
    [Json] public TyrantDragonItemRewardData item_reward { get; set; } = new();

    public string getId() => id.ToString();
}

sealed class TyrantDragonItemRewardData
{
    public int common { get; set; }
    public int uncommon { get; set; }
    public int rare { get; set; }
    public int epic { get; set; }
    public int legendary { get; set; }
    public int mythic { get; set; }
    public int exotic { get; set; }

    /// <summary>How many items of each rarity; those that come at all.</summary>
    public Dictionary<ItemRarity, int> ConvertRewardDic()
    {
        // The place in this array becomes the number of the ItemRarity, so the order must follow
        // the enum's values, from 0 for common to 6 for exotic.
        int[] counts = [common, uncommon, rare, epic, legendary, mythic, exotic];
        // Counts of zero or less get no entry: common 3, rare 1 and the rest 0 give two entries,
        // for the rarities 0 and 2.
        return counts.Index().Where(entry => entry.Item > 0).ToDictionary(entry => (ItemRarity)entry.Index, entry => entry.Item);
    }
}
