namespace Velduran;

/// <summary>What bringing so many heroes (`level`) to the Balrog challenge adds to its gloves.</summary>
sealed class DBChallengeBalrogBonus : CachableObject
{
    [Key] public int id { get; set; }
    public string version { get; set; } = "";
    public int level { get; set; }
    [Text("Balrog/bonus_{0}")] public string bonus { get; set; } = "";
    public int value { get; set; }

    public string getId() => id.ToString();
}
