namespace Velduran;

/// <summary>What reaching a level of the Balrog challenge gives for good.</summary>
sealed class DBChallengeBalrogBonus : CachableObject
{
    [Key] public int id { get; set; }
    public string version { get; set; } = "";
    public int level { get; set; }
    [Text("Balrog/bonus_{0}")] public string bonus { get; set; } = "";
    public int value { get; set; }

    public string getId() => id.ToString();
}
