/*
 * Ties a level of a blessing to its goal and to the effects it has at that level.
 */
namespace Velduran;

/// <summary>A level of a blessing.</summary>
sealed class DBFavour : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public string favour_type { get; set; } = "";
    public int level { get; set; }
    public int goal { get; set; }
    [Json] public FavourStatEffect value { get; set; } = new();

    /// <summary>
    /// Type and level together make the key, since neither is enough alone: type "x" at level 3
    /// gives "x_3".
    /// </summary>
    public string getId() => $"{favour_type}_{level}";
}

sealed class FavourStatEffect
{
    public double GoldObtain { get; set; }
    public double ATK { get; set; }
    public double HP { get; set; }
    public double FavourSkillCooldown { get; set; }
}
