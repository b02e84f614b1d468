namespace Velduran;

/// <summary>How often an advertisement may be offered at a place.</summary>
sealed class DBMediation : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public string placement { get; set; } = "";
    public int cap { get; set; }
    public int pace { get; set; }
    public int chance { get; set; }

    public string getId() => placement;
}
