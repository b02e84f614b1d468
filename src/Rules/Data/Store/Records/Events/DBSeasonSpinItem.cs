/*
 * Holds one spin prize with its rate, identified by its numeric id.
 */
namespace Velduran;

/// <summary>A prize of the season spin.</summary>
sealed class DBSeasonSpinItem : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public string event_code { get; set; } = "";
    public string item { get; set; } = "";
    public int rate { get; set; }
    [Json] public SeasonSpinItemData data { get; set; } = new();

    public string getId() => id.ToString();
}

sealed class SeasonSpinItemData
{
    public int drop_after { get; set; }
    public string color { get; set; } = "";
    public string size { get; set; } = "";
    /// <summary>
    /// Separate from the id of the row around it: getId answers with the row's id, not with this
    /// one.
    /// </summary>
    public int id { get; set; }
    public int level { get; set; }
}
