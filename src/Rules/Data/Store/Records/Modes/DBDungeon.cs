/*
 * Describes one dungeon as plain data: the keys, the highest level and the time, with a single
 * code that ties the row to the rest of the game.
 */
namespace Velduran;

/// <summary>A dungeon: its keys a day, its levels and its time limit.</summary>
sealed class DBDungeon : CachableObject
{
    [Key] public int id { get; set; }
    public string version { get; set; } = "";
    /// <summary>
    /// The code names a GameMode, a GameFeature and a KeyKind at once and fills {0} in each
    /// pattern, so a new code has to fit them all.
    /// </summary>
    [NameOf(typeof(GameMode)), NameOf(typeof(GameFeature)), NameOf(typeof(KeyKind))]
    [Text("Dungeon/{0}"), Text("Dungeon/info_{0}"), Text("Dungeon/not_enough_dungeon_{0}_key")]
    [Text("Currency/key_{0}"), Text("Info_Item/info_key_{0}"), Text("Shop/NotEnoughResource_key_{0}"), Text("GameFeatures/{0}")]
    [Picture("banners/{0}"), Picture("Images/UI/key_{0}"), Picture("Images/GameFeatureIcon/icFeature_{0}")]
    public string name_code { get; set; } = "";
    public int daily_key { get; set; }
    public int ads_key { get; set; }
    public int max_level { get; set; }
    public float time { get; set; }

    public string getId() => id.ToString();
}
