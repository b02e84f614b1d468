namespace Velduran;

/// <summary>A week in which players compete, from Monday to Monday (UTC).</summary>
readonly record struct Season(int Number)
{
    static readonly TimeSpan length = TimeSpan.FromDays(7);

    /// <summary>When seasons began.</summary>
    public static readonly DateTime First = new(2025, 1, 6, 0, 0, 0, DateTimeKind.Utc);

    public DateTime From => First + (Number - 1) * length;
    public DateTime To => From + length;

    public static Season At(DateTime time) => new((int)((time - First) / length) + 1);

    /// <summary>How much of it is over, 0 to 1.</summary>
    public double PartAt(DateTime time) => Math.Clamp((time - From) / length, 0, 1);

    public GetRankingSeasonResponse Info => new()
    {
        success = 1,
        data = new() { season_number = Number, from = From, to = To, is_actived = 1 },
    };
}
