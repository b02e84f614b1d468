/*
 * Holds one piece of gear, identified by its name_code.
 */
namespace Velduran;

/// <summary>A piece of gear.</summary>
sealed class DBEquipment : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    /// <summary>
    /// The picture path also takes the type column: type "abc" and code "xyz" give
    /// Images/UI/Gear/abc/xyz.
    /// </summary>
    [Code, Text("Equipment/{0}"), Text("Equipment/{0}_desc")]
    [Picture("Images/UI/Gear/{type}/{0}")]
    public string name_code { get; set; } = "";
    [NameOf(typeof(EquipmentType))] public string type { get; set; } = "";
    [Range(0, 7)] public int rarity { get; set; }
    public int rank { get; set; }

    public string getId() => name_code;
}
