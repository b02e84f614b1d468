namespace Velduran;

/// <summary>A league: when it starts, how long a round lasts and what the first places get.</summary>
sealed class DBLeagueCycle : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public string name_code { get; set; } = "";
    public DateTime start_date { get; set; }
    public int duration { get; set; }
    public int count { get; set; }
    public string rewards { get; set; } = "";
    [Json] public LeagueData data { get; set; } = new();

    public string getId() => name_code;
}

/// <summary>Without members; servers send it all the same.</summary>
sealed class LeagueData;
