namespace Velduran;

/// <summary>A value of the game's balance, by name.</summary>
sealed class DBGameConfig : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public string name { get; set; } = "";
    public string value { get; set; } = "";

    public string getId() => name;
}
