/*
 * Describes one boost as data. Its value is a formula over level kept as text, so the row alone
 * gives no number for the stat.
 */
namespace Velduran;

/// <summary>A boost on offer in the Balrog challenge.</summary>
sealed class DBChallengeBalrogBoost : CachableObject
{
    [Key] public int id { get; set; }
    public string version { get; set; } = "";
    public string namecode { get; set; } = "";
    [Text("Balrog/field_{0}")] public string stat { get; set; } = "";
    [Formula("level")] public string fn_value { get; set; } = "";
    public int rate { get; set; }

    public string getId() => id.ToString();
}
