namespace Velduran;

/// <summary>
/// What the player has of one kind of item (gear, pets, skills), by name code. They all rise by shards in the same way;
/// at the top level, shards fuse into the next item of the table.
/// </summary>
readonly struct PlayerCollection(Dictionary<string, int>? owned, Dictionary<string, int>? shards, IEnumerable<string>? worn, int maxLevel)
{
    public const int ShardsPerLevel = 5;

    /// <summary>1 for an item that is not owned. A level above the highest allowed is brought down to it for good.</summary>
    public int LevelOf(string namecode)
    {
        if (owned == null || !owned.TryGetValue(namecode, out int level)) return 1;
        return level <= maxLevel ? level : owned[namecode] = maxLevel;
    }

    public int ShardsOf(string namecode) => shards?.GetValueOrDefault(namecode) ?? 0;

    public int ShardsForNext(int level) => level == maxLevel ? 0 : ShardsPerLevel;

    public void Fill(CollectionModel model, string namecode)
    {
        model.namecode = namecode;
        model.m_Level = LevelOf(namecode);
        model.m_Unlocked = owned?.ContainsKey(namecode) ?? false;
        model.m_Equiped = worn?.Contains(namecode) ?? false;
        model.m_Shard = ShardsOf(namecode);
        model.m_RequireShard = ShardsForNext(model.m_Level);
    }

    /// <summary>Whether shards can raise an item or fuse; there is nothing that the last item could fuse into.</summary>
    public bool CanEnhanceAny(string? last)
    {
        foreach ((string namecode, int held) in shards ?? [])
        {
            int needed = ShardsForNext(LevelOf(namecode));
            if (needed > 0 ? held >= needed : held >= CollectionModel.ShardsToFuse && namecode != last) return true;
        }
        return false;
    }
}
