/*
 * Holds one collection: the items that belong to it, the stat it raises and the formula for the
 * bonus.
 */
namespace Velduran;

/// <summary>A set of items; owning and improving all of them gives a bonus.</summary>
sealed class DBCollectionBook : CachableObject
{
    [Key] public int id { get; set; }
    public string version { get; set; } = "";
    [Text("CollectionBook/{0}")] public string namecode { get; set; } = "";
    [Text("CollectionBook/{0}")] public string type { get; set; } = "";
    /// <summary>
    /// The type column decides which table the names belong to: Gear means DBEquipment, Skill means
    /// DBSkill and Pet means DBPet.
    /// </summary>
    [Json, NameOf(typeof(DBEquipment), When = "type=Gear"), NameOf(typeof(DBSkill), When = "type=Skill")]
    [NameOf(typeof(DBPet), When = "type=Pet")]
    public List<string> items { get; set; } = [];
    [NameOf(typeof(HeroMainStat))] public string stat_type { get; set; } = "";
    [Formula("level")] public string fn_value { get; set; } = "";

    public string getId() => id.ToString();
}
