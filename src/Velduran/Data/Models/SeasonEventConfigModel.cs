using System.Globalization;

namespace Velduran;

/// <summary>The season event with its dates: it is announced, begins, ends, and is shown a while longer.</summary>
sealed class SeasonEventConfigModel(DBSeasonEventConfig row)
{
    public readonly string _EventCode = row.event_code, _EventActivity = row.event_activity, _EventName = row.event_name;
    public readonly DateTime _StartDate = Date(row.start_date), _EndDate = Date(row.end_date);
    public readonly DateTime _ShowDate = Date(row.show_date), _HideDate = Date(row.hide_date);

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{_EventCode} {_StartDate} {_EndDate}");

    /// <summary>What is no date lies far in the past.</summary>
    static DateTime Date(string text) => DateTime.TryParse(text, CultureInfo.InvariantCulture, out DateTime date) ? date : default;
}
