/*
 * Describes a line of a reward box as plain data; the lines that make up a box share its boxId.
 * What a line gives is named by item, and tag narrows that down for some items.
 */
namespace Velduran;

/// <summary>One line of a reward box.</summary>
sealed class DBGachaBox : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    [Code] public string boxId { get; set; } = "";
    /// <summary>
    /// May also name another box, so boxes can be nested.
    /// </summary>
    [NameOf(typeof(BoxItem), typeof(DBGachaBox), typeof(DBMerchantShop), typeof(DBEquipment), typeof(EquipmentType))] public string item { get; set; } = "";
    [Picture("Images/UI/{0}")] public string icon { get; set; } = "";
    /// <summary>
    /// What counts as a valid tag depends on item: a hero's name for Hero, a KeyKind for Key, a
    /// piece of equipment for ShardWeapon.
    /// </summary>
    [NameOf(typeof(DBHeroConfig), When = "item=Hero"), NameOf(typeof(KeyKind), When = "item=Key")]
    [NameOf(typeof(DBEquipment), When = "item=ShardWeapon"), NameOf(typeof(DBEquipment), When = "item=ShardArmor")]
    [NameOf(typeof(DBPet), When = "item=ShardPet"), NameOf(typeof(DBSkill), When = "item=ShardSkill"), NameOf(typeof(DBSkin), When = "item=Skin")]
    public string tag { get; set; } = "";
    public int rarity { get; set; }
    public int min { get; set; }
    public int max { get; set; }
    public int random_each { get; set; }
    public int chance { get; set; }
    public int weight { get; set; }
    [Json] public Dictionary<string, string> data { get; set; } = [];

    public string getId() => id.ToString();
}
