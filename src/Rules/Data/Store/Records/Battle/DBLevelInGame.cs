namespace Velduran;

/// <summary>The experience for a level within a run.</summary>
sealed class DBLevelInGame : CachableObject
{
    [Key] public int id { get; set; }
    public int level { get; set; }
    public float exp { get; set; }

    public string getId() => id.ToString();
}
