namespace Velduran;

/// <summary>A blessing on offer between the waves of the fallen warrior.</summary>
sealed class DBFallenWarriorBoost : CachableObject
{
    [Key] public int id { get; set; }
    public string version { get; set; } = "";
    [Text("Dungeon/boost_{0}")] public string name_code { get; set; } = "";
    [NameOf(typeof(HeroMainStat))] public string boost_type { get; set; } = "";
    public float value { get; set; }
    public int chance_weight { get; set; }

    public string getId() => id.ToString();
}
