namespace Velduran;

/// <summary>
/// When the fair runs. A server's row counts as written. Without one nobody would ever write new dates, so the row is a
/// draft that returns on the first of every month.
/// </summary>
sealed class FairCalendar
{
    readonly bool repeats;
    SeasonEventConfigModel? fair;

    FairCalendar(DBSeasonEventConfig? row)
    {
        fair = row == null ? null : new(row);
        repeats = fair != null && (ServerAddress.API_ENDPOINT == null || fair._StartDate >= fair._EndDate);
    }

    public static FairCalendar Current => DBHelper.Derive<DBSeasonEventConfig, FairCalendar>(typeof(FairCalendar), static table => new(table.FirstOrDefault()));

    public SeasonEventConfigModel? At(DateTime now)
    {
        if (repeats && fair is { Config: var draft } && (fair._EventCode == draft.event_code || now < fair._StartDate || now >= fair._EndDate)) fair = new(draft, now);
        return fair;
    }
}
