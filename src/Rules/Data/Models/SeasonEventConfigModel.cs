using System.Globalization;

namespace Velduran;

/// <summary>The season event with its dates: it is announced, begins, ends, and is shown a while longer.</summary>
sealed class SeasonEventConfigModel : ISeason
{
    public readonly string _EventCode, _EventActivity, _EventName;
    public readonly DateTime _StartDate, _EndDate, _ShowDate, _HideDate;

    /// <summary>As it is written.</summary>
    public SeasonEventConfigModel(DBSeasonEventConfig row)
    {
        (Config, _EventCode, _EventActivity, _EventName) = (row, row.event_code, row.event_activity, row.event_name);
        (_StartDate, _EndDate, _ShowDate, _HideDate) = (Date(row.start_date), Date(row.end_date), Date(row.show_date), Date(row.hide_date));
    }

    /// <summary>A draft's return in a month, under a code of its own.</summary>
    public SeasonEventConfigModel(DBSeasonEventConfig draft, int month) : this(draft)
    {
        _StartDate = _ShowDate = DateTime.MinValue.AddMonths(month - 1);
        _EndDate = _HideDate = _StartDate.AddMonths(1);
        _EventCode = string.Create(CultureInfo.InvariantCulture, $"{draft.event_code}_{_StartDate:yyyy_MM}");
    }

    public DBSeasonEventConfig Config { get; }

    DateTime ISeason.Start => _StartDate;
    DateTime ISeason.End => _EndDate;

    /// <summary>Whether this code is of the same draft in a month that is still to come.</summary>
    public bool IsBefore(string code) =>
        _EventCode != Config.event_code && code.Length == _EventCode.Length && code.StartsWith(Config.event_code, StringComparison.Ordinal)
        && string.CompareOrdinal(_EventCode, code) < 0;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{_EventCode} {_StartDate} {_EndDate}");

    /// <summary>What is no date lies far in the past.</summary>
    static DateTime Date(string text) => DateTime.TryParse(text, CultureInfo.InvariantCulture, out DateTime date) ? date : default;
}
