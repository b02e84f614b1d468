/*
 * Lets one prepared SQLite statement serve many uses: values go in through Bind, rows come out
 * through Step and the column readers, and Reset readies it again. SQLite refuses a Bind after
 * Step until Reset has run. A failed bind or step throws what the database makes of the code and
 * the SQL.
 */
using SQLitePCL;

namespace Velduran;

/// <summary>A prepared statement: bind the values (places count from 1), step through the rows (columns from 0), reset.</summary>
sealed class Statement(Database database, sqlite3_stmt statement, string sql) : IDisposable
{
    public void Bind(int place, long value) => Check(raw.sqlite3_bind_int64(statement, place, value));
    public void Bind(int place, double value) => Check(raw.sqlite3_bind_double(statement, place, value));
    public void Bind(int place, string? value) =>
        Check(value == null ? raw.sqlite3_bind_null(statement, place) : raw.sqlite3_bind_text(statement, place, value));

    /// <summary>
    /// Goes by each value's runtime type, values[0] to place 1; null takes the string overload, and
    /// a DateTime is kept as ticks, without its kind.
    /// </summary>
    public void Bind(ReadOnlySpan<object?> values)
    {
        for (int i = 0; i < values.Length; i++)
            switch (values[i])
            {
                case null: Bind(i + 1, null); break;
                case string text: Bind(i + 1, text); break;
                case int number: Bind(i + 1, number); break;
                case long number: Bind(i + 1, number); break;
                case bool yes: Bind(i + 1, yes ? 1 : 0); break;
                case double number: Bind(i + 1, number); break;
                case DateTime time: Bind(i + 1, time.Ticks); break;
                case var other: throw new ArgumentException($"No column holds a {other.GetType().Name}.", nameof(values));
            }
    }

    /// <summary>Goes on to the next row; false after the last one.</summary>
    public bool Step() => raw.sqlite3_step(statement) switch
    {
        raw.SQLITE_ROW => true,
        raw.SQLITE_DONE => false,
        int result => throw database.Error(result, sql),
    };

    /// <summary>
    /// Ask before reading the column: Long and Double turn NULL into 0, and a converting read
    /// leaves the type undefined.
    /// </summary>
    public bool IsNull(int column) => raw.sqlite3_column_type(statement, column) == raw.SQLITE_NULL;
    public long Long(int column) => raw.sqlite3_column_int64(statement, column);
    public double Double(int column) => raw.sqlite3_column_double(statement, column);
    public string Text(int column) => raw.sqlite3_column_text(statement, column).utf8_to_string();

    /// <summary>Must follow every use, also a failed one: an open statement keeps the database busy.</summary>
    public void Reset()
    {
        // Returns a failed step's code once more; throwing it here, in a caller's finally, would
        // replace the exception from Step.
        raw.sqlite3_reset(statement);
        // A reset alone keeps the bound values for the next use.
        raw.sqlite3_clear_bindings(statement);
    }

    public void Dispose() => statement.Dispose();

    void Check(int result)
    {
        if (result != raw.SQLITE_OK) throw database.Error(result, sql);
    }
}
