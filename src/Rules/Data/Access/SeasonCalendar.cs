namespace Velduran;

/// <summary>What runs from one date to another and is followed by the next.</summary>
interface ISeason
{
    DateTime Start { get; }
    DateTime End { get; }

    bool Runs(DateTime now) => Start <= now && now < End;
}

/// <summary>
/// When which season runs. A server's rows count as written. Without one nobody would ever write new dates, so the rows are
/// drafts for January to December, or for every month if there are fewer, and come back every year.
/// </summary>
/// <param name="ofMonth">Makes the season from its draft. Months are counted from January of the year 1.</param>
sealed class SeasonCalendar<T>(T[] written, Func<T, int, T> ofMonth) where T : class, ISeason
{
    const int Months = 12;

    readonly bool repeats = written.Length > 0 && (ServerAddress.API_ENDPOINT == null || !Array.Exists(written, static season => season.Start < season.End));

    /// <summary>Every kill asks for it.</summary>
    T? lastFound;

    public IReadOnlyList<T> Written => written;

    public T? RunningAt(DateTime now) => lastFound?.Runs(now) == true ? lastFound : lastFound = Search(now);

    /// <summary>None while the dates count as written.</summary>
    public T? OfMonth(int month) => repeats && month > 0 ? ofMonth(written[(month - 1) % Months % written.Length], month) : null;

    /// <summary>A season may begin some days before its month.</summary>
    T? Search(DateTime now)
    {
        int month = (now.Year - 1) * Months + now.Month;
        return Array.Find(repeats ? [OfMonth(month)!, OfMonth(month + 1)!] : written, season => season.Runs(now));
    }
}
