/*
 * Holds one perk with its active stats, its passive stats and the settings for offering it. Active
 * stats take one nullable column per level, whereas passive stats are a list of named arrays in
 * one JSON column. Rows are identified by name_code, which also ties them to DBPerkChance.
 */
namespace Velduran;

/// <summary>A perk that can be picked during a run.</summary>
sealed class DBPerk : CachableObject
{
    public int id { get; set; }
    public int version { get; set; }
    public string name { get; set; } = "";
    /// <summary>
    /// The code has to exist in both DBPerkChance and PerkType, and it also builds two text keys
    /// and the picture path. Changing it means changing all of these together.
    /// </summary>
    [Code, Text("Perk/{0}_name"), Text("Default/{0}"), Picture("Images/Perk/{0}"), NameOf(typeof(DBPerkChance)), NameOf(typeof(PerkType))]
    public string name_code { get; set; } = "";
    public string category { get; set; } = "";

    /// <summary>A perk has as many levels as there are stats.</summary>
    [Json] public ActivePerkStat? active_lv1 { get; set; }
    /// <summary>
    /// Null means that the perk has no such level. With levels 1 to 3 filled and 4 and 5 null, the
    /// perk has three levels.
    /// </summary>
    [Json] public ActivePerkStat? active_lv2 { get; set; }
    [Json] public ActivePerkStat? active_lv3 { get; set; }
    [Json] public ActivePerkStat? active_lv4 { get; set; }
    [Json] public ActivePerkStat? active_lv5 { get; set; }
    public string passive_stats { get; set; } = "";
    [Json] public PassiveStatData passive_level_values { get; set; } = new();
    public string perk_cond { get; set; } = "";
    public string upgrade_info { get; set; } = "";
    public int act_unlock { get; set; }
    [Json] public PerkData data { get; set; } = new();

    public string getId() => name_code;
}

/// <summary>
/// The active values of one perk level; numbers left unset are 0.
/// </summary>
sealed class ActivePerkStat
{
    public float dmgRatio { get; set; }
    public float knockback { get; set; }
    public float duration { get; set; }
    public float size { get; set; }
    public float speed { get; set; }
    public float cooldown { get; set; }
    public int projectileCount { get; set; }
    public int pierceCount { get; set; }
    public float hpRatio { get; set; }
}

sealed class PassiveStatData
{
    public List<PassiveStatDetail> stats { get; set; } = [];
}

sealed class PassiveStatDetail
{
    /// <summary>
    /// This name says which stat the numbers in passive_values belong to. That array starts empty,
    /// so check its length before taking an entry.
    /// </summary>
    public string passive_stat { get; set; } = "";
    public float[] passive_values { get; set; } = [];
}

sealed class PerkData
{
    public int angel { get; set; }
    public int ads { get; set; }
    public int level_up { get; set; }
    public int equipment { get; set; }
    public int hero { get; set; }
    /// <summary>
    /// Named extra numbers; look a name up with a check, since the dictionary starts empty.
    /// </summary>
    public Dictionary<string, float> additionalData { get; set; } = [];
}
