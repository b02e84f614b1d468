/*
 * Holds one challenge chapter as a table row. The stored key is id, while getId answers with index
 * as text.
 */
namespace Velduran;

/// <summary>A challenge chapter and its rewards.</summary>
sealed class DBChallengeMode : CachableObject
{
    [Key] public int id { get; set; }
    public int world { get; set; }
    public int number { get; set; }
    public int version { get; set; }
    public int index { get; set; }
    [Json] public List<ItemRewardDataConfig> rewards { get; set; } = [];

    /// <summary>
    /// Rows that share an index, such as two versions of one chapter, answer with the same text
    /// here.
    /// </summary>
    public string getId() => index.ToString();
}
