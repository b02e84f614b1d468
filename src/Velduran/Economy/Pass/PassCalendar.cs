namespace Velduran;

/// <summary>A season of the pass with its dates.</summary>
/// <param name="Number">Rises from season to season; the player's record goes by it.</param>
/// <param name="Config">Has its name and pictures; levels and tasks are those of this row's number.</param>
sealed record PassSeason(int Number, DBBattlePassSeason Config, DateTime Start, DateTime End)
{
    public bool Runs(DateTime now) => Config.show > 0 && Start <= now && now < End;
}

/// <summary>
/// When which season runs. A server's rows count as written. Without one nobody would ever write new dates, so the rows are
/// drafts for January to December: each comes back every year, from the Monday on or before the 1st.
/// </summary>
sealed class PassCalendar
{
    const int Months = 12;

    readonly PassSeason[] rows;
    readonly bool repeats;

    /// <summary>Every kill asks for it.</summary>
    PassSeason? lastFound;

    PassCalendar(IEnumerable<DBBattlePassSeason> table)
    {
        rows = [.. table.Select(static row => new PassSeason(row.season, row, row.start_date, row.end_date))];
        bool hasDates = rows.Any(static season => season.Start < season.End);
        repeats = rows.Length > 0 && (ServerAddress.API_ENDPOINT == null || !hasDates);
    }

    public static PassCalendar Current => DBHelper.Derive<DBBattlePassSeason, PassCalendar>(typeof(PassCalendar), static table => new(table));

    public PassSeason? RunningAt(DateTime now) => lastFound?.Runs(now) == true ? lastFound : lastFound = Search(now);

    /// <summary>The first that has not begun yet.</summary>
    public PassSeason? NextAfter(DateTime now) => rows.Where(season => season.Config.show > 0 && season.Start > now).MinBy(static season => season.Start);

    public PassSeason? Find(int number) => !repeats ? Array.Find(rows, season => season.Number == number) : number > 0 ? OfMonth(number) : null;

    PassSeason? Search(DateTime now)
    {
        int month = (now.Year - 1) * Months + now.Month;
        return Array.Find(repeats ? [OfMonth(month), OfMonth(month + 1)] : rows, season => season.Runs(now));
    }

    /// <param name="month">Counted from January of the year 1.</param>
    PassSeason OfMonth(int month) => new(month, rows[(month - 1) % Months % rows.Length].Config, StartOf(month), StartOf(month + 1));

    static DateTime StartOf(int month)
    {
        DateTime first = DateTime.MinValue.AddMonths(month - 1);
        return first.AddDays(-((first.DayOfWeek - DayOfWeek.Monday + 7) % 7));
    }
}
