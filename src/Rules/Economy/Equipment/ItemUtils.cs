namespace Velduran;

/// <summary>What single pieces of gear can be.</summary>
static class ItemUtils
{
    /// <summary>The most that a stat can reach, which fills its bar; 0 for what has none.</summary>
    public static float GetMaxStat(string type, int hero_class, string key) => hero_class is < 0 or > 3 ? 0 : (type.ToLowerInvariant(), key.ToLowerInvariant()) switch
    {
        ("gear", "hp") => 8820,
        ("gear", "attack") => 1500,
        ("gear", "max_bullet") when hero_class == 0 => 150,
        ("gear", "max_bullet" or "crit_chance" or "cd_reduce" or "reload_reduce") => 5,
        ("weapon", "dps") => 2820,
        ("weapon", "reload") => hero_class == 0 ? 5 : 3,
        ("weapon", "rate") => 5,
        ("weapon", "range") => 30,
        _ => 0,
    };
}
