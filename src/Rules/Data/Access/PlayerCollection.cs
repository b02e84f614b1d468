namespace Velduran;

/// <summary>
/// What the player has of one kind of item (gear, pets, skills), by name code. They all rise by shards in the same way;
/// at the top level, shards fuse into the next item of the table. A name that is null is nobody's.
/// </summary>
readonly struct PlayerCollection(Dictionary<string, int>? owned, Dictionary<string, int>? shards, IEnumerable<string>? worn, int maxLevel)
{
    public const int ShardsPerLevel = 5;

    /// <summary>1 for an item that is not owned. A level above the highest allowed is brought down to it for good.</summary>
    public int LevelOf(string? namecode)
    {
        if (namecode == null || owned == null || !owned.TryGetValue(namecode, out int level)) return 1;
        return level <= maxLevel ? level : owned[namecode] = maxLevel;
    }

    public bool Owns(string? namecode) => namecode != null && owned?.ContainsKey(namecode) == true;
    public bool Wears(string? namecode) => namecode != null && worn?.Contains(namecode) == true;
    public int ShardsOf(string? namecode) => namecode == null ? 0 : shards?.GetValueOrDefault(namecode) ?? 0;

    public int ShardsForNext(int level) => level == maxLevel ? 0 : ShardsPerLevel;

    public void Fill(CollectionModel model, string namecode)
    {
        model.namecode = namecode;
        model.m_Level = LevelOf(namecode);
        model.m_Unlocked = Owns(namecode);
        model.m_Equiped = Wears(namecode);
        model.m_Shard = ShardsOf(namecode);
        model.m_RequireShard = ShardsForNext(model.m_Level);
    }

    /// <summary>Whether shards can raise or fuse one of these, weakest first; there is nothing that the last could fuse into.</summary>
    public bool CanEnhanceAny(List<string> namecodes)
    {
        for (int i = 0; i < namecodes.Count; i++)
        {
            int held = ShardsOf(namecodes[i]), needed = ShardsForNext(LevelOf(namecodes[i]));
            if (needed > 0 ? held >= needed : held >= CollectionModel.ShardsToFuse && i < namecodes.Count - 1) return true;
        }
        return false;
    }
}
