namespace Velduran;

/// <summary>The experience that a hero needs to reach a level.</summary>
sealed class DBHeroUpgrade : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public int level { get; set; }
    public int exp { get; set; }

    public string getId() => id.ToString();
}
