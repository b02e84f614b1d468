namespace Velduran;

/// <summary>Gold of a patrol by its length.</summary>
sealed class DBPatrol : CachableObject
{
    [Key] public int id { get; set; }
    public string version { get; set; } = "";
    public int minutes { get; set; }
    public int gold_scale { get; set; }

    public string getId() => id.ToString();
}
