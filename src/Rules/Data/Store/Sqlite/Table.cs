namespace Velduran;

/// <summary>Reads and writes the rows of a table as records.</summary>
sealed class Table<T> : Table where T : class, new()
{
    public static readonly Table<T> Instance = new();

    readonly Field<T>[] fields;

    Table() : base(typeof(T)) => fields = [.. Columns.Select(Field<T>.Of)];

    /// <summary>The rows in the order in which they were first stored.</summary>
    /// <param name="condition">SQL after "where", a constant of the program, with ? for each value.</param>
    public List<T> Read(Database database, string condition = "", params ReadOnlySpan<object?> values)
    {
        Statement row = database.Prepare(condition == "" ? $"{Select} order by rowid" : $"{Select} where {condition} order by rowid");
        var records = new List<T>();
        try
        {
            row.Bind(values);
            while (row.Step()) records.Add(ToRecord(row));
        }
        finally { row.Reset(); }
        return records;
    }

    /// <summary>Empties the values that cannot be read, so that they have the defaults of a new record.</summary>
    public void Mend(Database database)
    {
        var unreadable = new List<(string Column, long Row)>();
        Statement row = database.Prepare(SelectNumbered);
        try
        {
            while (row.Step())
                for (int i = 0; i < fields.Length; i++)
                    if (!row.IsNull(i) && !CanLoad(row, i)) unreadable.Add((Columns[i].Name, row.Long(fields.Length)));
        }
        finally { row.Reset(); }
        foreach ((string column, long number) in unreadable) database.Run($"update \"{Name}\" set \"{column}\" = null where rowid = ?", number);
    }

    public object? KeyOf(T record) => Key?.Property.GetValue(record);

    public void Write(Database database, string insert, T record)
    {
        Statement statement = database.Prepare(insert);
        try
        {
            for (int i = 0; i < fields.Length; i++) fields[i].Store(record, statement, i + 1);
            statement.Step();
        }
        finally { statement.Reset(); }
    }

    T ToRecord(Statement row)
    {
        var record = new T();
        for (int i = 0; i < fields.Length; i++)
            if (!row.IsNull(i)) Load(record, row, i);
        return record;
    }

    bool CanLoad(Statement row, int column)
    {
        try
        {
            Load(new T(), row, column);
            return true;
        }
        catch (DatabaseException error)
        {
            Engine.Log.Error("A value starts afresh", error);
            return false;
        }
    }

    /// <summary>Whatever is wrong with a value, to all readers its row is damaged.</summary>
    void Load(T record, Statement row, int column)
    {
        try { fields[column].Load(record, row, column); }
        catch (Exception error) { throw DatabaseException.Damaged($"A row of {Name} cannot be read: {Columns[column].Name}: {error.Message}"); }
    }
}
