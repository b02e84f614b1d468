namespace Velduran;

/// <summary>A season of the pass with its dates. Without a server there is one for each month, from the Monday on or before the 1st.</summary>
/// <param name="Number">Rises from season to season; the player's record goes by it.</param>
/// <param name="Config">Has its name and pictures; levels and tasks are those of this row's number.</param>
sealed record PassSeason(int Number, DBBattlePassSeason Config, DateTime Start, DateTime End) : ISeason
{
    static SeasonCalendar<PassSeason> Calendar => DBHelper.Derive<DBBattlePassSeason, SeasonCalendar<PassSeason>>(typeof(PassSeason), static table => new(
        [.. table.Select(static row => new PassSeason(row.season, row, row.start_date, row.end_date))],
        static (draft, month) => new(month, draft.Config, StartOf(month), StartOf(month + 1))));

    public static PassSeason? RunningAt(DateTime now) => Calendar.RunningAt(now);

    /// <summary>The first that has not begun yet.</summary>
    public static PassSeason? NextAfter(DateTime now) => Calendar.Written.Where(season => season.Config.show > 0 && season.Start > now).MinBy(static season => season.Start);

    public static PassSeason? Find(int number) => Calendar.OfMonth(number) ?? Calendar.Written.FirstOrDefault(season => season.Number == number);

    public bool Runs(DateTime now) => Config.show > 0 && Start <= now && now < End;

    static DateTime StartOf(int month)
    {
        DateTime first = DateTime.MinValue.AddMonths(month - 1);
        return first.AddDays(-((first.DayOfWeek - DayOfWeek.Monday + 7) % 7));
    }
}
