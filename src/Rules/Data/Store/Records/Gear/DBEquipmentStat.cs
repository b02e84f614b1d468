namespace Velduran;

/// <summary>The stat formulas of a gear type at a level, one per rarity.</summary>
sealed class DBEquipmentStat : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public string type { get; set; } = "";
    public int level { get; set; }
    [Json] public EquipmentStatData values { get; set; } = new();
    [Json] public DBData data { get; set; } = new();

    public string getId() => $"{type}_{level}";
}

sealed class EquipmentStatData
{
    public string common { get; set; } = "";
    public string uncommon { get; set; } = "";
    public string rare { get; set; } = "";
    public string epic { get; set; } = "";
    public string legendary { get; set; } = "";
    public string mythical { get; set; } = "";

    public string GetDataByRarity(int rarity) => rarity switch
    {
        1 => uncommon,
        2 => rare,
        3 => epic,
        4 => legendary,
        5 => mythical,
        _ => common,
    };
}

/// <summary>Without members; servers send it all the same.</summary>
sealed class DBData;
