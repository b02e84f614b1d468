using System.Reflection;

namespace Velduran;

/// <summary>What a record class says about its table; the statements, the mapping and the content check follow from it.</summary>
class Table
{
    public Table(Type record)
    {
        Name = record.Name;
        Columns = [.. record.GetProperties(BindingFlags.Public | BindingFlags.Instance)
            .Where(property => property.CanRead && property.CanWrite && !property.IsDefined(typeof(NotStoredAttribute)))
            .OrderBy(property => property.MetadataToken)
            .Select(property => new TableColumn(property))];
        Key = Columns.FirstOrDefault(column => column.IsKey);
    }

    public string Name { get; }
    public IReadOnlyList<TableColumn> Columns { get; }

    /// <summary>None for tables that are only ever replaced and read as a whole.</summary>
    public TableColumn? Key { get; }

    public string Create => $"create table if not exists \"{Name}\" (\n{Join(",\n", column => column.Declaration)})";
    public string Insert => field ??= $"insert into \"{Name}\" ({Names}) values ({Join(", ", _ => "?")})";

    /// <summary>The row of a known key is changed where it stands, so that rows keep their order.</summary>
    public string InsertOrReplace => field ??= Key == null
        ? Insert
        : $"{Insert} on conflict (\"{Key.Name}\") do update set {Join(", ", column => $"\"{column.Name}\" = excluded.\"{column.Name}\"")}";

    /// <summary>Changes the row whose key the record has. The values are numbered, so that the key counts twice.</summary>
    public string Update => field ??= Key == null
        ? throw new InvalidOperationException($"{Name} has no key by which a row could be changed.")
        : $"update \"{Name}\" set {string.Join(", ", Columns.Select((column, i) => $"\"{column.Name}\" = ?{i + 1}"))} where \"{Key.Name}\" = ?{Columns.ToList().IndexOf(Key) + 1}";

    public string Select => field ??= $"select {Names} from \"{Name}\"";
    public string SelectNumbered => $"select {Names}, rowid from \"{Name}\"";
    public string DeleteAll => $"delete from \"{Name}\"";

    /// <summary>Takes over all rows of the same table of another attached database.</summary>
    public string CopyFrom(string database) =>
        $"insert into main.\"{Name}\" ({Names}) select {Names} from {database}.\"{Name}\" order by rowid";

    string Names => Join(", ", column => $"\"{column.Name}\"");
    string Join(string separator, Func<TableColumn, string> part) => string.Join(separator, Columns.Select(part));
}

/// <summary>One column of a table, as the property of the record class describes it.</summary>
sealed class TableColumn
{
    public TableColumn(PropertyInfo property)
    {
        Property = property;
        var json = property.GetCustomAttribute<JsonAttribute>();
        var key = property.GetCustomAttribute<KeyAttribute>();
        Name = json == null ? property.Name : json.Column ?? "db_" + property.Name;
        IsJson = json != null;
        IsKey = key != null;
        IsAutoNumbered = key is { AutoNumbered: true };
    }

    public PropertyInfo Property { get; }
    public string Name { get; }
    public bool IsJson { get; }
    public bool IsKey { get; }
    public bool IsAutoNumbered { get; }

    public string Declaration => $"\"{Name}\" {DeclaredType}" + (IsKey ? " primary key" : "")
        + (IsAutoNumbered ? " autoincrement" : "") + (IsKey ? " not null" : "");

    string DeclaredType => IsJson ? "varchar" : (Nullable.GetUnderlyingType(Property.PropertyType) ?? Property.PropertyType) switch
    {
        var type when type == typeof(int) || type == typeof(long) || type == typeof(bool) => "integer",
        var type when type == typeof(float) || type == typeof(double) => "float",
        var type when type == typeof(string) => "varchar",
        var type when type == typeof(DateTime) => "bigint",
        var type => throw new NotSupportedException($"{Property.DeclaringType!.Name}.{Name}: no column holds a {type.Name}; is it a [Json] value?"),
    };
}
