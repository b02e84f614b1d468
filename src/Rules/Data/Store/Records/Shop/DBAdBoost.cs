namespace Velduran;

/// <summary>A battle boost for a video.</summary>
sealed class DBAdBoost : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    [Text("Default/{0}"), Picture("Images/DunMere/AdBoost/{0}")] public string name_code { get; set; } = "";
    public string stat { get; set; } = "";
    public string op { get; set; } = "";
    public int weight { get; set; }
    [Json] public List<int> e_worlds { get; set; } = [];

    public string getId() => name_code;

    /// <summary>The worth in a world; worlds without a value of their own take the last one.</summary>
    public int GetValue(int worldId) =>
        worldId >= 1 && worldId <= e_worlds.Count ? e_worlds[worldId - 1] : e_worlds.LastOrDefault();
}
