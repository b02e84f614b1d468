/*
 * Holds one grade of a trait, so a trait with several grades takes several rows that differ in
 * rank and value.
 */
namespace Velduran;

/// <summary>A trait at one of its grades.</summary>
sealed class DBTrait : CachableObject
{
    [Key] public int id { get; set; }
    public string version { get; set; } = "";
    public string namecode { get; set; } = "";
    [NameOf(typeof(HeroMainStat)), Text("Default/trait_desc_{0}")] public string trait_type { get; set; } = "";
    public int rank { get; set; }
    public float value { get; set; }

    public string getId() => id.ToString();
}
