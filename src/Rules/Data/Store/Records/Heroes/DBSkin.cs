/*
 * Describes one skin as plain data, tied through item_code to the name of a DBHeroConfig. The id
 * is the numeric key as text, while name_code serves for the texts and the picture.
 */
namespace Velduran;

/// <summary>Another look for a hero or a weapon.</summary>
sealed class DBSkin : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public int type { get; set; }
    [Code, Text("Default/{0}"), Text("Info_Item/skin_{0}"), Picture("Images/DunMere/Skin/{0}")]
    public string name_code { get; set; } = "";
    public string name { get; set; } = "";
    [NameOf(typeof(DBHeroConfig))] public string item_code { get; set; } = "";
    public string skin_name { get; set; } = "";
    [Range(0, 7)] public int rarity { get; set; }
    public string place { get; set; } = "";

    public string getId() => id.ToString();
}
