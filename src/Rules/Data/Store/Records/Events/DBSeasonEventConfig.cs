/*
 * Holds the season event's code, dates and image addresses. The event_code is its identifier, and
 * the quest, item, reward, shop and spin rows carry a column of the same name.
 */
namespace Velduran;

/// <summary>The season event; the first row counts.</summary>
sealed class DBSeasonEventConfig : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    [Text("SeasonEvent/{0}")] public string event_code { get; set; } = "";
    public string event_activity { get; set; } = "";
    public string event_name { get; set; } = "";
    /// <summary>
    /// All four dates are text and start empty, so a reader has to parse them and cope with an
    /// empty one.
    /// </summary>
    public string start_date { get; set; } = "";
    public string end_date { get; set; } = "";
    public string show_date { get; set; } = "";
    public string hide_date { get; set; } = "";
    [Json] public SeasonEventConfigData data { get; set; } = new();

    public string getId() => event_code;
}

sealed class SeasonEventConfigData
{
    public string currency1 { get; set; } = "";
    public string icon_url { get; set; } = "";
    public string spin_title_url { get; set; } = "";
    public string bg_img_url { get; set; } = "";
}
