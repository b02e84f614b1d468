/*
 * Holds one helmet, whose hero has to name a DBHeroConfig. The damage bonuses are a list that
 * starts empty.
 */
namespace Velduran;

/// <summary>A helmet, made for one hero.</summary>
sealed class DBHelmet : CachableObject
{
    [Key] public int id { get; set; }
    public string version { get; set; } = "";
    [Text("Helmet/{0}"), Text("Equipment/{0}"), Picture("Images/UI/Gear/helmet/{0}")]
    public string name_code { get; set; } = "";
    [NameOf(typeof(DBHeroConfig))] public string hero { get; set; } = "";
    [Json] public List<float> skill_dmg_bonus { get; set; } = [];

    public string getId() => id.ToString();
}
