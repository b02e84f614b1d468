namespace Velduran;

/// <summary>What a season spin costs.</summary>
sealed class DBSeasonSpinPrice : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public string event_code { get; set; } = "";
    public int roll_count { get; set; }
    public int price { get; set; }
    [Json] public SeasonSpinPriceData data { get; set; } = new();

    public string getId() => id.ToString();

    /// <summary>The data once more as text: servers send it so, too.</summary>
    [NotStored]
    public string? db_data
    {
        get => Json.Write(data);
        set { if (value != null) data = Json.Read<SeasonSpinPriceData>(value) ?? new(); }
    }
}

sealed class SeasonSpinPriceData
{
    public int id { get; set; }
    public int level { get; set; }
}
