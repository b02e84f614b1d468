/*
 * Moves values between a record's properties and the columns of a statement. Field<T>.Of picks the
 * converter for a column once, from its property's type; after that Load fills a record from a row
 * and Store binds a record's value to a statement. Plain values go through typed delegates,
 * structures through Json as text. Columns that are NULL must be skipped by the caller of Load.
 */
using System.Reflection;

namespace Velduran;

/// <summary>The way between one property of a record and its column; for plain values without reflection once it is made.</summary>
abstract class Field<T>
{
    /// <summary>Sets the property from a column that is not NULL.</summary>
    public abstract void Load(T record, Statement row, int column);

    public abstract void Store(T record, Statement statement, int place);

    public static Field<T> Of(TableColumn column)
    {
        PropertyInfo property = column.Property;
        // Asked before the type, so a string marked as Json is also written as JSON rather than as
        // it stands.
        if (column.IsJson) return new JsonField<T>(property);
        // A nullable type has TypeCode.Object, so int? is only caught by the guard further down;
        // other nullables throw. A DateTime is kept as its ticks, and comes back with an
        // unspecified Kind.
        return Type.GetTypeCode(property.PropertyType) switch
        {
            TypeCode.String => new Field<T, string?>(property, (row, i) => row.Text(i), (to, i, value) => to.Bind(i, value)),
            TypeCode.Int32 => new Field<T, int>(property, (row, i) => (int)row.Long(i), (to, i, value) => to.Bind(i, value)),
            TypeCode.Int64 => new Field<T, long>(property, (row, i) => row.Long(i), (to, i, value) => to.Bind(i, value)),
            TypeCode.Boolean => new Field<T, bool>(property, (row, i) => row.Long(i) != 0, (to, i, value) => to.Bind(i, value ? 1 : 0)),
            TypeCode.Single => new Field<T, float>(property, (row, i) => (float)row.Double(i), (to, i, value) => to.Bind(i, value)),
            TypeCode.Double => new Field<T, double>(property, (row, i) => row.Double(i), (to, i, value) => to.Bind(i, value)),
            TypeCode.DateTime => new Field<T, DateTime>(property, (row, i) => new DateTime(row.Long(i)), (to, i, value) => to.Bind(i, value.Ticks)),
            _ when property.PropertyType == typeof(int?) => new Field<T, int?>(property, (row, i) => (int)row.Long(i), BindNumberOrNull),
            _ => throw new NotSupportedException($"{typeof(T).Name}.{property.Name}: no column holds a {property.PropertyType.Name}."),
        };
    }

    static void BindNumberOrNull(Statement statement, int place, int? value)
    {
        if (value is { } number) statement.Bind(place, number);
        else statement.Bind(place, null);
    }
}

/// <summary>
/// TValue must fit the property's type, or creating the delegates throws when the field is made,
/// before any row is touched.
/// </summary>
sealed class Field<T, TValue>(PropertyInfo property, Func<Statement, int, TValue> read, Action<Statement, int, TValue> write) : Field<T>
{
    readonly Func<T, TValue> get = property.GetMethod!.CreateDelegate<Func<T, TValue>>();
    readonly Action<T, TValue> set = property.SetMethod!.CreateDelegate<Action<T, TValue>>();

    public override void Load(T record, Statement row, int column) => set(record, read(row, column));
    public override void Store(T record, Statement statement, int place) => write(statement, place, get(record));
}

/// <summary>A structure, stored as text. Without text it keeps the default of the record.</summary>
sealed class JsonField<T>(PropertyInfo property) : Field<T>
{
    /// <summary>
    /// Returning object works only for properties of reference types; a delegate does not box a
    /// struct.
    /// </summary>
    readonly Func<T, object?> get = property.GetMethod!.CreateDelegate<Func<T, object?>>();

    public override void Load(T record, Statement row, int column)
    {
        // When nothing can be read, the property is left untouched, so the value that the record's
        // constructor gave it stays.
        if (Json.Read(row.Text(column), property.PropertyType, TellSkipped) is { } value) property.SetValue(record, value);
    }

    static void TellSkipped(string what) => Engine.Log.Error($"A value of {typeof(T).Name} cannot be read and starts afresh: {what}");

    /// <summary>
    /// A null property becomes NULL, not the JSON text "null".
    /// </summary>
    public override void Store(T record, Statement statement, int place) =>
        statement.Bind(place, get(record) is { } value ? Json.Write(value) : null);
}
