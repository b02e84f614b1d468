namespace Velduran;

/// <summary>A kind of mole: how tough it is, what it is worth, how long it shows.</summary>
sealed class DBMiniEventWhackAMoleHole : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public string mode_type { get; set; } = "";
    public int health { get; set; }
    public int point { get; set; }
    public string show_time { get; set; } = "";
    public string spawn_rate { get; set; } = "";
    [Json] public Dictionary<string, string> data { get; set; } = [];

    public string getId() => id.ToString();
}
