namespace Velduran;

/// <summary>A change that the game server has yet to hear of.</summary>
sealed class DBUpdateTask : CachableObject
{
    /// <summary>None until the row is stored.</summary>
    [Key(AutoNumbered = true)] public int? id { get; set; }
    public string name_code { get; set; } = "";
    public string type { get; set; } = "";
    public string data { get; set; } = "";
    public int status { get; set; }
    public int retry_count { get; set; }

    public string getId() => id.ToString() ?? "";
}
