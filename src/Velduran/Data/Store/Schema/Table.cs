using System.Reflection;

namespace Velduran;

/// <summary>What a record class says about its table; the database, the mapping and the content check follow from it.</summary>
class Table
{
    protected Table(Type record)
    {
        Record = record;
        Columns = [.. record.GetProperties(BindingFlags.Public | BindingFlags.Instance)
            .Where(property => property.CanRead && property.CanWrite && !property.IsDefined(typeof(NotStoredAttribute)))
            .OrderBy(property => property.MetadataToken)
            .Select(property => new Column(property))];
        Key = Columns.FirstOrDefault(column => column.IsKey);
    }

    public Type Record { get; }
    public string Name => Record.Name;
    public IReadOnlyList<Column> Columns { get; }

    /// <summary>None for tables that are only ever replaced and read as a whole.</summary>
    public Column? Key { get; }
}

/// <summary>One column of a table, as the property of the record class describes it.</summary>
class Column
{
    public Column(PropertyInfo property)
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
}
