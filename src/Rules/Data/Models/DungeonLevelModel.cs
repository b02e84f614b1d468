namespace Velduran;

/// <summary>A level of a dungeon with the numbers of its row read: how strong its monsters are, and what it pays.</summary>
record DungeonLevelModel(int level, double reward, double atk, double hp)
{
    /// <summary>The strength of those who come before the boss, one after the other.</summary>
    public double[] atk_sub { get; init; } = [];

    /// <inheritdoc cref="atk_sub"/>
    public double[] hp_sub { get; init; } = [];
}

/// <summary>One of the dragon's bars. Its reward is trait material, and shards come with it.</summary>
sealed record TyrantDragonModel(int level, double reward, double atk, double hp, Dictionary<ItemRarity, int> item_reward)
    : DungeonLevelModel(level, reward, atk, hp);
