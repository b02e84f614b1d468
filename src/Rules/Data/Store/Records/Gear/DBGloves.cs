/*
 * Holds one pair of gloves, whose skill_name has to name a DBSkill. The boost is a formula in the
 * variable level, so it needs a level to give a number.
 */
namespace Velduran;

/// <summary>A pair of gloves and the skill that it boosts.</summary>
sealed class DBGloves : CachableObject
{
    [Key] public int id { get; set; }
    public string version { get; set; } = "";
    [Text("Gloves/{0}"), Text("Equipment/{0}"), Picture("Images/UI/Gear/gloves/{0}")]
    public string namecode { get; set; } = "";
    [Range(0, 7)] public int rarity { get; set; }
    [NameOf(typeof(DBSkill))] public string skill_name { get; set; } = "";
    [Formula("level")] public string fn_skill_boost { get; set; } = "";

    public string getId() => id.ToString();
}
