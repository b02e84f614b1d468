/*
 * Describes an offer as plain data: how many videos it takes, what chapter and level it requires,
 * and the box it names.
 */
namespace Velduran;

/// <summary>A hero that can be won by watching videos.</summary>
sealed class DBOfferAd : CachableObject
{
    [Key] public int id { get; set; }
    public string name_code { get; set; } = "";
    public string type { get; set; } = "";
    public string time_available { get; set; } = "";
    public int version { get; set; }
    public int ad_count { get; set; }
    /// <summary>
    /// Text, unlike level_require, so it cannot be compared as a number without being parsed first.
    /// </summary>
    public string chapter_require { get; set; } = "";
    public int level_require { get; set; }
    [NameOf(typeof(DBGachaBox))] public string box { get; set; } = "";
    public string offer_asset { get; set; } = "";
    public string reward_namecode { get; set; } = "";
    [Json] public Dictionary<string, string> data { get; set; } = [];

    public string getId() => id.ToString();
}
