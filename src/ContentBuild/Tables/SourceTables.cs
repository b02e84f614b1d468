using System.Collections.Concurrent;
using Newtonsoft.Json.Linq;

namespace Velduran.ContentBuild;

/// <summary>The rows of all tables, by their record class: the hand-written ones, then those of the series.</summary>
sealed class SourceTables(string sources)
{
    readonly string folder = Path.Combine(sources, "tables");
    readonly ConcurrentDictionary<Type, Lazy<IReadOnlyList<SourceRow>>> tables = new();
    readonly ConcurrentDictionary<Type, Lazy<IReadOnlySet<string>>> names = new();

    /// <summary>Files that no table is made of.</summary>
    public IEnumerable<string> Unread =>
        Directory.GetFiles(folder, "*.json").Select(static file => Path.GetFileName(file)).Where(static file => ConfigurationTables.Packaged.All(record => record.Name != file.Split('.')[0]));

    public IReadOnlyList<SourceRow> Rows(Type record) => tables.GetOrAdd(record, type => new(() => Read(type))).Value;

    /// <summary>What content may call one of this kind: the values of an enumeration, or the codes of a table's rows.</summary>
    public IReadOnlySet<string> Names(Type kind) => names.GetOrAdd(kind, type => new(() => ReadNames(type))).Value;

    HashSet<string> ReadNames(Type kind)
    {
        if (kind.IsEnum) return [.. Enum.GetNames(kind).Where(name => name != "None")];
        string code = kind.GetProperties().Single(property => property.IsDefined(typeof(CodeAttribute), false)).Name;
        return [.. Rows(kind).Select(row => row.Values[code]?.ToString() ?? "")];
    }

    SourceRow[] Read(Type record)
    {
        var rows = new List<SourceRow>();
        string hand = Path.Combine(folder, $"{record.Name}.json"), series = Path.Combine(folder, $"{record.Name}.series.json");
        if (File.Exists(hand))
            rows.AddRange(SourceFile.Read(hand).Children<JObject>().Select(row => new SourceRow(Path.GetFileName(hand), SourceFile.LineOf(row), row)));
        if (File.Exists(series))
            rows.AddRange(Series.Expand(series));
        return [.. rows.Select(row => Shape(row, record))];
    }

    static SourceRow Shape(SourceRow row, Type record)
    {
        try { return row with { Values = ValueShaper.Shape(row.Values, record) }; }
        catch (FormatException error) { throw row.Fault(error.Message); }
    }
}
