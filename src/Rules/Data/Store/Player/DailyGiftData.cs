namespace Velduran;

/// <summary>The days of the week whose gift was taken.</summary>
sealed class DailyGiftData
{
    public Dictionary<int, int> check = [];
    public DateTime first_day { get; set => field = AsDay(value); }
    public DateTime last_day { get; set => field = AsDay(value); }

    /// <summary>A day has no time zone: further west its midnight would belong to the day before.</summary>
    static DateTime AsDay(DateTime time) => DateTime.SpecifyKind(time.Date, DateTimeKind.Unspecified);
}
