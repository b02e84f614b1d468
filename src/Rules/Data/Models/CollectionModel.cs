namespace Velduran;

/// <summary>A gear, pet or skill of the player's collections: all of them rise by shards to the top level of their kind.</summary>
abstract class CollectionModel
{
    static readonly string[] variables = ["level", "rarity"];

    public const int ShardsToFuse = 5;

    /// <summary>Of its row; pictures, texts and saved progress hold it too.</summary>
    public string namecode = "";

    public ItemRarity m_Rarity;
    public int m_Level;

    /// <summary>The player owns it.</summary>
    public bool m_Unlocked;

    public bool m_Equiped;
    public int m_Shard;

    /// <summary>Shards for the next level; 0 at the highest.</summary>
    public int m_RequireShard;

    /// <summary>Works out everything that depends on the level.</summary>
    public abstract void CalcStat();

    /// <summary>From here on shards no longer raise it but fuse into the next one.</summary>
    public bool IsAtTop => m_RequireShard == 0;

    public bool CanUpgrade() => !IsAtTop && m_Shard >= m_RequireShard;
    public bool CanFuse() => IsAtTop && m_Shard >= ShardsToFuse;

    /// <summary>What a formula gives at this item's level and rarity.</summary>
    protected double ValueOf(string formula) => MyUtils.ParseFunc(formula, variables).Evaluate(m_Level, (int)m_Rarity);
}
