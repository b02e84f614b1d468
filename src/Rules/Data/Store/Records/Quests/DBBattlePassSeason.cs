namespace Velduran;

/// <summary>A season of the battle pass; without dates a draft for one month of every year.</summary>
sealed class DBBattlePassSeason : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public int season { get; set; }
    public int show { get; set; }
    [Text("BattlePass/bp_name_{0}")] public string name_code { get; set; } = "";
    public DateTime start_date { get; set; }
    public DateTime end_date { get; set; }
    [Json] public BattlePassSeasonConfigData data { get; set; } = new();

    public string getId() => season.ToString();
}

sealed class BattlePassSeasonConfigData
{
    public string token_ic { get; set; } = "";
    public string top_bg_img { get; set; } = "";
    public string battle_pass_name { get; set; } = "";
    public string home_icon { get; set; } = "";
}
