namespace Velduran;

/// <summary>The days of the week whose gift was taken.</summary>
sealed class DailyGiftData
{
    public Dictionary<int, int> check = [];
    public DateTime first_day;
    public DateTime last_day;
}
