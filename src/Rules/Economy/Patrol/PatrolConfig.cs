namespace Velduran;

/// <summary>What a patrol of each level is worth by the configuration.</summary>
sealed class PatrolConfig
{
    public int quick_patrol_level = 5;
    public int max_patrol_level = 720;

    /// <summary>Level 1 first.</summary>
    public readonly List<PatrolConfigData> list_config = [];

    /// <summary>None outside the table. A row with equipment brings one piece, whatever its count.</summary>
    public OfferData? GetPatrolReward(int level)
    {
        if (list_config.ElementAtOrDefault(level - 1) is not { } row) return null;
        SimpleLog.Log($"Patrol: get reward level {level} - material: {row.patrol_material} - rainbow: 0");
        return new()
        {
            gold = row.patrol_gold, material = new() { ["random"] = row.patrol_material }, hero_material = row.patrol_hero_material,
            equipments = row.patrol_equipment > 0 ? [new() { level = 1 }] : [],
        };
    }
}

sealed record PatrolConfigData(int patrol_gold, int patrol_exp, int patrol_material, int patrol_equipment, int patrol_hero_material);
