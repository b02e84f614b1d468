namespace Velduran;

/// <summary>A hero that the player owns.</summary>
sealed class DBPlayerHero : CachableObject
{
    [Key] public string uid { get; set; } = "";
    public int level { get; set; }
    public int promotion { get; set; }
    public int exp { get; set; }
    public int current_skin { get; set; }
    public string playerUid { get; set; } = "";
    public string hero_name_code { get; set; } = "";
    public int busy_status { get; set; }
    public int power { get; set; }

    public string getId() => uid;

    /// <summary>Lifts what a damaged or very old row may hold to the lowest that a hero can be.</summary>
    public void Normalize()
    {
        level = Math.Max(level, 1);
        promotion = Math.Max(promotion, 0);
    }
}
