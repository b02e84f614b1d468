namespace Velduran;

/// <summary>A pair of gloves that the player owns.</summary>
sealed class DBPlayerGloves : CachableObject
{
    [Key] public string uid { get; set; } = "";
    public string playerUid { get; set; } = "";
    public string name_code { get; set; } = "";
    public int level { get; set; }
    public int enhance_level { get; set; }
    public int rarity { get; set; }

    /// <summary>Names of <see cref="HeroMainStat"/> and what they add.</summary>
    [Json] public List<(string stat, double value)> bonus_stat { get; set; } = [];

    public string getId() => uid;

    /// <summary>The extra stats; names that are no stat are left out.</summary>
    public List<(HeroMainStat stat, double value)> GetListBonus() =>
        [.. from bonus in bonus_stat let stat = Word.Of<HeroMainStat>(bonus.stat) where stat != null select (stat.Value, bonus.value)];
}
